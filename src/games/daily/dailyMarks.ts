/*
 * Records which daily games were finished on which day, and works out counts and streaks from
 * that. Each day has its own list of game ids; a second list holds the days that count for the
 * streak, and a third entry the best streak. markDailyDone writes all three, and the other
 * functions read them afresh on each call.
 */
import { readJson, writeJson } from '@/core/storedJson';
import { dayNumberFromKey, istDateKey } from '../puzzles/dayKeys';
import { DAILY_LINEUP } from './lineup';

/** What was finished on which day. It stays on the phone. */

const DAYS = 'qz.daily.days';
const BEST = 'qz.daily.best';
const MAX_DAYS = 400;
const doneKey = (day: number) => `qz.daily.done.${day}`;

/**
 * A value that isn't an array reads as an empty list, and an entry of the wrong type is dropped
 * without losing the others.
 */
function listOf<Item>(key: string, isItem: (value: unknown) => value is Item): Item[] {
  const stored = readJson(key);
  return Array.isArray(stored) ? stored.filter(isItem) : [];
}
const isText = (value: unknown) => typeof value === 'string';
const isDay = (value: unknown): value is number => Number.isSafeInteger(value);
const doneOn = (day: number) => listOf(doneKey(day), isText);
const keptBest = (): number => {
  const best = readJson(BEST);
  return isDay(best) ? best : 0;
};

export function dailyToday(): { key: string; day: number } {
  const key = istDateKey();
  return { key, day: dayNumberFromKey(key) };
}

export function markDailyDone(gameId: string, day: number): void {
  const done = doneOn(day);
  if (!done.includes(gameId)) writeJson(doneKey(day), [...done, gameId]);
  // A game outside the line-up, such as a quiz, is remembered for its day but leaves the streak
  // alone.
  if (!DAILY_LINEUP.some(({ id }) => id === gameId)) return;
  const before = listOf(DAYS, isDay);
  if (before.includes(day)) return;
  // New days go to the end, so past 400 the earliest marked falls off the front.
  const days = [...before, day].slice(-MAX_DAYS);
  writeJson(DAYS, days);
  // Kept apart from the days, so it outlives a broken streak and days that were dropped.
  writeJson(BEST, Math.max(keptBest(), dailyStreak(days, day)));
}

export const dailyDoneToday = (day: number): Readonly<Record<string, true>> =>
  Object.fromEntries(doneOn(day).map((id) => [id, true] as const));

export function dailyCount(day: number): number {
  const done = doneOn(day);
  return DAILY_LINEUP.filter(({ id }) => done.includes(id)).length;
}

/** The run that ends today, or yesterday as long as today is still open. */
export function dailyStreak(days: readonly number[], day: number): number {
  const played = new Set(days);
  // With days 10 and 11, day 12 counts back from 11 and gives 2. With day 10 alone it also starts
  // at 11, finds nothing and gives 0.
  const end = played.has(day) ? day : day - 1;
  let length = 0;
  while (played.has(end - length)) length += 1;
  return length;
}

export const dailyStreakNow = (day: number): number => dailyStreak(listOf(DAYS, isDay), day);

export const dailyBestStreak = (day: number): number => Math.max(keptBest(), dailyStreakNow(day));
