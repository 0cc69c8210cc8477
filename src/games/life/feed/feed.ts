/*
 * Builds a feed round from a seed and scores the likes given to it. algoRound picks three
 * categories with a number of likes for each, mixes fitting posts with others and returns both the
 * targets and the feed. algoScore compares the likes with those targets, and the share text is
 * made from its result, so the two cannot disagree. Nothing is kept between calls: the same round
 * and likes give the same score.
 */
import { gameTitle } from '../../catalogue/gameTitle';
import { seededRng, seededSample } from '../../puzzles/seeded';
import { ALGO_CATS, type FeedCategory } from '../art/feedCategories';
import { dealtFrom } from '../lifeSeeds';
import posts from './content/posts.json';

export interface AlgoPost {
  id: string;
  cat: FeedCategory;
  caption: string;
}

export interface AlgoRound {
  /** The mix to like, to the post. */
  targets: { cat: FeedCategory; count: number }[];
  feed: AlgoPost[];
}

export const ALGO_POSTS = posts as readonly AlgoPost[];
const CATEGORIES = Object.keys(ALGO_CATS) as FeedCategory[];
/**
 * Likes wanted for the first, second and third category drawn: 10 in all.
 */
const MIX = [4, 3, 3];
/**
 * Each wanted category shows this many posts more than may be liked, so liking everything that
 * fits is also a mistake.
 */
const EXTRAS = 2;
const DECOYS = 9;
export const ALGO_MS_PER_POST = 1700;

/**
 * With enough posts to draw from, the feed has 6 + 5 + 5 posts of the wanted categories and 9
 * others, 25 in all. It needs at least one of each kind, because the opening takes one that fits
 * and one that doesn't.
 */
export function algoRound(seed: number): AlgoRound {
  const dealt = dealtFrom(ALGO_POSTS, seed, 2);
  const order = seededSample(CATEGORIES, CATEGORIES.length, seed, 'algo-cats');
  const targets = MIX.map((count, i) => ({ cat: order[i]!, count }));
  const wanted = new Set(order.slice(0, MIX.length));
  const ofMix = targets.flatMap(({ cat, count }) =>
    seededSample(
      dealt.filter((post) => post.cat === cat),
      count + EXTRAS,
      seed,
      `algo-${cat}`,
    ),
  );
  const others = dealt.filter((post) => !wanted.has(post.cat));
  const drawn = [...ofMix, ...seededSample(others, DECOYS, seed, 'algo-decoys')];
  // Until here the posts stand grouped by category, with the decoys last; this draws all of them
  // again to mix them.
  const mixed = seededSample(drawn, drawn.length, seed, 'algo-order');
  // Everybody sees at once that some posts fit and some don't.
  const opening = [mixed.find(({ cat }) => wanted.has(cat))!, mixed.find(({ cat }) => !wanted.has(cat))!];
  // Without this the first post would always be one that fits.
  if (seededRng(seed, 'algo-open')() >= 0.5) opening.reverse();
  // The opening pair is taken out of the rest, so that no post appears twice.
  return { targets, feed: [...opening, ...mixed.filter((post) => !opening.includes(post))] };
}

/**
 * Highest limit first, since algoTitle takes the first row that the vibe reaches: 70 is a Vibe
 * Curator, 69 a Chaotic Scroller.
 */
const TITLES = [
  [95, 'Literally The Algorithm', '🤖', 'Feed so perfect it should be illegal.'],
  [70, 'Vibe Curator', '🎛️', 'Your FYP would get 10/10 reviews.'],
  [40, 'Chaotic Scroller', '🌀', 'A bit of everything. Very Ohio. We love it.'],
  [0, 'Feed Goblin', '👺', 'You liked vibes, not rules. Free spirit.'],
] as const;

export function algoTitle(vibe: number) {
  const [, title, emoji, line] = TITLES.find(([least]) => vibe >= least) ?? TITLES[3];
  return { title, emoji, line };
}

/** An extra like, or one off the mix, weighs as much as one that is missing. */
export function algoScore({ targets, feed }: AlgoRound, likedIds: readonly string[]) {
  // Goes through the feed and not the ids, so an id that is not in this round, or is listed twice,
  // adds nothing.
  const liked = feed.filter(({ id }) => likedIds.includes(id));
  const rows = targets.map(({ cat, count }) => ({ cat, count, likes: liked.filter((post) => post.cat === cat).length }));
  const sum = (of: (row: (typeof rows)[number]) => number) => rows.reduce((total, row) => total + of(row), 0);
  const hits = sum(({ likes, count }) => Math.min(likes, count));
  const overflow = sum(({ likes, count }) => Math.max(0, likes - count));
  // What remains are likes for categories outside the mix.
  const off = liked.length - hits - overflow;
  const total = sum(({ count }) => count);
  // For targets 4, 3, 3 with 5, 3 and 1 likes and 2 off the mix: hits 8, overflow 1, off 2, so 800
  // / (10 + 1 + 2) rounds to 62. No likes give 0, and liking all 16 fitting posts gives 1000 / 16,
  // or 63.
  const vibe = Math.round((100 * hits) / (total + overflow + off));
  return { rows, hits, overflow, off, total, vibe, ...algoTitle(vibe) };
}

export function algoShareText(day: number, round: AlgoRound, likedIds: readonly string[]): string {
  const { rows, overflow, off, vibe, title, emoji } = algoScore(round, likedIds);
  // One square per wanted like, so extras don't show here: 5 of 4 is four green squares, 1 of 3 is
  // one green and two white. The extras follow in red after the last group, together with the
  // likes off the mix.
  const mix = rows.map(({ likes, count }) => '🟩'.repeat(Math.min(likes, count)) + '⬜'.repeat(Math.max(0, count - likes)));
  return `${gameTitle('algorithm-says')} #${day} ${emoji}\n${mix.join(' ')}${'🟥'.repeat(overflow + off)}\n${vibe}% vibe match · ${title}`;
}
