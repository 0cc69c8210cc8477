/*
 * Puts the times of plans into words by the calendar and clock of India. The instants are shifted
 * by indiaClock first, and the shifted dates are then read with the getUTC methods, so that the
 * phone's own time zone plays no part. Relative words such as Today compare whole day numbers
 * against the server's clock.
 */
import { indiaClock } from '@/core/indiaClock';
import { serverNow } from '@/core/serverClock';
import { DAY_MS, HOUR_MS, MONTHS_SHORT, twoDigits } from '@/core/time';

/** A plan takes place in India, wherever the phone is. */
const inIndia = (iso: string) => indiaClock(Date.parse(iso));
/**
 * An unreadable date gives NaN as its month, which finds no name and ends as an empty string.
 */
const monthOf = (date: Date) => MONTHS_SHORT[date.getUTCMonth()] ?? '';
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const weekdayOf = (date: Date) => WEEKDAYS[date.getUTCDay()] ?? '';
const dated = (weekday: string, date: Date) => `${weekday}, ${date.getUTCDate()} ${monthOf(date)}`;

/** Without an end, a plan lasts this long. */
export const DEFAULT_LENGTH_MS = 3 * HOUR_MS;

export const fmtDate = (iso: string): number => inIndia(iso).getUTCDate();
export const fmtMonth = (iso: string): string => monthOf(inIndia(iso)).toUpperCase();

/** Sat, 4 Jan */
export const fmtDay = (iso: string): string => dated(weekdayOf(inIndia(iso)).slice(0, 3), inIndia(iso));

/** 7:00 PM */
export function fmtTime(iso: string): string {
  const date = inIndia(iso);
  const hour = date.getUTCHours();
  // The remainder turns 13 into 1; midnight and noon leave 0, which is shown as 12.
  return `${hour % 12 || 12}:${twoDigits(date.getUTCMinutes())} ${hour < 12 ? 'AM' : 'PM'}`;
}

/**
 * Expects a date already shifted by indiaClock, since the day changes at UTC midnight of the value
 * given.
 */
const dayNumber = (date: Date) => Math.floor(date.getTime() / DAY_MS);
/** Today by the calendar in India, as a number that grows by one each day. */
export const indiaDay = (now = serverNow()): number => dayNumber(indiaClock(now));
/** Days from today. */
export const dayDiff = (iso: string, now = serverNow()): number => dayNumber(inIndia(iso)) - indiaDay(now);

/**
 * Differences other than 0 and 1, including negative ones, miss the array and give undefined, so
 * the callers fall back to a date.
 */
const soon = (iso: string, now: number) => ['Today', 'Tomorrow'][dayDiff(iso, now)];
export const relDay = (iso: string, now = serverNow()): string => soon(iso, now) ?? fmtDay(iso);
export const dayHeading = (iso: string, now = serverNow()): string => soon(iso, now) ?? dated(weekdayOf(inIndia(iso)), inIndia(iso));
export const fmtWhen = (iso: string): string => `${relDay(iso)} · ${fmtTime(iso)}`;

export function fmtTimeRange(start: string, end?: string | null): string {
  if (!end) return fmtTime(start);
  // The end's day is named only when it differs: a plan from 11 PM to 1 AM reads '11:00 PM – Sun,
  // 5 Jan, 1:00 AM'.
  const sameDay = dayNumber(inIndia(start)) === dayNumber(inIndia(end));
  return `${fmtTime(start)} – ${sameDay ? '' : `${fmtDay(end)}, `}${fmtTime(end)}`;
}
