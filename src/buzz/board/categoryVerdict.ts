/*
 * Turns a page's share of positive reactions into a short verdict: badge, tone, two metrics and a
 * highlight. The page's type and slug select one entry from an ordered list of families, and the
 * rounded score then picks words from that entry's scales. Each scale runs from its highest
 * threshold down to 0, so a search from the top stops at the best band reached. Nothing is kept
 * between calls, and a page without a usable score gets null.
 */
import { clamp } from '@/core/clamp';
import { isAppPage } from '../buzzCategories';
import type { BuzzCardData } from '../buzzRecords';
import { isOfficeSlug } from '../officePages';
import { isCricketSlug } from '../styles/cricketTeams';
import { isFashionSlug, isSkincareSlug } from '../styles/entityStyles';

/** What the crowd's score of a page means, in the words of its kind. */

interface Metric {
  label: string;
  value: string;
}

export interface BuzzCategoryVerdict {
  /** An emoji, a blank and a few words. */
  badge: string;
  tone: 'hot' | 'warm' | 'cool' | 'warning';
  primaryMetric: Metric;
  secondaryMetric: Metric;
  highlight: string;
}

type Judged = Pick<BuzzCardData, 'type' | 'slug' | 'positive_pct'>;

/** The first word whose score is reached; the last one takes the rest. */
type Scale = readonly (readonly [from: number, word: string])[];

/**
 * Each scale has thresholds of its own, apart from those of the tone, so the parts of a verdict
 * can turn at different scores: an office page at 66 has the badge '🏢 Decent WLB' while its tone
 * is still 'warm'.
 */
interface Family {
  fits: (page: Judged) => boolean;
  badge: Scale;
  highlight: Scale;
  /** A measure of its own, up to a score from which the plain mood says more. */
  own?: { label: string; scale: Scale; below?: number };
  /** A low score is no warning here. */
  mild?: boolean;
}

/**
 * Both bounds are inclusive: 70 is 'hot', 69 and 45 are 'warm', and 44 falls below.
 */
const HOT_FROM = 70;
const WARM_FROM = 45;

const VIBE: Scale = [
  [75, 'Mostly cheering'],
  [55, 'Leaning positive'],
  [45, 'Split crowd'],
  [25, 'Leaning roast'],
  [0, 'Mostly roasting'],
];

/**
 * Makes a scale of two bands. The closing 0 guarantees a word for the lowest score; with a `from`
 * of 66, a score of 66 gets the upper word and 65 the lower.
 */
const either = (from: number, upper: string, lower: string): Scale => [
  [from, upper],
  [0, lower],
];
const typed =
  (...types: string[]) =>
  ({ type }: Judged) =>
    types.includes(type);

/** The first one that fits a page judges it. */
const FAMILIES: readonly Family[] = [
  {
    fits: typed('movie', 'series'),
    badge: either(66, '🎬 Mass Hit', '🍿 Class Watch'),
    own: { label: 'Watch Advice', scale: [[75, 'Theatre Must'], [50, 'Wait for OTT'], [0, 'Skip & Roast']] },
    highlight: either(75, 'Blockbuster energy & wild crowd moments', 'Split opinions on pacing and climax'),
  },
  {
    // Goes by the slug alone, so its place in the list matters: a food page whose slug ends in
    // '-app' is judged as an app, while a film with such a slug has already been taken by the
    // entry above.
    fits: ({ slug }) => isAppPage(slug),
    badge: either(65, '📲 Worth Storage', '⚠️ Storage Vampire'),
    own: { label: 'Smoothness', scale: either(45, 'Occasional Lag', 'Buggy / Heat'), below: 70 },
    highlight: either(70, 'Essential utility with low ad annoyance', 'Push notifications and battery drain reported'),
  },
  {
    fits: typed('song', 'album'),
    badge: either(60, '🎧 Pure Bop', '⏭️ Skip Track'),
    own: { label: 'Replay Value', scale: either(50, 'Playlist Pick', 'One Listen'), below: 80 },
    highlight: either(75, 'Bassline carries, hook stuck in head', 'Lyrics hit but beat is lukewarm'),
    mild: true,
  },
  {
    fits: typed('food', 'restaurant'),
    badge: either(70, '🍛 Must Eat', '⚠️ Overrated Spot'),
    own: { label: 'Portion Size', scale: either(65, 'Hearty Portion', 'Priced for Garnish') },
    highlight: either(70, 'Generous spice, aroma, and authentic flavours', 'Queue is 45 mins, taste is average'),
  },
  {
    fits: typed('game'),
    badge: either(70, '🎮 High Skill', '💸 P2W Alert'),
    highlight: either(70, 'Zero-lag squad wipes and smooth gunplay', 'Server tick rate and bot lobbies complained about'),
    mild: true,
  },
  {
    // A slug that `isCricketSlug` knows fits whatever the type, unless an earlier entry took the
    // page; otherwise it must be a sport with 'cricket' somewhere in its slug.
    fits: ({ type, slug }) => isCricketSlug(slug) || (type === 'sport' && slug.includes('cricket')),
    badge: either(70, '🏏 Clutch Squad', '⚠️ Choke Alert'),
    own: { label: 'Captaincy Call', scale: either(65, 'Masterclass', 'Questionable Bowling Changes') },
    highlight: either(70, 'Death overs bowling sealed the thriller', 'Middle-order collapse under pressure'),
  },
  {
    fits: typed('college', 'school_alumni'),
    badge: either(70, '🎓 Elite Canteen', '📚 75% Attendance Trap'),
    highlight: either(70, 'Vibrant fest culture and legendary chai spot', 'Surprise tests and assignment deadlines every week'),
  },
  {
    fits: ({ slug }) => isOfficeSlug(slug),
    badge: either(65, '🏢 Decent WLB', '☕ 70-Hour Hustle'),
    own: { label: 'Snack Privilege', scale: either(60, 'Free Samosas & Chai', 'Empty Pantry') },
    highlight: either(65, 'Supportive team and genuine appraisal cycles', 'Unrealistic sprint deadlines and daily sync marathons'),
  },
  {
    fits: ({ slug }) => isSkincareSlug(slug),
    badge: either(70, '✨ Holy Grail', '🧴 Sticky Gimmick'),
    own: { label: 'White-Cast', scale: either(65, 'Zero Residue', 'Ghostly Finish') },
    highlight: either(70, 'Absorbs instantly with zero acne flare-ups', 'Hyped on social media, broke out the barrier'),
    mild: true,
  },
  {
    // Stands after skincare, so a slug that both tests accept is judged as skincare.
    fits: ({ slug }) => isFashionSlug(slug),
    badge: either(70, '👕 Pure Drip', '🏷️ Thin Fabric'),
    own: { label: 'Fit & GSM', scale: either(65, 'Heavy GSM & Boxy', 'Shrinks in First Wash') },
    highlight: either(70, 'True oversized silhouette and collar stays flat', 'Colour bled onto other clothes'),
  },
  {
    fits: typed('travel', 'place'),
    badge: either(70, '✈️ Unspoiled Haven', '👥 Tourist Trap'),
    highlight: either(70, 'Breathtaking sunsets and quiet mountain air', 'Commercialised cafes charging 3x for Maggi'),
  },
  {
    // Fits every page, which is what lets the lookup below assume a result. It has to stay last,
    // since no entry after it would be reached.
    fits: () => true,
    badge: either(60, '📦 Value Pick', '💸 Overpriced'),
    highlight: either(70, 'Build quality punches above its price tag', 'Great on paper, average in daily wear & tear'),
  },
];

/**
 * The `!` holds because scores are at least 0 and scales end in 0. The order must be descending:
 * for `VIBE`, 50 misses 75 and 55 and stops at 45, 'Split crowd'.
 */
const on = (scale: Scale, score: number): string => scale.find(([from]) => score >= from)![1];

function toneOf(score: number, mild = false): BuzzCategoryVerdict['tone'] {
  if (score >= HOT_FROM) return 'hot';
  if (score >= WARM_FROM) return 'warm';
  // Below 45 only the tone differs for a mild family: a song at 30 is 'cool' where a film at 30 is
  // a 'warning'.
  return mild ? 'cool' : 'warning';
}

/** Null while the crowd has given a page no score. */
export function getCategoryVerdict(page: Judged): BuzzCategoryVerdict | null {
  const { positive_pct: pct } = page;
  // Refuses null, NaN and the infinities, but lets 0 through: a page that nobody likes still has a
  // score.
  if (typeof pct !== 'number' || !Number.isFinite(pct)) return null;
  // Rounded once, before any comparison, so the percentage shown and the words chosen agree: 69.5
  // is shown as 70% and counts as 'hot'.
  const score = Math.round(clamp(pct, 0, 100));
  const { badge, highlight, own, mild } = FAMILIES.find(({ fits }) => fits(page))!;
  // Without `below` the family's own measure applies at any score. With it, the bound is
  // exclusive: a song at 79 says 'Playlist Pick' under 'Replay Value', and at 80 the second metric
  // becomes the vibe 'Mostly cheering'.
  const ownSays = own && score < (own.below ?? Infinity);
  return {
    badge: on(badge, score),
    tone: toneOf(score, mild),
    primaryMetric: { label: 'Crowd score', value: `${score}% positive` },
    secondaryMetric: ownSays ? { label: own.label, value: on(own.scale, score) } : { label: 'Vibe', value: on(VIBE, score) },
    highlight: on(highlight, score),
  };
}
