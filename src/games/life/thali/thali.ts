/*
 * Deals the game and scores it, with no UI. makeThaliDay picks three regions with four dishes each
 * and mixes the cards; the board then collects a DishResult per dish, which scoreThali, thaliTitle
 * and thaliShare turn into points, stars and texts.
 */
import { rng, shuffleWith } from '@/core/chance';
import { gameTitle } from '../../catalogue/gameTitle';
import { partOfDay } from '../../puzzles/dailyChance';
import { starRow, starsFor } from '../lifeStars';
import bank from './content/thalis.json';

export interface ThaliRegion {
  id: string;
  name: string;
  emoji: string;
  /** Said of a dish that doesn't belong to it. */
  roast: string;
  dishes: readonly { name: string; kind: string }[];
}

export interface ThaliCard {
  name: string;
  kind: string;
  region: string;
}

/** How a dish found its thali. */
export interface DishResult {
  /**
   * Includes the successful one, so a first-try dish has 1.
   */
  tries: number;
  hinted: boolean;
}

export const REGIONS: readonly ThaliRegion[] = bank;
const PLATES = 3;
/**
 * Twelve regions would give 4 parts of three regions.
 */
const REST_DAYS = REGIONS.length / PLATES;
export const PLATE_DISHES = 4;
export const THALI_DISHES = PLATES * PLATE_DISHES;
const MOST = 100 * THALI_DISHES;

const TITLES = ['Lost at the buffet', 'Still reading the menu', 'Well-fed traveller', 'Every aunty’s favourite', 'Thali Maharathi'] as const;
const SHARE_WORDS = ['Hungry', 'Second helping', 'Well fed', 'Well travelled', 'Maharathi'] as const;

/** A region rests for some days, and brings its other dishes when it comes back. */
export function makeThaliDay(seed: number, day: number | null = null) {
  // One generator serves the shuffles in turn, so changing their order changes the deal for a
  // seed.
  const next = rng(seed);
  const regions = shuffleWith(day === null ? REGIONS : partOfDay(REGIONS, day, REST_DAYS), next).slice(0, PLATES);
  // partOfDay gets the round here, not the day: with a REST_DAYS of 4, day 9 is round 2.
  const cards = regions.flatMap(({ id, dishes }): ThaliCard[] =>
    shuffleWith(day === null ? dishes : partOfDay(dishes, Math.floor(day / REST_DAYS), 2), next).slice(0, PLATE_DISHES).map((dish) => ({ ...dish, region: id })),
  );
  return { regions, cards: shuffleWith(cards, next) };
}

export const isFirstTry = ({ tries, hinted }: DishResult): boolean => tries === 1 && !hinted;

/**
 * thaliShare looks these values up as keys, so a change to 100 or 50 needs a new key there.
 */
export const dishPoints = ({ tries, hinted }: DishResult): number => (hinted || tries > 2 ? 30 : tries === 2 ? 50 : 100);

export function scoreThali(results: readonly DishResult[]) {
  const total = results.reduce((sum, result) => sum + dishPoints(result), 0);
  // Ten dishes at 100 and two at 50 make 1100 of 1200, a score of 917.
  return { total, score: Math.round((total / MOST) * 1000), stars: starsFor(total / MOST), firstTry: results.filter(isFirstTry).length };
}

/**
 * Clamped to 1 to 5, so 0 stars takes the first word.
 */
const of = <Word>(words: readonly Word[], stars: number): Word => words[Math.min(5, Math.max(1, stars)) - 1]!;

export const thaliTitle = (stars: number): string => of(TITLES, stars);

export function thaliShare(day: number | null, regions: readonly ThaliRegion[], results: readonly DishResult[], stars: number): string {
  // 30 has no key and falls to the orange square.
  const squares = results.map((result) => ({ 100: '🟩', 50: '🟨' })[dishPoints(result)] ?? '🟧');
  const rows = Array.from({ length: Math.ceil(squares.length / 4) }, (_, i) => squares.slice(4 * i, 4 * i + 4).join(''));
  return [
    `🍽️ ${gameTitle('thali-match')}${day ? ` #${day}` : ''}`,
    regions.map(({ emoji, name }) => `${emoji} ${name}`).join(' · '),
    ...rows,
    `${starRow(stars)} ${of(SHARE_WORDS, stars)}`,
  ].join('\n');
}
