/*
 * Supplies the small shared rules of the couples' games: day keys, seeded choices, clean names,
 * percentages and masked picks. Picks travel as a string of digits, each shifted by a number drawn
 * from the seed. `unmaskPicks` therefore has to use the same seed and base as `maskPicks`, and
 * draw in the same order.
 */
import { rng, shuffle, textSeed } from '@/core/chance';
import { twoDigits } from '@/core/time';

export const COUPLES_LINK_BASE = 'quipzy://couples';

/** The partner's phone reads picks only if it masks with the same number. */
const LINK_MASK = 0x51c7;

/**
 * Day keys parse as midnight UTC, so two of them lie a whole number of these apart, whatever the
 * local clock changes do.
 */
const DAY_MS = 86_400_000;

/** The day on the phone's own calendar. */
export const couplesDay = (date: Date = new Date()): string => `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

/** Signed: later minus earlier counts up. */
export const couplesDaysBetween = (from: string, to: string): number => Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS);

/**
 * Looks at the shape, not at the calendar: month 13 passes too.
 */
export const isDayKey = (value: unknown): value is string => typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value);

export const couplesHash = textSeed;

export const pickIndices = (seed: number, size: number, count: number): number[] => shuffle(size, seed).slice(0, count);

/**
 * Keeps Latin letters without accents, digits, spaces and a few marks. A name with nothing left,
 * such as one wholly in Telugu script, becomes the fallback.
 */
export function couplesName(raw: unknown, fallback: string): string {
  const plain = typeof raw === 'string' ? raw.replace(/[^A-Za-z0-9 ._'-]/g, '') : '';
  // The cut at 16 can land just after a space, hence the second trim.
  return plain.replace(/\s+/g, ' ').trim().slice(0, 16).trim() || fallback;
}

/** One draw a place, whatever the pick: both phones shift by the same numbers. */
function shifts(seed: number, base: number): () => number {
  const next = rng(seed ^ LINK_MASK);
  return () => Math.floor(next() * base);
}

/**
 * With base 4, a pick of 3 and a shift of 2 give (3 + 2) % 4 = 1. Picks must lie in 0 to `base` -
 * 1, and `base` may not go above 10, or a pick could take two characters.
 */
export function maskPicks(seed: number, picks: readonly number[], base = 4): string {
  const shift = shifts(seed, base);
  return picks.map((pick) => (pick + shift()) % base).join('');
}

/**
 * Null means that the text can't be picks of this kind: not a string, the wrong length, or a
 * character outside the base.
 */
export function unmaskPicks(seed: number, text: unknown, count: number, base = 4): number[] | null {
  if (typeof text !== 'string' || text.length !== count) return null;
  // 48 is the character code of `0`, so `3` becomes 3 and a letter falls outside the range checked
  // next.
  const digits = Array.from({ length: count }, (_, i) => text.charCodeAt(i) - 48);
  if (!digits.every((digit) => digit >= 0 && digit < base)) return null;
  const shift = shifts(seed, base);
  // `base` is added because `%` keeps a minus sign: a digit of 1 and a shift of 2 give (1 - 2 + 4)
  // % 4 = 3.
  return digits.map((digit) => (digit - shift() + base) % base);
}

/**
 * Nine digits at most keep the seed within 32 bits, where the XOR in `shifts` loses nothing.
 */
export const parseSeed = (text: unknown): number | null => (typeof text === 'string' && /^\d{1,9}$/.test(text) ? Number(text) : null);

export const enc = encodeURIComponent;

/** What they have never had comes first, then what was longest ago. */
export const freshest = (refs: readonly number[], had: readonly number[]): number[] => refs.toSorted((a, b) => had.lastIndexOf(a) - had.lastIndexOf(b));

/** A share of a hundred; nothing of nothing is 0. */
export const percent = (part: number, whole: number): number => (whole ? Math.round((part / whole) * 100) : 0);

export interface HowToLine {
  e: string;
  text: string;
}

export const COUPLES_HOWTO: Record<'kitna' | 'likely' | 'daily', readonly HowToLine[]> = {
  kitna: [
    { e: '🤫', text: 'Partner A answers 7 questions about themself — privately.' },
    { e: '📱', text: 'Pass the phone (or send the link). Partner B guesses A’s answers.' },
    { e: '💯', text: 'Reveal the match % and your couple verdict!' },
  ],
  likely: [
    { e: '🤳', text: 'Sit across each other, phone flat between you.' },
    { e: '👉', text: 'Both secretly tap who fits the prompt on your own half.' },
    { e: '💜', text: 'Reveal together — count how often you agree.' },
  ],
  daily: [
    { e: '📅', text: 'One new love-language card every day, same for every couple.' },
    { e: '🙈', text: 'Each of you picks an answer without peeking.' },
    { e: '🔥', text: 'Reveal side-by-side and keep your streak alive.' },
  ],
};
