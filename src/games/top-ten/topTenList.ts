/*
 * Turns raw, loosely written data into a checked list of ten answers, or into the reasons why it
 * can't be one. Text is tidied first, each answer is parsed with its spellings and points, and
 * only then are the answers compared with one another. Errors are gathered along the way and not
 * thrown, so an author sees them together; warnings come back with both outcomes and never block a
 * list. Cleaning leaves overlong text one character too long on purpose, and the length checks
 * after it depend on that.
 */
import { firstLetters } from '@/core/firstLetters';
import { objectOf, str } from '@/core/records/readers';
import { ttKey, ttPhonetic } from '../answers/ttMatch';
import { TT_CATEGORIES, TT_REGIONS, type TtCategory, ttCategory, type TtRegion, ttRegion } from './topTenCategories';

export interface TopTenAnswer {
  answer: string;
  aliases: string[];
  points: number;
}

/** A prompt with ten hidden answers, from the most obvious to the deepest cut. */
export interface TopTenList {
  prompt: string;
  emoji: string;
  category: TtCategory;
  tags: string[];
  region: TtRegion;
  language: 'english';
  difficulty: number;
  answers: TopTenAnswer[];
}

export interface TtDefaults {
  emoji?: unknown;
  category?: unknown;
  region?: unknown;
  difficulty?: unknown;
}

export type TtAnswerResult = { value: TopTenAnswer; errors: [] } | { value?: undefined; errors: string[] };
export type TtListResult = { ok: true; value: TopTenList; warnings: string[] } | { ok: false; errors: string[]; warnings: string[] };

export const TT_SLOTS = 10;
export const TT_LIMITS = {
  promptMin: 8,
  prompt: 120,
  emoji: 16,
  answer: 48,
  alias: 48,
  aliases: 60,
  tag: 24,
  tags: 8,
  pointsMin: 1,
  pointsMax: 100,
} as const;

const POINTS = [10, 10, 15, 20, 30, 40, 50, 65, 80, 100];
/**
 * The further down an answer stands, the more it earns: index 0 gives 10 and index 9 gives 100, as
 * does any index past the end.
 */
export const ttDefaultPoints = (index: number): number => POINTS[index] ?? 100;

const plain = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** One line; what is longer than `max` stays so by one character, for whoever checks. */
export const clean = (value: unknown, max: number): string =>
  firstLetters(plain(value).replace(/\s+/g, ' ').trim(), max + 1); // prettier-ignore

export function splitList(value: unknown): unknown[] {
  // An array is passed on as it is, so its items may still be of any type; whoever uses them has
  // to turn them into text.
  if (Array.isArray(value)) return value;
  return typeof value === 'string' ? value.split('|').map((piece) => piece.trim()) : [];
}

export const uniq = (texts: readonly string[]): string[] => [...new Set(texts)];

/**
 * Counts code points, so an emoji outside the basic range counts as one and not as two.
 */
const lengthOf = (text: string) => Array.from(text).length;
const isMissing = (value: unknown) => value === undefined || value === null;
const isBlank = (value: unknown) => isMissing(value) || value === '';

export function parseTtAnswer(raw: unknown, index: number): TtAnswerResult {
  const label = `Answer #${index + 1}`;
  const fields = objectOf(raw);
  // In a plain string both ";" and "|" separate, and the first piece is the answer:
  // "Chai|chay;cha" gives "Chai" with the candidates "chay" and "cha". An object names its fields
  // instead.
  const [first, ...others] = typeof raw === 'string' ? splitList(raw.replaceAll(';', '|')) : [fields.answer ?? fields.text ?? fields.display];
  const answer = clean(first, TT_LIMITS.answer);
  const candidates = typeof raw === 'string' ? others : splitList(fields.aliases ?? fields.alias);
  const errors: string[] = [];
  if (!answer) errors.push(`${label} is empty`);
  if (lengthOf(answer) > TT_LIMITS.answer) errors.push(`${label} is longer than ${TT_LIMITS.answer} characters`);

  // The empty key is there from the start, so that an alias with nothing left to compare is
  // dropped, and so is the answer's own key, so that no alias merely repeats it.
  const keys = new Set(['', ttKey(answer)]);
  const aliases: string[] = [];
  for (const candidate of candidates) {
    const alias = clean(candidate, TT_LIMITS.alias);
    const key = ttKey(alias);
    // A repeated or overlong alias is left out without an error, while an overlong answer fails.
    if (keys.has(key) || lengthOf(alias) > TT_LIMITS.alias) continue;
    keys.add(key);
    aliases.push(alias);
  }

  // Blank has to be caught before `Number`, which would turn an empty string or null into 0, and 0
  // is out of range.
  const points = isBlank(fields.points) ? ttDefaultPoints(index) : Number(fields.points);
  const { pointsMin, pointsMax } = TT_LIMITS;
  // Text that is no number has become NaN here, and `Number.isInteger` turns that down too.
  if (!Number.isInteger(points) || points < pointsMin || points > pointsMax) {
    errors.push(`${label}: points must be a whole number ${pointsMin}–${pointsMax}`);
  }
  return errors.length ? { errors } : { value: { answer, aliases: aliases.slice(0, TT_LIMITS.aliases), points }, errors: [] };
}

/**
 * "Street Food!" becomes "street-food". A text without any Latin letter or digit ends up empty,
 * and the caller drops it.
 */
const asTag = (value: unknown) =>
  plain(value).toLowerCase().replace(/[^a-z0-9-]+/g, '-').replace(/^-+|-+$/g, '').slice(0, TT_LIMITS.tag); // prettier-ignore

/** Answers that take each other's guesses make a list unfair; those that only sound alike are worth a word. */
function overlaps(answers: readonly TopTenAnswer[]): { errors: string[]; warnings: string[] } {
  const [errors, warnings] = [[] as string[], [] as string[]];
  const owners = new Map<string, number>();
  const sounds = new Map<string, number>();
  answers.forEach(({ answer, aliases }, slot) => {
    for (const text of [answer, ...aliases]) {
      const key = ttKey(text);
      if (!key) continue;
      // The first answer to use a key stays its owner. Two spellings of one answer may share a
      // key, because owner and slot are then the same.
      const owner = owners.get(key) ?? slot;
      if (owner !== slot) errors.push(`Answers #${owner + 1} and #${slot + 1} both accept "${text}"`);
      owners.set(key, owner);
    }
    // Only the answers themselves are compared by sound, not their aliases.
    const sound = ttPhonetic(ttKey(answer));
    const other = sounds.get(sound);
    if (other === undefined) sounds.set(sound, slot);
    else warnings.push(`Answers #${other + 1} and #${slot + 1} sound alike; close spellings will be rejected as unclear`);
  });
  return { errors, warnings };
}

export function validateTopTenList(raw: unknown, defaults: TtDefaults = {}): TtListResult {
  const list = objectOf(raw);
  const errors: string[] = [];
  let warnings: string[] = [];

  const prompt = clean(list.prompt ?? list.q ?? list.question, TT_LIMITS.prompt);
  if (lengthOf(prompt) < TT_LIMITS.promptMin) errors.push('Prompt is too short');
  if (lengthOf(prompt) > TT_LIMITS.prompt) errors.push(`Prompt must be at most ${TT_LIMITS.prompt} characters`);

  // Cut at 40, well above the limit of 16, so that an emoji that is too long is still noticed by
  // the next check.
  const emoji = clean(list.emoji, 40) || clean(defaults.emoji, 40) || '🔟';
  if (lengthOf(emoji) > TT_LIMITS.emoji) errors.push('Emoji is too long');

  // `??` passes over only null and undefined: an empty category in the list hides the default and
  // becomes misc.
  const wantedCategory = list.category ?? defaults.category;
  const category = isBlank(wantedCategory) ? 'misc' : ttCategory(wantedCategory);
  if (!category) errors.push(`Category must be one of ${TT_CATEGORIES.join(', ')}`);

  const wantedRegion = list.region ?? list.region_focus ?? list.regionFocus ?? defaults.region;
  const region = isBlank(wantedRegion) ? 'pan_india' : ttRegion(wantedRegion);
  if (!region) errors.push(`Region must be one of ${TT_REGIONS.join(', ')}`);

  if (str(list.language, 'english').trim().toLowerCase() !== 'english') errors.push('Language must be english');

  const difficulty = Number(list.difficulty ?? defaults.difficulty ?? 2);
  if (!Number.isInteger(difficulty) || difficulty < 1 || difficulty > 5) errors.push('Difficulty must be 1–5');

  // Repeats go before the cut to eight, so they take no places from other tags.
  const tags = uniq(splitList(list.tags).map(asTag).filter(Boolean)).slice(0, TT_LIMITS.tags);

  const given = Array.isArray(list.answers) ? list.answers : [];
  if (given.length !== TT_SLOTS) errors.push(`Needs exactly ${TT_SLOTS} answers (got ${given.length})`);
  // The number was checked on the full array. Of eleven answers only the first ten are parsed, and
  // the extra one shows up just in the count.
  const parsed = given.slice(0, TT_SLOTS).map(parseTtAnswer);
  errors.push(...parsed.flatMap((answer) => answer.errors));
  const answers = parsed.flatMap(({ value }) => value ?? []);
  // Answers that failed are missing from `answers`, which would shift the places that `overlaps`
  // puts in its messages. So it runs only when all ten are there.
  if (answers.length === TT_SLOTS) {
    const shared = overlaps(answers);
    errors.push(...shared.errors);
    warnings = shared.warnings;
    // Fewer than ten aliases over the whole list, less than one per answer on average, brings a
    // hint but no error.
    if (answers.reduce((count, { aliases }) => count + aliases.length, 0) < TT_SLOTS) {
      warnings.push('Few aliases: add spelling variants and regional names so close answers count');
    }
  }
  if (errors.length || !category || !region) return { ok: false, errors: uniq(errors), warnings };
  return { ok: true, value: { prompt, emoji, category, tags, region, language: 'english', difficulty, answers }, warnings };
}
