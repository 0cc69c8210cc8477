import { jump, slide, steer } from './foodRules';
import { BANNER, BARRIER, BIRYANI, CART, type FoodWorld, O_HALF_LEN, PUDDLE, P_HALF_LEN, SPAWN_AHEAD } from './foodWorld';

/** A player made of rules, for tests and for balancing. */
export interface DriverSkill {
  /** Seconds from seeing the next row to moving. */
  reaction: number;
  /** How often a row is misjudged, 0 to 1. */
  slip: number;
}

export const CAREFUL: DriverSkill = { reaction: 0.2, slip: 0 };

/** Seconds before the middle of a thing at which one leaves the ground for it, or ducks. */
const LEAP = [0.33, 0.3, 0.22] as const;

/** Gives the function that drives one world; call it before each step. */
export function foodDriver(world: FoodWorld, { reaction, slip }: DriverSkill, chance: () => number): () => void {
  let seen = -1;
  let readyAt = 0;
  let slips = false;
  let acted = false;

  const beside = (lane: number) =>
    world.ob.some(({ on, hit, passed, lane: at, z, kind }) => {
      const half = O_HALF_LEN[kind]! + P_HALF_LEN;
      return on && !hit && !passed && at === lane && z - world.d > -half - 0.2 && z - world.d < half + 0.16 * world.v;
    });

  const worth = (lane: number, until: number) => {
    let sum = lane === world.lane ? 0.5 : 0;
    for (const { on, got, lane: at, z, kind } of world.fd) {
      const rel = z - world.d;
      if (on && !got && at === lane && rel > -1 && rel < until) sum += kind === BIRYANI ? 20 : 1;
    }
    return sum;
  };

  return () => {
    let line = Infinity;
    for (const { on, hit, passed, z, kind } of world.ob) if (on && !hit && !passed && z - world.d > -O_HALF_LEN[kind]! - P_HALF_LEN) line = Math.min(line, z);
    const away = line - world.d;
    if (away > SPAWN_AHEAD) return;
    if (Math.abs(line - seen) > 0.01) {
      seen = line;
      readyAt = world.clock + reaction * (0.7 + 0.6 * chance());
      slips = chance() < slip;
      acted = false;
    }
    if (slips) return;
    const row = world.ob.filter(({ on, hit, z }) => on && !hit && Math.abs(z - line) < 0.01);
    const inTheWay = (lane: number) => row.find((obstacle) => obstacle.lane === lane)?.kind;
    const own = inTheWay(world.lane);
    if (own !== undefined && own !== CART && !acted && away <= LEAP[own]! * world.v * world.mul) {
      if (own === BANNER) slide(world);
      else jump(world);
      acted = true;
    }
    if (world.clock < readyAt || away < 0.35 * world.v) return;

    const cost = (lane: number) => {
      const kind = inTheWay(lane);
      return kind === undefined ? 0 : kind === CART ? 1000 : kind === PUDDLE || kind === BARRIER ? 3 : 3.5;
    };
    const value = (lane: number) => worth(lane, away + 11) - cost(lane);
    // Two lanes need a moment more than one.
    const inTime = [0, 1, 2].filter((lane) => Math.abs(lane - world.lane) < 2 || away > 0.38 * world.v);
    const goal = inTime.toSorted((a, b) => value(b) - value(a))[0]!;
    if (goal === world.lane) return;
    if (!beside(world.lane + Math.sign(goal - world.lane))) steer(world, goal - world.lane);
  };
}
