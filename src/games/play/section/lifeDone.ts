import { readJson } from '@/core/storedJson';
import { LIFE_GAMES } from '../../catalogue/lifeGames';
import { lifeDay } from '../../life/lifeDay';

/** The games of Desi Life that were played on that day: each keeps its state of the day. */
export const lifeDone = (now: number): ReadonlySet<string> =>
  new Set(LIFE_GAMES.map(({ id }) => id).filter((id) => readJson(`qz.life.${id}.day.${lifeDay(now)}`) !== null));
