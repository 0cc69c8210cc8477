/*
 * Holds the rules of all four variants as pure functions over an immutable `XoxState`. A game
 * starts with `newXox`, and each move goes through `xoxPlay`, which checks it against `xoxLegal`
 * and has `after` build the next state; `xoxReplay` runs a whole list of moves the same way. Wins
 * are found by comparing cells with precomputed lines, and `ultimate` uses the same search twice,
 * once inside a small board and once across the nine results.
 */
import { XOX_GAME_IDS } from '@/games/catalogue/gameIds';
import { isXoxVariant, XOX_ROOM_TITLES, XOX_VARIANTS, type XoxVariant } from './xoxVariants';

/** X is 0 and always begins. */
export type Side = 0 | 1;
export type Cell = Side | null;

export interface XoxState {
  v: XoxVariant;
  cells: readonly Cell[];
  turn: Side;
  /**
   * Cell indexes in the order played. X begins and turns alternate, so even places belong to X and
   * odd ones to O; `movesOf` relies on this.
   */
  moves: readonly number[];
  winner: Side | 'draw' | null;
  /** The winning cells; in `ultimate` the small boards. */
  line: readonly number[] | null;
  /** What became of the small boards of `ultimate`. */
  minis: readonly (Cell | 'draw')[];
  /** The small board that the next move is sent to, or -1. */
  next: number;
  /** The cell whose mark the last move wiped. */
  gone: number | null;
}

export const XOX_VANISH_KEEP = 3;
export const XOX_VANISH_MAX_MOVES = 60;

const other = (side: Side): Side => (side === 0 ? 1 : 0);

export const xoxVariantForId = (id: string): XoxVariant | null => XOX_VARIANTS.find((v) => XOX_GAME_IDS[v] === id) ?? null;

/**
 * Cells along one edge of the whole board: `ultimate` counts 9, though its cells are numbered
 * small board by small board and not row by row.
 */
export const xoxSide = (v: XoxVariant): number => (v === 'four' ? 4 : v === 'ultimate' ? 9 : 3);

/**
 * Right, down and the two downward diagonals. The opposite directions would only list the same
 * lines again.
 */
const DIRECTIONS = [[0, 1], [1, 0], [1, 1], [1, -1]] as const; // prettier-ignore

/** Every straight line of `k` cells on a board of `n` by `n`. */
export function xoxLines(n: number, k: number): number[][] {
  const lines: number[][] = [];
  for (let start = 0; start < n * n; start++) {
    const [row, column] = [Math.floor(start / n), start % n];
    for (const [down, right] of DIRECTIONS) {
      // A line is kept only if its far end is still on the board. From cell 2 with `n` and `k` at
      // 3, the step `[1, -1]` ends at row 2, column 0 and gives 2, 4, 6; from cell 1 it would end
      // at column -1 and is dropped.
      const [lastRow, lastColumn] = [row + down * (k - 1), column + right * (k - 1)];
      if (lastRow >= n || lastColumn >= n || lastColumn < 0) continue;
      lines.push(Array.from({ length: k }, (_, i) => (row + down * i) * n + column + right * i));
    }
  }
  return lines;
}

export const LINES3 = xoxLines(3, 3);
export const LINES4 = xoxLines(4, 4);

function complete(cells: readonly unknown[], lines: readonly number[][], offset = 0): { mark: Side; line: number[] } | null {
  for (const line of lines) {
    const mark = cells[line[0]! + offset];
    // Testing for 0 or 1 keeps three empty cells, or three small boards that ended in a draw, from
    // counting as a line.
    if ((mark === 0 || mark === 1) && line.every((cell) => cells[cell + offset] === mark)) return { mark, line };
  }
  return null;
}

export function xoxWinner(cells: readonly unknown[], n: number, k: number) {
  return complete(cells, n === 3 && k === 3 ? LINES3 : n === 4 && k === 4 ? LINES4 : xoxLines(n, k));
}

export function newXox(v?: unknown): XoxState {
  const variant = isXoxVariant(v) ? v : 'classic';
  const count = { classic: 9, vanish: 9, four: 16, ultimate: 81 }[variant];
  return {
    v: variant,
    cells: Array<Cell>(count).fill(null),
    turn: 0,
    moves: [],
    winner: null,
    line: null,
    minis: variant === 'ultimate' ? Array<Cell>(9).fill(null) : [],
    next: -1,
    gone: null,
  };
}

/** Whether the mover may choose among the small boards. */
export function choosesBoard({ cells, minis, next }: XoxState): boolean {
  // A negative `next` stands for a free choice, as on the first move; a small board that is
  // already decided gives the same freedom.
  if (next < 0 || minis[next] !== null) return true;
  return !cells.slice(9 * next, 9 * next + 9).includes(null);
}

export function xoxLegal(state: XoxState): number[] {
  const { v, cells, winner, minis, next } = state;
  if (winner !== null) return [];
  // Here -1 means that every undecided small board is open.
  const only = v === 'ultimate' && !choosesBoard(state) ? next : -1;
  const legal: number[] = [];
  for (let cell = 0; cell < cells.length; cell++) {
    if (cells[cell] !== null) continue;
    const board = Math.floor(cell / 9);
    if (v !== 'ultimate' || (only < 0 ? minis[board] === null : board === only)) legal.push(cell);
  }
  return legal;
}

export const xoxIsLegal = (state: XoxState, cell: unknown): boolean =>
  Number.isInteger(cell) && xoxLegal(state).includes(cell as number);

const movesOf = (moves: readonly number[], side: Side) => moves.filter((_, i) => i % 2 === side);

/** The mark that the mover's next move will wipe. */
export function xoxFading({ v, winner, moves, turn }: XoxState): number | null {
  if (v !== 'vanish' || winner !== null) return null;
  // With fewer than three own marks `at` finds nothing, and the result is null.
  return movesOf(moves, turn).at(-XOX_VANISH_KEEP) ?? null;
}

/** The state after a legal move. */
function after(state: XoxState, cell: number): XoxState {
  const { v, turn } = state;
  const cells = [...state.cells];
  cells[cell] = turn;
  const moves = [...state.moves, cell];
  let { minis } = state;
  let next = -1;
  let gone: number | null = null;
  let won: ReturnType<typeof complete>;

  if (v === 'ultimate') {
    const board = Math.floor(cell / 9);
    const taken = complete(cells, LINES3, 9 * board);
    const full = !cells.slice(9 * board, 9 * board + 9).includes(null);
    // The line is asked for first, so a move that both fills a small board and wins it gives it to
    // the mover, not to a draw.
    minis = minis.map((mini, b) => (b === board ? (taken?.mark ?? (full ? 'draw' : null)) : mini));
    won = complete(minis, LINES3);
    // The place within the small board names the next one: cell 42 lies in board 4 at place 6, so
    // the other side is sent to board 6.
    next = cell % 9;
  } else {
    if (v === 'vanish') {
      const own = movesOf(moves, turn);
      // The new move is already in `own`. After own moves 0, 4, 7 and 2, `at(-4)` is 0, the
      // oldest, and that cell is emptied before the search for a line, so a wiped mark cannot help
      // to win.
      if (own.length > XOX_VANISH_KEEP) {
        gone = own.at(-1 - XOX_VANISH_KEEP)!;
        cells[gone] = null;
      }
    }
    won = complete(cells, v === 'four' ? LINES4 : LINES3);
  }

  const played: XoxState = { v, cells, turn: other(turn), moves, winner: won?.mark ?? null, line: won?.line ?? null, minis, next, gone };
  if (won) return played;
  // At most six marks stand in `vanish`, so its board never fills and the count of moves has to
  // end it. A win on the 60th move still counts, as it has returned above.
  const over = v === 'vanish' ? moves.length >= XOX_VANISH_MAX_MOVES : xoxLegal(played).length === 0;
  return over ? { ...played, winner: 'draw' } : played;
}

export const xoxPlay = (state: XoxState, cell: number): XoxState | null => (xoxIsLegal(state, cell) ? after(state, cell) : null);

/** For whoever plays only what `xoxLegal` has given. */
export const playLegal = after;

/**
 * Gives null at the first move that is not legal, which includes any move after the game is over.
 * An empty list gives the fresh board.
 */
export function xoxReplay(v: unknown, moves: readonly number[]): XoxState | null {
  let state: XoxState | null = newXox(v);
  for (const move of moves) {
    state = xoxPlay(state, move);
    if (!state) return null;
  }
  return state;
}

export function xoxShareText({ v, winner, moves }: XoxState, names: readonly [string, string]): string {
  const label = XOX_ROOM_TITLES[v];
  const pair = `${names[0]} vs ${names[1]}`;
  if (winner === null) return `${label}: ${pair}`;
  // `winner` doubles as the index into `names`, so X's name has to come first.
  return winner === 'draw' ? `${label}: draw 🤝 ${pair}` : `${names[winner]} won ${label} in ${moves.length} moves 🏆`;
}
