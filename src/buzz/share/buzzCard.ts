/*
 * Turns a page, a review, a take or the user's own verdict into one flat record with all that a
 * card draws and the link, QR payload and caption that go with it. The builder works out style,
 * pulse, rating and quote, then makes the link once and derives the payload and caption from it,
 * so they lead to the same place. A single rule, isAnonymousCard, decides for quote, pictures,
 * link, key and caption whether people are named.
 */
import { clamp } from '@/core/clamp';
import { clipLine } from '@/core/clipLine';
import { settings } from '@/platform/settings';
import { safeRef } from '@/shop/referrals/shareRef';
import { type BuzzStyle, entityStyleFor } from '../styles/entityStyles';
import { captionText } from './captionText';
import { CARD_ACCENT } from './cardColors';
import { type BuzzCardInput, isAnonymousCard, quotedIn } from './cardInput';
import { type CardPulse, type CardRating, cardPulse, cardRating } from './cardPulse';
import { cardEmoji, STYLE_CHIPS, typeLabel } from './cardWords';
import { buzzShareLink, qrPayload, shortLink } from './shareLink';

interface CardQuote {
  text: string;
  rating: number | null;
  /** Whether a line for the author is drawn, named or not. */
  byline: boolean;
  author: { name: string; avatar: string | null } | null;
}

export interface BuzzShareCard {
  /** The same for cards that look the same. */
  key: string;
  kind: BuzzCardInput['kind'];
  style: BuzzStyle;
  accent: string;
  title: string;
  emoji: string;
  typeLabel: string;
  chip: string;
  kicker: string;
  bg: string | null;
  thumb: string | null;
  thumbRound: boolean;
  pulse: CardPulse | null;
  /**
   * Unlike pulse it is never null: without ratings it holds empty stars and an invitation to rate.
   */
  rating: CardRating;
  slot: 'quote' | 'bars' | 'empty';
  quote: CardQuote | null;
  url: string;
  shortLink: string;
  qr: string;
  caption: string;
}

const KICKERS: Readonly<Record<BuzzCardInput['kind'], string>> = {
  entity: 'QUIPZY PULSE',
  review: 'REVIEW',
  take: 'HOT TAKE',
  verdict: 'MY VERDICT',
};
const SPOILER = 'Spoiler alert: tap to read on Quipzy';
const QUOTE_MAX = 220;
const TOP_REVIEW_MAX = 160;

/** A picture that other apps and the card may load. */
export const isHttps = (value: unknown): value is string => typeof value === 'string' && /^https:\/\/\S{1,490}$/.test(value);
/**
 * Lets pictures of our own server through whatever their scheme. The closing slash matters:
 * without it, a longer host name that starts with the same characters would match too.
 */
const isOwn = (url: unknown): url is string => typeof url === 'string' && url.startsWith(`${settings.apiUrl}/`);
/**
 * The order of the arguments is the order of preference; null when none of them qualifies.
 */
const firstPicture = (...urls: unknown[]): string | null => urls.find((url): url is string => isHttps(url) || isOwn(url)) ?? null;

/**
 * A verdict quotes itself and has no byline. A review or take gives a quote even if its text is
 * blank, while a page loses a blank top review, so that its bars can take the slot.
 */
function quoteOf(input: BuzzCardInput): CardQuote | null {
  if (input.kind === 'verdict') {
    const { emoji, label } = input.verdict;
    return { text: emoji ? `${emoji} ${label}` : label, rating: null, byline: false, author: null };
  }
  const quoted = quotedIn(input);
  if (!quoted) return null;
  // Takes have neither spoiler nor rating, hence the checks with in. A spoiler's own text is never
  // used, so the blank check below passes it over.
  const spoiler = 'spoiler' in quoted && quoted.spoiler;
  if (input.kind === 'entity' && !spoiler && !quoted.text.trim()) return null;
  const { author } = quoted;
  return {
    text: clipLine(spoiler ? SPOILER : quoted.text, input.kind === 'entity' ? TOP_REVIEW_MAX : QUOTE_MAX),
    rating: 'rating' in quoted ? clamp(Math.round(quoted.rating), 1, 5) : null,
    byline: true,
    author: author && !isAnonymousCard(input) ? { name: `@${author.username}`, avatar: firstPicture(author.avatar_url) } : null,
  };
}

/**
 * After image_url the background prefers the cover and the thumb the dp, so a page with both shows
 * two different pictures. The author's pictures step in where the page has none, but not on a page
 * card or an anonymous one.
 */
function picturesOf(input: BuzzCardInput): Pick<BuzzShareCard, 'bg' | 'thumb' | 'thumbRound'> {
  const { image_url, cover_url, dp_url } = input.entity;
  const [bg, thumb] = [firstPicture(image_url, cover_url, dp_url), firstPicture(image_url, dp_url, cover_url)];
  const author = input.kind === 'entity' || isAnonymousCard(input) ? null : quotedIn(input)?.author;
  const face = firstPicture(author?.avatar_url);
  // An author with just an avatar gets it twice, as the background and as the round thumb.
  return { bg: bg ?? firstPicture(author?.cover_url, face), thumb: thumb ?? face, thumbRound: thumb === null && face !== null };
}

/**
 * A quote wins over bars; a missing pulse and one without bars both count as empty.
 */
export const cardSlot = (quote: CardQuote | null, pulse: CardPulse | null): BuzzShareCard['slot'] =>
  quote ? 'quote' : pulse?.bars.length ? 'bars' : 'empty';

/** All that a picture card shows, with the link and words that travel with it. Throws where the site has no public address. */
export function buildBuzzCard(input: BuzzCardInput, ref: string | null): BuzzShareCard {
  const { kind, entity } = input;
  const style = entityStyleFor(entity.type, entity.slug);
  const anonymous = isAnonymousCard(input);
  const pulse = cardPulse(input.pulse);
  const rating = cardRating(input.rating);
  const reviewId = kind === 'review' ? input.review.id : null;
  const postId = kind === 'take' ? input.post.id : null;
  // Part of the key but not of the link: a page card leads to the page even when it quotes a
  // review.
  const topId = kind === 'entity' ? input.topReview?.id : null;
  const quote = quoteOf(input);
  const url = buzzShareLink({ slug: entity.slug, reviewId, postId, ref, anonymous });
  // The sharer's ref belongs in the key because the link and QR code carry it. An anonymous card
  // has the letter a in that place, so its key doesn't give the sharer away.
  return {
    key: [
      kind,
      entity.slug,
      reviewId ?? postId ?? '',
      pulse?.headline ?? '',
      input.pulse?.total ?? 0,
      rating.label ?? '',
      input.rating?.count ?? 0,
      topId ?? '',
      anonymous ? 'a' : (safeRef(ref) ?? ''),
    ].join('|'),
    kind,
    style,
    accent: CARD_ACCENT[style],
    title: clipLine(entity.name, 60),
    emoji: cardEmoji(entity),
    typeLabel: typeLabel(entity.type),
    chip: entity.region ? clipLine(entity.region, 24) : STYLE_CHIPS[style],
    kicker: KICKERS[kind],
    ...picturesOf(input),
    pulse,
    rating,
    slot: cardSlot(quote, pulse),
    quote,
    url,
    shortLink: shortLink(entity.slug),
    qr: qrPayload(url),
    caption: captionText(input, url, pulse),
  };
}
