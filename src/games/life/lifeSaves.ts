import { readJson, writeJson } from '@/core/storedJson';
import { finishDay } from '../puzzles/finishDay';

/** What the phone remembers of a day's round. The lobby ticks a game off by its record. */

const dayKey = (game: string, day: number) => `qz.life.${game}.day.${day}`;

export const loadDaily = (game: string, day: number): unknown => readJson(dayKey(game, day));

export const saveDaily = (game: string, day: number, record: unknown): void => void writeJson(dayKey(game, day), record);

/** Where the unfinished round of today is kept. */
export const lifeSaveKey = (game: string): string => `life:${game}`;

const seenKey = (game: string) => `qz.life.${game}.seenHow`;

export const sawHowTo = (game: string): boolean => readJson(seenKey(game)) !== null;
export const markHowToSeen = (game: string): void => void writeJson(seenKey(game), 1);

export const markFinished = (game: string, day: number, bucket: number, buckets: number, score: number): void =>
  void finishDay({ game, buckets, day, won: true, bucket: Math.max(0, Math.min(buckets - 1, bucket)), rounds: 1, score });
