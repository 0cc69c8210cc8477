/*
 * Turns the sections from the server and the choices of the user into one flat list of rows that a
 * screen can draw in order. buildBoardRows sends each tab to its own builder, and buildRoastRows
 * does the same work for roasts. These functions keep no state between calls: sets of ids made
 * afresh in each call remember what has been laid out, so the order of the steps decides where a
 * page or roast ends up. Ranks count from one, positions from zero.
 */
import type { BuzzTab } from '../BuzzApi';
import { inCategory } from '../buzzCategories';
import type { BuzzRoastItem } from '../buzzEntityPage';
import type { BuzzCardData } from '../buzzRecords';
import type { BuzzSection, Hashtag, SectionSource } from '../buzzSections';
import { BROWSE_TILES, type BrowseTile, TOPIC_CHIPS, TREND_FILTERS } from './boardChoices';
import { matchesSubFilter } from './categorySpecs';

/** Lays the sections of a Buzz tab out in rows, the choices made there applied. */

interface Placed {
  e: BuzzCardData;
  source: SectionSource;
}
export interface FriendsBuzzItem {
  e: BuzzCardData;
  friends: number;
  names: readonly string[];
}

/**
 * A key must be unique within a list. Its prefix tells the kinds of row apart, so that one page
 * can stand both in the spotlight as cspot:chai and among the trending as tr:chai.
 */
export type BoardRow = { key: string } & (
  | { kind: 'intro'; title: string; sub: string }
  | { kind: 'trendFilters' | 'topicChips' | 'catOverviewRail' }
  | { kind: 'head'; title: string; seeAll?: 'trending' | null }
  | ({ kind: 'ranked' | 'trend'; rank: number } & Placed)
  | { kind: 'starter'; pair: readonly BuzzCardData[] }
  | { kind: 'browse'; pair: readonly BrowseTile[] }
  | { kind: 'topic'; e: BuzzCardData; position: number }
  | ({ kind: 'row'; position: number } & Placed)
  | { kind: 'rail'; items: readonly BuzzCardData[]; source: SectionSource }
  | { kind: 'friends'; items: readonly FriendsBuzzItem[] }
  | { kind: 'tags'; items: readonly Hashtag[] }
  | { kind: 'catHub'; category: string; subFilter: string; totalItems: number }
  | { kind: 'catSpotlight'; category: string; card: BuzzCardData }
  | { kind: 'empty'; text: string }
  | { kind: 'rotd' | 'roast'; r: BuzzRoastItem }
  | { kind: 'friendsRoasted'; items: readonly BuzzRoastItem[] }
);

/**
 * Each builder reads only its own fields: category and subFilter on the first board, trend on the
 * trending tab, topic on the topics tab. A sub-filter has no effect without a category.
 */
export interface BoardChoices {
  category?: string | null;
  subFilter?: string;
  trend?: string;
  topic?: string;
  /** Pages beyond those of the sections. */
  more?: readonly BuzzCardData[];
}

/** Fewer pages than this stand in rows instead of a rail. */
export const RAIL_MIN = 3;

/**
 * Applied after filtering, so under a category it is the first five matching pages that show.
 */
const TRENDING_SHOWN = 5;
const TAGS_SHOWN = 12;
/**
 * Shown in pairs, so six make three full rows.
 */
const STARTERS = 6;
const FRIENDS_ROASTS = 10;

/**
 * Typed over every source, so adding a source fails to compile until it has a heading here.
 */
const TRENDING_TITLES: Readonly<Record<SectionSource, string>> = {
  trending: '🔥 Trending now',
  popular: '🔥 Popular right now',
  curated: '✨ Start with these',
};

/**
 * Kinds of page that belong to a topic whatever they are called. Relationships has no entry, as no
 * kind stands for it, and is found by words alone.
 */
const TOPIC_TYPES: Readonly<Record<string, readonly string[]>> = {
  movies: ['movie', 'series'],
  music: ['song', 'album'],
  food: ['food', 'restaurant'],
  college: ['college', 'school_alumni'],
};

/**
 * Words looked for anywhere in the lowercased slug and name, so they must be lowercase and also
 * hit inside longer words: 'tea' finds 'steady-team'. A topic without an entry here finds nothing,
 * even if it has one in TOPIC_TYPES.
 */
const TOPIC_KEYWORDS: Readonly<Record<string, readonly string[]>> = {
  movies: ['movie', 'film', 'cinema', 'bollywood', 'tollywood', 'kollywood', 'ott', 'series', 'netflix', 'trailer'],
  music: ['music', 'song', 'bgm', 'album', 'playlist', 'concert'],
  food: ['food', 'chai', 'biryani', 'coffee', 'tea', 'pizza', 'momo', 'dosa', 'canteen', 'swiggy', 'zomato'],
  college: ['college', 'campus', 'exam', 'hostel', 'class', 'professor', 'semester', 'placement'],
  relationships: ['relationship', 'dating', 'tinder', 'bumble', 'hinge', 'aisle', 'crush', 'situationship', 'breakup', 'love', 'friend', 'bestie'],
};

/**
 * Rounding up keeps an odd last item: five items give slices of 2, 2 and 1. An empty list gives no
 * pairs.
 */
const pairs = <Item>(items: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(items.length / 2) }, (_, i) => items.slice(2 * i, 2 * i + 2));

function unique<Card extends BuzzCardData>(cards: readonly Card[]): Card[] {
  const seen = new Set<string>();
  // Set.add returns the set, which is truthy, so the first card with an id is remembered and kept
  // in one step; later ones fail the first test.
  return cards.filter(({ id }) => !seen.has(id) && seen.add(id));
}

/**
 * Hashtags are not pages, so their section adds none to a pool.
 */
const cardsOf = (section: BuzzSection): readonly BuzzCardData[] => (section.kind === 'trending_hashtags' ? [] : section.items);

export function inTrendFilter(type: string, filterId: string): boolean {
  // An unknown filter id ends in an empty list, just like 'all', and so admits every page instead
  // of emptying the board.
  const types: readonly string[] = TREND_FILTERS.find(({ id }) => id === filterId)?.types ?? [];
  return types.length === 0 || types.includes(type);
}

/**
 * Tests in order: 'all' takes everything, 'trending' goes by roasts, and any other chip by kind of
 * page first and by words second.
 */
export function topicMatches({ type, slug, name, stats }: Pick<BuzzCardData, 'type' | 'slug' | 'name' | 'stats'>, chipId: string): boolean {
  if (chipId === 'all') return true;
  // Missing stats count as zero, and zero roasts do not qualify.
  if (chipId === 'trending') return (stats?.roasts ?? 0) > 0;
  // An own-property test, so that an id such as 'constructor' is not found on the prototype and
  // then used as a list of words.
  if (!Object.hasOwn(TOPIC_KEYWORDS, chipId)) return false;
  const text = `${slug} ${name}`.toLowerCase();
  return TOPIC_TYPES[chipId]?.includes(type) || TOPIC_KEYWORDS[chipId]!.some((word) => text.includes(word));
}

/** The place that the server gave a page, where the list is that of this moment. */
const rankOf = ({ rank }: BuzzCardData, source: SectionSource, place: number): number =>
  source === 'trending' && rank !== null && rank > 0 ? rank : place;

/**
 * Builds the trending tab. Only trending sections and the extra pages feed it; other sections are
 * ignored.
 */
function trendingRows(sections: readonly BuzzSection[], { trend = 'all', more = [] }: BoardChoices): BoardRow[] {
  const trending = sections.filter((section) => section.kind === 'trending');
  // The last trending section decides the source for all rows, the extra pages included. Without
  // any such section the list counts as popular, and the server's ranks are then not used.
  const source = trending.at(-1)?.source ?? 'popular';
  // Sections come first, so their copy of a page wins over the one among the extras and the extras
  // follow at the end.
  const known = unique([...trending.flatMap(({ items }) => items), ...more]);
  const admitted = known.filter(({ type }) => inTrendFilter(type, trend));
  const rows: BoardRow[] = [
    { kind: 'intro', key: 'intro', title: 'Trending', sub: 'What everyone is talking about right now.' },
    { kind: 'trendFilters', key: 'tf' },
    ...admitted.map((e, i) => ({ kind: 'ranked' as const, key: `k:${e.id}`, e, rank: trend === 'all' ? rankOf(e, source, i + 1) : i + 1, source })),
  ];
  // Speaks up only when the filter is to blame. With no pages at all, the intro and the filters
  // stand alone.
  if (admitted.length === 0 && known.length > 0) rows.push({ kind: 'empty', key: 'none', text: 'Nothing in this filter right now. Try All.' });
  return rows;
}

/**
 * Builds the topics tab from the pages of all sections plus the extras, and shows starters and
 * browse tiles only while no topic is chosen.
 */
function topicRows(sections: readonly BuzzSection[], { topic = 'all', more = [] }: BoardChoices): BoardRow[] {
  const pool = unique([...sections.flatMap(cardsOf), ...more]);
  const rows: BoardRow[] = [
    { kind: 'intro', key: 'intro', title: 'Topics', sub: 'Explore what you love to roast.' },
    { kind: 'topicChips', key: 'tc' },
  ];
  if (topic === 'all') {
    if (pool.length > 0) rows.push({ kind: 'head', key: 'h:starter', title: '✨ Starter picks' });
    // The starters are not taken out of the pool, so they appear again under 'All topics'.
    pairs(pool.slice(0, STARTERS)).forEach((pair, i) => rows.push({ kind: 'starter', key: `s:${i}`, pair }));
    rows.push({ kind: 'head', key: 'h:browse', title: 'Browse by category' });
    pairs(BROWSE_TILES).forEach((pair, i) => rows.push({ kind: 'browse', key: `b:${i}`, pair }));
  }
  const found = pool.filter((e) => topicMatches(e, topic));
  // Filtering has made a new array, so sorting in place leaves the pool untouched. Pages with
  // equal roasts keep their order.
  if (topic === 'trending') found.sort((a, b) => (b.stats?.roasts ?? 0) - (a.stats?.roasts ?? 0));
  if (found.length > 0) {
    const label = TOPIC_CHIPS.find(({ id }) => id === topic)?.label ?? 'Topics';
    rows.push({ kind: 'head', key: 'h:all', title: topic === 'all' ? 'All topics' : label });
    found.forEach((e, position) => rows.push({ kind: 'topic', key: `t:${e.id}`, e, position }));
  } else if (pool.length > 0) {
    rows.push({ kind: 'empty', key: 'none', text: 'No topics here yet. Create one with + Create.' });
  }
  return rows;
}

/** Nothing is called trending while the server only knows what is popular. */
const calmTitle = (title: string): string =>
  title.replace(/trending now/gi, 'Popular right now').replace(/^([^A-Za-z0-9_]*)trending/i, '$1Popular');

/**
 * Builds the first board in one pass over the sections, in the server's order, with the category
 * front before them and the leftover extras after them.
 */
function forYouRows(sections: readonly BuzzSection[], { category = null, subFilter = 'all', more = [] }: BoardChoices): BoardRow[] {
  const rows: BoardRow[] = [];
  // Ids of pages already laid out. The friends, rail and single-row branches skip these, so an
  // earlier section keeps a page and a later one loses it.
  const placed = new Set<string>();
  const fits = (e: BuzzCardData) => inCategory(e.type, category, e.slug) && (!category || matchesSubFilter(e, category, subFilter));
  // One live trending section anywhere is enough to leave the word 'trending' in all other titles;
  // otherwise calmTitle rewords them.
  const live = sections.some((section) => section.kind === 'trending' && section.source === 'trending');
  // Counts single rows across all sections, leftovers included; trending rows, rails and headings
  // do not advance it.
  let position = 0;
  let discovered = false;
  let rowsSource: SectionSource = 'popular';

  const addRow = (e: BuzzCardData, source: SectionSource) => {
    // Also catches a page that comes twice among the leftovers, since the filter there runs before
    // any of them is placed.
    if (placed.has(e.id)) return;
    placed.add(e.id);
    rows.push({ kind: 'row', key: `r:${e.id}`, e, position, source });
    position += 1;
  };

  const matching = [...sections.flatMap(cardsOf), ...more].filter(fits);
  // The front of a category shows only when something matches. Its spotlight is the first match
  // and is deliberately not marked as placed, so the page still appears in its own section.
  if (category && matching.length > 0) {
    const [card] = matching as [BuzzCardData];
    rows.push(
      { kind: 'catHub', key: `ch:${category}`, category, subFilter, totalItems: matching.length },
      { kind: 'catSpotlight', key: `cspot:${card.id}`, category, card },
    );
  }

  for (const [i, section] of sections.entries()) {
    // The index keeps keys unique when the server sends two sections of one kind.
    const key = `${section.kind}:${i}`;
    if (section.kind === 'trending_hashtags') {
      // Hashtags belong to no category, so choosing one hides them.
      if (category || section.items.length === 0) continue;
      rows.push(
        { kind: 'head', key: `h:${key}`, title: live ? '# Trending hashtags' : '# Popular hashtags' },
        { kind: 'tags', key, items: section.items.slice(0, TAGS_SHOWN) },
      );
    } else if (section.kind === 'trending') {
      const { source } = section;
      const top = section.items.filter(fits).slice(0, TRENDING_SHOWN);
      // A second such section brings nothing twice.
      const fresh = top.filter(({ id }) => !rows.some((row) => row.key === `tr:${id}`));
      if (fresh.length === 0) continue;
      rows.push({ kind: 'head', key: `h:${key}`, title: TRENDING_TITLES[source], seeAll: 'trending' });
      for (const e of fresh) {
        placed.add(e.id);
        // Counted in the list before repeats were removed, so a page keeps its number: if a second
        // section holds a and b and a is already shown, b still gets place 2.
        const place = top.indexOf(e) + 1;
        // Under a category the server's rank would leave gaps, so the place among the matching
        // pages is used. Without one, a positive rank from a live list wins.
        rows.push({ kind: 'trend', key: `tr:${e.id}`, e, rank: category ? place : rankOf(e, source, place), source });
      }
      // The overview of categories comes once, after the first trending section that has rows, and
      // not while a category is already chosen.
      if (!category && !rows.some(({ kind }) => kind === 'catOverviewRail')) rows.push({ kind: 'catOverviewRail', key: 'cor' });
    } else if (section.kind === 'friends_buzzing') {
      const items = section.items.filter((e) => fits(e) && !placed.has(e.id));
      if (items.length === 0) continue;
      items.forEach(({ id }) => placed.add(id));
      rows.push(
        { kind: 'head', key: `h:${key}`, title: 'Your friends are buzzing', seeAll: null },
        { kind: 'friends', key, items: items.map((e) => ({ e, friends: e.friends, names: e.friend_names })) },
      );
    } else {
      const { source } = section;
      // Repeats are removed before counting, as the count decides below between a rail and rows.
      const items = unique(section.items.filter((e) => fits(e) && !placed.has(e.id)));
      if (items.length === 0) continue;
      rows.push({ kind: 'head', key: `h:${key}`, title: live ? section.title : calmTitle(section.title) });
      // Remembered for the leftovers, which then continue the discover list with its source and
      // get no heading of their own.
      if (section.kind === 'discover') [discovered, rowsSource] = [true, source];
      // Discover is always in rows, however many pages it has; other sections become a rail from
      // three pages on.
      if (section.kind === 'discover' || items.length < RAIL_MIN) {
        items.forEach((e) => addRow(e, source));
      } else {
        items.forEach(({ id }) => placed.add(id));
        rows.push({ kind: 'rail', key, items, source });
      }
    }
  }

  // Taken only after all sections are done, so an extra page shows here only if no section has
  // placed it.
  const rest = more.filter((e) => fits(e) && !placed.has(e.id));
  if (rest.length > 0 && !discovered) rows.push({ kind: 'head', key: 'h:more', title: 'More to roast' });
  rest.forEach((e) => addRow(e, rowsSource));
  return rows;
}

/**
 * Any tab other than trending and topics gets the first board.
 */
export function buildBoardRows(tab: BuzzTab, sections: readonly BuzzSection[], choices: BoardChoices = {}): BoardRow[] {
  if (tab === 'trending') return trendingRows(sections, choices);
  return tab === 'topics' ? topicRows(sections, choices) : forYouRows(sections, choices);
}

interface RoastLists {
  category?: string | null;
  /** The roast of the day. */
  rotd?: BuzzRoastItem | null;
  friends: readonly BuzzRoastItem[];
  feed: readonly BuzzRoastItem[];
}

/** The roasts of a board, each shown once. */
export function buildRoastRows({ category = null, rotd, friends, feed }: RoastLists): { top: BoardRow[]; bottom: BoardRow[] } {
  // Filled in order of precedence: roast of the day, then friends, then feed. Moving a step
  // changes which list keeps a shared roast.
  const shown = new Set<string>();
  // Under a category a roast without a page cannot be matched and is left out; without a category
  // it passes.
  const fresh = ({ post, buzz }: BuzzRoastItem) => !shown.has(post.id) && (!category || (buzz !== null && inCategory(buzz.type, category, buzz.slug)));
  const top: BoardRow[] = [];
  if (rotd && fresh(rotd)) {
    shown.add(rotd.post.id);
    top.push({ kind: 'rotd', key: 'rotd', r: rotd });
  }
  const among = friends.filter(fresh).slice(0, FRIENDS_ROASTS);
  if (among.length > 0) top.push({ kind: 'friendsRoasted', key: 'friendsRoasted', items: among });
  // Only the friends' roasts actually shown are marked, so one cut off by the limit of ten can
  // still come up in the feed.
  among.forEach(({ post }) => shown.add(post.id));

  const bottom: BoardRow[] = [];
  for (const r of feed.filter(fresh)) {
    // The filter above ran over the whole feed before this loop marked anything, so repeats within
    // the feed are caught here: of 3, 3 the second is skipped.
    if (shown.has(r.post.id)) continue;
    shown.add(r.post.id);
    bottom.push({ kind: 'roast', key: `rs:${r.post.id}`, r });
  }
  // The heading is put in front at the end, once it is certain that a roast follows it.
  if (bottom.length > 0) bottom.unshift({ kind: 'head', key: 'h:roasts', title: '💬 More roasts' });
  return { top, bottom };
}
