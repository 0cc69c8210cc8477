import { isRecord } from '@/core/records/readers';
import { serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';

/** One result a day with its streak, by the calendar where the phone is. Days are written "YYYY-MM-DD". */
export interface ArcadeStats {
  played: number;
  won: number;
  /** Days won in a row, up to `lastDay`. */
  streak: number;
  best: number;
  lastDay: string | null;
}

/** Where Jodi keeps its record. */
export const JODI_STATS = 'arcade.jodi.stats';

export const ARCADE_EMPTY_STATS: Readonly<ArcadeStats> = Object.freeze({ played: 0, won: 0, streak: 0, best: 0, lastDay: null });

const digits = (value: number, length: number) => String(value).padStart(length, '0');

export const arcadeDay = (date = new Date(serverNow())): string =>
  `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1, 2)}-${digits(date.getDate(), 2)}`;

function midnight(day: string): number {
  const [year, month, date] = day.split('-').map(Number) as [number, number, number];
  return Date.UTC(year, month - 1, date);
}

/** Whole days, whatever the clocks do in between. */
export const arcadeDaysBetween = (from: string, to: string): number => Math.round((midnight(to) - midnight(from)) / DAY_MS);

/** The same record when the day has its result already. */
export function arcadeRecord(stats: ArcadeStats, day: string, won: boolean): ArcadeStats {
  if (stats.lastDay === day) return stats;
  const follows = stats.lastDay !== null && arcadeDaysBetween(stats.lastDay, day) === 1;
  const streak = won ? (follows ? stats.streak + 1 : 1) : 0;
  return { played: stats.played + 1, won: stats.won + (won ? 1 : 0), streak, best: Math.max(stats.best, streak), lastDay: day };
}

/** A streak lives until a whole day has passed without a result. */
export const arcadeLiveStreak = ({ lastDay, streak }: ArcadeStats, today: string): number =>
  lastDay !== null && arcadeDaysBetween(lastDay, today) <= 1 ? streak : 0;

const count = (value: unknown): number => (typeof value === 'number' && Number.isFinite(value) && value >= 0 ? Math.floor(value) : 0);

export function arcadeParseStats(text: string | null): ArcadeStats {
  let kept: unknown = null;
  try {
    kept = JSON.parse(text ?? '');
  } catch {
    // A broken record begins anew.
  }
  if (!isRecord(kept)) return { ...ARCADE_EMPTY_STATS };
  const { played, won, streak, best, lastDay } = kept;
  return {
    played: count(played),
    won: count(won),
    streak: count(streak),
    best: count(best),
    lastDay: typeof lastDay === 'string' && /^\d{4}-\d\d-\d\d$/.test(lastDay) ? lastDay : null,
  };
}
