import { Api } from '@/core/rest/Api';
import { isRecord } from '@/core/records/readers';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readJson, writeJson } from '@/core/storedJson';
import { forgetOldDays } from './forgetOldDays';
import { emptyStats, type PuzzleStats, recordResult } from './puzzleStats';

export const statsKey = (game: string): string => `qz.puzzle.${game}.stats`;
/** Under which a puzzle keeps the board of a day. */
export const progressKey = (game: string, day: number): string => `qz.puzzle.${game}.day.${day}`;

const COUNTS = ['played', 'won', 'streak', 'best', 'lastDay'] as const;
const isCount = (value: unknown): value is number => Number.isSafeInteger(value);

export function loadStats(game: string, buckets?: number): PuzzleStats {
  const stored = readJson(statsKey(game));
  const sound = isRecord(stored) && COUNTS.every((name) => isCount(stored[name])) && Array.isArray(stored.dist) && stored.dist.every(isCount);
  return sound ? (stored as unknown as PuzzleStats) : emptyStats(buckets);
}

/** Whether a puzzle's round of that day is over, at any of its levels. */
export const finishedOn = (day: number, game: string): boolean =>
  [game, `${game}.easy`, `${game}.hard`].some((variant) => loadStats(variant).lastDay === day);

interface Finish {
  game: string;
  buckets: number;
  day: number;
  won: boolean;
  bucket: number;
  rounds: number;
  score?: number;
}

let last: { game: string; score: number } | null = null;

/** What was finished last while the app runs. */
export const lastFinish = () => last;

onSignOutReset(() => {
  last = null;
});

/** A day counts once, whatever comes after its first result. */
export function finishDay({ game, buckets, day, won, bucket, rounds, score: own }: Finish): PuzzleStats {
  const byBucket = won ? Math.max(100, (buckets - bucket) * 100) : 0;
  const score = Math.max(0, Math.round(own ?? byBucket));
  const before = loadStats(game, buckets);
  const after = recordResult(before, day, won, bucket);
  last = { game, score };
  if (after !== before) {
    writeJson(statsKey(game), after);
    forgetOldDays();
    // The day stays on the phone in any case.
    Api.gameComplete(game, rounds, { score }).catch(() => {});
  }
  return after;
}
