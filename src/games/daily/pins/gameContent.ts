/*
 * Defines the shape of pinned content for each game and decides at run time whether an unknown
 * value has it. validateGameContent is the way in: it picks the game's check, which builds on the
 * small guards above it. A single bad item fails the whole content, so a game gets a full day or
 * nothing.
 */
import { isRecord } from '@/core/records/readers';
import { dpNorm } from '../../puzzles/dailyChance';

/** What the server may choose for a day, in place of what the phone would draw. */

export const GC_GAMES = ['shabd-daily', 'word-groups', 'price-guess', 'emoji-decode'] as const;
export type GcGame = (typeof GC_GAMES)[number];
export const REBUS_KINDS = ['bolly', 'tolly', 'holly', 'food', 'phrase', 'thing'] as const;
export type RebusKind = (typeof REBUS_KINDS)[number];

export interface PinnedGroup {
  title: string;
  emoji: string;
  /** 0 is the easiest, 3 the hardest. */
  tier: number;
  /**
   * Exactly four, and no word may return in another group of the same day.
   */
  words: string[];
}

export interface PinnedPrice {
  emoji: string;
  name: string;
  detail: string;
  /** Whole rupees. */
  price: number;
  /**
   * Optional. When present it only has to be a record, and its fields aren't looked at.
   */
  source?: Record<string, unknown>;
}

export interface PinnedRebus {
  kind: RebusKind;
  emoji: string;
  answer: string;
  aliases: string[];
  clue: string;
}

export interface GameContents {
  'shabd-daily': { word: string; clue: string };
  'word-groups': { groups: PinnedGroup[] };
  'price-guess': { items: PinnedPrice[] };
  'emoji-decode': { items: PinnedRebus[] };
}
export type GameContent = GameContents[GcGame];

export const ITEMS_A_DAY = 5;

export const isGcGame = (value: unknown): value is GcGame => GC_GAMES.some((game) => game === value);

/**
 * Blank text fails, even if it is all spaces. The length is taken untrimmed: 200 characters pass,
 * 201 don't.
 */
const isText = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '' && value.length <= 200;
/**
 * The count is exact, so four or six items fail where five are due.
 */
const allOf = <Item>(value: unknown, count: number, isItem: (item: unknown) => item is Item): value is Item[] =>
  Array.isArray(value) && value.length === count && value.every(isItem);

const isGroup = (value: unknown): value is PinnedGroup =>
  isRecord(value) &&
  isText(value.title) &&
  isText(value.emoji) &&
  [0, 1, 2, 3].includes(value.tier as number) &&
  allOf(value.words, 4, isText);

/**
 * A price must be a whole number above 0, so the 0 of a blank entry is refused.
 */
const isPrice = (value: unknown): value is PinnedPrice =>
  isRecord(value) &&
  [value.emoji, value.name, value.detail].every(isText) &&
  Number.isSafeInteger(value.price) &&
  (value.price as number) > 0 &&
  (value.source === undefined || isRecord(value.source));

/**
 * The aliases may be an empty list and the clue an empty string, but each alias that is there
 * needs text.
 */
const isRebus = (value: unknown): value is PinnedRebus =>
  isRecord(value) &&
  REBUS_KINDS.some((kind) => kind === value.kind) &&
  isText(value.emoji) &&
  isText(value.answer) &&
  Array.isArray(value.aliases) &&
  value.aliases.every(isText) &&
  typeof value.clue === 'string';

/**
 * Each check gets a value already known to be a record, though its fields can still be anything.
 */
const CHECKS: { [Game in GcGame]: (value: Record<string, unknown>) => boolean } = {
  'shabd-daily': ({ word, clue }) => typeof word === 'string' && /^[A-Z]{5}$/.test(word) && isText(clue),
  'word-groups': ({ groups }) => {
    // Has to come first: the lines below read group.words without checking it.
    if (!allOf(groups, 4, isGroup)) return false;
    // Compared after dpNorm and across all four groups, so 16 words must give 16 different
    // results. A word that normalises to nothing fails as well.
    const words = groups.flatMap((group) => group.words.map(dpNorm));
    return words.every(Boolean) && new Set(words).size === words.length;
  },
  'price-guess': ({ items }) => allOf(items, ITEMS_A_DAY, isPrice),
  'emoji-decode': ({ items }) => allOf(items, ITEMS_A_DAY, isRebus),
};

/**
 * On success the same object comes back, not a copy, so fields that no check looks at stay on it.
 */
export function validateGameContent<Game extends GcGame>(game: Game, value: unknown): { ok: true; value: GameContents[Game] } | { ok: false } {
  return isRecord(value) && CHECKS[game](value) ? { ok: true, value: value as unknown as GameContents[Game] } : { ok: false };
}
