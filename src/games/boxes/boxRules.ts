import { BOX_N, boxLines, dimsOf, lineBoxes, lineCount, normBoxSize } from './boxGrid';

export type Owner = 0 | 1 | null;

/** A game of two. It is replaced with every line, never changed. */
export interface BoxesState {
  n: number;
  cols: number;
  rows: number;
  /** Who drew each line. */
  lines: readonly Owner[];
  /** Who closed each box. */
  boxes: readonly Owner[];
  turn: 0 | 1;
  score: readonly [number, number];
  moves: readonly number[];
  done: boolean;
}

export const BOXES_GAME_ID = 'box-fight';

export function newBoxes(n?: number): BoxesState {
  const size = normBoxSize(n) ?? BOX_N;
  return {
    n: size,
    ...dimsOf(size),
    lines: Array<Owner>(lineCount(size)).fill(null),
    boxes: Array<Owner>(size).fill(null),
    turn: 0,
    score: [0, 0],
    moves: [],
    done: false,
  };
}

/** How many lines of a box are drawn. */
export function sidesOf(lines: readonly unknown[], box: number, n: number): number {
  const { cols } = dimsOf(n);
  return boxLines(Math.floor(box / cols), box % cols, n).filter((line) => lines[line] !== null).length;
}

interface Drawing<Seat> {
  n: number;
  lines: readonly (Seat | null)[];
  boxes: readonly (Seat | null)[];
  turn: Seat;
  moves: readonly number[];
  done: boolean;
}

/** Whoever's turn it is draws a line and owns the boxes it closes; nothing for a line that isn't free. */
export function drawLine<Seat>({ n, lines: before, boxes, turn, moves, done }: Drawing<Seat>, line: number) {
  if (done || before[line] !== null) return null;
  const lines = before.with(line, turn);
  const closed = lineBoxes(line, n).filter((box) => boxes[box] === null && sidesOf(lines, box, n) === 4);
  return {
    closed,
    drawn: {
      lines,
      boxes: closed.reduce((all, box) => all.with(box, turn), boxes),
      moves: [...moves, line],
      done: !lines.includes(null),
    },
  };
}

export function playLine(state: BoxesState, line: number): { state: BoxesState; closed: number[] } | null {
  const played = drawLine(state, line);
  if (!played) return null;
  const { closed, drawn } = played;
  const { turn, score } = state;
  const [first, second] = score;
  return {
    closed,
    state: {
      ...state,
      ...drawn,
      score: turn === 0 ? [first + closed.length, second] : [first, second + closed.length],
      turn: closed.length > 0 ? turn : turn === 0 ? 1 : 0,
    },
  };
}

export function boxWinner({ done, score }: BoxesState): 0 | 1 | 'draw' | null {
  if (!done) return null;
  if (score[0] === score[1]) return 'draw';
  return score[0] > score[1] ? 0 : 1;
}
