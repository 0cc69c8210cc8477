/*
 * Reads, checks and writes calendar dates as plain year, month and day, so no phone time zone can
 * shift a birthday. checkBirthDate parses the text, compares it with today in India and gives
 * either the date with its age or a message and code for the refusal. The pickers' years come from
 * the same limits.
 */
import { indiaClock } from '../indiaClock';
import { MONTHS_SHORT, twoDigits } from '../time';

interface DateParts {
  /**
   * Months count from 1 here, unlike those of Date.
   */
  y: number;
  m: number;
  d: number;
}

type BirthCheck =
  | { ok: true; date: DateParts; iso: string; age: number; adult: boolean }
  | { ok: false; error: string; code: 'format' | 'range' | 'future' | 'too_young' };

export const MIN_AGE = 13;
const ADULT_AGE = 18;
const MIN_BIRTH_YEAR = 1900;

/**
 * 2000 is one, 1900 is not.
 */
export const isLeapYear = (y: number): boolean => (y % 4 === 0 && y % 100 !== 0) || y % 400 === 0;

/**
 * Expects a month from 1 to 12; anything else would get 31 days, which is why isRealDate checks
 * the range first.
 */
export function daysInMonth(y: number, m: number): number {
  if (m === 2) return isLeapYear(y) ? 29 : 28;
  return [4, 6, 9, 11].includes(m) ? 30 : 31;
}

export const isRealDate = (y: number, m: number, d: number): boolean =>
  [y, m, d].every(Number.isInteger) && y >= 1 && m >= 1 && m <= 12 && d >= 1 && d <= daysInMonth(y, m);

/**
 * The year isn't padded, so one below 1000 would not be read back by parseIsoDate.
 */
export const toIsoDate = ({ y, m, d }: DateParts): string => `${y}-${twoDigits(m)}-${twoDigits(d)}`;

export function parseIsoDate(text: unknown): DateParts | null {
  // Two digits are required for month and day: 2001-3-5 is refused.
  const found = typeof text === 'string' && /^(\d{4})-(\d{2})-(\d{2})$/.exec(text.trim());
  if (!found) return null;
  const [y, m, d] = found.slice(1).map(Number) as [number, number, number];
  return isRealDate(y, m, d) ? { y, m, d } : null;
}

/** As people read it: 05-Mar-2001. */
export function formatBirthDate(value: string | DateParts | null | undefined): string {
  const date = typeof value === 'string' ? parseIsoDate(value) : value;
  return date ? `${twoDigits(date.d)}-${MONTHS_SHORT[date.m - 1]}-${date.y}` : '';
}

/** Ages change at midnight in India, whatever the phone's time zone. */
export function todayInIndia(instant?: number | Date): DateParts {
  const date = indiaClock(instant);
  // The Indian wall clock sits in the UTC fields; the local getters would add the phone's own
  // offset.
  return { y: date.getUTCFullYear(), m: date.getUTCMonth() + 1, d: date.getUTCDate() };
}

const beforeInYear = (a: DateParts, b: DateParts) => a.m < b.m || (a.m === b.m && a.d < b.d);
const isAfter = (a: DateParts, b: DateParts) => a.y > b.y || (a.y === b.y && beforeInYear(b, a));

/**
 * One less until the birthday has come: born 2008-03-16, on 2026-03-15 it is 18 - 1 = 17.
 */
export const ageOn = (birth: DateParts, on: DateParts): number => on.y - birth.y - (beforeInYear(on, birth) ? 1 : 0);

/** Newest first. */
export function birthYearOptions(today = todayInIndia()): number[] {
  // In 2026 this gives 2013 down to 1926. Some born in the newest year are still 12;
  // checkBirthDate settles that by the day.
  const newest = today.y - MIN_AGE;
  const oldest = Math.max(MIN_BIRTH_YEAR, today.y - 100);
  return Array.from({ length: newest - oldest + 1 }, (_, back) => newest - back);
}

export function checkBirthDate(text: unknown, today = todayInIndia()): BirthCheck {
  const date = parseIsoDate(text);
  if (!date) return { ok: false, error: 'Pick a real date (day, month and year).', code: 'format' };
  if (date.y < MIN_BIRTH_YEAR) {
    return { ok: false, error: `Pick a year from ${MIN_BIRTH_YEAR} onwards.`, code: 'range' };
  }
  // Must come before the age check, where a future date would be refused as too young.
  if (isAfter(date, today)) return { ok: false, error: 'That date is in the future.', code: 'future' };
  const age = ageOn(date, today);
  if (age < MIN_AGE) return { ok: false, error: `You need to be ${MIN_AGE} or older to use Quipzy.`, code: 'too_young' };
  return { ok: true, date, iso: toIsoDate(date), age, adult: age >= ADULT_AGE };
}
