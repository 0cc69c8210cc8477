/*
 * Builds the instance layers that a street scene fills with copies, sized by fixed caps or by the
 * spec, and empties them between frames without building new ones.
 */
import { type InstanceLayer, makeLayer } from '@/games/stage3d/kit/layers';
import { FOOD_KINDS, PU_KINDS } from '../foodWorld';
import { type StreetSpec, THING_CAP } from './streetSpecs';

/** The copies of everything that comes and goes, filled anew on every frame. */
export interface StreetParts {
  /** By kind. */
  obstacles: readonly InstanceLayer[];
  foods: readonly InstanceLayer[];
  powers: readonly InstanceLayer[];
  cone: InstanceLayer;
  ring: InstanceLayer;
  shade: InstanceLayer;
  spark: InstanceLayer;
  streak: InstanceLayer;
  all: readonly InstanceLayer[];
}

const layers = (count: number, cap: number) => Array.from({ length: count }, () => makeLayer(cap));

export function makeParts(spec: StreetSpec): StreetParts {
  const parts = {
    obstacles: layers(4, THING_CAP.obstacle),
    foods: layers(FOOD_KINDS, THING_CAP.food),
    powers: layers(PU_KINDS, THING_CAP.power),
    cone: makeLayer(THING_CAP.cone),
    ring: makeLayer(THING_CAP.ring),
    shade: makeLayer(THING_CAP.shade),
    spark: makeLayer(spec.particles),
    streak: makeLayer(spec.streaks),
  };
  // `all` holds the same layer objects as the named fields, in one flat list, so emptying it
  // empties those too.
  return { ...parts, all: Object.values(parts).flat() };
}

export function resetParts({ all }: StreetParts): void {
  for (let i = 0; i < all.length; i++) {
    const layer = all[i];
    // Only the count goes back to zero; the layer itself is used again.
    if (layer) layer.n = 0;
  }
}
