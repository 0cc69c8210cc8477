/*
 * Looks up the content pinned to a calendar day and serves it once the requested date has been
 * accepted.
 */
import { type GameContents, type GcGame, isGcGame, validateGameContent } from '@/games/daily/pins/gameContent';
import { dailyContentPath } from '@/games/daily/pins/pinRoutes';
import { resolveDailyDate } from '@/games/puzzles/dayKeys';
import { serverNow } from '../../clock';
import { Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import PINS from './dailyPins.json';

type Pins = { [Game in GcGame]?: GameContents[Game] };

/** What was chosen for a day of the year. On all others the phones draw their own, everybody the same. */
export function pinsOf(date: string): Pins {
  // "2027-03-08" is looked up as "03-08", so pins return every year; a day without pins gives an
  // empty object.
  const chosen = Object.entries((PINS as Record<string, object>)[date.slice(5)] ?? {});
  // Unknown games and content that fails validation are dropped one by one, leaving the day's
  // other pins.
  return Object.fromEntries(chosen.filter(([game, content]) => isGcGame(game) && validateGameContent(game, content).ok));
}

export function dailyContent({ app }: Services): void {
  app.get(dailyContentPath.pattern, (c) => {
    asker(c);
    const day = resolveDailyDate(c.req.query('date'), serverNow());
    if (!day.ok) throw new Refusal(400, 'bad_date', day.error);
    return c.json({ pins: pinsOf(day.date) });
  });
}
