/*
 * Runs a lane-dodging game as plain state changes: steering and ticking return a new state and
 * leave the old one alone. A tick first moves the traffic and settles what the player met, then
 * may add a wave on row 0. Chance comes in through the draw function, so the same draws and moves
 * replay the same run. The caller does the timing, with dashInterval.
 */
import { comboMultiplier } from '../../minigames/miniScore';
import type { LevelId } from '../frame/brainSeeds';

/** Three lanes of traffic that come down a row at a time; the player stands on the last row. */

export const DASH_LANES = 3;
/**
 * Things enter on row 0, meet the player on row 6 and are dropped on row 7.
 */
export const DASH_ROWS = 7;

export interface LaneDashThing {
  id: number;
  lane: number;
  row: number;
  kind: 'pothole' | 'cow' | 'rider' | 'coin';
}

export interface LaneDashState {
  lane: number;
  /** The oldest first. */
  things: readonly LaneDashThing[];
  ticks: number;
  score: number;
  /** Dodges and pickups in a row. */
  combo: number;
  maxCombo: number;
  hits: number;
  riders: number;
  nextId: number;
  /** What the last tick did. */
  event: 'none' | 'dodge' | 'rider' | 'coin' | 'hit';
}

/**
 * The base chance of a wave, the chance that it has two hazards, and the slowest and fastest tick
 * in milliseconds.
 */
interface Traffic {
  waves: number;
  pairs: number;
  start: number;
  floor: number;
}
const TRAFFIC: Record<LevelId, Traffic> = {
  easy: { waves: 0.45, pairs: 0.15, start: 520, floor: 300 },
  normal: { waves: 0.6, pairs: 0.3, start: 420, floor: 220 },
  hard: { waves: 0.75, pairs: 0.45, start: 340, floor: 170 },
};

const isHazard = ({ kind }: LaneDashThing): boolean => kind === 'pothole' || kind === 'cow';

export const newDash = (): LaneDashState => ({
  lane: 1, things: [], ticks: 0, score: 0, combo: 0, maxCombo: 0, hits: 0, riders: 0, nextId: 1, event: 'none',
}); // prettier-ignore

export const steerTo = (state: LaneDashState, lane: number): LaneDashState => ({ ...state, lane: Math.min(DASH_LANES - 1, Math.max(0, lane)) });
export const steer = (state: LaneDashState, delta: number): LaneDashState => steerTo(state, state.lane + delta);

/** What reaches the player's cell, and what gets past. */
function meet(state: LaneDashState): LaneDashState {
  const next: LaneDashState = { ...state, event: 'none' };
  next.things = state.things.flatMap((thing) => {
    const moved = { ...thing, row: thing.row + 1 };
    const gone = moved.row >= DASH_ROWS;
    // Tested at the moment of arrival: a hazard that reaches row 6 in another lane stays one more
    // tick, harmless even if the player steers into it, and counts as dodged on row 7.
    const caught = moved.row === DASH_ROWS - 1 && moved.lane === state.lane;
    if (!gone && !caught) return [moved];
    if (isHazard(moved) && caught) {
      next.hits += 1;
      next.combo = 0;
      next.score = Math.max(0, next.score - 2);
      next.event = 'hit';
    } else if (isHazard(moved) || caught) {
      next.combo += 1;
      // The combo has already gone up, so the multiplier includes this very pickup or dodge.
      next.score += (moved.kind === 'rider' ? 2 : 1) * comboMultiplier(next.combo);
      if (moved.kind === 'rider') next.riders += 1;
      if (moved.kind === 'rider' || moved.kind === 'coin') next.event = moved.kind;
      else if (next.event === 'none') next.event = 'dodge';
    }
    return [];
  });
  next.maxCombo = Math.max(next.maxCombo, next.combo);
  return next;
}

/** At least one lane of a wave has no hazard. */
function wave(draw: () => number, pairs: number, firstId: number): LaneDashThing[] {
  const free = Array.from({ length: DASH_LANES }, (_, lane) => lane);
  const kinds: LaneDashThing[] = [];
  const put = (first: LaneDashThing['kind'], second: LaneDashThing['kind']) => {
    // Taking the lane out of the free ones keeps two things of a wave from sharing a cell. The
    // draw must stay below 1, or the index would run past the end.
    const lane = free.splice(Math.floor(draw() * free.length), 1)[0]!;
    kinds.push({ id: firstId + kinds.length, lane, row: 0, kind: draw() < 0.5 ? first : second });
  };
  const hazards = draw() < pairs ? 2 : 1;
  for (let i = 0; i < hazards; i += 1) put('pothole', 'cow');
  if (draw() < 0.35) put('rider', 'coin');
  return kinds;
}

export function dashTick(state: LaneDashState, draw: () => number, level: LevelId): LaneDashState {
  const next = meet(state);
  const ticks = state.ticks + 1;
  const { waves, pairs } = TRAFFIC[level];
  // Odd ticks bring nothing and use up no draw, which leaves an empty row between waves. The
  // chance grows until tick 120: on hard from 0.75 to 0.95.
  if (ticks % 2 !== 0 || draw() >= waves + Math.min(0.2, ticks / 600)) return { ...next, ticks };
  const arrived = wave(draw, pairs, next.nextId);
  return { ...next, ticks, things: [...next.things, ...arrived], nextId: next.nextId + arrived.length };
}

/** Milliseconds from one tick to the next. */
export const dashInterval = (progress: number, level: LevelId): number =>
  Math.max(TRAFFIC[level].floor, Math.round(TRAFFIC[level].start - 2.2 * progress));
