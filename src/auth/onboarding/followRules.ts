import { capital } from '@/core/capital';

const shortened = (count: number, unit: number): string => String(Math.round((count / unit) * 10) / 10);

export function followersText(count: number): string {
  // From here on it rounds to a million.
  if (count >= 999_950) return `${shortened(count, 1_000_000)}M followers`;
  return `${count >= 1000 ? `${shortened(count, 1000)}K` : count} followers`;
}

/** A page's kind, as people read it. */
export const kindText = (type: string): string =>
  type ? capital(type).replaceAll('_', ' ') : 'Buzz';
