import { DRAG_X, DRAG_Y, GRAVITY, SHOT_BOUNCE, SHOT_G } from './squishPhysics';
import { RADII, SPECIAL_TIER, SP_NONE } from './snacks';
import { JAR_H, MAX_TRACE, type SquishWorld } from './squishWorld';

/** The throw before it is thrown. */

export const SPAWN_Y = -0.1;
export const LAUNCH_V = 1.9;
export const AIM_MAX = 1.25;
export const AIM_Y = SPAWN_Y;
/** One tick: the line shows exactly where the throw will go. */
export const TRACE_DT = 1 / 120;
const LAND_TOP = 0;

/** Flies the next throw ahead of time, walls included, up to the first thing that it meets. */
export function trace(w: SquishWorld): void {
  'worklet';
  const r = RADII[w.special === SP_NONE ? w.cur : SPECIAL_TIER]!;
  const { n, tier, trX, trY } = w;
  w.trN = 0;
  w.trHit = -1;
  let x = Math.min(1 - r, Math.max(r, w.aimX));
  let y = SPAWN_Y;
  let vx = LAUNCH_V * Math.sin(w.aimA);
  let vy = LAUNCH_V * Math.cos(w.aimA);
  for (let step = 0; step < 360; step++) {
    vx *= DRAG_X;
    x += vx * TRACE_DT;
    if (x < r || x > 1 - r) {
      x = x < r ? r : 1 - r;
      vx *= -SHOT_BOUNCE;
    }
    vy = (vy + GRAVITY * SHOT_G * TRACE_DT) * DRAG_Y;
    const down = y + vy * TRACE_DT;
    let hit = -1;
    for (let i = 0; i < n; i++) {
      const R = r + RADII[tier[i]!]!;
      const dy = w.y[i]! - down;
      if (dy >= R || dy <= -R) continue;
      const dx = w.x[i]! - x;
      if (dx * dx + dy * dy >= R * R) continue;
      hit = i;
      break;
    }
    y = Math.min(down, JAR_H - r);
    if (step % 4 === 3 && w.trN < MAX_TRACE) {
      trX[w.trN] = x;
      trY[w.trN++] = y;
    }
    w.trHit = hit;
    if (hit >= 0 || down >= JAR_H - r) break;
  }
  w.trEx = x;
  w.trEy = y;
}

/** The tongs stay in the middle; only their angle follows the finger. */
export function aimAt(w: SquishWorld, x: number, y: number): void {
  'worklet';
  if (!Number.isFinite(x) || !Number.isFinite(y)) return;
  const angle = Math.atan2(x - w.aimX, Math.max(0.04, y - AIM_Y));
  w.aimA = Number.isFinite(angle) ? Math.max(-AIM_MAX, Math.min(AIM_MAX, angle)) : 0;
  trace(w);
}

/** Keeps the tongs where the next snack fits between the walls. */
export function fitLauncher(w: SquishWorld): void {
  'worklet';
  const r = RADII[w.cur]!;
  w.aimX = Number.isFinite(w.aimX) ? Math.max(r, Math.min(1 - r, w.aimX)) : 0.5;
  trace(w);
}

/** How deep the next snack would come to rest if it fell straight down. */
export function landingY(w: SquishWorld): number {
  'worklet';
  const r = RADII[w.cur]!;
  let rest = JAR_H - r;
  for (let i = 0; i < w.n; i++) {
    const R = r + RADII[w.tier[i]!]!;
    const dx = w.x[i]! - w.aimX;
    if (Math.abs(dx) < R) rest = Math.min(rest, w.y[i]! - Math.sqrt(R * R - dx * dx));
  }
  return Math.max(LAND_TOP, rest);
}
