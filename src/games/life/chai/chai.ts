/*
 * Deals the orders and does the scoring for a tea stall game, in functions that keep no state
 * between calls. makeChaiQueue turns a seed into customers with one pick per slot; serveCup
 * compares such an order with the player's picks and sets the tip, and serveLine words the
 * reaction. Both rest on wrongSlots, so they agree on what a mistake is. The caller passes in the
 * combo and the tip total, and rank, stars, score and share text are worked out from that total.
 */
import { rng } from '@/core/chance';
import { gameTitle } from '../../catalogue/gameTitle';
import { starRow, starsFor } from '../lifeStars';
import bank from './content/chai.json';

/** One row of a menu: what it is, its name, and how often it is asked for. */
export interface ChaiOption {
  id: string;
  label: string;
  /**
   * Relative to the other rows of the same menu, not a percentage: the weights of BASES add up to
   * 93, so 'cutting' has 30 chances in 93.
   */
  weight: number;
}

const menu = (...rows: readonly (readonly [string, string, number])[]): readonly ChaiOption[] =>
  rows.map(([id, label, weight]) => ({ id, label, weight }));

export const BASES = menu(
  ['cutting', 'Cutting', 30], ['kulhad', 'Clay cup', 18], ['irani', 'Irani', 16],
  ['sulaimani', 'Lemon tea', 12], ['noon', 'Pink chai', 10], ['matcha', 'Matcha chai', 7],
); // prettier-ignore
export const ADDS = menu(
  ['adrak', 'Ginger', 26], ['elaichi', 'Cardamom', 22], ['masala', 'Masala', 18],
  ['tulsi', 'Basil', 10], ['gud', 'Jaggery', 8], ['plain', 'Plain', 16],
); // prettier-ignore
export const SNACKS = menu(
  ['none', 'No snack', 22], ['bunmaska', 'Butter bun', 16], ['samosa', 'Samosa', 18], ['parleg', 'Parle-G', 16],
  ['rusk', 'Rusk', 10], ['vadapav', 'Vada pav', 10], ['osmania', 'Osmania', 8],
); // prettier-ignore

export const SLOTS = ['base', 'add', 'snack'] as const;
export type Slot = (typeof SLOTS)[number];
export const MENUS: Readonly<Record<Slot, readonly ChaiOption[]>> = { base: BASES, add: ADDS, snack: SNACKS };

export type Picks = Record<Slot, string>;

export interface ChaiOrder extends Picks {
  /** Their place in the list of customers. */
  customer: number;
}

export interface ChaiCup {
  matched: number;
  tip: number;
  perfect: boolean;
}

/**
 * A customer is known by position: moreLines points at it by index, and so does
 * ChaiOrder.customer. Reordering the customers in chai.json without changing moreLines gives
 * people each other's lines.
 */
export const CUSTOMERS = bank.customers.map(({ name, line }, i) => ({
  name,
  lines: [line, ...bank.moreLines.filter(({ customer }) => customer === i).map((more) => more.line)],
}));

export const SHIFT_MS = 75_000;
/** Tips that count as a full score. */
const TARGET = 300;
export const CHAI_LINE_MIX = 0x5bd1e995;
const QUEUE = 40;
/**
 * Highest first, because chaiRank stops at the first row the tips reach.
 */
const RANKS = [
  [240, 'Chai Legend 👑'],
  [160, 'Stall Boss 😎'],
  [80, 'Cutting Pro ☕'],
  [0, 'Trainee 🧑‍🍳'],
] as const;

/**
 * Picks by weight, for an r from 0 up to but not including 1. It walks the rows, taking each
 * weight off r times the sum, and stops where the rest falls below 0. For BASES and r = 0.5: 46.5
 * - 30 = 16.5, then 16.5 - 18 = -1.5, so 'kulhad'.
 */
function draw(options: readonly ChaiOption[], r: number): string {
  let rest = r * options.reduce((sum, { weight }) => sum + weight, 0);
  for (const { id, weight } of options) {
    rest -= weight;
    if (rest < 0) return id;
  }
  // Reached if rounding leaves the rest at 0 or just above after the last row.
  return options.at(-1)!.id;
}

/** Who comes and what they want. Nobody comes twice running, and no order does. */
export function makeChaiQueue(seed: number, count = QUEUE): ChaiOrder[] {
  const next = rng(seed);
  const queue: ChaiOrder[] = [];
  while (queue.length < count) {
    // Each attempt takes four numbers in a fixed order: base, add, snack, customer. Swapping them
    // or drawing another in between changes the queue that a seed gives.
    const order = { base: draw(BASES, next()), add: draw(ADDS, next()), snack: draw(SNACKS, next()), customer: Math.floor(next() * CUSTOMERS.length) };
    const before = queue.at(-1);
    // Compares with the last order kept. A rejected one is not replaced in part: the loop draws
    // four new numbers and tries again, so the queue still reaches its full count. With a single
    // customer in the list it would never get past the first order.
    if (before && (before.customer === order.customer || SLOTS.every((slot) => before[slot] === order[slot]))) continue;
    queue.push(order);
  }
  return queue;
}

const wrongSlots = (order: Picks, picks: Picks): Slot[] => SLOTS.filter((slot) => order[slot] !== picks[slot]);

/** `combo`: perfect cups in a row before this one. */
export function serveCup(order: Picks, picks: Picks, elapsedMs: number, combo: number, hints = 0): ChaiCup {
  const matched = SLOTS.length - wrongSlots(order, picks).length;
  const perfect = matched === SLOTS.length;
  // The limits are inclusive: 3000 ms still earns 5, 3001 ms earns 3.
  const speed = elapsedMs <= 3000 ? 5 : elapsedMs <= 5000 ? 3 : elapsedMs <= 8000 ? 1 : 0;
  // The bonus starts with the third perfect cup in a row: combo 0 or 1 gives 0, combo 2 gives 1,
  // and from combo 9 on it stays at 8.
  const streak = Math.min(8, Math.max(0, combo - 1));
  // Speed and streak count for perfect cups only. Otherwise the number of matching slots is the
  // index: 0 gives 1, 1 gives 2, 2 gives 4.
  const earned = perfect ? 10 + speed + streak : ([1, 2, 4][matched] ?? 1);
  // Hints cost 3 each, but a cup brings in at least 1.
  return { matched, perfect, tip: Math.max(1, earned - 3 * hints) };
}

export function serveLine(order: Picks, picks: Picks, next: () => number): string {
  // Two names are enough to tell the cases apart: no first means a perfect cup, a second means
  // several mistakes, and a first alone names the slot whose list is used.
  const [first, second] = wrongSlots(order, picks);
  const lines = first ? bank.grumbles[second ? 'many' : first] : bank.praise;
  // next has to stay below 1, or the index would run past the end of the list.
  return lines[Math.floor(next() * lines.length)]!;
}

export const chaiRank = (tips: number): string => (RANKS.find(([least]) => tips >= least) ?? RANKS[3])[1];

export const chaiStars = (tips: number): number => starsFor(tips / TARGET);

/**
 * Capped at 1000: 150 tips give 500, and 300 or more give 1000.
 */
export const chaiScore = (tips: number): number => Math.min(1000, Math.round((tips / TARGET) * 1000));

export function chaiShare(day: number | null, served: readonly ChaiCup[], tips: number, bestCombo: number): string {
  const marks = served.map(({ matched }) => (matched === 3 ? '✅' : matched === 2 ? '🟡' : '⚠️'));
  // Ten marks to a row, so 23 cups make rows of 10, 10 and 3. No cups make no rows, and the line
  // about a quiet day takes their place.
  const rows = Array.from({ length: Math.ceil(marks.length / 10) }, (_, i) => marks.slice(10 * i, 10 * i + 10).join(''));
  return [
    `☕ ${gameTitle('chai-rush')}${day ? ` #${day}` : ''}`,
    ...(rows.length ? rows : ['(quiet day at the stall)']),
    `${served.filter(({ perfect }) => perfect).length}/${served.length} perfect · 💰 ₹${tips} tips · 🔥 x${bestCombo}`,
    `${starRow(chaiStars(tips))} ${chaiRank(tips)}`,
  ].join('\n');
}
