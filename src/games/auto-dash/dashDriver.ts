/*
 * Plays by itself: before each step it finds the nearest row of hazards, waits out a reaction time
 * and then steers towards the best free lane, with the same `steer` and `jump` that others call.
 * The closure remembers the row last seen, so a new row brings a new wait and a new chance to
 * slip.
 */
import { H_HALF_LEN } from './dashCourse';
import { P_HALF_LEN, jump, steer } from './dashRules';
import { ART, CHAI, type DashWorld, POTHOLE, SPAWN_AHEAD } from './dashWorld';

/** A player made of rules, for tests and for balancing. */
export interface DriverSkill {
  /** Seconds from seeing the next obstacles to moving. */
  reaction: number;
  /** How often he misjudges a row, 0 to 1. */
  slip: number;
}

export const CAREFUL: DriverSkill = { reaction: 0.2, slip: 0 };

/** Gives the function that drives one world; call it before each step. */
export function dashDriver(world: DashWorld, { reaction, slip }: DriverSkill, chance: () => number): () => void {
  let seen = -1;
  let readyAt = 0;
  let slips = false;

  const beside = (lane: number) =>
    world.hz.some((hazard) => {
      if (!hazard.on || hazard.hit || hazard.lane !== lane || hazard.passed) return false;
      const rel = hazard.z - world.d;
      const half = H_HALF_LEN[hazard.kind]! + P_HALF_LEN;
      // Looks 0.16 s further ahead, 4 m at 25 m/s, so he does not turn into the side of something.
      return rel > -half - 0.2 && rel < half + 0.16 * world.v;
    });

  const worth = (lane: number, until: number) => {
    // Half a point for staying decides between equal lanes; a single coin elsewhere outweighs it.
    let sum = lane === world.lane ? 0.5 : 0;
    for (const pickup of world.pk) {
      const rel = pickup.z - world.d;
      if (pickup.on && !pickup.got && pickup.lane === lane && rel > 2 && rel < until) sum += pickup.kind === CHAI ? 20 : 1;
    }
    return sum;
  };

  return () => {
    let line = Infinity;
    for (const hazard of world.hz) {
      if (!hazard.on || hazard.hit || hazard.passed) continue;
      const near = hazard.z - ART.hazard[hazard.kind]!.len / 2;
      if (near - world.d > -P_HALF_LEN) line = Math.min(line, near);
    }
    if (line === Infinity || line - world.d > SPAWN_AHEAD) return;
    if (Math.abs(line - seen) > 0.01) {
      seen = line;
      // A `reaction` of 0.2 gives waits from 0.14 to 0.26 s.
      readyAt = world.clock + reaction * (0.7 + 0.6 * chance());
      slips = chance() < slip;
    }
    const row = world.hz.filter((hazard) => hazard.on && !hazard.hit && Math.abs(hazard.z - ART.hazard[hazard.kind]!.len / 2 - line) < 0.01);
    const inTheWay = (lane: number) => row.find((hazard) => hazard.lane === lane);
    const own = inTheWay(world.lane);
    // Hopping does not wait for `readyAt`; at 25 m/s it comes 3.2 m before the pothole.
    if (own?.kind === POTHOLE && !slips && line - world.d < 1.2 + 0.08 * world.v) jump(world);
    if (world.clock < readyAt || slips) return;

    const free = [0, 1, 2].filter((lane) => !inTheWay(lane));
    // Needs a free lane, which `spawnWave` leaves in every row.
    const goal = free.toSorted((a, b) => worth(b, line - world.d + 12) - worth(a, line - world.d + 12))[0]!;
    if (goal === world.lane) return;
    const next = world.lane + Math.sign(goal - world.lane);
    if (!beside(next)) steer(world, goal - world.lane);
  };
}
