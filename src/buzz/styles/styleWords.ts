/*
 * Holds the fixed wording of each style and turns a page's facts into chips. chipsOf lists the
 * candidates of a style in order of rank, empty ones included; styleChips then drops the empty and
 * repeated ones and cuts the list. Order in chipsOf therefore decides what is lost when there are
 * too many.
 */
import type { BuzzMeta } from './entityMeta';
import type { BuzzStyle } from './entityStyles';

/** What a style says: over its band, on its meter, and in the small chips with the page's facts. */

export const STYLE_METER: Record<BuzzStyle, { title: string; hi: string; lo: string }> = {
  cinema: { title: 'Roast meter', hi: 'Loved it', lo: 'Roast it' },
  cricket: { title: 'Fan meter', hi: 'Cheering', lo: 'Roasting' },
  music: { title: 'Vibe check', hi: 'Vibing', lo: 'Skip' },
  restaurant: { title: 'Worth it?', hi: 'Worth it', lo: 'Not worth it' },
  dish: { title: 'Would eat again?', hi: 'Again!', lo: 'Never' },
  brand: { title: 'Love it or roast it', hi: 'Love it', lo: 'Roast it' },
  shopping: { title: 'Worth it?', hi: 'Worth it', lo: 'Scam vibes' },
  skincare: { title: 'Glow check', hi: 'Holy grail', lo: 'Not for me' },
  fashion: { title: 'Drip or drop', hi: 'Drip', lo: 'Drop' },
  college: { title: 'Campus mood', hi: 'Proud', lo: 'Roasting' },
  generic: { title: 'Buzz meter', hi: 'Hot', lo: 'Not' },
};

export const STYLE_KICKER: Record<BuzzStyle, string> = {
  cinema: 'Now showing',
  cricket: 'Scoreboard',
  music: 'On repeat',
  restaurant: 'On the menu',
  dish: "Today's plate",
  brand: 'Brand card',
  shopping: 'Deal check',
  skincare: 'Shelf check',
  fashion: 'Lookbook',
  college: 'Campus ID',
  generic: 'On Buzz',
};

export interface StyleChip {
  /**
   * Unique within one result: tags and products carry a prefix, so they can't clash with fixed
   * keys such as "city".
   */
  key: string;
  label: string;
}

type Chip = readonly [key: string, label: string | number | null | undefined];

const CHIPS_MAX = 6;
const TAG_CHIPS_MAX = 4;

/** Tags that sort pages and tell a reader nothing. */
const CATEGORY_WORDS = new Set(
  'skincare personal-care fashion company apps office shopping food music cinema cricket campus college sport team ipl wpl india women television'.split(' '),
);

/**
 * No entry is the beginning of another ("IIIT" doesn't start with "IIT"), so their order doesn't
 * change the answer. Keep it so when adding one.
 */
const COLLEGE_FAMILIES = ['IIIT', 'IIT', 'NIT', 'IIM', 'IISER', 'AIIMS', 'BITS', 'NID', 'NIFT'];

/** The family of institutes that a college's code begins with. */
export const collegeKind = (code: string | null | undefined): string | null =>
  COLLEGE_FAMILIES.find((family) => code?.startsWith(family)) ?? null;

/**
 * Capitals are set while the hyphens still mark where words start: "feel-good" becomes "Feel-Good"
 * and then "Feel Good".
 */
const tagLabel = (tag: string) => tag.replace(/(^|[\s-])[a-z]/g, (start) => start.toUpperCase()).replaceAll('-', ' ');

function chipsOf(style: BuzzStyle, meta: BuzzMeta): Chip[] {
  // A missing price becomes 0, for which repeat gives an empty text that styleChips drops; 3 gives
  // "₹₹₹".
  const { year, price_level: price = 0, league, college_code: code } = meta;
  // Category words go before the cut, so they don't use up one of the four places.
  const tags = (meta.tags ?? [])
    .filter((tag) => !CATEGORY_WORDS.has(tag))
    .slice(0, TAG_CHIPS_MAX)
    .map((tag): Chip => [`t:${tag}`, tagLabel(tag)]);
  const products = (meta.products ?? []).map((product): Chip => [`p:${product}`, product]);
  // 1994 - 4 gives "1990s"; without a year this stays undefined and makes no chip.
  const decade = year && `${year - (year % 10)}s`;

  // With four tags this makes seven candidates, so the last tag falls to the limit of six.
  if (style === 'cinema') return [['year', year], ['language', meta.language], ['genre', meta.genre], ...tags];
  if (style === 'music') return [['genre', meta.genre], ['year', decade], ['language', meta.language], ...tags];
  if (style === 'restaurant') return [['cuisine', meta.cuisine], ['price', '₹'.repeat(price)], ['city', meta.city], ...tags];
  if (style === 'dish') return [['cuisine', meta.cuisine], ['region', meta.region], ...tags];
  if (style === 'skincare' || style === 'fashion') return products;
  if (style === 'brand' || style === 'shopping') return [['industry', meta.industry], ['hq', meta.hq_city], ...products, ...tags];
  // A code such as "IITB" shows both itself and "IIT"; a bare "IIT" shows once, under the key
  // "code".
  if (style === 'college') return [['code', code], ['city', meta.city], ['kind', collegeKind(code)]];
  // "cricket" as a league would only repeat what the page already says, so it is left out.
  if (style === 'cricket') return [['code', meta.short_code], ['league', league === 'cricket' ? null : league?.toUpperCase()], ['city', meta.city]];
  return tags;
}

/** The facts worth showing on a page of this style, each once. */
export function styleChips(style: BuzzStyle, meta: BuzzMeta = {}): StyleChip[] {
  // Keyed by the label in lower case, so "Delhi" and "delhi" count as one. The first to come keeps
  // its spelling, key and place.
  const chips = new Map<string, StyleChip>();
  for (const [key, fact] of chipsOf(style, meta)) {
    const label = fact ? String(fact) : '';
    const same = label.toLowerCase();
    if (label && !chips.has(same)) chips.set(same, { key, label });
  }
  // Cut only after repeats are gone, so a repeat never costs another fact its place.
  return [...chips.values()].slice(0, CHIPS_MAX);
}
