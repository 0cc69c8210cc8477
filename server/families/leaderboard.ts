import { leaderboardRequestPath, leaderboardRequestsPath } from '@/core/play/leaderboardRoutes';
import { sql } from '../database';
import { readInput } from '../input';
import { notFound } from '../refusal';
import { asker, type Services } from '../services';

/** Friend requests to players of the leaderboard: whoever asked sees an alias until they accept. */
const TABLES = `
  create table masked_requests (
    handle text primary key, asker text not null, asked text not null, alias text not null,
    foreign key (asker, asked) references friendships on delete cascade
  ) strict;
  create index masked_requests_of on masked_requests (asker, asked);
`;

export function leaderboard({ app, db }: Services): void {
  db.tables(TABLES);

  app.get(leaderboardRequestsPath.pattern, (c) => {
    const requests = db.all(sql`select handle, alias, at as sentAt from masked_requests join friendships using (asker, asked)
      where asker = ${asker(c)} and accepted_at is null order by at desc`);
    return c.json({ requests });
  });

  app.delete(leaderboardRequestPath.pattern, async (c) => {
    const handle = (await readInput(c)).text('handle', { min: 1, max: 100 });
    const cancelled = db.run(sql`delete from friendships where asker = ${asker(c)} and accepted_at is null
      and asked = (select asked from masked_requests where handle = ${handle} and asker = friendships.asker)`);
    if (!cancelled) throw notFound('That request');
    return c.json({});
  });
}
