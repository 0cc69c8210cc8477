import { CHAI_AT, FINAL_WINDOW_S } from '../minigames/finalWindow';

/** Nearer than this it would come out of nowhere. */
export const FIN_MIN_LEAD = 0.8;
/** Two marks this close are the same one. */
export const FIN_SAME = 2;
export const FIN_NONE = -1_000_000_000;

/** When the next last-seconds chai should be reached, in round time; -1 when none is due. */
export function nextFinalChai(now: number, clk: number, last: number): number {
  'worklet';
  if (!(clk > 0)) return -1;
  for (const mark of CHAI_AT) {
    if (mark > FINAL_WINDOW_S) continue;
    const at = now + clk - mark;
    if (at >= now + FIN_MIN_LEAD && at > last + FIN_SAME) return at;
  }
  return -1;
}
