/*
 * Puts message times and presence into words. Labels count calendar days between local midnights,
 * not spans of 24 hours, and presence borrows the day and clock labels once an hour has passed.
 * Now defaults to the server's clock and can be passed in.
 */
import { serverNow } from '@/core/serverClock';
import { DAY_MS, MONTHS_SHORT, twoDigits } from '@/core/time';

/** Days and times of messages, in the phone's own time zone. */

export type Time = string | number | Date | null | undefined;

export interface DmPresence {
  online: boolean;
  lastSeenAt: string | null;
}

const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** Invalid for whatever is no time. */
export const toDate = (time: Time): Date => new Date(time ?? NaN);

const midnight = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();

/** Rounded, since a day may have 23 or 25 hours. */
const daysBetween = (date: Date, now: number) => Math.round((midnight(new Date(now)) - midnight(date)) / DAY_MS);

/** Tells calendar days apart; the month counts from 0. */
export function dayKey(time: Time): string {
  // Whatever is no time gives "NaN-NaN-NaN", so all such values share one key.
  const date = toDate(time);
  return `${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`;
}

export function dayLabel(time: Time, now = serverNow()): string {
  const date = toDate(time);
  if (Number.isNaN(date.getTime())) return '';
  const days = daysBetween(date, now);
  // A time ahead of now also reads as today.
  if (days <= 0) return 'Today';
  if (days === 1) return 'Yesterday';
  // Stops at six days, since at seven the weekday would be today's name.
  if (days < 7) return WEEKDAYS[date.getDay()]!;
  const day = `${date.getDate()} ${MONTHS_SHORT[date.getMonth()]}`;
  return date.getFullYear() === new Date(now).getFullYear() ? day : `${day} ${date.getFullYear()}`;
}

export function clockTime(time: Time): string {
  const date = toDate(time);
  return Number.isNaN(date.getTime()) ? '' : `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}

export function presenceLabel(presence: DmPresence | null | undefined, now = serverNow()): string | null {
  if (!presence) return null;
  if (presence.online) return 'online';
  const seen = toDate(presence.lastSeenAt);
  if (Number.isNaN(seen.getTime())) return null;
  // Held at 0 or more, so a last seen time ahead of now reads "just now".
  const seconds = Math.max(0, Math.floor((now - seen.getTime()) / 1000));
  if (seconds < 60) return 'last seen just now';
  if (seconds < 3600) return `last seen ${Math.floor(seconds / 60)}m ago`;
  // At noon, 13 hours ago is already yesterday at 23:00.
  const days = daysBetween(seen, now);
  if (days <= 0) return `last seen today at ${clockTime(seen)}`;
  return days === 1 ? `last seen yesterday at ${clockTime(seen)}` : `last seen ${dayLabel(seen, now)}`;
}
