import { BOX_DIMS, BOX_N, lineBoxes, lineCount, normBoxSize } from './boxGrid';
import { type BoxesState, drawLine, sidesOf } from './boxRules';

/** A board for two to four. It is replaced with every line, never changed. */
export interface BoxLiveState {
  n: number;
  cols: number;
  rows: number;
  seats: number;
  /** By line: the seat that drew it. */
  lines: readonly (number | null)[];
  /** By box: the seat that closed it. */
  boxes: readonly (number | null)[];
  turn: number;
  score: readonly number[];
  moves: readonly number[];
  done: boolean;
  /** Seats that have left, in that order. */
  out: readonly number[];
}

/** `at` counts the lines that were drawn before. */
export interface BoxLeave {
  seat: number;
  at: number;
}

export const BOX_LIVE_MIN = 2;
export const BOX_LIVE_MAX = 4;

export function newBoxLive(size = BOX_N, seats = BOX_LIVE_MIN): BoxLiveState {
  const n = normBoxSize(size) ?? BOX_N;
  const count = Math.min(BOX_LIVE_MAX, Math.max(BOX_LIVE_MIN, Math.floor(seats) || BOX_LIVE_MIN));
  return {
    n,
    ...BOX_DIMS[n]!,
    seats: count,
    lines: Array<null>(lineCount(n)).fill(null),
    boxes: Array<null>(n).fill(null),
    turn: 0,
    score: Array<number>(count).fill(0),
    moves: [],
    done: false,
    out: [],
  };
}

/** The next seat that still plays; the same one when nobody else does. */
export function nextBoxSeat({ seats, out }: Pick<BoxLiveState, 'seats' | 'out'>, from: number): number {
  for (let step = 1; step <= seats; step++) {
    const seat = (from + step) % seats;
    if (!out.includes(seat)) return seat;
  }
  return from;
}

export function playBoxLive(state: BoxLiveState, line: number): { state: BoxLiveState; closed: number[] } | null {
  const played = drawLine(state, line);
  if (!played) return null;
  const { closed, drawn } = played;
  const { turn, score } = state;
  return {
    closed,
    state: {
      ...state,
      ...drawn,
      score: score.with(turn, score[turn]! + closed.length),
      turn: closed.length > 0 ? turn : nextBoxSeat(state, turn),
    },
  };
}

/** What a seat has drawn and won stays on the board. */
export function removeBoxSeat(state: BoxLiveState, seat: number): BoxLiveState {
  if (!(seat >= 0 && seat < state.seats) || state.out.includes(seat)) return state;
  const out = [...state.out, seat];
  return {
    ...state,
    out,
    turn: state.turn === seat ? nextBoxSeat({ seats: state.seats, out }, seat) : state.turn,
    done: state.done || state.seats - out.length < 2,
  };
}

export function replayBoxLive(size: number, seats: number, moves: readonly number[], leaves: readonly BoxLeave[] = []): BoxLiveState | null {
  const without = (state: BoxLiveState, played: number) =>
    leaves.reduce((board, { seat, at }) => (at === played ? removeBoxSeat(board, seat) : board), state);
  let state = newBoxLive(size, seats);
  for (const [played, line] of moves.entries()) {
    const next = playBoxLive(without(state, played), line);
    if (!next) return null;
    ({ state } = next);
  }
  return without(state, moves.length);
}

/** The best of those who stayed, once the board is done. */
export function boxLiveWinners({ done, score, out }: BoxLiveState): number[] {
  if (!done) return [];
  const staying = score.flatMap((_, seat) => (out.includes(seat) ? [] : [seat]));
  const most = Math.max(...staying.map((seat) => score[seat]!));
  return staying.filter((seat) => score[seat] === most);
}

/** Free lines that would close a box. */
export const boxLiveCaptures = ({ n, lines, boxes }: Pick<BoxLiveState, 'n' | 'lines' | 'boxes'>): number[] =>
  lines.flatMap((owner, line) =>
    owner === null && lineBoxes(line, n).some((box) => boxes[box] === null && sidesOf(lines, box, n) === 3) ? [line] : [],
  );

/** For what only looks at which lines are free: the bot, and the line under a finger. */
export const boxLiveAsDuel = ({ n, cols, rows, lines, boxes, moves, done }: BoxLiveState): BoxesState => ({
  n,
  cols,
  rows,
  lines: lines.map((owner) => (owner === null ? null : 0)),
  boxes: boxes.map((owner) => (owner === null ? null : 0)),
  turn: 0,
  score: [0, 0],
  moves: [...moves],
  done,
});
