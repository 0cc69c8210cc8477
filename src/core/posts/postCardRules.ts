import type { Post } from '../records/post';
import { buzzBadgeFor, type BuzzPostBadge } from './buzzBadge';
import { type MentionedEntity, splitWithEntities } from './buzzMentions';
import { firstLink } from './links';

/** How far beyond the screen a feed keeps its posts drawn. */
export const FEED_DRAW_DISTANCE = 800;
/** The home feed loads no further pages after so many posts. */
export const FEED_MAX_POSTS = 300;

interface BadgeRow {
  buzz: BuzzPostBadge | null;
  tag: 'review' | 'roast' | null;
}

interface AuthorLine {
  name: string;
  handle: string;
}

type CardArea = 'media' | 'buzz' | 'body';
type PostItemType = 'share' | 'poll' | 'video' | 'image' | 'link' | 'text';

/** Whether the text itself names the Buzz page. */
export const textHasEntityTag = (
  text: string | null | undefined,
  entities: readonly MentionedEntity[] | null | undefined,
  slug: string,
): boolean => splitWithEntities(text, entities).some((segment) => 'entity' in segment && segment.entity.slug === slug);

function tagOf({ status, type }: Post): BadgeRow['tag'] {
  if (status === 'pending_review') return 'review';
  return type === 'roast' ? 'roast' : null;
}

export function postBadgeRow(post: Post): BadgeRow | null {
  const badge = buzzBadgeFor(post.entities);
  const buzz = badge && !textHasEntityTag(post.content, post.entities, badge.slug) ? badge : null;
  const tag = tagOf(post);
  return buzz || tag ? { buzz, tag } : null;
}

export function authorLine({ anonymous, username, display_name }: Post): AuthorLine {
  if (anonymous) return { name: username, handle: 'Hot take' };
  return { name: display_name?.trim() || username, handle: `@${username}` };
}

/** For names of controls: a list has many that do the same. */
export const whosePost = (post: Post): string => `${authorLine(post).name}’s ${post.type === 'roast' ? 'roast' : 'post'}`;

/** Where a tap on a part of the card leads: the media viewer, a path of the app, or nowhere. */
export function cardTapTarget(post: Post, area: CardArea, inDetail = false): string | null {
  if (area === 'media') return 'viewer';
  if (area === 'buzz') return buzzBadgeFor(post.entities)?.href ?? null;
  return inDetail || !post.id ? null : `/post/${encodeURIComponent(post.id)}`;
}

function typeOf({ share, type, poll_options, media, content }: Post): PostItemType {
  if (share) return 'share';
  if (type === 'poll' && poll_options?.length) return 'poll';
  if (media.length > 0) return media.some((item) => item.type === 'video') ? 'video' : 'image';
  return firstLink(content) ? 'link' : 'text';
}

const itemTypes = new WeakMap<Post, PostItemType>();

/** Lists ask on every layout: rows are recycled only for rows of the same shape. */
export function postItemType(post: Post): PostItemType {
  let type = itemTypes.get(post);
  if (!type) itemTypes.set(post, (type = typeOf(post)));
  return type;
}
