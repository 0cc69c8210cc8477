import { clamp } from '@/core/clamp';

export const STAR_COUNT = 5;
/** What one to five stars mean where a page has no words of its own. */
export const STAR_WORDS: readonly string[] = ['Terrible', 'Okay', 'Good', 'Great', 'Blockbuster'];

const isNumber = (x: unknown): x is number => Number.isFinite(x);

/** The nearest half of a star. */
export const roundHalf = (x: unknown): number => (isNumber(x) ? Math.round(clamp(x, 0, STAR_COUNT) * 2) / 2 : 0);

/** How far each of the five stars is filled: 0, 0.5 or 1. */
export function starFills(x: unknown): number[] {
  const stars = roundHalf(x);
  return Array.from({ length: STAR_COUNT }, (_, i) => clamp(stars - i));
}

/** "4.3"; null while nobody has rated. */
export const avgLabel = (x: unknown): string | null => (isNumber(x) && x > 0 ? (Math.round(Math.min(x, STAR_COUNT) * 10) / 10).toFixed(1) : null);

/** The star under a finger that is `x` from the row's left edge. */
export function ratingAt(x: number, width: number): number {
  'worklet';
  return width > 0 ? clamp(Math.ceil((x / width) * STAR_COUNT), 1, STAR_COUNT) : 1;
}

export function starWord(rating: number, words: readonly string[] = STAR_WORDS): string {
  const at = Math.round(rating) - 1;
  return words[at] ?? STAR_WORDS[at] ?? '';
}

/** "from 1,20,000 ratings" */
export const ratingCountLabel = (n: number, noun = 'rating'): string | null => (n > 0 ? `from ${n.toLocaleString('en-IN')} ${noun}${n === 1 ? '' : 's'}` : null);
