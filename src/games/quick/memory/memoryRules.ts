/*
 * Holds the rules of the card game as pure functions over an immutable board. newMemory deals,
 * flipCard and hideMismatch give the next board or the same object when nothing changes, and the
 * others read a board.
 */
import type { MiniDifficulty } from '../../minigames/miniGames';
import { type Rand, shuffled } from '../../minigames/miniChance';

export const MASALA_FOODS = ['🍛', '🥘', '🫓', '🍚', '🥟', '🌶️', '🥭', '🍵', '🧆', '🍢', '🥥', '🍮'] as const;
export type MasalaFood = (typeof MASALA_FOODS)[number];

/**
 * Columns times rows must be twice the pairs, or the grid has gaps: 4 by 5 is 20 cards for 10
 * pairs.
 */
export const MEMORY_GRID: Record<MiniDifficulty, { cols: number; rows: number; pairs: number }> = {
  easy: { cols: 3, rows: 4, pairs: 6 },
  normal: { cols: 4, rows: 4, pairs: 8 },
  hard: { cols: 4, rows: 5, pairs: 10 },
};

export interface MemoryBoard {
  cards: readonly { face: MasalaFood; matched: boolean }[];
  /** Face up and without their pair, in the order turned: two at most. */
  open: readonly number[];
  /** Pairs of cards turned so far. */
  moves: number;
  pairsFound: number;
}

export function newMemory(rand: Rand, pairs = 6): MemoryBoard {
  // Held between 2 and 12, the number of foods there are, so no food is dealt as two pairs.
  const faces = shuffled(rand, MASALA_FOODS).slice(0, Math.min(12, Math.max(2, pairs)));
  const cards = shuffled(rand, [...faces, ...faces]).map((face) => ({ face, matched: false }));
  return { cards, open: [], moves: 0, pairsFound: 0 };
}

export const hideMismatch = (board: MemoryBoard): MemoryBoard => (board.open.length === 2 ? { ...board, open: [] } : board);

/** The same board when the tap changes nothing. */
export function flipCard(board: MemoryBoard, i: number): MemoryBoard {
  const card = board.cards[i];
  if (!card || card.matched) return board;
  // With two cards open the mismatch counts as hidden, so this tap opens the first card of a new
  // turn.
  const [first] = hideMismatch(board).open;
  // Compared with undefined because card 0 is a valid first card.
  if (first === undefined) return { ...board, open: [i] };
  if (first === i) return board;
  const moves = board.moves + 1;
  // A move is counted on the second card, match or not. A mismatch stays open until the timer or
  // the next tap.
  if (board.cards[first]!.face !== card.face) return { ...board, open: [first, i], moves };
  const cards = board.cards.map((each, at) => (at === first || at === i ? { ...each, matched: true } : each));
  return { cards, open: [], moves, pairsFound: board.pairsFound + 1 };
}

/**
 * An empty board would count as done, but newMemory deals at least four cards.
 */
export const memoryDone = ({ cards }: MemoryBoard): boolean => cards.every(({ matched }) => matched);

export const isFaceUp = ({ cards, open }: MemoryBoard, i: number): boolean => cards[i]?.matched === true || open.includes(i);

/** A cleared board adds the seconds left. */
export const memoryScore = (board: MemoryBoard, secondsLeft: number): number =>
  10 * board.pairsFound + (memoryDone(board) ? Math.max(0, secondsLeft) : 0);
