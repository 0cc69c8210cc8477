/*
 * Chooses the bot's moves. `xoxBotThinking` tries quick rules for the lower levels and otherwise
 * goes to `lookAhead`, which runs `negamax` to growing depths and rates unfinished boards with
 * `xoxEvaluate`. These are generators that yield between small portions of work, so a caller can
 * spread them out, while `xoxSearch` and `xoxBotMove` return the result directly. A search that
 * runs out of positions or time throws `Abort`, and the last finished depth counts.
 */
import { atOnce } from '@/core/inSlices';
import { choosesBoard, LINES3, LINES4, playLegal, type Side, xoxFading, xoxLegal, type XoxState } from './xoxRules';
import type { XoxVariant } from './xoxVariants';

export const XOX_LEVELS = ['easy', 'medium', 'unbeatable'] as const;
export type XoxLevel = (typeof XOX_LEVELS)[number];

interface Limits {
  depth: number;
  /** Positions looked into. */
  budget: number;
  ms: number;
}

/**
 * Nine moves fill the classic board, so its search always reaches the end and needs no other
 * limit. The larger games stop at whichever limit comes first.
 */
export const XOX_SEARCH: Record<XoxVariant, Limits> = {
  classic: { depth: 9, budget: Infinity, ms: Infinity },
  vanish: { depth: 8, budget: 20_000, ms: 150 },
  four: { depth: 7, budget: 15_000, ms: 150 },
  ultimate: { depth: 6, budget: 10_000, ms: 150 },
};

/**
 * A win is worth `WIN` less the moves it takes, so within these depths it stays above `DECISIVE`.
 * Estimates must stay below that, or the search would take them for a sure result and stop
 * deepening.
 */
const WIN = 100_000;
const DECISIVE = 99_900;
/**
 * Indexed by the number of marks on a line: two alone on a line are worth 8, three 60. The last
 * entry is for lines of four.
 */
const LINE_WORTH = [0, 1, 8, 60, 500] as const;
const BOARD_WEIGHT = [1.2, 1, 1.2, 1, 1.5, 1, 1.2, 1, 1.2] as const;

/** Lines that only one side has marks on count for it. */
function lineValue(cells: readonly unknown[], lines: readonly number[][], side: Side, offset = 0): number {
  let value = 0;
  for (const line of lines) {
    let [own, others] = [0, 0];
    for (const cell of line) {
      const mark = cells[cell + offset];
      if (mark === side) own++;
      else if (mark === 0 || mark === 1) others++;
    }
    if (others === 0) value += LINE_WORTH[own]!;
    else if (own === 0) value -= LINE_WORTH[others]!;
  }
  return value;
}

export function xoxEvaluate(state: XoxState, side: Side): number {
  const { v, cells, minis, turn } = state;
  const forMover = turn === side ? 1 : -1;
  if (v !== 'ultimate') {
    const value = lineValue(cells, v === 'four' ? LINES4 : LINES3, side);
    // The side to move is about to lose its oldest mark, which costs it a little.
    return xoxFading(state) === null ? value : value - 4 * forMover;
  }
  // The small boards are rated like cells of one big board, 40 times as high. Below, an open board
  // adds its own lines, for which 9 * board is the offset of its first cell.
  let value = 40 * lineValue(minis, LINES3, side);
  minis.forEach((mini, board) => {
    const weight = BOARD_WEIGHT[board]!;
    if (mini === null) value += weight * lineValue(cells, LINES3, side, 9 * board);
    else if (mini !== 'draw') value += (mini === side ? 120 : -120) * weight;
  });
  // Being free to choose a board is an advantage for whoever moves.
  return choosesBoard(state) ? value + 25 * forMover : value;
}

/**
 * Steps from the centre by row and column. On three by three the centre has 0, edges 1 and corners
 * 2; on four by four the middle is at 1.5, so the four inner cells share 1.
 */
const fromCentre = (side: number) =>
  Array.from({ length: side * side }, (_, cell) => {
    const centre = (side - 1) / 2;
    return Math.abs(Math.floor(cell / side) - centre) + Math.abs((cell % side) - centre);
  });
const DISTANCE3 = fromCentre(3);
const DISTANCE4 = fromCentre(4);

/** The centre first; before all others the move that was best so far. */
function order({ v }: XoxState, moves: readonly number[], first: number | null): number[] {
  // The remainder gives the place within a small board; on a single board of nine it is the cell
  // itself.
  const distance = (cell: number) => (v === 'four' ? DISTANCE4[cell]! : DISTANCE3[cell % 9]!);
  const ordered = [...moves].sort((a, b) => distance(a) - distance(b));
  const at = first === null ? -1 : ordered.indexOf(first);
  if (at > 0) ordered.unshift(...ordered.splice(at, 1));
  return ordered;
}

/** Thrown when time or positions have run out. */
class Abort {}

interface Search {
  nodes: number;
  budget: number;
  deadline: number;
}

/** Each step of the work is a few positions. */
type Thinking<Result> = Generator<undefined, Result>;

const POSITIONS_A_STEP = 32;

/**
 * Returns the value for the side to move, so each level negates what comes back. `alpha` and
 * `beta` bound the scores that can still matter; after a cut-off the result is a bound, not the
 * exact value.
 */
function* negamax(state: XoxState, depth: number, alpha: number, beta: number, ply: number, search: Search): Thinking<number> {
  const { winner, turn } = state;
  if (winner === 'draw') return 0;
  // Counting `ply` prefers quick wins and late losses: a win on the first move is worth 99,999, on
  // the third 99,997.
  if (winner !== null) return winner === turn ? WIN - ply : ply - WIN;
  if (depth === 0) return xoxEvaluate(state, turn);
  if (++search.nodes > search.budget) throw new Abort();
  // The clock is read once in 32 positions. Time spent paused is added to the deadline afterwards.
  if (search.nodes % POSITIONS_A_STEP === 0) {
    const paused = Date.now();
    if (paused > search.deadline) throw new Abort();
    yield;
    search.deadline += Date.now() - paused; // What others do meanwhile isn't thinking.
  }
  let best = -Infinity;
  let from = alpha;
  for (const move of order(state, xoxLegal(state), null)) {
    best = Math.max(best, -(yield* negamax(playLegal(state, move), depth - 1, -beta, -from, ply + 1, search)));
    from = Math.max(from, best);
    if (from >= beta) break;
  }
  return best;
}

type Rand = () => number;
const pick = (list: readonly number[], rand: Rand): number => list[Math.floor(rand() * list.length) % list.length]!;

interface Found {
  move: number | null;
  score: number;
  depth: number;
}

/** Looks one move deeper each time, until it is sure or a limit is reached. */
function* lookAhead(state: XoxState, maxDepth: number, budget = Infinity, rand: Rand = Math.random, ms = Infinity): Thinking<Found> {
  const legal = xoxLegal(state);
  // Stands if the search is cut short within the first depth; the move is null when there is none.
  let found: Found = { move: legal[0] ?? null, score: 0, depth: 0 };
  if (legal.length < 2) return found;
  const search: Search = { nodes: 0, budget, deadline: Date.now() + ms };
  let first: number | null = null;
  try {
    for (let depth = 1; depth <= maxDepth; depth++) {
      let best = -Infinity;
      let equals: number[] = [];
      for (const move of order(state, legal, first)) {
        // The bound 1 - best leaves room for ties. With a best of 8 it is -7, so a branch is cut
        // only once the move is worth 7 or less, and `equals` holds true equals.
        const score = -(yield* negamax(playLegal(state, move), depth - 1, -Infinity, 1 - best, 1, search));
        if (score > best) [best, equals] = [score, [move]];
        else if (score === best) equals.push(move);
      }
      // Set after a whole depth, so a half-searched one never decides.
      found = { move: pick(equals, rand), score: best, depth };
      first = equals[0]!;
      if (Math.abs(best) >= DECISIVE) break;
    }
  } catch (error) {
    if (!(error instanceof Abort)) throw error;
  }
  return found;
}

export const xoxSearch = (...asked: Parameters<typeof lookAhead>): Found => atOnce(lookAhead(...asked));

const winningMove = (state: XoxState, legal: readonly number[]): number | undefined =>
  legal.find((cell) => playLegal(state, cell).winner === state.turn);

const CORNERS_AND_CENTRE = [0, 2, 4, 6, 8];

export function* xoxBotThinking(state: XoxState, level: XoxLevel = 'medium', rand: Rand = Math.random): Thinking<number | null> {
  const legal = xoxLegal(state);
  if (legal.length === 0) return null;
  if (level === 'easy' || level === 'medium') {
    const always = level === 'medium';
    const win = winningMove(state, legal);
    if (win !== undefined && (always || rand() < 0.6)) return win;
    // As if this turn were passed: the moves tell whose mark vanishes next.
    const block = winningMove({ ...state, turn: state.turn === 0 ? 1 : 0, moves: [...state.moves, -1] }, legal);
    // After the pass, a cell that wins for the other side is one to occupy. Medium always does so,
    // easy in three cases out of ten.
    if (block !== undefined && (always || rand() < 0.3)) return block;
    // Easy ends here. Medium plays at random three times in ten, else it looks two moves ahead, so
    // it can be beaten.
    if (!always || rand() < 0.3) return pick(legal, rand);
    return (yield* lookAhead(state, 2, 4000, rand)).move;
  }
  // With best play these openings all lead to a draw, so a random one is as good and spares the
  // longest search.
  if (state.v === 'classic' && state.moves.length === 0) return pick(CORNERS_AND_CENTRE, rand);
  const { depth, budget, ms } = XOX_SEARCH[state.v];
  // A free choice of board in 'ultimate' can offer more than 20 moves, too many to look six deep.
  return (yield* lookAhead(state, state.v === 'ultimate' && legal.length > 20 ? 3 : depth, budget, rand, ms)).move;
}

export const xoxBotMove = (...asked: Parameters<typeof xoxBotThinking>): number | null => atOnce(xoxBotThinking(...asked));
