/*
 * Holds the fixed lists of choices that narrow the Buzz boards or lead from one to another. The
 * code that lays out the rows looks entries up by id, so an id must agree with the tables there,
 * while a label can change freely. Array order is display order wherever a list is walked from
 * start to end, as with the browse tiles. Filters may overlap: a restaurant passes under both
 * Brands and Food.
 */
import type { BuzzType } from '@/core/records/buzzTypes';

/** What the boards can be narrowed down to. */

export interface BoardChoice {
  /**
   * Compared as a plain string and never checked by the compiler, so a misspelt id shows up only
   * as a wrong or empty list.
   */
  id: string;
  label: string;
}

/** An empty list of types admits every page. */
export const TREND_FILTERS: readonly (BoardChoice & { types: readonly BuzzType[] })[] = [
  { id: 'all', label: 'All', types: [] },
  { id: 'brands', label: 'Brands', types: ['brand', 'product', 'restaurant'] },
  { id: 'movies', label: 'Movies', types: ['movie', 'series'] },
  { id: 'food', label: 'Food', types: ['food', 'restaurant'] },
  { id: 'music', label: 'Music', types: ['song', 'album'] },
  { id: 'campus', label: 'Campus', types: ['college', 'school_alumni'] },
  { id: 'sports', label: 'Sports', types: ['sport'] },
  { id: 'topics', label: 'Topics', types: ['topic', 'hashtag', 'event'] },
  { id: 'people', label: 'People', types: ['person'] },
];

/**
 * Apart from 'all' and 'trending', which topicMatches handles by itself, each id needs an entry in
 * TOPIC_KEYWORDS. Without one the chip matches no page. The label also becomes the heading over
 * the pages found.
 */
export const TOPIC_CHIPS: readonly BoardChoice[] = [
  { id: 'all', label: 'All' },
  { id: 'trending', label: 'Trending' },
  { id: 'movies', label: 'Movies' },
  { id: 'music', label: 'Music' },
  { id: 'food', label: 'Food' },
  { id: 'college', label: 'College' },
  { id: 'relationships', label: 'Relationships' },
];

/**
 * A category of the first board. No choice is null here and not 'all' as in the other lists,
 * because forYouRows tests for a missing category.
 */
export interface IconCategory {
  /** Null stands for all of them. */
  id: string | null;
  label: string;
  emoji: string;
  /** The tile's gradient; the second one inks the icon. */
  colors: readonly [string, string];
}

/**
 * Each id other than null is also the id of a spec in ALL_CATEGORIES, which supplies the
 * sub-filters once the category is chosen.
 */
export const ICON_CATS: readonly IconCategory[] = [
  { id: null, label: 'All', emoji: '🔥', colors: ['#FF8A00', '#FF4B4B'] },
  { id: 'movies', label: 'Movies & TV', emoji: '🎬', colors: ['#A855F7', '#6D28D9'] },
  { id: 'apps', label: 'Apps', emoji: '📲', colors: ['#6366F1', '#4338CA'] },
  { id: 'music', label: 'Music', emoji: '🎧', colors: ['#EC4899', '#BE185D'] },
  { id: 'product', label: 'Products', emoji: '📦', colors: ['#0EA5E9', '#0284C7'] },
  { id: 'food', label: 'Food', emoji: '🍛', colors: ['#F59E0B', '#EA580C'] },
  { id: 'games', label: 'Games', emoji: '🎮', colors: ['#22C55E', '#15803D'] },
  { id: 'tech', label: 'Tech', emoji: '📱', colors: ['#3B82F6', '#1D4ED8'] },
  { id: 'campus', label: 'Campus', emoji: '🎓', colors: ['#F43F5E', '#9F1239'] },
  { id: 'cricket', label: 'Cricket', emoji: '🏏', colors: ['#22C55E', '#166534'] },
  { id: 'sports', label: 'Sports', emoji: '🏏', colors: ['#14B8A6', '#0F766E'] },
  { id: 'office', label: 'Office', emoji: '🏢', colors: ['#64748B', '#334155'] },
  { id: 'skincare', label: 'Skincare', emoji: '🧴', colors: ['#C9849E', '#9D4D72'] },
  { id: 'fashion', label: 'Fashion', emoji: '👕', colors: ['#3F3F46', '#27272A'] },
  { id: 'travel', label: 'Travel', emoji: '✈️', colors: ['#06B6D4', '#0E7490'] },
];

/**
 * A tile of the topics tab. The type leaves both targets optional, but each entry below sets
 * exactly one of category and chip; keep it so, since a tile with neither would name no
 * destination.
 */
export interface BrowseTile extends BoardChoice {
  /** The drawing on it. */
  art: BuzzType;
  /**
   * Kept apart from the id so that tiles can share a drawing: cricket and sports both use the
   * sport art with the slug 'cricket'.
   */
  artSlug: string;
  colors: readonly [string, string, string];
  /** It leads to a category of the first board, or to a chip of the topics. */
  category?: string;
  /**
   * Must be an id of TOPIC_CHIPS.
   */
  chip?: string;
}

/**
 * College and relationships go to chips, as ALL_CATEGORIES has no category with either id. The
 * tiles are laid out in pairs, so an even number of them keeps the last row full.
 */
export const BROWSE_TILES: readonly BrowseTile[] = [
  { id: 'movies', label: 'Movies & TV', art: 'movie', artSlug: 'movie', colors: ['#2E1065', '#7C3AED', '#C084FC'], category: 'movies' },
  { id: 'music', label: 'Music', art: 'song', artSlug: 'song', colors: ['#500724', '#DB2777', '#F9A8D4'], category: 'music' },
  { id: 'food', label: 'Food', art: 'food', artSlug: 'biryani', colors: ['#431407', '#EA580C', '#FDBA74'], category: 'food' },
  { id: 'games', label: 'Games', art: 'game', artSlug: 'game', colors: ['#052E16', '#16A34A', '#86EFAC'], category: 'games' },
  { id: 'college', label: 'College Life', art: 'topic', artSlug: 'campus-life', colors: ['#4C0519', '#E11D48', '#FDA4AF'], chip: 'college' },
  { id: 'relationships', label: 'Relationships', art: 'event', artSlug: 'relationships', colors: ['#3B0764', '#C026D3', '#F0ABFC'], chip: 'relationships' },
  { id: 'apps', label: 'Apps', art: 'product', artSlug: 'apps', colors: ['#1E1B4B', '#4F46E5', '#A5B4FC'], category: 'apps' },
  { id: 'tech', label: 'Tech', art: 'product', artSlug: 'tech', colors: ['#082F49', '#0284C7', '#7DD3FC'], category: 'tech' },
  { id: 'cricket', label: 'Cricket', art: 'sport', artSlug: 'cricket', colors: ['#052E16', '#15803D', '#86EFAC'], category: 'cricket' },
  { id: 'sports', label: 'Sports', art: 'sport', artSlug: 'cricket', colors: ['#042F2E', '#0D9488', '#5EEAD4'], category: 'sports' },
  { id: 'skincare', label: 'Skincare', art: 'product', artSlug: 'skincare', colors: ['#4A2A3A', '#C9849E', '#F6D5E1'], category: 'skincare' },
  { id: 'fashion', label: 'Fashion', art: 'brand', artSlug: 'fashion', colors: ['#111111', '#3F3F46', '#E8FF3A'], category: 'fashion' },
];
