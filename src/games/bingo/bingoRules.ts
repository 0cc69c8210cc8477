import { rng, shuffleWith, textSeed } from '@/core/chance';
import decks from './content/decks.json';

export interface BingoDeck {
  id: string;
  title: string;
  occasion: string;
  emoji: string;
  blurb: string;
  /** A moment's place here is its number. */
  squares: readonly string[];
  /** Fill and border of a marked square. */
  color: readonly [string, string];
}

export const BINGO_DECKS = decks as unknown as readonly BingoDeck[];
export const deckById = (id: string): BingoDeck => BINGO_DECKS.find((deck) => deck.id === id) ?? BINGO_DECKS[0]!;

/** The centre of every card, marked from the start. */
export const FREE_SQUARE = -1;

const seedFrom = (seed: string | number): number => textSeed(String(seed));

/** The same card for the same seed on every phone. */
export function cardFor({ squares }: Pick<BingoDeck, 'squares'>, seed: string | number, size: 3 | 5 = 5): number[] {
  const order = shuffleWith(squares.map((_, i) => i), rng(seedFrom(seed)));
  const all = size * size - 1;
  return [...order.slice(0, all / 2), FREE_SQUARE, ...order.slice(all / 2, all)];
}

/** Rows, columns, then both diagonals. */
function linesOf(card: readonly number[]): number[][] {
  const size = Math.round(Math.sqrt(card.length));
  const side = Array.from({ length: size }, (_, i) => i);
  return [
    ...side.map((row) => side.map((column) => row * size + column)),
    ...side.map((column) => side.map((row) => row * size + column)),
    side.map((i) => i * size + i),
    side.map((i) => i * size + (size - 1 - i)),
  ];
}

type Marks = Iterable<number>;
const missing = (card: readonly number[], marks: ReadonlySet<number>) => (at: number) => card[at] !== FREE_SQUARE && !marks.has(card[at]!);

export function completedLines(card: readonly number[], marks: Marks): number[][] {
  const isMissing = missing(card, new Set(marks));
  return card.length ? linesOf(card).filter((line) => !line.some(isMissing)) : [];
}

/** How many squares are still to be marked. */
export function squaresAway(card: readonly number[], marks: Marks, fullHouse = false): number {
  if (!card.length) return 0;
  const isMissing = missing(card, new Set(marks));
  const lines = fullHouse ? [card.map((_, at) => at)] : linesOf(card);
  return Math.min(...lines.map((line) => line.filter(isMissing).length));
}
