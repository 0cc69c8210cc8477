/*
 * Builds the short texts beside a page: today's move, and counts of roasts and friends. `counted`
 * serves both lines below it and gives null for none, so a part or a whole line can fall away
 * without leaving an empty text.
 */
import type { BuzzCardStats } from '../buzzRecords';
import { kCount } from './kCount';

export interface MovePill {
  dir: 'up' | 'down' | 'flat';
  text: string;
  a11y: string;
}

/** How a page does today, against the day before. */
export function movePill(pct: number | null | undefined): MovePill | null {
  if (pct === null || pct === undefined || !Number.isFinite(pct)) return null;
  // Rounded before the sign is tested, so 0.4 and -0.4 both read as steady.
  const move = Math.round(pct);
  if (move > 0) return { dir: 'up', text: `↑ ${move}%`, a11y: `up ${move} percent today` };
  if (move < 0) return { dir: 'down', text: `↓ ${-move}%`, a11y: `down ${-move} percent today` };
  return { dir: 'flat', text: '• steady', a11y: 'steady today' };
}

/** "1.2K roasts"; nothing for none. */
export const counted = (n: number, one: string, many = `${one}s`): string | null => (n > 0 ? `${kCount(n)} ${n === 1 ? one : many}` : null);

export function roastsMeta(stats: Pick<BuzzCardStats, 'roasts' | 'friends_following'> | null | undefined): string | null {
  if (!stats) return null;
  // Nulls are dropped before joining, so no separator is left dangling, and an empty result
  // becomes null.
  return [counted(stats.roasts, 'roast'), counted(stats.friends_following, 'friend')].filter(Boolean).join(' · ') || null;
}

export function friendsLine(count: number, names: readonly string[]): string | null {
  const [first] = names;
  return count === 1 && first ? `${first} is on it` : counted(count, 'friend');
}
