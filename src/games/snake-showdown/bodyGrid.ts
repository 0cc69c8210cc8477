/*
 * Sorts the points of all living snakes into square cells, so that a hit test looks at nine cells
 * at most instead of at every body. Each cell is a linked list inside flat arrays: `head` holds
 * its first entry, `next` the one after, and −1 ends it. The grid is a snapshot, so buildGrid has
 * to run again once bodies have moved.
 */
import { type BodyGrid, type ShowdownState, ssRadius } from './arena';

const SIDE = 63;
/** Wider than the widest reach of a hit, so that a cell and its neighbours hold all of them. */
const CELL = 47;
/**
 * Puts the origin in the middle: x = 0 gives 1480.5 / 47 = 31.5, so column 31 of 0 to 62.
 */
const OFFSET = (SIDE * CELL) / 2;
/** An entry is id × 1024 + point. */
export const ITEM = 1024;

const column = (x: number): number => Math.max(0, Math.min(SIDE - 1, Math.floor((x + OFFSET) / CELL)));
export const cellOf = (x: number, y: number): number => column(y) * SIDE + column(x);

export function buildGrid(state: ShowdownState): BodyGrid {
  let points = 0;
  for (const snake of state.snakes) if (snake.alive) points += snake.body.length / 2;
  if (!state.grid || state.grid.next.length < points) {
    // Twice the need, so that growing snakes don't force new arrays at every build.
    const size = Math.max(1024, 2 * points);
    state.grid = { head: new Int32Array(SIDE * SIDE), next: new Int32Array(size), item: new Int32Array(size), n: 0 };
  }
  const { grid } = state;
  const { head, next, item } = grid;
  head.fill(-1);
  let n = 0;
  for (const { alive, body, id } of state.snakes) {
    if (!alive) continue;
    for (let j = 0; j < body.length; j += 2) {
      const cell = cellOf(body[j]!, body[j + 1]!);
      // Point 5 of snake 3 becomes 3077. A body may have 1024 points at most, or the point would
      // run into the id.
      item[n] = id * ITEM + j / 2;
      next[n] = head[cell]!;
      head[cell] = n++;
    }
  }
  grid.n = n;
  return grid;
}

/** The first point of another living body that a circle touches, or −1. `but` leaves out snakes, a bit for each. */
export function hitAt({ snakes }: ShowdownState, { head, next, item }: BodyGrid, x: number, y: number, radius: number, selfId: number, extra: number, but = 0): number {
  // Not clamped, unlike `column`: a circle far outside finds no cells and gets −1.
  const column0 = Math.floor((x + OFFSET) / CELL);
  const row0 = Math.floor((y + OFFSET) / CELL);
  let lastId = -1;
  let reach = 0;
  for (let row = Math.max(0, row0 - 1); row <= Math.min(SIDE - 1, row0 + 1); row++) {
    for (let col = Math.max(0, column0 - 1); col <= Math.min(SIDE - 1, column0 + 1); col++) {
      for (let entry = head[row * SIDE + col]!; entry >= 0; entry = next[entry]!) {
        const code = item[entry]!;
        // The id is also the index into `snakes`.
        const id = code >> 10;
        if (id === selfId || (but >> id) & 1) continue;
        const other = snakes[id]!;
        if (!other.alive) continue;
        if (id !== lastId) {
          lastId = id;
          reach = radius + 0.85 * ssRadius(other.mass) + extra;
        }
        const at = (code & (ITEM - 1)) * 2;
        const dx = other.body[at]! - x;
        const dy = other.body[at + 1]! - y;
        if (dx * dx + dy * dy < reach * reach) return code;
      }
    }
  }
  return -1;
}
