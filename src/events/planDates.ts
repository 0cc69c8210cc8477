import { indiaClock } from '@/core/indiaClock';
import { MONTHS_SHORT, twoDigits } from '@/core/time';

/** A plan takes place in India, wherever the phone is. */
const inIndia = (iso: string) => indiaClock(Date.parse(iso));
const monthOf = (date: Date) => MONTHS_SHORT[date.getUTCMonth()] ?? '';

export const fmtDate = (iso: string): number => inIndia(iso).getUTCDate();

export const fmtMonth = (iso: string): string => monthOf(inIndia(iso)).toUpperCase();

/** 5 Mar, 7:05 PM; nothing for a text that is no time. */
export function istWhen(iso: string): string {
  const date = inIndia(iso);
  if (Number.isNaN(date.getTime())) return '';
  const hour = date.getUTCHours();
  const minutes = twoDigits(date.getUTCMinutes());
  return `${date.getUTCDate()} ${monthOf(date)}, ${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`;
}
