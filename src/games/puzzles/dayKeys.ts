import { INDIA_AHEAD_MS, indiaClock } from '@/core/indiaClock';
import { phoneTime, serverNow } from '@/core/serverClock';
import { DAY_MS, MONTHS_SHORT, twoDigits } from '@/core/time';

/** Days of the daily games. They turn at midnight in India, and are written "2026-03-01". */

const FIRST = Date.UTC(2026, 0, 1);
/** How long a daily can still be asked for. */
const LAST_DAYS = 7;
const MONTHS = [
  'January', 'February', 'March', 'April', 'May', 'June', 'July', 'August', 'September', 'October', 'November', 'December',
]; // prettier-ignore

const keyOf = (utc: Date): string => `${utc.getUTCFullYear()}-${twoDigits(utc.getUTCMonth() + 1)}-${twoDigits(utc.getUTCDate())}`;
const midnightOf = (key: string): number => Date.parse(`${key}T00:00:00Z`);

export const istDateKey = (time = serverNow()): string => keyOf(indiaClock(time));

/** 1 is 1 January 2026. */
export const dayNumberFromKey = (key: string): number => Math.floor((midnightOf(key) - FIRST) / DAY_MS) + 1;

/** When the puzzles of that day are over, by the phone's own clock, which saves go by. */
export const endOfIstDay = (day: number): number => phoneTime(FIRST + day * DAY_MS - INDIA_AHEAD_MS);

export const msUntilIstMidnight = (time = serverNow()): number => DAY_MS - (indiaClock(time).getTime() % DAY_MS);

export const addDaysKey = (key: string, days: number): string => keyOf(new Date(midnightOf(key) + days * DAY_MS));

export function isDateKey(value: unknown): value is string {
  if (typeof value !== 'string' || !/^\d{4}-\d{2}-\d{2}$/.test(value)) return false;
  const [year = 0, month = 0, day = 0] = value.split('-').map(Number);
  return year >= 2000 && year <= 2100 && keyOf(new Date(Date.UTC(year, month - 1, day))) === value;
}

export type DailyDate = { ok: true; date: string } | { ok: false; error: string };

/** The day that a request asks for. Tomorrow's puzzles stay a secret. */
export function resolveDailyDate(date: unknown, now = serverNow()): DailyDate {
  const today = istDateKey(now);
  if (date === null || date === undefined || date === '') return { ok: true, date: today };
  if (!isDateKey(date)) return { ok: false, error: 'date must be YYYY-MM-DD' };
  const age = Math.round((midnightOf(today) - midnightOf(date)) / DAY_MS);
  if (age < 0) return { ok: false, error: 'That daily is not out yet.' };
  return age > LAST_DAYS ? { ok: false, error: `Only the last ${LAST_DAYS} days are available.` } : { ok: true, date };
}

const partsOf = (key: string) => key.split('-').map(Number) as [number, number, number];

/** 23 Dec */
export function formatDayMonth(key: string): string {
  const [, month, day] = partsOf(key);
  return `${day} ${MONTHS_SHORT[month - 1]}`;
}

/** 23 December 2026 */
export function formatDateLong(key: string): string {
  const [year, month, day] = partsOf(key);
  return `${day} ${MONTHS[month - 1]} ${year}`;
}
