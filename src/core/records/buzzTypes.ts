/**
 * Names the known kinds of buzz once; the type and the guard both derive from this list, and
 * toBuzzType turns a value outside it into 'other'.
 */
export const BUZZ_TYPES = [
  'movie',
  'series',
  'song',
  'album',
  'book',
  'game',
  'place',
  'travel',
  'event',
  'topic',
  'hashtag',
  'sport',
  'person',
  'college',
  'school_alumni',
  'food',
  'restaurant',
  'product',
  'brand',
] as const;

export type BuzzType = (typeof BUZZ_TYPES)[number];

export const isBuzzType = (value: unknown): value is BuzzType => (BUZZ_TYPES as readonly unknown[]).includes(value);

export const toBuzzType = (value: unknown): BuzzType | 'other' => (isBuzzType(value) ? value : 'other');
