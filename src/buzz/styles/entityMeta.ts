/*
 * Reads the facts about a page from unchecked data and keeps those that pass. READERS holds one
 * reader per fact, built from matching, whole and several, and a reader answers undefined for what
 * it refuses. pickEntityMeta runs them all and leaves the refused facts out, so one bad value
 * never costs the others.
 */
import { isRecord, numeric, type Raw } from '@/core/records/readers';

/** The facts about a page that can be trusted to fit on screen; what the server sent wrong is left out. */
export interface BuzzMeta {
  tags?: string[];
  league?: string;
  short_code?: string;
  city?: string;
  college_code?: string;
  year?: number;
  language?: string;
  cuisine?: string;
  /** 1 to 4. */
  price_level?: number;
  genre?: string;
  cast?: string[];
  must_try?: string[];
  industry?: string;
  hq_city?: string;
  products?: string[];
  region?: string;
  /** 0 to 5. */
  spice_level?: number;
  trailer_url?: string;
}

type Reader<T> = (value: unknown) => T | undefined;

const matching =
  (pattern: RegExp): Reader<string> =>
  (value) => {
    // Anything but a text becomes '', which none of the patterns used here accepts.
    const text = typeof value === 'string' ? value.trim() : '';
    return pattern.test(text) ? text : undefined;
  };

// oxlint-disable-next-line no-control-regex -- A fact is one line of plain words.
const plain = matching(/^[^<>"{}[\]\\^~\u0000-\u001f]{1,40}$/);
const tag = matching(/^[a-z0-9][a-z0-9 -]{0,23}$/i);

const whole =
  (min: number, max: number): Reader<number> =>
  (value) => {
    // NaN as the fallback fails the integer test below, so an unreadable value isn't taken for a
    // number.
    const read = numeric(value, NaN);
    return Number.isInteger(read) && read >= min && read <= max ? read : undefined;
  };

const several =
  (read: Reader<string>, max: number): Reader<string[]> =>
  (value) => {
    const found = new Set<string>();
    for (const item of Array.isArray(value) ? value : []) {
      const text = read(item);
      // Refused items and repeats take up no place: the limit counts the different texts that were
      // kept.
      if (text !== undefined && found.size < max) found.add(text);
    }
    // An empty list counts as no fact, so callers never get [].
    return found.size > 0 ? [...found] : undefined;
  };

const LISTED = several(plain, 6);
const TRAILER = /^https:\/\/(?:(?:www\.)?youtube\.com|(?:www\.)?youtu\.be)\/[\w?=&/-]{1,120}$/;

/**
 * The mapped type demands a reader for each key of BuzzMeta; a new fact won't compile without one.
 */
const READERS: { [Key in keyof BuzzMeta]-?: Reader<NonNullable<BuzzMeta[Key]>> } = {
  // Lower case matters, because entityStyleFor and styleChips compare tags with lower-case words.
  tags: (value) => several(tag, 8)(value)?.map((text) => text.toLowerCase()),
  league: plain,
  short_code: matching(/^[A-Z0-9]{1,6}$/),
  city: plain,
  college_code: matching(/^[A-Z0-9]{2,12}$/),
  year: whole(1900, 2100),
  language: plain,
  cuisine: plain,
  price_level: whole(1, 4),
  genre: plain,
  cast: LISTED,
  must_try: LISTED,
  industry: plain,
  hq_city: plain,
  products: LISTED,
  region: plain,
  spice_level: whole(0, 5),
  trailer_url: (value) => (typeof value === 'string' && TRAILER.test(value) ? value : undefined),
};

/** `options` are facts that the server keeps outside the page's own; a college's code only comes from there. */
export function pickEntityMeta(raw: unknown, options: { city?: unknown; college_code?: unknown } = {}): BuzzMeta {
  const sent: Raw = isRecord(raw) ? raw : {};
  // A city from the options wins if it reads as plain words, else the page's own is tried.
  // college_code is set even when undefined, which hides one sent in raw.
  const given: Raw = { ...sent, city: plain(options.city) ?? sent.city, college_code: options.college_code };
  // Walks the readers and not the data, so unknown keys are dropped.
  const facts = Object.entries(READERS).map(([key, read]) => [key, read(given[key])] as const);
  return Object.fromEntries(facts.filter(([, value]) => value !== undefined));
}
