/*
 * Turns the raw facts of a match into what the app shows and offers: its tier, its place on the
 * radar, the state of the day's deck, the time left and lines to open with. The functions keep no
 * state; where the clock matters, the moment can be passed in. Both makers of opening lines list
 * their candidates by preference and hand them to one helper, which drops the empty ones and fills
 * up from a stock list. A seed decides where in that stock it starts.
 */
import { clipLine } from '@/core/clipLine';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import type { CardPrompt } from '@/core/records/roastCard';
import { ROAST_TOPICS } from '@/core/posts/roastTopics';
import type { TierLabel } from '@/ui/tokens';
import OPENERS from './content/openers.json';
import { seededRank } from './seededRank';

/**
 * The lowest percentage of each tier. The entries must stay in rising order, because the lookup
 * takes the last one that was reached.
 */
export const MATCH_TIER_MIN = { warming_up: 0, hot_match: 40, very_hot: 60, on_fire: 75, twin_flame: 90 } as const satisfies Record<TierLabel, number>;
export const VERY_HOT_MIN = MATCH_TIER_MIN.very_hot;
/** Shared reactions that show two matches to each other. */
export const REVEAL_AT = 5;
/** Days before the same person is suggested again. */
export const REPEAT_DAYS = 7;
/** To how many people somebody is suggested in one day. */
export const EXPOSURE_CAP = 25;

export const MATCH_REPORT_REASONS = [
  'Spam or fake account',
  'Bullying or harassment',
  'Hate speech',
  'Nudity or sexual content',
  'Looks under 13',
  'Something else',
] as const;

/**
 * Needs at least three different lines, so that a match without any usable facts still gets a full
 * set.
 */
const ICEBREAKERS = [
  'Okay, which meme today made you laugh the hardest?',
  'Roast rating for your own week, out of 10?',
  'Quick: best comeback you have ever heard?',
  'What topic could you roast for an hour straight?',
];

/**
 * Number text is converted; null, undefined and unreadable text become 0.
 */
const asPercent = (pct: unknown) => Number(pct) || 0;

/**
 * For 89.9 the last minimum reached is 75, so the tier is on_fire. A negative value reaches none
 * and gets the lowest tier.
 */
export function matchTierFor(pct: unknown): TierLabel {
  const reached = asPercent(pct);
  const tiers = Object.entries(MATCH_TIER_MIN) as [TierLabel, number][];
  return tiers.findLast(([, from]) => reached >= from)?.[0] ?? 'warming_up';
}
export const isVeryHot = (pct: unknown): boolean => asPercent(pct) >= VERY_HOT_MIN;

/** How far from the centre of the radar a match sits, as a share of its radius. */
export const blipRadius = (pct: number): number => Math.max(0.52, 0.88 - 0.36 * Math.min(1, Math.max(0, pct / 100)));

/**
 * Names at least one post, even when the number missing is 0 or less.
 */
export function revealLine(missing: number): string {
  const posts = Math.max(1, Math.round(missing));
  return `React to ${posts} more of the same post${posts === 1 ? '' : 's'} to reveal`;
}

/** Shared reactions that a hidden match still needs. */
export const toReveal = ({ to_reveal, overlap_count }: MatchSuggestion, revealAt = REVEAL_AT): number => to_reveal || revealAt - overlap_count;

/**
 * Compares with false on purpose: a match that wasn't in the earlier map gives undefined, and one
 * that arrives already revealed is no news.
 */
export const newlyRevealed = (before: ReadonlyMap<string, boolean>, suggestions: readonly MatchSuggestion[]): MatchSuggestion[] =>
  suggestions.filter(({ id, revealed }) => revealed && before.get(id) === false);

/**
 * The total is separate from the list, so a day can count as seen although no suggestion is left
 * in it.
 */
interface Deck {
  consent: string;
  suggestions: readonly Pick<MatchSuggestion, 'status'>[];
  total: number;
}

/**
 * The order matters: consent that is off wins over new suggestions, and a single new one keeps the
 * day active. Only then does it matter whether there was anything at all.
 */
export function dailyState(deck: Deck | null): 'empty' | 'consent_off' | 'active' | 'seen_all' {
  if (!deck) return 'empty';
  if (deck.consent === 'off') return 'consent_off';
  if (deck.suggestions.some(({ status }) => status === 'new')) return 'active';
  return deck.total > 0 || deck.suggestions.length ? 'seen_all' : 'empty';
}

/**
 * A missing or unreadable time parses to NaN, which fails the comparison below and ends as null,
 * like a time that has passed. Minutes are rounded down, so 61.9 minutes read "1h 1m".
 */
export function countdown(iso: string | null, now = Date.now()): string | null {
  const left = Date.parse(iso ?? '') - now;
  if (!(left > 0)) return null;
  const minutes = Math.floor(left / 60_000);
  if (minutes === 0) return 'under a minute';
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}

/**
 * Times are in milliseconds; a gap of exactly 8000 is already due.
 */
export const focusRefetchDue = (lastAt: number, now = Date.now(), gap = 8000): boolean => now - lastAt >= gap;

const LINES = 3;

/** The first three distinct lines; stock ones, from a place that the seed picks, fill up what is missing. */
function threeLines(lines: readonly (string | false | undefined)[], stock: readonly string[], start: number): string[] {
  // Turns of the stock keep their order: from place 2 of four lines it runs 2, 3, 0, 1. The set
  // keeps the first of equal lines, so a wanted line stays ahead of its stock twin.
  const wanted = lines.filter((line): line is string => !!line);
  return [...new Set([...wanted, ...stock.slice(start), ...stock.slice(0, start)])].slice(0, LINES);
}

/**
 * The remainder keeps the place inside the list. Without a seed the stock starts at its first
 * line.
 */
const startOf = (seed: string, key: string, count: number) => (seed ? seededRank(seed, key) % count : 0);

interface IceFacts {
  proof?: readonly string[];
  topics?: readonly string[];
  buzz?: readonly string[];
  games?: readonly string[];
}

/**
 * Each fact may be missing; its lines then drop out and later ones move up.
 */
export function icebreakers({ proof = [], topics = [], buzz = [], games = [] }: IceFacts, seed = ''): string[] {
  // Texts of three characters or fewer, after trimming, are too short to quote.
  const [post, second] = proof.filter((text) => text.trim().length > 3);
  const [topic, other] = topics.filter(Boolean);
  const page = buzz.find(Boolean);
  const game = games.find(Boolean);
  // The order is the preference, as only three lines survive. With a post, a topic and a page at
  // hand, the lines below them aren't shown.
  return threeLines(
    [
      post && `We both reacted to "${clipLine(post, 60)}". Your honest rating?`,
      topic && `Fellow ${topic.toLowerCase()} roaster! Best ${topic.toLowerCase()} roast you've got?`,
      page && `Hot take on ${clipLine(page, 40)}? Go`,
      game && `Rematch energy: ${game} sometime?`,
      topic && other && `${other} or ${topic}: which one deserves the bigger roast?`,
      second && `That "${clipLine(second, 50)}" post though. Who sent it to you first?`,
    ],
    ICEBREAKERS,
    startOf(seed, 'icebreak', ICEBREAKERS.length),
  );
}

export const topicOf = (slug: string) => ROAST_TOPICS.find((topic) => topic.slug === slug);

/** What a topic is about, without the call to roast it. */
export const topicWord = (label: string): string => label.replace(/^roast (?:the )?/i, '');

/**
 * An unknown slug yields an empty array, which flatMap removes. The match id serves as the seed,
 * so different matches can start at different stock lines.
 */
export const matchIcebreakers = ({ id, proof, shared_buzz }: MatchSuggestion, topicSlugs: readonly string[] = []): string[] =>
  icebreakers(
    {
      proof: proof.map(({ content }) => content),
      topics: topicSlugs.flatMap((slug) => topicOf(slug)?.label ?? []).map(topicWord),
      buzz: shared_buzz,
    },
    id,
  );

/**
 * Being friends or an accepted hello allows sending, even before the reveal; playing needs the
 * reveal as well.
 */
export function afterRevealActions({ revealed, status }: Pick<MatchSuggestion, 'revealed' | 'status'>, hiStatus?: string) {
  const sendNow = status === 'friends' || hiStatus === 'accepted';
  return { icebreakers: revealed, sendNow, play: revealed && sendNow };
}

export const mutualCelebration = (username: string) =>
  ({ hype: 'levelUp', shapes: 'mascot', toast: `New roast buddy! You and @${username} are friends` }) as const;

interface OpenerFacts {
  prompt?: CardPrompt | null;
  buzz?: readonly string[];
  topics?: readonly string[];
}

/**
 * An answer gives two lines, so with a page as well the topic line no longer fits. An answer of
 * spaces alone is trimmed to nothing and skipped.
 */
export function roastOpeners({ prompt, buzz = [], topics = [] }: OpenerFacts, seed = ''): string[] {
  const answer = prompt?.answer.trim();
  const page = buzz.find(Boolean);
  const topic = topics.find(Boolean);
  return threeLines(
    [
      answer && `Okay but "${clipLine(answer, 50)}"? Explain yourself`,
      answer && `Scale of 1 to 10, how proud are you of "${clipLine(answer, 40)}"?`,
      page && `Hot take on ${clipLine(page, 40)}? Go`,
      topic && `Best ${topic.toLowerCase()} roast you have got?`,
    ],
    OPENERS,
    startOf(seed, 'opener', OPENERS.length),
  );
}
