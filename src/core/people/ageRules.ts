/*
 * Cleans the audience rules that come with items and decides which viewers they fit. cleanAudience
 * turns raw data into a rule or null, matchesAudience holds a viewer against it, and
 * filterByAudience does that for a list. Age conditions go through the bands of ageBandFor, worked
 * out from the birth date when the viewer has no band.
 */
import { isRecord } from '../records/readers';
import { ageOn, MIN_AGE, parseIsoDate, todayInIndia } from './birthDate';

export const AGE_BANDS = ['13-17', '18-24', '25-34', '35+'] as const;
type AgeBand = (typeof AGE_BANDS)[number];

/**
 * For display: the labels have a long dash, the keys a plain hyphen, so a label won't match a
 * band.
 */
export const AGE_BAND_LABELS: Record<AgeBand, string> = {
  '13-17': '13–17',
  '18-24': '18–24',
  '25-34': '25–34',
  '35+': '35+',
};

/** Whom an item is for. A list that is missing or empty sets no condition. */
export interface AudienceRule {
  languages?: string[];
  states?: string[];
  cities?: string[];
  ageBands?: AgeBand[];
}

export interface AudienceViewer {
  languages?: readonly string[] | null;
  state?: string | null;
  city?: string | null;
  ageBand?: AgeBand | null;
  birthDate?: string | null;
}

/**
 * How many different entries a list may keep, and how many characters of each.
 */
const LIMITS = {
  languages: { count: 14, length: 12 },
  states: { count: 40, length: 60 },
  cities: { count: 40, length: 40 },
  ageBands: { count: 4, length: 8 },
};
/**
 * A new condition needs its limits here and its own line in matchesAudience, or it would count as
 * targeting without being checked.
 */
const FIELDS = Object.keys(LIMITS) as (keyof AudienceRule)[];

export function ageBandFor(age: unknown): AgeBand | null {
  // Written as !(age >= MIN_AGE) so that NaN fails too.
  if (typeof age !== 'number' || !(age >= MIN_AGE)) return null;
  if (age < 18) return '13-17';
  if (age < 25) return '18-24';
  return age < 35 ? '25-34' : '35+';
}

export function ageBandOfBirthDate(birth: unknown, today = todayInIndia()): AgeBand | null {
  const date = parseIsoDate(birth);
  return date && ageBandFor(ageOn(date, today));
}

function cleanTexts(raw: unknown, { count, length }: { count: number; length: number }): string[] {
  const kept = new Set<string>();
  for (const entry of Array.isArray(raw) ? raw : []) {
    // Duplicates and blanks don't use up the count, since the size is that of the set.
    if (kept.size === count) break;
    const text = typeof entry === 'string' ? entry.trim().slice(0, length) : '';
    if (text) kept.add(text);
  }
  return [...kept];
}

const isBand = (text: string): boolean => (AGE_BANDS as readonly string[]).includes(text);

/** The rule in what the server sent; null when it sets no condition. */
export function cleanAudience(raw: unknown): AudienceRule | null {
  if (!isRecord(raw)) return null;
  const rule: Partial<Record<keyof AudienceRule, string[]>> = {};
  for (const field of FIELDS) {
    const texts = cleanTexts(raw[field], LIMITS[field]);
    // Unknown bands go after the count was applied, so they can crowd out a valid one behind them.
    const valid = field === 'ageBands' ? texts.filter(isBand) : texts;
    if (valid.length > 0) rule[field] = valid;
  }
  return Object.keys(rule).length > 0 ? (rule as AudienceRule) : null;
}

export const isTargeted = (rule: AudienceRule | null | undefined): boolean =>
  FIELDS.some((field) => (rule?.[field]?.length ?? 0) > 0);

/**
 * Something unknown stays undefined and so equals no name in a rule.
 */
const folded = (text: string | null | undefined) => text?.toLowerCase();

/** Whether an item is meant for the viewer: all its conditions must hold, and what isn't known of the viewer fails. */
export function matchesAudience(
  viewer: AudienceViewer | null | undefined,
  rule: AudienceRule | null | undefined,
  today = todayInIndia(),
): boolean {
  const { languages, state, city, ageBand, birthDate } = viewer ?? {};
  const passes = (wanted: readonly string[] | undefined, fits: (value: string) => boolean) =>
    !wanted?.length || wanted.some(fits);
  // One match within a list is enough, but each list that is set needs one: languages ta or hi
  // with band 18-24 refuses a Hindi speaker of unknown age.
  return (
    passes(rule?.languages, (language) => languages?.includes(language) ?? false) &&
    passes(rule?.states, (name) => folded(name) === folded(state)) &&
    passes(rule?.cities, (name) => folded(name) === folded(city)?.trim()) &&
    passes(rule?.ageBands, (band) => band === (ageBand ?? ageBandOfBirthDate(birthDate, today)))
  );
}

/**
 * The day is taken once for the whole list, so items can't be judged on different days around
 * midnight.
 */
export const filterByAudience = <Item>(
  items: readonly Item[],
  ruleOf: (item: Item) => AudienceRule | null | undefined,
  viewer: AudienceViewer | null | undefined,
  today = todayInIndia(),
): Item[] => items.filter((item) => matchesAudience(viewer, ruleOf(item), today));
