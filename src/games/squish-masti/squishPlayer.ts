import { RADII } from './snacks';
import { AIM_MAX, trace } from './squishAim';
import { drop } from './squishRules';
import type { SquishWorld } from './squishWorld';

const ANGLES = 25;

/** A simple player who looks along the dotted line: it throws at its own kind, else where there is most room. */
export function aimedThrow(w: SquishWorld): void {
  if (w.cool > 0) return;
  let best = 0;
  let most = -Infinity;
  for (let k = 0; k < ANGLES; k++) {
    w.aimA = AIM_MAX * ((2 * k) / (ANGLES - 1) - 1);
    trace(w);
    const met = w.trHit < 0 ? -1 : w.tier[w.trHit]!;
    // Small ones that lie between large ones are lost for long.
    const worth = w.trEy + (met === w.cur ? 3 : 0) - (met < 0 ? 0 : 0.04 * Math.abs(met - w.cur)) + RADII[w.cur]!;
    if (worth <= most) continue;
    most = worth;
    best = w.aimA;
  }
  w.aimA = best;
  trace(w);
  drop(w);
}

/** One who just throws. `chance` is from 0 up to 1. */
export function carelessThrow(w: SquishWorld, chance: number): void {
  if (w.cool > 0) return;
  w.aimA = AIM_MAX * (2 * chance - 1);
  drop(w);
}
