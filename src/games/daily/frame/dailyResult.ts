import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';

/** What a board says of its end. */
export interface DailyResult {
  headline: string;
  line: string;
  /** For sharing; its rows end with line breaks. */
  grid: string;
  score: number;
  perfect: boolean;
  /** The puzzle, or most of it, stayed unsolved. */
  lost?: boolean;
  shareTitle: string;
  stats: { label: string; value: string | number }[];
  /** Of a quiz: told in place of its points. */
  tally?: { right: number; of: number };
}

export interface StoredResult extends DailyResult {
  /** The day that it belongs to. */
  date: string;
}

const resultKey = (game: string, day: number) => `qz.daily.result.${game}.${day}`;

const isStored = (value: unknown): value is StoredResult =>
  isRecord(value) &&
  [value.headline, value.line, value.grid, value.shareTitle, value.date].every((text) => typeof text === 'string') &&
  Number.isFinite(value.score) &&
  Array.isArray(value.stats) &&
  value.stats.every((stat) => isRecord(stat) && typeof stat.label === 'string');

export function dailyResultOf(game: string, day: number): StoredResult | null {
  const stored = readJson(resultKey(game, day));
  return isStored(stored) ? stored : null;
}

export const storedResult = (result: DailyResult, date: string): StoredResult => ({ ...result, score: Math.max(0, Math.round(result.score)), date });

export const keepDailyResult = (game: string, day: number, result: StoredResult): void => void writeJson(resultKey(game, day), result);

/** 0 for the best scores, 5 for the lowest. */
export const scoreBucket = (score: number): number => Math.min(5, Math.max(0, 5 - Math.floor(score / 200)));
