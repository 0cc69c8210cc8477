/*
 * Builds complete posts, with the media, entities, polls and quotes inside them, from untyped
 * data. `toPost` reads the plain fields with fallbacks, passes nested values to the smaller
 * converters and hands the whole to `asNewest`, whose result is what callers receive. `toPosts`
 * applies it to a list. A bad optional part is dropped or replaced by null, zero or an empty list,
 * so that it doesn't cost the post. The code here keeps no state of its own between calls.
 */
import { toInviteCard, type InviteCard } from '@/core/chat/inviteCard';
import { asNewest } from '@/core/posts/copyOrder';
import { shapeLinkPreview, type LinkPreview } from '@/core/posts/links';
import { toBuzzType, type BuzzType } from './buzzTypes';
import { ALL_REACTION_KINDS, isReactionKind, type ReactionKind } from './reactionKinds';
import { isObject, list, nameOrNull, nowText, num, objectOf, type Raw, records, str, strArray, strOrNull } from './readers';

/** A picture or video of a post. */
export interface PostMedia {
  type: 'image' | 'video';
  url: string;
  /**
   * Sizes and duration are left out unless they are above zero, so a size that is present can be
   * divided by.
   */
  width?: number;
  height?: number;
  durationMs?: number;
  thumb?: string;
  /** The picture's ThumbHash, shown until it has loaded. */
  th?: string;
  /**
   * The two trim times come as a pair, on videos only, with the end after the start.
   */
  trimStartMs?: number;
  trimEndMs?: number;
}

/** A Buzz page tagged in a post. */
export interface PostEntity {
  id: string;
  slug: string;
  name: string;
  type: BuzzType | 'other';
  emoji: string | null;
  source: string;
  thumb: string | null;
}

export interface PersonPreview {
  username: string;
  avatar_url: string | null;
}

/** The post inside a quote, and the post card of a chat message. */
export type QuotedPost =
  | { id: string; unavailable: true }
  | {
      id: string;
      /**
       * This flag tells the two shapes apart; check it before reading the fields below.
       */
      unavailable: false;
      username: string;
      avatar_url: string | null;
      verified: boolean;
      content: string | null;
      type: string;
      created_at: string;
      thumb: string | null;
      media_count: number;
    };

export interface PollTally {
  /**
   * One entry for each option, in the order of the options; `total` is their sum.
   */
  counts: number[];
  total: number;
  /** The option that the signed-in user chose. */
  mine: number | null;
  ends_at: string;
  closed: boolean;
}

export type ReactionCounts = Record<ReactionKind, number>;

export interface Post {
  id: string;
  status: 'published' | 'pending_review';
  type: string;
  content: string | null;
  media_url: string | null;
  /**
   * Null instead of an empty list when there are no options, and `poll` is null in just the same
   * case.
   */
  poll_options: string[] | null;
  tags: string[];
  created_at: string;
  community_id: string;
  community_name: string | null;
  /** Empty when the author stays hidden; compare with `sameUser`. */
  user_id: string;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  sponsored: boolean;
  display_name?: string;
  /**
   * Either true or absent, never false.
   */
  anonymous?: true;
  reactions: ReactionCounts;
  mine: ReactionKind[];
  media: PostMedia[];
  comment_count: number;
  link_preview: LinkPreview | null;
  poll: PollTally | null;
  reactors_preview: PersonPreview[];
  share: InviteCard | null;
  edited_at: string | null;
  edit_count: number;
  entities: PostEntity[];
  reroast_count: number;
  reroasted: boolean;
  quoted: QuotedPost | null;
  reroast_by: PersonPreview | null;
  /** When the post entered the feed, where that isn't when it was written. */
  feed_at?: string;
}

/**
 * This limit and the two below count accepted entries, so an unusable one doesn't take the place
 * of a good one further on.
 */
const MAX_MEDIA = 10;
const MAX_ENTITIES = 10;
const MAX_REACTORS = 3;
const MAX_THUMB_HASH = 64;
/** Decoding anything else as a ThumbHash throws. */
const BASE64 = /^([a-z\d+/]{4})*([a-z\d+/]{2}(==)?|[a-z\d+/]{3}=?)?$/i;

/** Whether two authors are one person. Hidden authors have empty ids, which match nobody. */
export const sameUser = (a: string | null | undefined, b: string | null | undefined): boolean => !!a && a === b;

/**
 * Nothing is converted, so the string '5' fails. NaN fails too, because NaN > 0 is false.
 */
const positive = (value: unknown): value is number => typeof value === 'number' && value > 0;

/**
 * Copies checked fields into a new object, so unknown keys don't get through. A wrong type or URL
 * rejects the whole item, while a faulty optional field is merely left out.
 */
function toMedia(item: unknown): PostMedia | null {
  if (!isObject(item) || (item.type !== 'image' && item.type !== 'video')) return null;
  if (typeof item.url !== 'string' || !item.url.startsWith('http')) return null;
  const media: PostMedia = { type: item.type, url: item.url };
  if (positive(item.width)) media.width = item.width;
  if (positive(item.height)) media.height = item.height;
  if (positive(item.durationMs)) media.durationMs = item.durationMs;
  if (typeof item.thumb === 'string') media.thumb = item.thumb;
  // The length is tested first, so the pattern runs on at most 64 characters.
  if (typeof item.th === 'string' && item.th.length <= MAX_THUMB_HASH && BASE64.test(item.th)) media.th = item.th;
  const { trimStartMs, trimEndMs } = item;
  // Both times are kept or neither: 5 to 6 stays, 5 to 5 goes, and so does a start without an end.
  if (item.type === 'video' && typeof trimStartMs === 'number' && typeof trimEndMs === 'number' && trimEndMs > trimStartMs) {
    media.trimStartMs = trimStartMs;
    media.trimEndMs = trimEndMs;
  }
  return media;
}

/** The pictures and videos of a post, a comment or an earlier version. */
export function toMediaList(value: unknown): PostMedia[] {
  const accepted: PostMedia[] = [];
  if (!Array.isArray(value)) return accepted;
  for (const item of value) {
    const media = toMedia(item);
    if (media) accepted.push(media);
    // Stops at the tenth accepted item, so whatever follows isn't even read.
    if (accepted.length === MAX_MEDIA) break;
  }
  return accepted;
}

const webPicture = (value: unknown) => (typeof value === 'string' && /^https?:\/\//.test(value) ? value : null);

/**
 * Drops entities that lack an id, slug or name, but sets no limit on how many remain; `toPost`
 * cuts the list itself.
 */
export const toEntities = (value: unknown): PostEntity[] =>
  list(value, (raw) => ({
    id: str(raw.id),
    slug: str(raw.slug),
    name: str(raw.name),
    type: toBuzzType(raw.type),
    emoji: strOrNull(raw.emoji),
    source: str(raw.source, 'pick'),
    thumb: webPicture(raw.thumb),
  })).filter((entity) => entity.id && entity.slug && entity.name);

/**
 * Only the type of the username is checked, so an empty string still makes a person.
 */
const toPerson = (raw: unknown): PersonPreview | null =>
  isObject(raw) && typeof raw.username === 'string'
    ? { username: raw.username, avatar_url: strOrNull(raw.avatar_url) }
    : null;

/**
 * Walks the known kinds instead of the sent keys, which gives every kind a number and ignores
 * unknown ones. The cast on the empty object becomes true only once the loop has finished.
 */
export function toReactionCounts(raw: unknown): ReactionCounts {
  const sent = objectOf(raw);
  const counts = {} as ReactionCounts;
  for (const kind of ALL_REACTION_KINDS) counts[kind] = num(sent[kind]);
  return counts;
}

export function toQuoted(raw: unknown): QuotedPost | null {
  if (!isObject(raw) || typeof raw.id !== 'string') return null;
  // Only a literal false opens the quote. A missing flag or the string 'false' gives the short
  // form, even if the other fields were sent.
  if (raw.unavailable !== false) return { id: raw.id, unavailable: true };
  return {
    id: raw.id,
    unavailable: false,
    username: str(raw.username, 'roaster'),
    avatar_url: strOrNull(raw.avatar_url),
    verified: raw.verified === true,
    content: strOrNull(raw.content),
    type: str(raw.type, 'text'),
    created_at: str(raw.created_at ?? nowText()),
    thumb: strOrNull(raw.thumb),
    media_count: num(raw.media_count),
  };
}

/** The tally of a poll with `optionCount` options; of nothing, the tally of a poll just made. */
export function toPoll(raw: unknown, optionCount: number): PollTally {
  const { counts: sent, mine, ends_at, closed } = objectOf(raw);
  // The option count fixes the length: with two options, [1, '2', 9] becomes [1, 2] and [1]
  // becomes [1, 0].
  const counts = Array.from({ length: optionCount }, (_, i) => (Array.isArray(sent) ? num(sent[i]) : 0));
  // The total is added up from the counts kept above, so it agrees with them whatever total was
  // sent. `mine` counts from zero: with three options, 2 is accepted and 3 gives null.
  return {
    counts,
    total: counts.reduce((sum, count) => sum + count, 0),
    mine: typeof mine === 'number' && mine >= 0 && mine < optionCount ? mine : null,
    ends_at: str(ends_at),
    closed: closed === true,
  };
}

/**
 * Withholds the name of an anonymous author even when one was sent, and also when the user id
 * isn't a string.
 */
function displayName(raw: Raw): string | null {
  return raw.anonymous !== true && typeof raw.user_id === 'string' ? nameOrNull(raw.display_name) : null;
}

export function toPost(raw: Raw): Post {
  // Read before the post is built because it decides two fields: without options there is no poll,
  // and otherwise their number sizes the tally.
  const options = strArray(raw.poll_options);
  const name = displayName(raw);
  const feedAt = strOrNull(raw.feed_at);
  // Optional keys are spread in only when they have a value. Spreading null, false or an empty
  // string adds nothing, so the key is absent and not merely undefined.
  return asNewest({
    id: str(raw.id),
    status: raw.status === 'pending_review' ? 'pending_review' : 'published',
    type: str(raw.type, 'text'),
    content: strOrNull(raw.content),
    media_url: strOrNull(raw.media_url),
    poll_options: options.length ? options : null,
    tags: strArray(raw.tags),
    created_at: str(raw.created_at ?? nowText()),
    community_id: str(raw.community_id),
    community_name: strOrNull(raw.community_name),
    user_id: str(raw.user_id),
    username: str(raw.username, 'roaster'),
    avatar_url: strOrNull(raw.avatar_url),
    verified: raw.verified === true,
    sponsored: !!raw.sponsored,
    ...(name && { display_name: name }),
    ...(raw.anonymous === true && { anonymous: true }),
    reactions: toReactionCounts(raw.reactions),
    mine: strArray(raw.mine).filter(isReactionKind),
    media: toMediaList(raw.media),
    comment_count: num(raw.comment_count),
    link_preview: shapeLinkPreview(raw.link_preview),
    poll: options.length ? toPoll(raw.poll, options.length) : null,
    reactors_preview: list(raw.reactors_preview, toPerson).filter((person) => person !== null).slice(0, MAX_REACTORS),
    share: isObject(raw.share) && raw.share.kind === 'channel' ? toInviteCard(raw.share) : null,
    edited_at: strOrNull(raw.edited_at),
    edit_count: num(raw.edit_count),
    entities: toEntities(raw.entities).slice(0, MAX_ENTITIES),
    reroast_count: num(raw.reroast_count),
    reroasted: raw.reroasted === true,
    quoted: toQuoted(raw.quoted),
    reroast_by: toPerson(raw.reroast_by),
    ...(feedAt && { feed_at: feedAt }),
  });
}

/** The posts of a list or a page. */
export const toPosts = (value: unknown): Post[] => records(value, toPost);
