import { DESPAWN_BEHIND } from '../frames/run';
import { ART, type DashWorld, SPAWN_AHEAD } from './dashWorld';

/** Pickups are counted on from here. */
export const PICKUPS_FROM = 1000;

/**
 * How far before the auto something is drawn; NaN when this pass leaves it out. `front` is the pass
 * over the auto, with what is level with it or behind it.
 */
export function objKey(world: DashWorld, index: number, front: boolean): number {
  'worklet';
  let depth: number;
  let key: number;
  if (index >= PICKUPS_FROM) {
    const pickup = world.pk[index - PICKUPS_FROM]!;
    if (!pickup.on || pickup.got) return Number.NaN;
    depth = pickup.z - world.d;
    key = depth - 0.01;
  } else {
    const hazard = world.hz[index]!;
    if (!hazard.on) return Number.NaN;
    depth = hazard.z - world.d - ART.hazard[hazard.kind]!.len / 2;
    key = depth;
  }
  return depth > SPAWN_AHEAD + 2 || depth < -DESPAWN_BEHIND || depth <= 0 !== front ? Number.NaN : key;
}
