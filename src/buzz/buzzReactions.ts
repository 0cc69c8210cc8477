/*
 * Holds the fixed set of one-tap reactions and decides which five a page offers and what they are
 * called there. A page's type leads to a group, the group to an ordered choice of reactions, and
 * labels are then adapted to group and type. Tallies are laid over that same choice, either as the
 * server worked them out or counted here from rows, so reactions that the type does not offer drop
 * out. For the chips the result is sorted by popularity.
 */
import { list, type Raw, str } from '@/core/records/readers';
import { count, wholeCount } from './buzzReaders';

/** What people can say about a Buzz page with one tap. */
export interface BuzzReaction {
  id: string;
  emoji: string;
  label: string;
  /** The others are drawn in a softer style. */
  positive: boolean;
}

/** A reaction with the share of people who chose it. */
export interface BuzzOpinion {
  reaction: string;
  emoji: string;
  label: string;
  count: number;
  pct: number;
}

/**
 * Reactions are positive unless told otherwise; this flag also decides what counts towards
 * `positive_pct`.
 */
const reaction = (id: string, emoji: string, label: string, positive = true): BuzzReaction => ({ id, emoji, label, positive });

/** Tiles with equal counts stand in this order. */
export const BUZZ_REACTIONS = [
  reaction('love', '😍', 'Love it'),
  reaction('worth_it', '🤑', 'Worth it'),
  reaction('weekend', '😂', 'Weekend plan'),
  reaction('too_much', '💸', 'Too pricey', false),
  reaction('overrated', '🤷', 'Overrated', false),
  reaction('nope', '🙅', 'Nope', false),
  reaction('must_watch', '🍿', 'Must watch'),
  reaction('boring', '🥱', 'Boring', false),
  reaction('must_go', '🧳', 'Must go'),
  reaction('crowded', '🐜', 'Too crowded', false),
  reaction('facts', '💯', 'Facts'),
  reaction('proud', '🥹', 'Proud'),
  reaction('vibes', '🕺', 'Good vibes'),
  reaction('tough', '🥵', 'Tough life', false),
];

/**
 * Also the list of valid ids: `isBuzzReaction` accepts exactly the keys of this map.
 */
const BY_ID = new Map(BUZZ_REACTIONS.map((each) => [each.id, each]));

type ReactionGroup = 'media' | 'place' | 'topic' | 'campus' | 'commerce';

/**
 * Commerce is left out because it takes every type that is not listed here, such as food or
 * restaurant.
 */
const GROUP_TYPES: Record<Exclude<ReactionGroup, 'commerce'>, readonly string[]> = {
  media: ['movie', 'series', 'song', 'album', 'book', 'game'],
  place: ['place', 'travel', 'event'],
  topic: ['topic', 'hashtag', 'sport', 'person'],
  campus: ['college', 'school_alumni'],
};

/** A group's own words for a reaction go before those of the type. */
const GROUP_REACTIONS: Record<ReactionGroup, readonly { id: string; label?: string }[]> = {
  media: [{ id: 'must_watch' }, { id: 'love' }, { id: 'weekend', label: 'Timepass' }, { id: 'overrated' }, { id: 'boring' }],
  place: [{ id: 'must_go' }, { id: 'vibes' }, { id: 'weekend' }, { id: 'crowded' }, { id: 'overrated' }],
  topic: [{ id: 'facts' }, { id: 'love' }, { id: 'vibes', label: 'So me' }, { id: 'overrated' }, { id: 'nope' }],
  campus: [{ id: 'proud' }, { id: 'vibes' }, { id: 'facts' }, { id: 'tough' }, { id: 'overrated' }],
  commerce: [{ id: 'love' }, { id: 'worth_it' }, { id: 'too_much' }, { id: 'overrated' }, { id: 'nope' }],
};

/**
 * Renames single reactions for a type without changing their id, so tallies stay comparable
 * between types.
 */
const TYPE_LABELS: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  song: { must_watch: 'On repeat', boring: 'Skip' },
  album: { must_watch: 'On repeat', boring: 'Skip' },
  book: { must_watch: 'Must read' },
  game: { must_watch: 'Must play' },
  food: { love: 'Yum', nope: 'Never again' },
  restaurant: { nope: 'Never again' },
};

export function reactionGroupOf(type: unknown): ReactionGroup {
  const groups = Object.entries(GROUP_TYPES) as [ReactionGroup, readonly unknown[]][];
  // Unknown types, and values that are not text, end up in commerce as well, so there is always a
  // group.
  return groups.find(([, types]) => types.includes(type))?.[0] ?? 'commerce';
}

/** The reactions that a page of this type offers, in order. */
export function reactionsFor(type: unknown): BuzzReaction[] {
  // `hasOwn` keeps a type such as "constructor" from reaching what objects inherit.
  const own = typeof type === 'string' && Object.hasOwn(TYPE_LABELS, type) ? TYPE_LABELS[type]! : {};
  return GROUP_REACTIONS[reactionGroupOf(type)].map(({ id, label }) => {
    // Each id used in `GROUP_REACTIONS` must also stand in `BUZZ_REACTIONS`; otherwise reading the
    // label below would throw.
    const basic = BY_ID.get(id)!;
    // The group's label wins over the type's, and that over the basic one. For a song, "weekend"
    // is "Timepass" from the group and "must_watch" is "On repeat" from the type.
    return { ...basic, label: label ?? own[id] ?? basic.label };
  });
}

export const isBuzzReaction = (value: unknown): value is string => typeof value === 'string' && BY_ID.has(value);

/**
 * An id that is not known counts as not positive.
 */
export const isPositiveReaction = (id: string): boolean => BY_ID.get(id)?.positive ?? false;

/** The server's tallies, laid over the reactions of the type. */
export function toOpinions(raw: unknown, type: unknown): BuzzOpinion[] {
  // Count and share are taken as sent, only never below zero; the shares are not worked out again
  // from the counts.
  const rows = list(raw, (row: Raw) => ({ reaction: str(row.reaction), count: count(row.count), pct: count(row.pct), emoji: str(row.emoji) }));
  return reactionsFor(type).map(({ id, emoji, label }) => {
    // If a reaction is listed twice, the first row is used, unlike in `shapeOpinions`, which adds
    // them up.
    const row = rows.find((each) => each.reaction === id);
    return { reaction: id, emoji: row?.emoji || emoji, label, count: row?.count ?? 0, pct: row?.pct ?? 0 };
  });
}

/** Tallies the reactions of a page: how they split, and how many of them are kind. */
export function shapeOpinions(rows: readonly { reaction: unknown; n: unknown }[], type: unknown) {
  const offered = reactionsFor(type);
  // Starting each offered reaction at 0 makes the map serve as a filter too: an id that is not in
  // it is skipped below.
  const counts = new Map(offered.map(({ id }) => [id, 0]));
  for (const { reaction: id, n } of rows) {
    const before = counts.get(str(id));
    // Rows for the same reaction add up, and fractions or negative numbers cannot distort the sum.
    if (before !== undefined) counts.set(str(id), before + wholeCount(n));
  }
  const total = [...counts.values()].reduce((sum, n) => sum + n, 0);
  // Divides by the total, so it may only be called when that is above 0. Each share is rounded by
  // itself, and three equal ones add up to 99.
  const share = (n: number) => Math.round((100 * n) / total);
  // Shared out from the summed counts, not from rounded shares, so `positive_pct` can differ
  // slightly from the sum of the tiles.
  const kind = offered.reduce((sum, { id, positive }) => sum + (positive ? counts.get(id)! : 0), 0);
  return {
    opinions: offered.map(({ id, emoji, label }): BuzzOpinion => {
      const n = counts.get(id)!;
      return { reaction: id, emoji, label, count: n, pct: total ? share(n) : 0 };
    }),
    total,
    positive_pct: total ? share(kind) : null,
  };
}

/** The chips of a page: what most people say comes first. */
export function chipOpinions(opinions: readonly BuzzOpinion[]): BuzzOpinion[] {
  // An id that is not in the list gives -1 and would go first among equal counts.
  const place = (id: string) => BUZZ_REACTIONS.findIndex((each) => each.id === id);
  // `sort` works in place, so the copy leaves the caller's opinions in the order of the tiles.
  return [...opinions].sort((a, b) => b.count - a.count || place(a.reaction) - place(b.reaction));
}
