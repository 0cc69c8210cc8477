/*
 * Supplies the emoji puzzles, judges typed answers and scores a finished set. A set comes from the
 * built-in bank by date or from pinned items. rebusMatch sends several forms of a guess through
 * textMatch, which reduces both sides to a RebusKey and leaves the finer comparison to keyMatch.
 * Progress is a RebusState: rebusFresh makes one, rebusSavedFits vets a stored one, and
 * rebusResult turns its outcomes into the day's result.
 */
import { isRecord } from '@/core/records/readers';
import { withoutArticles } from '../../answers/drawNorm';
import { damerau, initials, jaroWinkler, ttPhonetic, ttTokens, ttWords, withoutOne } from '../../answers/ttMatch';
import { dailyItems } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';
import { type GameContents, ITEMS_A_DAY, type PinnedRebus, type RebusKind } from '../pins/gameContent';
import REBUS from './content/rebus.json';

export interface RebusItem extends PinnedRebus {
  id: string;
}

export interface RebusSet {
  date: string;
  number: number;
  items: RebusItem[];
}

export const REBUS_KIND_LABEL: Record<RebusKind, string> = {
  bolly: '🎬 Hindi film',
  tolly: '🎥 South Indian film',
  holly: '🍿 Hollywood film',
  food: '🍛 Food',
  phrase: '💬 Saying',
  thing: '🧩 Everyday thing',
};

/**
 * Ids follow the position in the JSON, so an entry inserted in the middle shifts those after it.
 * kind needs the cast because JSON gives it as a plain string.
 */
export const REBUS_ITEMS: readonly RebusItem[] = REBUS.map((item, i) => ({ ...item, kind: item.kind as RebusKind, id: `r${i}` }));

/**
 * The minimum keeps a small bank from being asked for more items than it has.
 */
export const rebusSet = (date: string, bank = REBUS_ITEMS): RebusSet => ({
  date,
  number: dayNumberFromKey(date),
  items: dailyItems(bank, 'rebus', date, Math.min(ITEMS_A_DAY, bank.length)),
});

export const gcRebusSet = (date: string, { items }: GameContents['emoji-decode']): RebusSet => ({
  date,
  number: dayNumberFromKey(date),
  items: items.map((item, i) => ({ ...item, id: `pin${i}` })),
});

/**
 * An answer prepared for comparing: toks are its words, key is those words joined without spaces,
 * and ph is how the key sounds.
 */
interface RebusKey {
  key: string;
  ph: string;
  toks: string[];
}

/**
 * The index is the value, so the order must hold: "three" sits at 3.
 */
const NUMBERS = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten', 'eleven', 'twelve'];
const FILM_WORDS = new Set(['movie', 'movies', 'film', 'films']);
const JOINING = new Set(['and', 'of', 'in', 'on', 'to', 'is', 'my', 'your', 'its', 'by', 'at', 'for', 'with']);

/**
 * Brings "three idiots movie" and "3 Idiots" together by writing number words as digits and
 * leaving out words for a film. Only the first 80 characters count. Null means that nothing was
 * left to compare.
 */
function rebusKey(text: string): RebusKey | null {
  const spelt = text.slice(0, 80).toLowerCase().replace(/[a-z]+/g, (word) => (NUMBERS.includes(word) ? String(NUMBERS.indexOf(word)) : word));
  const words = ttWords(spelt);
  const telling = words.filter((word) => !FILM_WORDS.has(word));
  // A text made up of film words alone keeps them, or it would end up empty.
  const toks = (telling.length ? telling : words).map((word) => ttTokens(word).join('') || word);
  const key = toks.join('');
  return key ? { key, ph: ttPhonetic(key), toks } : null;
}

/**
 * Short answers get no allowance because one letter easily makes another word, as with "jews" and
 * "Jaws". An answer of 7 letters may have 1 typo, one of 14 may have 3.
 */
export const rebusTypoBudget = (length: number): number => (length <= 5 ? 0 : length <= 8 ? 1 : length <= 13 ? 2 : 3);

const partners = (typed: string, stored: string): boolean =>
  typed === stored ||
  (typed.length >= 3 && ttPhonetic(typed) === ttPhonetic(stored)) ||
  (typed.length >= 5 && stored.length >= 5 && typed[0] === stored[0] && damerau(typed, stored) <= 1);

const digits = (text: string) => text.replace(/\D/g, '');

type Match = 'yes' | 'close' | 'no';

/**
 * The digits are compared before anything lenient. Otherwise "Dhoom 2" would be a single typo away
 * from "Dhoom 3" and pass as close.
 */
function keyMatch(typed: RebusKey, stored: RebusKey): Match {
  if (typed.key === stored.key) return 'yes';
  // A sequel is another film.
  if (digits(typed.key) !== digits(stored.key)) return 'no';
  if (typed.ph === stored.ph && typed.ph.length >= 3) return 'close';

  const shorter = Math.min(typed.key.length, stored.key.length);
  // The smaller distance counts, so a guess may be near in spelling or in sound. "biriyani" is one
  // letter from "biryani", whose 7 letters allow one typo.
  const typos = Math.min(damerau(typed.key, stored.key), damerau(typed.ph, stored.ph));
  // The second test is needed when the sounds are equal: typos is then 0, which would fit even the
  // budget of 0 for a short answer.
  if (typos <= rebusTypoBudget(shorter) && rebusTypoBudget(shorter) > 0) {
    const alike = jaroWinkler(typed.key, stored.key);
    const begins = typed.key[0] === stored.key[0] || (shorter >= 8 && alike >= 0.9);
    // A single typo passes once the beginning fits; any other number also needs the spelling to be
    // much alike.
    if (begins && (typos === 1 || alike >= 0.88)) return 'close';
  }

  const [guessed, wanted] = [typed, stored].map(({ toks }) => toks.filter((tok) => !JOINING.has(tok))) as [string[], string[]];
  // Catches words in another order, such as "bhaji pav". Both directions are checked because of
  // repeats: for a wanted "pav pav", the guess "pav bhaji" covers each wanted word, but its own
  // "bhaji" finds no partner.
  const sameWords =
    wanted.length >= 2 &&
    wanted.length === guessed.length &&
    wanted.every((word) => guessed.some((other) => partners(other, word))) &&
    guessed.every((word) => wanted.some((other) => partners(word, other)));
  return sameWords ? 'close' : 'no';
}

function textMatch(text: string, wanted: string): Match {
  const [typed, stored] = [rebusKey(text), rebusKey(wanted)];
  if (!typed || !stored) return 'no';
  // "iceage" ends otherwise than "ice" and "age".
  return [ttWords(wanted).join(''), initials(wanted)].includes(ttWords(text).join('')) ? 'yes' : keyMatch(typed, stored);
}

/** Spelling, sound, articles and the order of words are forgiven. */
export function rebusMatch(text: string, { answer, aliases = [] }: { answer: string; aliases?: readonly string[] }): Match {
  // Each accepted text is tried in three forms, and the best verdict among them all wins, so a
  // form that spoils the guess does no harm.
  const matches = [answer, ...aliases].flatMap((each) => [
    textMatch(text, each),
    textMatch(withoutOne(text), each),
    textMatch(withoutArticles(text), withoutArticles(each)),
  ]);
  return matches.includes('yes') ? 'yes' : matches.includes('close') ? 'close' : 'no';
}

/** The first letters: "P__  B____". */
export const rebusMask = (answer: string): string =>
  answer
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).replace(/[a-z0-9]/gi, '_'))
    .join('  ');

export type RebusOutcome = 'solved' | 'hinted' | 'revealed';
export const REBUS_OUTCOME_EMOJI: Record<RebusOutcome, string> = { solved: '🟩', hinted: '🟨', revealed: '⬜' };
const POINTS: Record<RebusOutcome, number> = { solved: 200, hinted: 120, revealed: 20 };

export interface RebusState {
  idx: number;
  /**
   * One entry per item, in the same order as the items; null until that item is decided.
   */
  outcomes: readonly (RebusOutcome | null)[];
  /**
   * 0 is no hint, 1 the clue, 2 the first letters as well.
   */
  hints: readonly number[];
  /** Wrong answers so far. */
  tries: number;
}

export const rebusFresh = (count: number): RebusState => ({
  idx: 0,
  outcomes: Array.from({ length: count }, () => null),
  hints: Array.from({ length: count }, () => 0),
  tries: 0,
});

/**
 * The board indexes both arrays by idx, so their lengths must equal the number of items.
 * Object.hasOwn looks at own keys only, so an inherited name such as "toString" isn't taken for an
 * outcome.
 */
export function rebusSavedFits(count: number, saved: unknown): saved is RebusState {
  if (!isRecord(saved)) return false;
  const { idx, outcomes, hints, tries } = saved;
  return (
    Number.isSafeInteger(tries) &&
    Number.isSafeInteger(idx) &&
    (idx as number) >= 0 &&
    (idx as number) < count &&
    Array.isArray(outcomes) &&
    outcomes.length === count &&
    outcomes.every((outcome) => outcome === null || Object.hasOwn(POINTS, String(outcome))) &&
    Array.isArray(hints) &&
    hints.length === count &&
    hints.every(Number.isSafeInteger)
  );
}

export function rebusResult(number: number, outcomes: RebusState['outcomes']): DailyResult {
  // Undecided items count as revealed, so they score 20 each and don't add to the decoded ones.
  const ends = outcomes.map((outcome) => outcome ?? 'revealed');
  const total = ends.length;
  const decoded = ends.filter((end) => end !== 'revealed').length;
  const clean = ends.filter((end) => end === 'solved').length;
  // Tested from the best down: five decoded with one hint miss the first line and get the second.
  const line =
    clean === total
      ? 'All five with no hints. Emoji expert! 🧠'
      : decoded >= 4
        ? 'Great decoding 🔍'
        : decoded >= 2
          ? 'Nice work. Hints are there to help 💡'
          : 'Tricky set today. Tomorrow is a new one!';
  return {
    headline: `${decoded}/${total} decoded`,
    line,
    grid: ends.map((end) => REBUS_OUTCOME_EMOJI[end]).join(''),
    score: ends.reduce((sum, end) => sum + POINTS[end], 0),
    perfect: clean === total,
    lost: decoded < 2,
    shareTitle: `Emoji Decode #${number}`,
    stats: [
      { label: 'Decoded', value: `${decoded}/${total}` },
      { label: 'No hints', value: clean },
    ],
  };
}
