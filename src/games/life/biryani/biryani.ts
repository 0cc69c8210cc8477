/*
 * Deals a round of biryani layering from a seed, and later turns what the player did into points,
 * stars and lines of text. The day and practice makers differ only in how they choose a style;
 * both then go through one private function that deals the tray, the steam zone and the prize
 * place. While the pot is built, the checks and the speed tip are worked out from its layers. At
 * the end a record is scored out of 1000, the tip is folded in, and the star count picks the
 * words. No state is kept between calls.
 */
import { rng, shuffleWith } from '@/core/chance';
import { gameTitle } from '../../catalogue/gameTitle';
import { lifeSeed, rotation } from '../lifeSeeds';
import { starRow, starsFor } from '../lifeStars';
import bank from './content/biryanis.json';

export type Role = keyof typeof bank.roles;

export interface Ingredient {
  name: string;
  role: Role;
}

export interface BiryaniStyle {
  name: string;
  city: string;
  /** What belongs in each place of the pot, from the bottom up. */
  layers: readonly string[];
  /**
   * The pool of ingredients that don't belong; a round puts at most two of them on the tray.
   */
  imposters: readonly string[];
  /** Where its best steam lies on the gauge, and half of its width. */
  dum: { at: number; half: number };
  fact: string;
  /** A potato hides in the rice, else a leg piece. */
  alooJackpot: boolean;
}

export interface BiryaniRound {
  style: BiryaniStyle;
  tray: readonly string[];
  imposters: readonly string[];
  dum: { lo: number; hi: number };
  prizeAt: number;
}

export interface BiryaniRecord {
  checks: number;
  hints: number;
  /** Steam points, 0 to 300. */
  dum: number;
  prize: boolean;
  /** What was right at the first check. */
  firstCheck: readonly boolean[];
}

export const STYLES: readonly BiryaniStyle[] = bank.styles;
export const INGREDIENTS = new Map(Object.entries(bank.ingredients as Readonly<Record<string, Ingredient>>));
export const ROLES: Readonly<Record<Role, string>> = bank.roles;
/** Said in the place that comes next. */
export const PROMPTS: Readonly<Record<Role, string>> = bank.prompts;

/**
 * The `!` only quiets the type checker: an id that the bank lacks gives undefined, so callers must
 * pass ids from the bank.
 */
export const ing = (id: string): Ingredient => INGREDIENTS.get(id)!;

export const BIRYANI_MAX = 1000;
export const TIP_MAX = 100;
export const STEAM_MAX = 300;
const LAYERS_MAX = 500;
const PRIZE = 200;
const CHECK_COST = 50;
const HINT_COST = 40;

export const FLAMES = ['low', 'medium', 'high'] as const;
export type Flame = (typeof FLAMES)[number];
/** One sweep of the steam needle. */
export const FLAME_DURATION: Readonly<Record<Flame, number>> = { low: 2400, medium: 1700, high: 1100 };

/**
 * One generator feeds the two shuffles, the steam centre and the prize place in this order, so
 * adding or moving a draw changes what the later ones get for the same seed.
 */
function roundOf(style: BiryaniStyle, seed: number): BiryaniRound {
  const next = rng(seed);
  const imposters = shuffleWith(style.imposters, next).slice(0, 2);
  const tray = shuffleWith([...style.layers, ...imposters], next);
  // Shifts the style's centre by up to 0.06 either way, then keeps it from 0.3 to 0.82. With `at`
  // 0.8 and a draw of 0.9 the sum is 0.848, so 0.82 is used.
  const centre = Math.min(0.82, Math.max(0.3, style.dum.at + (next() - 0.5) * 0.12));
  const dum = { lo: centre - style.dum.half, hi: centre + style.dum.half };
  // One of nine places, 0 to 8.
  return { style, tray, imposters, dum, prizeAt: Math.floor(next() * 9) };
}

export const makeBiryaniDay = (day: number, seed: number): BiryaniRound => roundOf(rotation(STYLES, day, 'biryani-builder')!, seed);

export const makeBiryaniPractice = (seed: number): BiryaniRound =>
  roundOf(STYLES[Math.floor(rng(lifeSeed(seed, 'biryani-practice'))() * STYLES.length)]!, seed);

/**
 * The result is as long as the style's layers, and an empty place counts as wrong because null
 * equals no id.
 */
export const checkPot = (style: BiryaniStyle, pot: readonly (string | null)[]): boolean[] => style.layers.map((id, i) => pot[i] === id);

/** Right layers from the bottom up to the first wrong one. */
export function bottomStreak(results: readonly boolean[]): number {
  // For right, right, wrong, right this is 2: the right layer above the gap doesn't count.
  const wrong = results.indexOf(false);
  return wrong < 0 ? results.length : wrong;
}

/** The time in which a tip runs out. */
export const ticketMs = (layers: number): number => 8000 * layers;
const QUICK_MS = 2500;

/** For the time in which the pot came right. */
export function speedTip(activeMs: number, layers: number): number {
  const quick = QUICK_MS * layers;
  // The full tip lasts for 2.5 seconds a layer and then falls evenly to nothing at 8. With 5
  // layers that is 12500 and 40000 ms, so 20000 ms leaves 0.727 of it, a tip of 73.
  const left = (ticketMs(layers) - activeMs) / (ticketMs(layers) - quick);
  return Math.round(TIP_MAX * Math.min(1, Math.max(0, left)));
}

/** Full points in the middle half of the yellow, 200 at its edges, then quickly nothing. */
export function steamPoints(position: number, { lo, hi }: BiryaniRound['dum']): number {
  const half = (hi - lo) / 2;
  // Distance from the centre, counted in half widths: 0 is the middle and 1 is an edge.
  const away = Math.abs(position - (lo + hi) / 2) / half;
  if (away <= 0.5) return STEAM_MAX;
  if (away <= 1) return Math.round(STEAM_MAX - 200 * (away - 0.5));
  // `half * (away - 1)` is the distance past the edge on the gauge itself, so the fall is equally
  // steep for wide and narrow zones. At 0.1 past the edge 110 points are left.
  return Math.max(0, Math.round(200 - 900 * half * (away - 1)));
}

export function scoreBiryani({ checks, hints, dum, prize, firstCheck }: BiryaniRecord) {
  const right = firstCheck.filter(Boolean).length / Math.max(1, firstCheck.length);
  // The first check is free. With 4 of 5 right at first, 2 checks and 1 hint this is 400 - 50 - 40
  // = 310. The floor at 0 keeps costs from eating into steam and prize points.
  const layers = Math.max(0, LAYERS_MAX * right - CHECK_COST * Math.max(0, checks - 1) - HINT_COST * hints);
  const total = Math.round(layers + dum + (prize ? PRIZE : 0));
  return { total, stars: starsFor(total / BIRYANI_MAX) };
}

/**
 * Scales 1100 possible points back to 1000, so a total of 760 with a tip of 73 becomes 757.
 */
export const finalScore = (total: number, tip: number): number => Math.round(((total + tip) / (BIRYANI_MAX + TIP_MAX)) * 1000);

/**
 * Stars below 1 take the first word and those above 5 the fifth, so a list needs five entries.
 */
const of = (words: readonly string[], stars: number): string => words[Math.min(5, Math.max(1, stars)) - 1]!;

export const biryaniRating = (stars: number): string => of(bank.ratings, stars);

export const biryaniFlex = (stars: number, style: BiryaniStyle): string => of(style.alooJackpot ? bank.flex.potato : bank.flex.leg, stars);

/**
 * The first entry reached wins, so the bank has to list verdicts from the highest `from` down and
 * end with one that 0 points can reach.
 */
export const dumVerdict = (points: number): string => bank.dumVerdicts.find(({ from }) => points >= from)!.line;

export function biryaniShare(day: number | null, style: BiryaniStyle, record: BiryaniRecord, stars: number): string {
  const { hints, dum, prize, firstCheck } = record;
  // Squares show the first check, not the finished pot; a place without a result there is yellow.
  const squares = style.layers.map((_, i) => (firstCheck[i] ? '🟩' : '🟨')).join('');
  const steam = dum >= 300 ? "Chef's kiss steam" : dum >= 200 ? 'Nicely steamed' : dum >= 100 ? 'Bit off, still slaps' : 'Lowkey burnt';
  const found = style.alooJackpot
    ? `Potato: ${prize ? 'SECURED' : 'missed (pain)'}`
    : `Leg piece: ${prize ? 'SECURED' : 'went to a cousin'}`;
  return [
    `${gameTitle('biryani-builder')}${day ? ` #${day}` : ''} · ${style.name}`,
    `${squares}${hints ? ` · ${hints} hint${hints > 1 ? 's' : ''}` : ''}`,
    `Steam: ${steam}`,
    found,
    `${starRow(stars)} ${of(bank.shareWords, stars)}`,
  ].join('\n');
}
