/** The beats of a turn, in milliseconds. Every phone and the server keep them. */
export const HOP_MS = 220;
export const JUMP_MS = 900;
/** From the roll to the first hop of a token that needs no choice. */
export const DICE_MS = 1300;
/** The dice tumble before their face shows. */
export const ROLL_MS = 800;
export const CAPTURE_MS = 900;
export const HOME_MS = 400;
export const RESULT_MS = 500;
export const SETTLE_MS = 800;
export const AGAIN_MS = 600;
/** A roll that can't be used. */
export const NO_MOVE_MS = 1200;
export const BOT_THINK_MIN_MS = 900;
export const BOT_THINK_MAX_MS = 1400;
export const TURN_SECS_CLASSIC = 15;
export const TURN_SECS_QUICK = 10;
/** A phone's idea of the room's clock may be off by so much. */
export const EARLY_MS = 250;
/** Fast mode shortens each hop. */
export const FAST = 11 / 15;

/** When the beats of one move begin, by the server's clock. */
export interface PaceMarks {
  rollAt: number;
  moveAt: number;
  walkEnd: number;
  /** The token rests, after any snake or ladder. */
  landAt: number;
  until: number;
  again: boolean;
  noMove: boolean;
}

export type Phase = 'IDLE' | 'ROLLING' | 'NO_MOVES' | 'RESULT' | 'MOVING' | 'JUMP' | 'ROLL_AGAIN' | 'SETTLE';

export function pacePhase({ rollAt, moveAt, walkEnd, landAt, until, again, noMove }: PaceMarks, now: number): Phase {
  if (now >= until) return 'IDLE';
  if (now < rollAt + ROLL_MS) return 'ROLLING';
  if (noMove) return 'NO_MOVES';
  if (now < moveAt) return 'RESULT';
  if (now < walkEnd) return 'MOVING';
  if (now < landAt) return 'JUMP';
  return again ? 'ROLL_AGAIN' : 'SETTLE';
}

export const moveMs = (hops: number, jumps: number, fast = false): number =>
  Math.round((DICE_MS + hops * HOP_MS + jumps * JUMP_MS) * (fast ? 0.6 : 1));

export const beatMs = (again: boolean): number => (again ? AGAIN_MS : SETTLE_MS);

/** From 0 up to `limit`. */
export type Below = (limit: number) => number;

export function rollDie(below: Below): number {
  const face = Math.floor(below(6));
  return face >= 0 && face <= 5 ? face + 1 : 1;
}

export type Finish = 'exact' | 'bounce' | 'free';

const upTo = (from: number, to: number) => Array.from({ length: Math.max(0, to - from) }, (_, i) => from + 1 + i);

/** The walk along a track whose cells are numbered from 1 to `end`. */
export function linearPath(from: number, steps: number, end: number, finish: Finish): { ok: boolean; path: number[]; final: number } {
  const target = from + steps;
  if (!(steps > 0) || from >= end || (target > end && finish === 'exact')) return { ok: false, path: [], final: from };
  if (target <= end || finish === 'free') {
    const final = Math.min(target, end);
    return { ok: true, path: upTo(from, final), final };
  }
  const back = Array.from({ length: target - end }, (_, i) => end - 1 - i);
  return { ok: true, path: [...upTo(from, end), ...back], final: back.at(-1)! };
}

/** What a six does: another roll, until there are too many of them. `maxSixes` 0 means never too many. */
export function sixRule(roll: number, streak: number, sixAgain: boolean, maxSixes: number): { streak: number; burnt: boolean; again: boolean } {
  if (!sixAgain || roll !== 6) return { streak: 0, burnt: false, again: false };
  const burnt = maxSixes > 0 && streak + 1 >= maxSixes;
  return burnt ? { streak: 0, burnt, again: false } : { streak: streak + 1, burnt, again: true };
}

/** Whose turn comes after `from`; −1 when nobody plays any more. */
export function nextActive(count: number, from: number, isActive: (index: number) => boolean): number {
  for (let i = 1; i <= count; i += 1) if (isActive((from + i) % count)) return (from + i) % count;
  return -1;
}
