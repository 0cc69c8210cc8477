/*
 * Deals a seeded deck of moments, scores a player's guesses against the crowd's, and words the
 * result and the share text. The same seed has to go through the same sampling for a deck to come
 * out again. The side of the crowd is derived from one percentage, and the scoring and the share
 * row both lean on that derivation, so they can't disagree. Finding a picture is separate: it
 * looks at nothing but the moment's text.
 */
import { gameTitle } from '../../catalogue/gameTitle';
import { seededSample } from '../../puzzles/seeded';
import type { FeedCategory } from '../art/feedCategories';
import { dealtFrom } from '../lifeSeeds';
import moments from './content/moments.json';

export interface ReelMoment {
  id: string;
  text: string;
  /** Percent of the crowd that would call it a reel. Made up, for play. */
  crowd: number;
}

export type Pick = 'reel' | 'real';

export const ROR_MOMENTS: readonly ReelMoment[] = moments;
export const ROR_ROUNDS = 10;
export const ROR_PEEKS = 2;

/**
 * The third argument is how many full decks the pool holds: 200 moments at 10 a round would give
 * 20.
 */
export const rorDeck = (seed: number): ReelMoment[] => seededSample(dealtFrom(ROR_MOMENTS, seed, ROR_MOMENTS.length / ROR_ROUNDS), ROR_ROUNDS, seed, 'reel-or-real');

/**
 * A tie goes to the reel: crowd 50 is "reel", 49 is "real".
 */
export const crowdPick = ({ crowd }: ReelMoment): Pick => (crowd >= 50 ? 'reel' : 'real');

/**
 * The share that made the same pick: with crowd 70, "reel" gives 70 and "real" gives 30.
 */
export const agreePct = ({ crowd }: ReelMoment, pick: Pick): number => (pick === 'reel' ? crowd : 100 - crowd);

/**
 * Must stay sorted from high to low, because the first threshold that is reached wins. The 0 at
 * the end catches everything else.
 */
const TIERS = [
  [0.9, 'Algorithm Whisperer', '🧿', 'You ARE the For You page. Scary accurate.'],
  [0.6, 'FYP Native', '📲', 'Your thumb knows the vibe before your brain does.'],
  [0.3, 'Certified Hot-Taker', '🌶️', 'Half crowd, half chaos. Iconic balance.'],
  [0, 'Main Character Energy', '👑', 'The crowd zigged, you zagged. Trendsetter behaviour.'],
] as const;

export function rorTitle(sync: number, total: number) {
  // With nothing played the part is 0 instead of a division by zero. 6 of 10 gives 0.6, which just
  // reaches the second tier.
  const part = total > 0 ? sync / total : 0;
  const [, title, emoji, line] = TIERS.find(([least]) => part >= least) ?? TIERS[3];
  return { title, emoji, line };
}

export function rorScore(deck: readonly ReelMoment[], picks: readonly Pick[]) {
  // Only moments that have been picked count, so a round broken off is scored over what was
  // played.
  const total = Math.min(picks.length, deck.length);
  const sync = deck.slice(0, total).filter((moment, i) => crowdPick(moment) === picks[i]).length;
  const hotTakes = total - sync;
  // Going against the crowd still earns half: 7 in sync and 3 hot takes make 70 + 15 = 85.
  return { sync, hotTakes, total, points: 10 * sync + 5 * hotTakes, ...rorTitle(sync, total) };
}

export function rorShareText(day: number, deck: readonly ReelMoment[], picks: readonly Pick[]): string {
  const { sync, total, title, emoji } = rorScore(deck, picks);
  const row = deck.slice(0, total).map((moment, i) => (crowdPick(moment) === picks[i] ? '🎬' : '🌶️'));
  return `${gameTitle('reel-or-real')} #${day} ${emoji}\n${row.join('')}\nCrowd sync ${sync}/${total} · ${title}`;
}

export type ReelScene = 'dog' | 'monkey' | 'pigeon' | 'cow' | 'hamster' | 'party' | 'screen' | 'rest' | 'money' | 'home';

/**
 * Order decides when several rows fit: "Dog steals pizza" is a dog, not food. Words match anywhere
 * in the text, so stems such as "snooz" cover several forms, and the spaces in "cat " or " tea "
 * keep out "catch" and "team".
 */
const PICTURES: readonly (readonly [FeedCategory | ReelScene, readonly string[]])[] = [
  ['dog', ['dog', 'puppy']],
  ['monkey', ['monkey']],
  ['pigeon', ['pigeon']],
  ['cow', ['cow ']],
  ['hamster', ['hamster']],
  ['pets', ['cat ', 'fish']],
  ['food', ['food', 'noodle', 'coffee', ' tea ', 'mango', 'snack', 'meal', 'fridge', 'ice cream', 'flatbread', 'coconut', 'pizza', 'juice', 'chocolate', 'omelette', 'watermelon', 'cookie', 'platter', 'lemonade', 'pancake']],
  ['fashion', ['outfit', 'haircut', 'mirror', 'skincare', 'thrift', 'jacket', 'henna']],
  ['nature', ['rain', 'rainbow', ' tree', 'stargaz', 'rooftop']],
  ['travel', ['taxi', 'bus', 'flight', 'scooter', 'train', 'traffic', 'bike', 'cycling', 'trip', 'subway', 'sunrise', 'mountain', 'beach', 'sandcastle']],
  ['cricket', ['cricket', 'match']],
  ['study', ['exam', 'study', 'teacher', 'homework', 'lecture', 'college', 'school', 'assignment', 'math', 'chemistry', 'paper', 'book', 'internship']],
  ['gaming', ['ranked', 'gym', 'yoga', 'bowling', 'puzzle', 'jigsaw']],
  ['dance', ['dance', 'festival', 'wedding', 'drum']],
  ['party', ['birthday', 'party', 'countdown', 'graduation', 'fest', 'reunion']],
  ['screen', ['phone', 'selfie', 'video call', 'website', 'wifi', 'router', 'login', 'laptop', 'remote', 'headphone', 'earphone']],
  ['rest', ['alarm', 'snooz', 'nap', 'bed', 'sleep', 'sunday']],
  ['money', ['bill', 'cash', 'pay', 'market', 'shopping', 'supermarket']],
]; // prettier-ignore

/** What is drawn beside a moment: the first row with one of its words. */
export function momentPicture(text: string): FeedCategory | ReelScene {
  const lower = text.toLowerCase();
  return PICTURES.find(([, words]) => words.some((word) => lower.includes(word)))?.[0] ?? 'home';
}
