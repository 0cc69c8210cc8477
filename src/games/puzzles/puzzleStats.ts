/** What one person did in one puzzle, day after day. */
export interface PuzzleStats {
  played: number;
  won: number;
  /** Days in a row, up to `lastDay`. */
  streak: number;
  best: number;
  /** 0 before the first result. */
  lastDay: number;
  /** How often each outcome came up. */
  dist: readonly number[];
}

export const emptyStats = (buckets = 7): PuzzleStats => ({
  played: 0,
  won: 0,
  streak: 0,
  best: 0,
  lastDay: 0,
  dist: Array.from({ length: buckets }, () => 0),
});

/** The same record for a day that counted already. */
export function recordResult(stats: PuzzleStats, day: number, won: boolean, bucket: number): PuzzleStats {
  if (stats.lastDay === day) return stats;
  const streak = won ? (stats.lastDay === day - 1 ? stats.streak + 1 : 1) : 0;
  return {
    played: stats.played + 1,
    won: stats.won + (won ? 1 : 0),
    streak,
    best: Math.max(stats.best, streak),
    lastDay: day,
    dist: stats.dist.map((count, i) => (i === bucket ? count + 1 : count)),
  };
}

export const puzzleLiveStreak = ({ lastDay, streak }: PuzzleStats, today: number): number =>
  lastDay === today || lastDay === today - 1 ? streak : 0;
