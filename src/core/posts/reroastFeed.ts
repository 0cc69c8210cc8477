/*
 * Holds the rules for reroasts: whether a user may make one, how original posts and reroasts share
 * a feed, and how a quoted post is cut down to a small record. Merging goes by feedTime, so a
 * reroast is placed by its feed_at, when it has one, and not by the age of the post.
 */
import { cutAt } from '../cutAt';
import { type Post, type QuotedPost, sameUser } from '../records/post';
import { objectOf, str, strOrNull, type Raw } from '../records/readers';

type ReroastBlock = 'own' | 'unpublished' | null;

export const REROAST_ERRORS: Readonly<Record<NonNullable<ReroastBlock>, string>> = {
  own: "You can't reroast your own post. Quote it instead.",
  unpublished: 'This post is unavailable.',
};

const MAX_QUOTE = 280;

/** Why the user can't reroast the post. */
export function reroastBlock(
  post: { status: string; user_id: string | null; deleted?: unknown },
  userId: string | null | undefined,
): ReroastBlock {
  // Comes before the check of ownership, so the user's own pending post is "unpublished" and not
  // "own", whose message would suggest quoting it.
  if (post.status !== 'published' || post.deleted) return 'unpublished';
  return sameUser(post.user_id, userId) ? 'own' : null;
}

type FeedItem = Pick<Post, 'id' | 'created_at'> & { feed_at?: string | null; reroast_by?: { username: string } | null };

/** Tells a post in a feed from its reroasts there. */
export const feedKey = ({ id, reroast_by }: Pick<FeedItem, 'id' | 'reroast_by'>): string =>
  reroast_by ? `rr:${reroast_by.username}:${id}` : id;

/** When the item entered the feed. */
export const feedTime = ({ feed_at, created_at }: Pick<FeedItem, 'feed_at' | 'created_at'>): string =>
  feed_at || created_at;

/** The newest items of both lists, each post once. */
export function mergeReroastFeed<Item extends FeedItem>(first: readonly Item[], second: readonly Item[], limit: number): Item[] {
  // Dates are parsed once, before the sort. The sort is stable, so at equal times an item of the
  // first list stays ahead of one of the second.
  const newestFirst = [...first, ...second]
    .map((item) => ({ item, at: Date.parse(feedTime(item)) }))
    .sort((a, b) => b.at - a.at || 0);
  const newest = new Map<string, Item>();
  // The list runs newest first, so the first item seen for an id is the one to keep. A Map keeps
  // the order of insertion, so its values need no second sort.
  for (const { item } of newestFirst) if (!newest.has(item.id)) newest.set(item.id, item);
  // Cut only after duplicates are gone, or they would use up places within the limit.
  return [...newest.values()].slice(0, limit);
}

function toTime(value: unknown): string {
  // toISOString throws on an invalid Date, hence the check of its time.
  return value instanceof Date && !Number.isNaN(value.getTime()) ? value.toISOString() : str(value);
}

/** The quote of a stored post; `row` is missing when the post is gone. */
export function shapeQuoted(id: string, row: Raw | null | undefined): QuotedPost {
  if (!row) return { id, unavailable: true };
  const media: unknown[] = Array.isArray(row.media) ? row.media : [];
  const cover = objectOf(media[0]);
  return {
    id,
    unavailable: false,
    username: str(row.username, 'roaster'),
    avatar_url: strOrNull(row.avatar_url),
    verified: row.verified === true,
    content: cutAt(str(row.content), MAX_QUOTE) || null,
    type: str(row.type, 'text'),
    created_at: toTime(row.created_at),
    thumb: strOrNull(cover.thumb) ?? (cover.type === 'image' ? strOrNull(cover.url) : null),
    media_count: media.length,
  };
}
