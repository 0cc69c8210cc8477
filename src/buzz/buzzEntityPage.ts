/*
 * Turns a raw answer into a complete Buzz page, with zeros, empty lists, defaults or nulls where
 * data is missing or fails a check. `toEntityPage` unwraps the nested objects, builds the card
 * first, and hands its type or slug to the converters of opinions, verdict and style, which depend
 * on the kind of page. Smaller converters handle one part each and keep no state, so the exported
 * ones can also be used by themselves.
 */
import { clamp } from '@/core/clamp';
import { type Post, toPost, toPosts } from '@/core/records/post';
import { isObject, list, num, numOrNull, objectOf, type Raw, str, strArray, strOrNull } from '@/core/records/readers';
import { buzzShareUrl } from './buzzLinks';
import { type AvatarRef, count, toAvatars } from './buzzReaders';
import { type BuzzOpinion, chipOpinions, isBuzzReaction, toOpinions } from './buzzReactions';
import { type BuzzCardData, type BuzzRef, toCard, toCards, toRef } from './buzzRecords';
import { type SectionSource, toSource } from './buzzSections';
import { type BuzzRoaster, type BuzzTheme, shapeRoasters, shapeThemes } from './buzzThemes';
import { type BuzzMeta, pickEntityMeta } from './styles/entityMeta';
import { type BuzzStyle, entityStyleFor } from './styles/entityStyles';
import { type RatingSummary, summariseRatings } from './ratingSummary';

export interface BuzzVerdict {
  /** How hot the page is, in percent; null while nobody has said. */
  hot_pct: number | null;
  /**
   * Summed from `opinions`, not read from the answer.
   */
  total: number;
  opinions: BuzzOpinion[];
}

export interface BuzzGameSuggestion {
  id: string;
  name: string;
  emoji: string;
  route: string;
}

/** A roast from the list of all pages, with the page that it is about. */
export interface BuzzRoastItem {
  post: Post;
  /**
   * Null when the roast came without a page that has a slug; the roast itself is kept.
   */
  buzz: BuzzRef | null;
}

type ImageRight = 'direct' | 'denied';

/** All of a Buzz page. */
export interface BuzzEntityPage {
  entity: BuzzCardData & { aliases: string[]; linked_channel: { id: string; name: string; type: string } | null; share_url: string };
  redirected_from: string | null;
  pulse: {
    /**
     * Null whatever the answer says; the score of the page is in `verdict.hot_pct`.
     */
    positive_pct: null;
    active_now: number;
    conversations_24h: number;
    conversations_7d: number;
    reactions: number;
    /**
     * Falls back to the card's own number when the pulse has none, and is never negative.
     */
    followers: number;
    trending_rank: number | null;
    source: SectionSource;
  };
  /**
   * Read from the answer's own list and passed through `chipOpinions`, unlike the separate list
   * inside `verdict`.
   */
  opinions: BuzzOpinion[];
  top_roasters: BuzzRoaster[];
  verdict: BuzzVerdict;
  roasts_30d: number;
  themes: BuzzTheme[];
  /** `images` tells which pictures the viewer may change. */
  me: { following: boolean; reaction: string | null; images: { cover: ImageRight; dp: ImageRight } };
  /**
   * `count` is independent of `preview`, which is cut to a few faces, so it can be larger.
   */
  friends: { count: number; preview: AvatarRef[]; text: string | null };
  related: BuzzCardData[];
  suggested_game: BuzzGameSuggestion | null;
  latest: { posts: Post[]; next: string | null };
  meta: BuzzMeta;
  /**
   * Worked out here from type, slug and meta, not taken from the answer.
   */
  style: BuzzStyle;
  reviews: RatingSummary | null;
}

const FRIENDS_SHOWN = 3;
const RELATED_SHOWN = 8;

const rowsOf = (value: unknown): Raw[] => list(value, (row) => row);
/**
 * Only the exact word 'direct' grants the right; a missing or unknown value counts as 'denied'.
 */
const imageRight = (value: unknown): ImageRight => (value === 'direct' ? value : 'denied');

/**
 * The item is itself the post, with its page nested under `buzz`. Posts are filtered after
 * conversion because the id is checked in its converted form.
 */
export const toRoastItems = (raw: unknown): BuzzRoastItem[] =>
  list(raw, (item) => ({ post: toPost(item), buzz: isObject(item.buzz) && str(item.buzz.slug) ? toRef(item.buzz) : null })).filter(
    ({ post }) => post.id,
  );

export const totalOf = (opinions: readonly BuzzOpinion[]): number => opinions.reduce((sum, opinion) => sum + opinion.count, 0);

export function toVerdict(raw: Raw, type: unknown): BuzzVerdict {
  const opinions = toOpinions(raw.opinions, type);
  const total = totalOf(opinions);
  const hot = numOrNull(raw.hot_pct);
  // No votes outweighs a heat that was sent: 80 with a total of 0 gives null. With votes, 104.6 is
  // rounded to 105 and then held at 100.
  return { hot_pct: total === 0 || hot === null ? null : clamp(Math.round(hot), 0, 100), total, opinions };
}

function toGame(raw: Raw): BuzzGameSuggestion | null {
  const [id, route] = [str(raw.id), str(raw.route)];
  // Without an id, or with a route that doesn't start with a slash, there is no suggestion at all;
  // a missing name or emoji only gets a default.
  return id && route.startsWith('/') ? { id, name: str(raw.name, 'Play'), emoji: str(raw.emoji, '🎮'), route } : null;
}

/**
 * Meta has to be picked before the style, which takes the cleaned facts as input.
 */
export function styleOf(answer: Raw, { type, slug }: BuzzCardData): Pick<BuzzEntityPage, 'meta' | 'style' | 'reviews'> {
  const facts = objectOf(answer.meta);
  const meta = pickEntityMeta(facts, { city: facts.city, college_code: facts.college_code });
  // A position in `dist` stands for a rating one higher: [1, 0, 0, 0, 2] means one rating of 1 and
  // two of 5. Without a list, `reviews` is null.
  const dist: unknown = objectOf(answer.reviews).dist;
  return {
    meta,
    style: entityStyleFor(type, slug, meta),
    reviews: Array.isArray(dist) ? summariseRatings(dist.map((n: unknown, i) => ({ rating: i + 1, n }))) : null,
  };
}

export function toEntityPage(answer: Raw): BuzzEntityPage {
  const sent = objectOf(answer.entity);
  // Each part goes through `objectOf`, so the reads below work on an answer that lacks it. The
  // cast is needed because `map` returns a plain array type, not a tuple.
  const [pulse, me, friends, latest] = [answer.pulse, answer.me, answer.friends, answer.latest].map(objectOf) as [Raw, Raw, Raw, Raw];
  const card = toCard(sent);
  const { type } = card;
  const channel = objectOf(sent.linked_channel);
  const images = objectOf(me.images);
  // The channel is kept only if it has an id, and a share link is built from the slug when none
  // was sent. Themes have `count` renamed to `n`, the field handed to `shapeThemes`. `following`
  // must be exactly true, and the closing spread supplies `meta`, `style` and `reviews`.
  return {
    entity: {
      ...card,
      aliases: strArray(sent.aliases),
      linked_channel: str(channel.id) ? { id: str(channel.id), name: str(channel.name), type: str(channel.type, 'chat') } : null,
      share_url: str(sent.share_url) || buzzShareUrl(card.slug),
    },
    redirected_from: strOrNull(answer.redirected_from),
    pulse: {
      positive_pct: null,
      active_now: count(pulse.active_now),
      conversations_24h: count(pulse.conversations_24h),
      conversations_7d: count(pulse.conversations_7d),
      reactions: count(pulse.reactions),
      followers: Math.max(0, num(pulse.followers, card.followers)),
      trending_rank: numOrNull(pulse.trending_rank),
      source: toSource(pulse.source),
    },
    opinions: chipOpinions(toOpinions(answer.opinions, type)),
    top_roasters: shapeRoasters(rowsOf(answer.top_roasters)),
    verdict: toVerdict(objectOf(answer.verdict), type),
    roasts_30d: count(answer.roasts_30d),
    themes: shapeThemes(rowsOf(answer.themes).map(({ tag, count: n }) => ({ tag, n }))),
    me: {
      following: me.following === true,
      reaction: isBuzzReaction(me.reaction) ? me.reaction : null,
      images: { cover: imageRight(images.cover), dp: imageRight(images.dp) },
    },
    friends: { count: count(friends.count), preview: toAvatars(friends.preview).slice(0, FRIENDS_SHOWN), text: strOrNull(friends.text) },
    related: toCards(answer.related).slice(0, RELATED_SHOWN),
    suggested_game: toGame(objectOf(answer.suggested_game)),
    latest: { posts: toPosts(latest.posts), next: strOrNull(latest.next) },
    ...styleOf(answer, card),
  };
}
