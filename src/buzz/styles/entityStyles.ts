/*
 * Decides which of the fixed styles a page wears, from its type, its slug and its tags. For
 * brands, products and topics entityStyleFor first looks for skincare or fashion; then each type
 * has its own rule, and the table answers for the rest. Whatever matches nothing is generic.
 */
import { isCricketSlug } from './cricketTeams';
import type { BuzzMeta } from './entityMeta';

export const BUZZ_ENTITY_STYLES = [
  'cinema', 'cricket', 'music', 'restaurant', 'dish', 'brand', 'shopping', 'skincare', 'fashion', 'college', 'generic',
] as const; // prettier-ignore

/** How a Buzz page dresses. */
export type BuzzStyle = (typeof BUZZ_ENTITY_STYLES)[number];

const SKINCARE_SLUGS = ['skincare', 'sunscreen', 'face-wash', 'face-serum', 'sheet-mask', 'multani-mitti'];
const FASHION_SLUGS = ['fashion', 'thrift-store', 'oversized-tee', 'white-sneakers', 'kurta-and-jeans', 'wedding-outfit'];

export const isSkincareSlug = (slug: string | null | undefined): boolean => !!slug && SKINCARE_SLUGS.includes(slug);
export const isFashionSlug = (slug: string | null | undefined): boolean => !!slug && FASHION_SLUGS.includes(slug);

export function lifestyleKindOf(slug: string | null | undefined): 'skincare' | 'fashion' | undefined {
  if (isSkincareSlug(slug)) return 'skincare';
  return isFashionSlug(slug) ? 'fashion' : undefined;
}

const STYLE_OF_TYPE: Readonly<Record<string, BuzzStyle>> = {
  movie: 'cinema',
  series: 'cinema',
  song: 'music',
  album: 'music',
  restaurant: 'restaurant',
  food: 'dish',
  product: 'brand',
  college: 'college',
  school_alumni: 'college',
};

export function entityStyleFor(type: string, slug = '', meta?: BuzzMeta | null): BuzzStyle {
  // Missing meta or tags count as no match. Tags are compared exactly, in lower case.
  const tagged = (...tags: string[]) => tags.some((tag) => meta?.tags?.includes(tag));
  if (type === 'brand' || type === 'product' || type === 'topic') {
    // The slug goes before the tags, so a brand called "skincare" stays skincare even when tagged
    // "fashion".
    const lifestyle = lifestyleKindOf(slug);
    if (lifestyle) return lifestyle;
    if (tagged('skincare', 'personal-care')) return 'skincare';
    if (tagged('fashion')) return 'fashion';
  }
  // The order settles brands with several tags: shopping and food together give shopping.
  if (type === 'brand') return tagged('shopping') ? 'shopping' : tagged('food') ? 'dish' : tagged('music') ? 'music' : 'brand';
  if (type === 'sport') return isCricketSlug(slug) || tagged('cricket', 'ipl', 'wpl') ? 'cricket' : 'generic';
  // Tags are ignored for a topic: one tagged "ipl" stays generic unless its slug is a team's or a
  // league's.
  if (type === 'topic') return isCricketSlug(slug) ? 'cricket' : 'generic';
  // The own-property test keeps a type such as "constructor" from finding an inherited function.
  return Object.hasOwn(STYLE_OF_TYPE, type) ? STYLE_OF_TYPE[type]! : 'generic';
}
