/*
 * Decides which pages belong to a category. Some categories are recognised by slug, through
 * `BY_SLUG`, and others by type, through `BUZZ_CATEGORIES`; `inCategory` brings the two together.
 * The list of apps also supplies the set of slugs that `isAppPage` consults before it tries a
 * pattern.
 */
import type { BuzzType } from '@/core/records/buzzTypes';
import { isOfficeSlug } from './officePages';
import { isCricketSlug } from './styles/cricketTeams';
import { isFashionSlug, isSkincareSlug } from './styles/entityStyles';

/** The shelves of the Buzz boards, and what stands on them. */

interface BuzzApp {
  slug: string;
  name: string;
  tags: readonly string[];
}

export const BUZZ_APPS: readonly BuzzApp[] = [
  { slug: 'ten-minute-grocery', name: 'Ten Minute Grocery', tags: ['apps', 'food', 'shopping'] },
  { slug: 'the-family-group', name: 'The Family Group', tags: ['apps'] },
  { slug: 'late-night-reels', name: 'Late Night Reels', tags: ['apps'] },
  { slug: 'shared-cab', name: 'Shared Cab', tags: ['apps'] },
  { slug: 'seen-zone', name: 'Seen Zone', tags: ['apps', 'dating'] },
  { slug: 'split-the-bill', name: 'Split the Bill', tags: ['apps'] },
];

/** Offered when somebody looks for something to roast. */
export const POPULAR_APP_PICKS: readonly string[] = BUZZ_APPS.map(({ name }) => name);

/**
 * Derived from the list, so an app added there is recognised here too.
 */
const APP_SLUGS = new Set(BUZZ_APPS.map(({ slug }) => slug));

export const isBuzzAppSlug = (slug: string | null | undefined): boolean => !!slug && APP_SLUGS.has(slug);

/** One of ours, or a page that calls itself an app. A custard apple doesn't. */
export const isAppPage = (slug: string): boolean => isBuzzAppSlug(slug) || /-apps?(-|$)/.test(slug);

/** Apps, and pages named after what has to be charged. */
const isTechPage = (slug: string): boolean => isAppPage(slug) || /(^|-)(phone|smartphone|laptop|earbud|charger|gadget|robot|bot|chatbot|wifi|ai|tech)s?(-|$)/.test(slug);

interface BuzzCategory {
  id: string;
  types: readonly BuzzType[];
}

const BUZZ_CATEGORIES: readonly BuzzCategory[] = [
  { id: 'movies', types: ['movie', 'series'] },
  { id: 'music', types: ['song', 'album'] },
  { id: 'food', types: ['food', 'restaurant'] },
  { id: 'games', types: ['game'] },
  { id: 'campus', types: ['college', 'school_alumni'] },
  { id: 'sports', types: ['sport'] },
  { id: 'travel', types: ['place', 'travel', 'event'] },
  { id: 'books', types: ['book'] },
];

/**
 * For these categories the slug decides alone; the page's type is not looked at.
 */
const BY_SLUG: Readonly<Record<string, (slug: string) => boolean>> = {
  apps: isAppPage,
  tech: isTechPage,
  office: isOfficeSlug,
  cricket: isCricketSlug,
  skincare: isSkincareSlug,
  fashion: isFashionSlug,
};

/**
 * An empty category means no filter. The product category mixes both ways, taking two types as
 * well as fashion and skincare slugs of any type.
 */
export function inCategory(type: string, category: string | null | undefined, slug = ''): boolean {
  if (!category) return true;
  if (category === 'product' || category === 'products') {
    return type === 'product' || type === 'brand' || isFashionSlug(slug) || isSkincareSlug(slug);
  }
  // Checks own keys only, so a category called 'constructor' isn't mistaken for one of the tests.
  if (Object.hasOwn(BY_SLUG, category)) return BY_SLUG[category]!(slug);
  const listed = BUZZ_CATEGORIES.find(({ id }) => id === category);
  // An unknown category lets every page through rather than none. For 'movies', a 'series' passes
  // and a 'song' doesn't.
  return !listed || (listed.types as readonly string[]).includes(type);
}
