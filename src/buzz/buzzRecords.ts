/*
 * Reads raw server records into the cards that Buzz lists show, giving each field a fixed type
 * whatever was sent. `toCard` builds on `toRef` for the name part and on `toStats` for the
 * optional figures, and `toCards` then keeps only pages that can be opened. `shapeCardStats` works
 * out the movement from two days of roasts, while `toStats` reuses its cleaning but takes the
 * movement as sent.
 */
import { clamp } from '@/core/clamp';
import { type BuzzType, toBuzzType } from '@/core/records/buzzTypes';
import { isObject, list, numOrNull, objectOf, type Raw, str, strOrNull } from '@/core/records/readers';
import { isOwnLogoUrl } from './pickBuzzArt';
import { type AvatarRef, cappedLink, count, httpsLink, wholeCount } from './buzzReaders';

/** A Buzz page by name. */
export interface BuzzRef {
  id: string;
  slug: string;
  name: string;
  type: BuzzType | 'other';
  emoji: string | null;
}

export interface BuzzCardStats {
  roasts: number;
  /** Against the day before, in percent; null when there was too little to compare. */
  move_pct: number | null;
  friends_following: number;
  friend_avatars: AvatarRef[];
}

/** What lists show of a Buzz page. */
export interface BuzzCardData extends BuzzRef {
  description: string | null;
  image_url: string | null;
  cover_url: string | null;
  dp_url: string | null;
  /** Only when the server has a logo of its own for the page. */
  logo_url?: string;
  region: string | null;
  verified: boolean;
  followers: number;
  conversations: number;
  reactions: number;
  positive_pct: number | null;
  rank: number | null;
  blurb: string;
  /**
   * Null as well when the record came without a post id, since the snippet would then belong to no
   * post.
   */
  latest: { post_id: string; snippet: string; username: string; created_at: string } | null;
  following: boolean;
  /**
   * Either a number of places, up being positive, or the word for a page that is new on its list.
   */
  move: number | 'new' | null;
  stats?: BuzzCardStats;
}

const AVATARS_MAX = 3;
const MOVE_MAX = 999;
/**
 * With fewer roasts the day before, a single one more would look like a huge jump.
 */
const LEAST_TO_COMPARE = 3;

/**
 * Rounds first, so the result is a whole number from -999 to 999.
 */
const clampMove = (value: number): number => clamp(Math.round(value), -MOVE_MAX, MOVE_MAX);

export const toRef = (raw: Raw): BuzzRef => ({
  id: str(raw.id),
  slug: str(raw.slug),
  name: str(raw.name, 'Buzz'),
  type: toBuzzType(raw.type),
  emoji: strOrNull(raw.emoji),
});

/**
 * Fields are unknown because the values are checked only in `shapeCardStats`.
 */
interface StatsInput {
  roasts?: unknown;
  friends?: unknown;
  friend_avatars?: unknown;
  /** Roasts of the last day, and of the day before. */
  r24?: unknown;
  r48?: unknown;
}

export function shapeCardStats(input: StatsInput | null | undefined): BuzzCardStats {
  const { roasts, friends, friend_avatars, r24, r48 } = input ?? {};
  // Missing or negative counts become 0, which then falls under the least to compare.
  const [now, before] = [wholeCount(r24), wholeCount(r48)];
  // The check on `before` also rules out a division by zero. From 8 roasts to 12 the move is 100 ×
  // 4 / 8 = 50.
  return {
    roasts: wholeCount(roasts),
    move_pct: before < LEAST_TO_COMPARE ? null : clampMove((100 * (now - before)) / before),
    friends_following: wholeCount(friends),
    friend_avatars: list(friend_avatars, (raw) => ({
      username: typeof raw.username === 'string' ? raw.username : '',
      avatar_url: typeof raw.avatar_url === 'string' ? raw.avatar_url : null,
    }))
      .filter(({ username }) => username)
      .slice(0, AVATARS_MAX),
  };
}

export function toStats(raw: Raw): BuzzCardStats {
  const { roasts, friends_following: friends, friend_avatars, move_pct } = raw;
  const move = numOrNull(move_pct);
  // Without `r24` and `r48` the shaped move is null, so the server's own figure has to be spread
  // over it; the order matters.
  return { ...shapeCardStats({ roasts, friends, friend_avatars }), move_pct: move === null ? null : clampMove(move) };
}

export function toCard(raw: Raw): BuzzCardData {
  // An unusable `latest` must still allow reading `post_id`, whose absence then makes the whole
  // field null.
  const latest = objectOf(raw.latest);
  const card: BuzzCardData = {
    ...toRef(raw),
    description: strOrNull(raw.description),
    image_url: httpsLink(raw.image_url),
    cover_url: cappedLink(raw.cover_url),
    dp_url: cappedLink(raw.dp_url),
    region: strOrNull(raw.region),
    verified: raw.verified === true,
    followers: count(raw.followers),
    conversations: count(raw.conversations),
    reactions: count(raw.reactions),
    positive_pct: numOrNull(raw.positive_pct),
    rank: numOrNull(raw.rank),
    blurb: str(raw.blurb),
    latest: str(latest.post_id)
      ? {
          post_id: str(latest.post_id),
          snippet: str(latest.snippet),
          username: str(latest.username),
          created_at: str(latest.created_at),
        }
      : null,
    following: raw.following === true,
    move: raw.move === 'new' ? 'new' : numOrNull(raw.move),
  };
  // Set afterwards so that the key is absent, not undefined, when the logo is not one of our own.
  if (isOwnLogoUrl(raw.logo_url)) card.logo_url = raw.logo_url;
  // A card without figures has no `stats` at all, which differs from figures that are all zero.
  if (isObject(raw.stats)) card.stats = toStats(raw.stats);
  return card;
}

/** Whether it names a page that can be opened. */
export const isReachable = ({ id, slug }: Pick<BuzzRef, 'id' | 'slug'>): boolean => id !== '' && slug !== '';

/**
 * `toCard` itself refuses nothing and fills gaps with empty text, so pages without id or slug are
 * sorted out here.
 */
export const toCards = (raw: unknown): BuzzCardData[] => list(raw, toCard).filter(isReachable);
