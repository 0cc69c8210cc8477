/*
 * Turns a loose record of sent values into cleaned giveaway settings, or into the message for the
 * first thing wrong with them. Each field has a reader in FIELDS that returns the cleaned value or
 * throws a Problem through need. validateGiveaway walks those readers in their written order,
 * gathers the results, and runs the checks in TOGETHER on what has been read so far. That makes
 * the order of FIELDS part of the logic: a field that a joint check looks at has to stand before
 * the field that triggers it.
 */
import { cleanState } from '@/profile/fields/places';
import { type EntryMode, GIVEAWAY_LIMITS as LIMITS } from './limits';
import { scheduleError } from './schedule';

/** What somebody at Quipzy sets a giveaway to, cleaned. */
export interface GiveawaySettings {
  prizeTitle: string;
  prizeDescription: string;
  prizeImages: string[];
  retailValue: number;
  entriesPerItem: number;
  maxEntriesPerUser: number;
  claimWindowDays: number;
  alternatesCount: number;
  minAge: number;
  freeEntryEnabled: boolean;
  startsAt: string;
  endsAt: string;
  drawAt: string;
  rulesMd: string;
  excludedStates: string[];
  entryMode: EntryMode;
  skillQuestion: string | null;
  skillOptions: string[];
  skillAnswer?: string | null;
  unitsGoal: number | null;
}
type Field = keyof GiveawaySettings;

/**
 * Marks a fault in the input, so that validateGiveaway can tell it from a programming error, which
 * it throws on.
 */
class Problem extends Error {}
/**
 * The assertion signature also narrows types: after need(Array.isArray(x), ...) the compiler
 * treats x as an array.
 */
function need(holds: boolean, problem: string): asserts holds {
  if (!holds) throw new Problem(problem);
}

/**
 * Nothing is converted: the number 5 gives '', just as a missing value does.
 */
const textOf = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');
const isMissing = (value: unknown): boolean => value === undefined || value === null;

/** Answers are compared by their letters and digits alone. */
export const normalizeSkillAnswer = (answer: string): string => answer.toLowerCase().normalize('NFKC').replace(/[^\p{L}\p{M}\p{N}]|\ufe0f/gu, '');

const IMAGE = /^(https:\/\/\S+|\/media\/\S+)$/;
const STATES_MAX = 40;
const SHORT_MAX = 80;

/**
 * Length is taken after trimming. A value that isn't a string counts as empty, so it passes where
 * least is 0 and fails where least is 3.
 */
const shortText = (least: number, most: number, problem: string) => (value: unknown) => {
  const text = textOf(value);
  need(text.length >= least && text.length <= most, problem);
  return text;
};

/**
 * Null and undefined take the usual value. An empty string doesn't: Number('') is 0, which fails a
 * range starting at 1 but passes for alternates, whose range starts at 0.
 */
const wholeNumber = (label: string, usual: number, { min, max }: { min: number; max: number }) => (value: unknown) => {
  const n = Number(value ?? usual);
  need(Number.isInteger(n) && n >= min && n <= max, `${label} must be a whole number ${min}-${max}.`);
  return n;
};

/**
 * Stores one form whatever offset was sent: 2030-01-01T10:00:00+05:30 becomes
 * 2030-01-01T04:30:00.000Z. Numbers are refused, even though Date could read them as timestamps.
 */
const time = (field: Field) => (value: unknown) => {
  const at = typeof value === 'string' ? Date.parse(value) : Number.NaN;
  need(!Number.isNaN(at), `${field} must be a date and time.`);
  return new Date(at).toISOString();
};

function states(value: unknown): string[] {
  // Only undefined means no exclusions; null goes on to the array check and is refused.
  const named = value === undefined ? [] : value;
  need(Array.isArray(named) && named.length <= STATES_MAX, 'Excluded states must be a list of Indian states.');
  const known = named.map((entry) => {
    const state = cleanState(entry);
    need(state !== null, `Unknown state: ${String(entry)}`);
    return state;
  });
  // Duplicates go after cleaning, so two entries that clean to the same state count once.
  // STATES_MAX was applied to the longer list, before this.
  return [...new Set(known)].sort();
}

function options(value: unknown): string[] {
  const given = isMissing(value) ? [] : value;
  need(Array.isArray(given) && given.length <= LIMITS.skillOptions, `Up to ${LIMITS.skillOptions} answer options.`);
  const kept: string[] = [];
  // Blank options are dropped here, after they have already counted towards the limit above.
  for (const option of given.map(textOf).filter(Boolean)) {
    need(option.length <= SHORT_MAX, 'Each answer option must be at most 80 characters.');
    // "Blue!" and "blue" clash, because an answer is matched in this same normalized form and
    // couldn't tell them apart.
    need(!kept.some((other) => normalizeSkillAnswer(other) === normalizeSkillAnswer(option)), `Duplicate answer option: ${option}`);
    kept.push(option);
  }
  // Counted after blanks are gone: ['Red', ' '] leaves one option and is refused.
  need(kept.length !== 1, 'Give at least 2 answer options, or none for a typed answer.');
  return kept;
}

/** In the order in which they are checked. */
const FIELDS: { [F in Field]-?: (value: unknown) => GiveawaySettings[F] } = {
  prizeTitle: shortText(3, 80, 'Prize title must be 3-80 characters (e.g. "iPhone 16, 128 GB").'),
  prizeDescription: shortText(0, 1000, 'Prize description must be at most 1000 characters.'),
  prizeImages(value = []) {
    need(
      Array.isArray(value) && value.length <= LIMITS.images && value.every((image) => IMAGE.test(textOf(image))),
      `Up to ${LIMITS.images} prize images (uploaded WebP or https URLs).`,
    );
    // Trims again because the pattern was tested on the trimmed text, not on the value as sent.
    return value.map(textOf);
  },
  // There is no default: undefined becomes NaN, which fails both comparisons, and null or ''
  // becomes 0.
  retailValue(value) {
    const worth = Number(value);
    need(worth > 0 && worth <= LIMITS.retailValue, 'Retail value (INR) must be a positive amount, it is printed in the rules.');
    return Math.round(worth * 100) / 100;
  },
  entriesPerItem: wholeNumber('Entries per item', 1, LIMITS.entriesPerItem),
  maxEntriesPerUser: wholeNumber('Max entries per person', 10, LIMITS.maxEntriesPerUser),
  claimWindowDays: wholeNumber('Claim window (days)', 14, LIMITS.claimWindowDays),
  alternatesCount: wholeNumber('Alternate winners', 3, LIMITS.alternates),
  minAge: wholeNumber('Minimum age', 18, LIMITS.minAge),
  // Only undefined means on. Anything else but a real true, such as 'true' or 1, turns it off.
  freeEntryEnabled: (value = true) => value === true,
  startsAt: time('startsAt'),
  endsAt: time('endsAt'),
  drawAt: time('drawAt'),
  rulesMd: shortText(0, LIMITS.rules, `Rules must be at most ${LIMITS.rules} characters.`),
  excludedStates: states,
  entryMode(value = 'purchase_or_free') {
    need(value === 'purchase_only' || value === 'purchase_or_free', 'Entry mode must be purchase_only or purchase_or_free.');
    return value;
  },
  skillQuestion(value) {
    const question = textOf(value);
    need(!question || (question.length >= 5 && question.length <= 200), 'Skill question must be 5-200 characters.');
    return question || null;
  },
  skillOptions: options,
  // "!!!" is refused because it normalizes to nothing and would leave no letters or digits to
  // compare.
  skillAnswer(value) {
    const answer = textOf(value);
    need(answer.length <= SHORT_MAX, 'The correct answer must be at most 80 characters.');
    need(!answer || normalizeSkillAnswer(answer) !== '', 'The correct answer needs at least one letter or number.');
    return answer || null;
  },
  // Missing, null and '' all mean no goal; 0 is not a way to say so and fails the minimum of 1.
  unitsGoal(value) {
    if (isMissing(value) || value === '') return null;
    const { min, max } = LIMITS.unitsGoal;
    const goal = Number(value);
    need(Number.isInteger(goal) && goal >= min && goal <= max, `Units goal must be a whole number ${min}-${max}, or empty for no goal.`);
    return goal;
  },
};

/** What has to fit together, once the field before it has been read. */
const TOGETHER: Partial<Record<Field, (read: Partial<GiveawaySettings>) => string | null>> = {
  // Hangs on drawAt because it is the last of the three times to be read. In an update, a time
  // that wasn't sent is undefined, and scheduleError passes over comparisons with it.
  drawAt: ({ startsAt, endsAt, drawAt }) => scheduleError(startsAt, endsAt, drawAt),
  // No options means a typed answer, so there is no list for it to match.
  skillAnswer({ skillAnswer, skillOptions = [] }) {
    const listed = !skillAnswer || skillOptions.length === 0 || skillOptions.some((option) => normalizeSkillAnswer(option) === normalizeSkillAnswer(skillAnswer));
    return listed ? null : 'The correct answer must be one of the answer options.';
  },
};

type Checked<Value> = { ok: true; value: Value } | { ok: false; error: string };

/** Cleans what was sent, or says the first thing that is wrong with it. `partial`: an update, of what is there alone. */
export function validateGiveaway(input: Readonly<Record<string, unknown>>, partial?: false): Checked<GiveawaySettings>;
export function validateGiveaway(input: Readonly<Record<string, unknown>>, partial: boolean): Checked<Partial<GiveawaySettings>>;
export function validateGiveaway(input: Readonly<Record<string, unknown>>, partial = false): Checked<Partial<GiveawaySettings>> {
  const value: Record<string, unknown> = {};
  try {
    for (const field of Object.keys(FIELDS) as Field[]) {
      // An explicit null counts as sent and reaches the reader, even in an update.
      const there = input[field] !== undefined;
      // An answer that isn't sent stays what it was.
      if (there || !(partial || field === 'skillAnswer')) value[field] = FIELDS[field](input[field]);
      // Runs even for a field that was skipped, so an update with only startsAt and endsAt still
      // has those two compared when the loop gets to drawAt.
      const problem = TOGETHER[field]?.(value);
      need(!problem, problem ?? '');
    }
    return { ok: true, value };
  } catch (error) {
    if (error instanceof Problem) return { ok: false, error: error.message };
    throw error;
  }
}
