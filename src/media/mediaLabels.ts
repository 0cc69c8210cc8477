import { minutesAndSeconds, MONTHS_SHORT, twoDigits } from '@/core/time';
import { MOST_COUNTED } from '@/ui/format';

/** Short texts beside photos and videos. */

/** Minutes and seconds; minutes go on past 59. */
export function fmtTime(seconds: number): string {
  return minutesAndSeconds(Math.max(0, Math.floor(seconds || 0)));
}

/** What is left of a video. */
export const remainingLabel = (durationMs: number | null | undefined, positionSec: number): string =>
  durationMs && durationMs > 0 ? fmtTime(Math.ceil(durationMs / 1000 - Math.max(0, positionSec))) : '';

export const counterLabel = (index: number, count: number): string => `${index + 1}/${count}`;

export const a11yMediaLabel = (kind: string | null | undefined, index: number, count: number): string =>
  `${kind === 'video' ? 'Video' : 'Image'}${count > 1 ? ` ${index + 1} of ${count}` : ''}`;

/** Cuts, never rounds up: 1999 views are 1.9K. */
export function compactCount(n: number | null | undefined): string {
  if (typeof n !== 'number' || !Number.isFinite(n) || n < 0) return '0';
  if (n < 1000) return String(Math.floor(n));
  const [unit, sign] = n < 1_000_000 ? [1000, 'K'] : [1_000_000, 'M'];
  const counted = Math.min(n, MOST_COUNTED);
  const value = counted >= 100 * unit ? Math.floor(counted / unit) : Math.floor(counted / (unit / 10)) / 10;
  return `${value}${sign}`;
}


/** When a post was written and how often it was seen; in the phone's own time without an offset. */
export function stampLine(isoTime: string, views?: number | null, offsetMinutes?: number): string {
  const at = Date.parse(isoTime);
  if (Number.isNaN(at)) return '';
  // Read as UTC below, so the zone's distance goes in first.
  const offset = offsetMinutes ?? -new Date(at).getTimezoneOffset();
  const date = new Date(at + offset * 60_000);
  const parts = [
    `${twoDigits(date.getUTCHours())}:${twoDigits(date.getUTCMinutes())}`,
    `${date.getUTCDate()} ${MONTHS_SHORT[date.getUTCMonth()]} ${twoDigits(date.getUTCFullYear() % 100)}`,
  ];
  if (typeof views === 'number' && Number.isFinite(views) && views >= 0) {
    parts.push(`${compactCount(views)} ${views === 1 ? 'View' : 'Views'}`);
  }
  return parts.join(' · ');
}
