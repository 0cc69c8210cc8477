import type { SwipeDirection } from '@/ui/SwipeDeck';

export interface Vibe {
  id: string;
  title: string;
  tagline: string;
}

const vibe = (id: string, title: string, tagline: string): Vibe => ({ id, title, tagline });

/** The server keeps a number for each, by position: the order never changes. */
export const VIBES: readonly Vibe[] = [
  vibe('bollywood', 'Bollywood drama', 'Slow motion, wind machine, zero context'),
  vibe('cricket', 'Cricket chaos', 'Nobody moves, this seat is lucky'),
  vibe('college', 'College life', '75% attendance, 0% attention'),
  vibe('office', 'Office humor', 'This could have been a samosa break'),
  vibe('parents', 'Indian parents', 'The slipper never misses'),
  vibe('retro', 'Retro and nostalgia', 'You know what the pencil was for'),
  vibe('family', 'Family-friendly fun', 'Safe for the family group. Even Bua'),
  vibe('gaming', 'Gaming', 'One last match, said at 3 am'),
  vibe('anime', 'Anime', 'You ran like that in school too'),
  vibe('food', 'Food memes', 'Your order: everything, extra chutney'),
  vibe('dark', 'Dark humor', 'You laughed. Then looked around'),
  vibe('nerdy', 'Nerdy / tech', 'It works on your machine'),
  vibe('music', 'Music and song chains', 'Antakshari is a contact sport'),
  vibe('slang', 'Regional slang', 'Baigan, vatt, macha: you speak fluent'),
];

/** So many cards must be dealt before the deck may be left. */
export const DECK_COUNT = Math.min(5, VIBES.length);

/** A card that was never dealt counts as a maybe, and a skip as a little: an empty taste would start joining anew. */
const TASTE = { maybe: 0.5, right: 1, left: 0.1 };

export const startVibe = (): number[] => VIBES.map(() => TASTE.maybe);

export const swipeVibe = (vector: readonly number[], position: number, direction: SwipeDirection): number[] =>
  vector.map((value, i) => (i === position ? TASTE[direction] : value));

export const roundedVibe = (vector: readonly number[]): number[] => vector.map((value) => Math.round(value * 100) / 100);
