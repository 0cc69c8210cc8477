import { MONTHS_SHORT, twoDigits } from './time';

/** Of UTC. */
export const INDIA_AHEAD_MS = 19_800_000;

/** A clock in India, wherever the phone is: read its UTC fields. */
export const indiaClock = (instant: number | Date = Date.now()): Date => new Date(Number(instant) + INDIA_AHEAD_MS);

/** 5 Mar, 7:05 PM; nothing for a text that is no time. */
export function istWhen(iso: string, withYear = false): string {
  const date = indiaClock(Date.parse(iso));
  if (Number.isNaN(date.getTime())) return '';
  const hour = date.getUTCHours();
  const day = `${date.getUTCDate()} ${MONTHS_SHORT[date.getUTCMonth()]}${withYear ? ` ${date.getUTCFullYear()}` : ''}`;
  return `${day}, ${hour % 12 || 12}:${twoDigits(date.getUTCMinutes())} ${hour < 12 ? 'AM' : 'PM'}`;
}
