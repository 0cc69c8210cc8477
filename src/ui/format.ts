import { serverNow } from '@/core/serverClock';

const LAKH = 100_000;
const THOUSAND = 1000;

/** Short counts stop here: whatever is larger counts nothing, and would end in an exponent. */
export const MOST_COUNTED = 1e10;

const inUnits = (n: number, unit: number): string => (Math.round(Math.min(n, MOST_COUNTED) / (unit / 10)) / 10).toFixed(1);

/** 999, 1.2k, 1.5L: there is no unit above the lakh. */
export function compact(n: number): string {
  if (n >= LAKH) return `${inUnits(n, LAKH)}L`;
  if (n >= THOUSAND) return `${inUnits(n, THOUSAND)}k`;
  return String(n);
}

/** How every count beside an icon is written. */
export const badgeText = (n: number): string => (n > 99 ? '99+' : String(n));

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** now, 5m, 3h, 12d; nothing for a text that is no time. */
export function timeAgo(t: string | number): string {
  const seconds = Math.floor((serverNow() - new Date(t).getTime()) / 1000);
  if (Number.isNaN(seconds)) return '';
  if (seconds < MINUTE) return 'now';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}m`;
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}h`;
  return `${Math.floor(seconds / DAY)}d`;
}
