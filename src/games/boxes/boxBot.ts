/*
 * Picks a line for a duel board, or null when none is left. Closing lines come first, then lines
 * that give no box its third side, and after those the line whose playout hands over the fewest
 * boxes. The easy level skips this order and picks at random, at times among the closing lines
 * only.
 */
import { lineBoxes, lineCount } from './boxGrid';
import { boxLiveCaptures } from './boxLive';
import { type BoxesState, playLine, sidesOf } from './boxRules';

export type BoxLevel = 'easy' | 'normal' | 'hard';

const freeLines = ({ lines }: BoxesState) => lines.flatMap((owner, line) => (owner === null ? [line] : []));

/** How many boxes the other side can take in a row once this line stands. */
function giveaway(state: BoxesState, line: number): number {
  let now = playLine(state, line)!;
  if (now.closed.length > 0) return -1;
  let taken = 0;
  for (let left = lineCount(state.n); left > 0 && !now.state.done; left--) {
    const next = boxLiveCaptures(now.state)[0];
    if (next === undefined) break;
    now = playLine(now.state, next)!;
    taken += now.closed.length;
  }
  return taken;
}

function lowest(lines: readonly number[], cost: (line: number) => number): number[] {
  const costs = lines.map(cost);
  const least = Math.min(...costs);
  return lines.filter((_, i) => costs[i] === least);
}

export function boxesBotMove(state: BoxesState, level: BoxLevel = 'normal', random: () => number = Math.random): number | null {
  const free = freeLines(state);
  if (state.done || free.length === 0) return null;
  // The remainder keeps a `random` that returns 1 inside the list: 3 lines give 3 % 3, the first
  // one. The list must not be empty.
  const pick = (lines: readonly number[]) => lines[Math.floor(random() * lines.length) % lines.length]!;
  const capturing = boxLiveCaptures(state);
  if (level === 'easy') return pick(capturing.length > 0 && random() < 0.5 ? capturing : free);
  if (capturing.length > 0) return pick(capturing);
  const sides = (line: number) => lineBoxes(line, state.n).map((box) => sidesOf(state.lines, box, state.n));
  // A third side would hand the box over, so only lines whose boxes have 0 or 1 sides pass.
  const safe = free.filter((line) => sides(line).every((drawn) => drawn < 2));
  if (safe.length === 0) return pick(lowest(free, (line) => giveaway(state, line)));
  return pick(level === 'hard' ? lowest(safe, (line) => sides(line).reduce((sum, drawn) => sum + drawn, 0)) : safe);
}
