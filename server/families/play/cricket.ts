import { cricketMatchesPath } from '@/games/cricket/cricketRoutes';
import { MATCHES, PROVIDER } from '@/games/cricket/invented';
import { asker, type Services } from '../../services';

/** The matches that a room may follow. There is no real feed, and the list says so. */
export function cricket({ app }: Services): void {
  app.get(cricketMatchesPath.pattern, (c) => {
    asker(c);
    return c.json({
      provider: PROVIDER,
      matches: MATCHES.map(({ id, name, teams }) => ({ id, name, teams, status: 'Starts with your room', matchType: 't20', started: false, score: null })),
    });
  });
}
