/*
 * Turns loosely typed records into the sections of a Buzz list, each with the shape that its kind
 * calls for. toSection settles the kind first, looks up the usual title and source of that kind in
 * one table, and then shapes the items to match. A record of an unknown kind comes out as null, so
 * whoever calls it has to drop the nulls.
 */
import { list, objectOf, type Raw, str, strArray } from '@/core/records/readers';
import { count, oneOf } from './buzzReaders';
import { type BuzzCardData, isReachable, toCard, toCards } from './buzzRecords';

const SOURCES = ['trending', 'popular', 'curated'] as const;

/** Why a list shows what it shows. */
export type SectionSource = (typeof SOURCES)[number];

export interface Hashtag {
  tag: string;
  count: number;
}

type FriendsBuzzingCard = BuzzCardData & { friends: number; friend_names: string[] };

interface CardSection<Kind extends string> {
  kind: Kind;
  title: string;
  source: SectionSource;
  items: BuzzCardData[];
}

/** A stretch of a Buzz list. */
export type BuzzSection =
  | (CardSection<'trending'> & { window: '2h' | '24h' | '7d' })
  | { kind: 'friends_buzzing'; title: string; items: FriendsBuzzingCard[] }
  | { kind: 'trending_hashtags'; title: string; source: SectionSource; items: Hashtag[] }
  | CardSection<'more_like_this' | 'new_on_buzz' | 'curated' | 'discover'>;

const DEFAULTS = {
  trending: ['Trending now', 'curated'],
  friends_buzzing: ['What your people are buzzing about', 'popular'],
  more_like_this: ['More like this', 'popular'],
  trending_hashtags: ['Trending hashtags', 'trending'],
  new_on_buzz: ['New on Buzz', 'popular'],
  curated: ['Pick what you buzz about', 'curated'],
  discover: ['Discover', 'popular'],
} as const;

const KINDS = Object.keys(DEFAULTS) as (keyof typeof DEFAULTS)[];
const FRIEND_NAMES = 3;

export const toSource = (value: unknown, other: SectionSource = 'curated'): SectionSource => oneOf(value, SOURCES, other);

/**
 * Takes off one leading #, so "#chai" is kept as "chai", and then drops the rows that have no tag
 * left.
 */
export const toHashtags = (raw: unknown): Hashtag[] =>
  list(raw, (item) => ({ tag: str(item.tag).replace(/^#/, ''), count: count(item.count) })).filter(({ tag }) => tag);

const toFriendsCard = (raw: Raw): FriendsBuzzingCard => ({
  ...toCard(raw),
  friends: count(raw.friends),
  friend_names: strArray(raw.friend_names).slice(0, FRIEND_NAMES),
});

export function toSection(raw: Raw): BuzzSection | null {
  const kind = oneOf(objectOf(raw).kind, KINDS, null);
  if (!kind) return null;
  const [usualTitle, usualSource] = DEFAULTS[kind];
  const title = str(raw.title) || usualTitle;
  // A curated section ignores the source it came with. The other kinds fall back to their own
  // usual source, so trending hashtags without one count as 'trending', while the trending cards
  // count as 'curated'.
  const source = kind === 'curated' ? kind : toSource(raw.source, usualSource);
  if (kind === 'friends_buzzing') return { kind, title, items: list(raw.items, toFriendsCard).filter(isReachable) };
  if (kind === 'trending_hashtags') return { kind, title, source, items: toHashtags(raw.items) };
  // The kinds that are left share plain cards; trending adds its window, which is 24h unless a
  // known one was sent.
  const items = toCards(raw.items);
  if (kind === 'trending') return { kind, title, source, window: oneOf(raw.window, ['2h', '24h', '7d'], '24h'), items };
  return { kind, title, source, items };
}
