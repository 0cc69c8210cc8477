import { isRecord } from '@/core/records/readers';

/** What a board says of its end. */
export interface BrainResult {
  won: boolean;
  /** Higher is better. */
  score: number;
  /** Its place among the outcomes that the game counts; 0 is the best. */
  bucket: number;
  perfect: boolean;
  headline: string;
  /** For sharing. */
  share: string;
}

export const isBrainResult = (value: unknown): value is BrainResult =>
  isRecord(value) &&
  typeof value.won === 'boolean' &&
  Number.isFinite(value.score) &&
  Number.isInteger(value.bucket) &&
  typeof value.headline === 'string' &&
  typeof value.share === 'string';

export const TIME_LABELS = ['1m', '2m', '3m', '5m', '5+'] as const;
const LIMITS = [60, 120, 180, 300];

export const timeBucket = (seconds: number): number => LIMITS.filter((limit) => seconds >= limit).length;
export const timeScore = (seconds: number, hints = 0): number => Math.max(1, 600 - seconds - 30 * hints);

/** The last line of a share text. */
export const timeLine = (clockText: string, hints: number, without: string): string =>
  `⏱️ ${clockText} · ${hints > 0 ? `💡${hints}` : `no hints ${without}`}`;

export const puzzleMark = (day: number | null): string => (day === null ? '(practice)' : `#${day}`);
