/*
 * Describes the front of each Buzz category and the sub-filters offered there, and answers two
 * questions about them. getCategorySpec turns a loose word into a spec, and matchesSubFilter uses
 * it to test a page against the keywords of one sub-filter. Neither rejects unknown input with an
 * error: the first returns null, and the second then lets the page through.
 */
import { BUZZ_APPS, isBuzzAppSlug } from '../buzzCategories';
import type { BuzzCardData } from '../buzzRecords';

/** The shelves of Buzz, each with a front of its own and ways to narrow it down. */

interface SubFilter {
  /**
   * Needs to be unique only within its category: 'places' exists under both food and travel, with
   * other keywords.
   */
  id: string;
  label: string;
  /** One of them must stand in what a page is called. */
  keywords: readonly string[];
}

export interface BuzzCategorySpec {
  id: string;
  title: string;
  tagline: string;
  colors: readonly [string, string];
  subFilters: readonly SubFilter[];
}

/**
 * Having no keywords is what makes it admit every page; the id gets no special treatment in
 * matchesSubFilter.
 */
const ALL: SubFilter = { id: 'all', label: 'All', keywords: [] };
/**
 * Takes the keywords as trailing arguments. Given none, it would make a filter that admits
 * everything, like ALL.
 */
const sub = (id: string, label: string, ...keywords: string[]): SubFilter => ({ id, label, keywords });

/**
 * Keywords are searched in the type of a page as well as its slug and name, so 'song' or
 * 'restaurant' picks out a whole kind while 'samosa' picks by name. Write them in lowercase, as
 * the text is lowercased and the keywords are not.
 */
export const ALL_CATEGORIES: readonly BuzzCategorySpec[] = [
  {
    id: 'movies',
    title: 'Movies & TV',
    tagline: 'Whistles, logic gaps and the real star: the interval.',
    colors: ['#7C3AED', '#4C1D95'],
    subFilters: [ALL, sub('films', 'Films', 'movie'), sub('series', 'Series', 'series'), sub('theatre', 'In theatres', 'interval', 'theatre', 'popcorn')],
  },
  {
    id: 'music',
    title: 'Music',
    tagline: 'The hook that lives in your head and pays no rent.',
    colors: ['#DB2777', '#831843'],
    subFilters: [ALL, sub('songs', 'Songs', 'song'), sub('albums', 'Albums', 'album')],
  },
  {
    id: 'food',
    title: 'Food',
    tagline: 'Extra gravy, zero chill. Every plate has an opinion.',
    colors: ['#C2410C', '#7C2D12'],
    subFilters: [
      ALL,
      sub('street', 'Street', 'samosa', 'momo', 'chaat', 'vada', 'dosa', 'pani'),
      sub('drinks', 'Chai & coffee', 'chai', 'coffee', 'lassi'),
      sub('places', 'Places to eat', 'restaurant', 'mess', 'canteen', 'cafe'),
    ],
  },
  {
    id: 'campus',
    title: 'Campus',
    tagline: '75% attendance, 100% gossip.',
    colors: ['#BE123C', '#6B0F2B'],
    subFilters: [ALL, sub('colleges', 'Colleges', 'college'), sub('schools', 'Old schools', 'school_alumni')],
  },
  {
    id: 'apps',
    title: 'Apps',
    tagline: 'They know you are awake. So do we.',
    colors: ['#4F46E5', '#312E81'],
    subFilters: [ALL, sub('food', 'Food & delivery', 'food', 'shopping', 'grocery'), sub('dating', 'Dating', 'dating'), sub('daily', 'Every day', 'reels', 'group', 'cab', 'bill')],
  },
  {
    id: 'games',
    title: 'Games',
    tagline: 'One last round, said four hours ago.',
    colors: ['#15803D', '#14532D'],
    subFilters: [ALL, sub('mobile', 'On the phone', 'mobile', 'online'), sub('table', 'At the table', 'ludo', 'carrom', 'cards', 'chess')],
  },
  {
    id: 'cricket',
    title: 'Cricket',
    tagline: 'Do not move. Your seat is lucky.',
    colors: ['#166534', '#052E16'],
    subFilters: [ALL, sub('gully', 'Gully', 'gully'), sub('teams', 'Teams', 'xi', 'team', 'sport')],
  },
  {
    id: 'sports',
    title: 'Sports',
    tagline: 'Coached from the sofa, by all of us.',
    colors: ['#0F766E', '#134E4A'],
    subFilters: [ALL, sub('cricket', 'Cricket', 'cricket', 'gully'), sub('football', 'Football', 'football')],
  },
  {
    id: 'travel',
    title: 'Travel',
    tagline: 'The plan is in its ninth year and going strong.',
    colors: ['#0E7490', '#164E63'],
    subFilters: [ALL, sub('places', 'Places', 'place'), sub('events', 'Events', 'event'), sub('roads', 'On the road', 'traffic', 'junction', 'express', 'cab')],
  },
  {
    id: 'tech',
    title: 'Tech',
    tagline: 'Update available. Again. Just now.',
    colors: ['#1D4ED8', '#1E3A8A'],
    subFilters: [ALL, sub('phones', 'Phones', 'phone'), sub('ai', 'Bots', 'bot', 'chatbot')],
  },
  {
    id: 'office',
    title: 'Office',
    tagline: 'This page could have been an email.',
    colors: ['#475569', '#1E293B'],
    subFilters: [ALL],
  },
  {
    id: 'product',
    title: 'Products',
    tagline: 'Bought at 2 am, regretted by noon.',
    colors: ['#0369A1', '#0C4A6E'],
    subFilters: [ALL, sub('things', 'Things', 'product'), sub('brands', 'Brands', 'brand')],
  },
  {
    id: 'skincare',
    title: 'Skincare',
    tagline: 'Ten steps, and still the same Monday face.',
    colors: ['#9D4D72', '#5B2A42'],
    subFilters: [ALL],
  },
  {
    id: 'fashion',
    title: 'Fashion',
    tagline: 'Oversized, overpriced, over it.',
    colors: ['#3F3F46', '#18181B'],
    subFilters: [ALL],
  },
];

/**
 * Other words for a category, chiefly kinds of page in the singular. The lookup takes a single
 * step, so each value must be an id in ALL_CATEGORIES and not another synonym.
 */
const SYNONYMS: Readonly<Record<string, string>> = {
  movie: 'movies',
  series: 'movies',
  app: 'apps',
  song: 'music',
  album: 'music',
  products: 'product',
  restaurant: 'food',
  dish: 'food',
  game: 'games',
  college: 'campus',
  school_alumni: 'campus',
  sport: 'sports',
  place: 'travel',
};

/** The category that a word means: its id, another name, or a kind of page. */
export function getCategorySpec(word: string | null | undefined): BuzzCategorySpec | null {
  // Null and undefined become an empty word, which matches no spec and gives null.
  const asked = word?.toLowerCase() ?? '';
  // 'Song' is lowered to 'song' and mapped to 'music', while 'cricket' has no synonym and is tried
  // as an id. The own-property test keeps words such as 'constructor' from being found on the
  // prototype.
  const id = Object.hasOwn(SYNONYMS, asked) ? SYNONYMS[asked] : asked;
  return ALL_CATEGORIES.find((spec) => spec.id === id) ?? null;
}

/**
 * Judges the sub-filter only, not whether the page belongs to the category; forYouRows tests that
 * first with inCategory.
 */
export function matchesSubFilter(
  { type, slug, name }: Pick<BuzzCardData, 'type' | 'slug' | 'name'>,
  category: string | null | undefined,
  subFilterId: string | null | undefined,
): boolean {
  // An unknown category, an unknown or missing sub-filter and 'all' each end in an empty list, and
  // so narrow nothing.
  const keywords = getCategorySpec(category)?.subFilters.find(({ id }) => id === subFilterId)?.keywords ?? [];
  if (keywords.length === 0) return true;
  // Tags are added only for known app slugs. They let a sub-filter such as 'dating' find an app
  // whose name does not contain the word.
  const tags = isBuzzAppSlug(slug) ? (BUZZ_APPS.find((app) => app.slug === slug)?.tags ?? []) : [];
  const text = [type, slug, name, ...tags].join(' ').toLowerCase();
  // One hit is enough, and it may lie inside a longer word: a food page with the slug
  // 'masala-chai' passes 'drinks' through 'chai'.
  return keywords.some((keyword) => text.includes(keyword));
}
