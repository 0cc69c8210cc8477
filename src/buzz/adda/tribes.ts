/*
 * Turns raw member counts into labelled tribes, a total and a short line of text, and supplies the
 * departments and graduation years that go with them.
 */
import { numOrNull, type Raw, str } from '@/core/records/readers';
import { wholeCount } from '../buzzReaders';

/** Tribes are a page's members by what they study and when they graduate. */

export interface AddaTribeBucket {
  department: string;
  batch_year: number | null;
  count: number;
  label: string;
}

/**
 * The total takes in tribes that didn't make it into the buckets, so it can be more than the
 * counts in the text add up to.
 */
export interface AddaTribeBreakdown {
  buckets: AddaTribeBucket[];
  total: number;
  /** 12 CSE '25 · 8 Mech; null while nobody has joined. */
  text: string | null;
}

export const TRIBE_DEPARTMENTS = [
  'CSE', 'IT', 'ECE', 'EEE', 'Mech', 'Civil', 'Chem', 'Biotech', 'Design', 'Arts', 'Commerce', 'Science', 'Law', 'Medical', 'MBA', 'Other',
] as const; // prettier-ignore

const YEARS_AHEAD = 5;
const YEARS_OFFERED = 12;

/** '25 */
export const shortYear = (year: number): string => `'${String(year).slice(-2).padStart(2, '0')}`;

/**
 * A year of null or 0 leaves the bare department, so 0 gives 'MBA' and not "MBA '00".
 */
export const tribeLabel = (department: string, batchYear: number | null): string =>
  batchYear ? `${department} ${shortYear(batchYear)}` : department;

export function shapeTribeBreakdown(rows: readonly Raw[], limit = 3): AddaTribeBreakdown {
  const tribes = rows
    .map(({ department: sent, batch_year, n }): AddaTribeBucket => {
      const [department, year] = [str(sent), numOrNull(batch_year)];
      return { department, batch_year: year, count: wholeCount(n), label: tribeLabel(department, year) };
    })
    .filter(({ department, count }) => department && count > 0);
  // toSorted leaves tribes as it was and keeps equal counts in their order of arrival. The total
  // below is summed from tribes, before the limit cuts anything off.
  const buckets = tribes.toSorted((a, b) => b.count - a.count).slice(0, limit);
  return {
    buckets,
    total: tribes.reduce((sum, { count }) => sum + count, 0),
    text: buckets.map(({ count, label }) => `${count} ${label}`).join(' · ') || null,
  };
}

/** The years of graduation that a tribe may have, newest first. */
export function batchYears(today = new Date()): number[] {
  // Takes the year from the device's local calendar; in 2025 the list runs from 2030 down to 2019.
  const newest = today.getFullYear() + YEARS_AHEAD;
  return Array.from({ length: YEARS_OFFERED }, (_, back) => newest - back);
}
