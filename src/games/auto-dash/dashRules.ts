/*
 * Holds the rules of a run and moves its world on in place. `step` cuts a frame into short parts,
 * and `step1` takes each through a fixed order: effects and timers, speed and distance, new road,
 * hazards, pickups and last the score. `steer` and `jump` are the inputs between steps. Whatever
 * should be heard outside is put down as an event by `emit`. Count-in and crash leave `step1`
 * early, so the round clock stands still in both.
 */
import { BONUS_S } from '../minigames/finalWindow';
import { easeLane, emit, knockSide, meets } from '../frames/road';
import { PH_COUNT, PH_OVER, PH_RUN, type Spray, changeLane, countIn, flies, inParts, lies, stands, throwBit, wordSlot } from '../frames/run';
import { H_HALF_LEN, H_HALF_W, K_HALF_LEN, K_HALF_W, placeFinal, prime, speedAt } from './dashCourse';
import {
  AIR_TIME,
  CHAI,
  COIN,
  type DashHazard,
  type DashPickup,
  type DashWorld,
  EV_BEAT,
  EV_CHAI,
  EV_COIN,
  EV_COMBO,
  EV_CRASH,
  EV_FIN,
  EV_FINISH,
  EV_GO,
  EV_HIT,
  EV_HOP,
  EV_JUMP,
  EV_LANE,
  EV_MAGNET,
  EV_NEAR,
  EV_SMASH,
  EV_STING,
  JUMP_TIME,
  LANE_TIME,
  MAGNET_TIME,
  POTHOLE,
  SHIELD_TIME,
  STRUCK_TIME,
  TAKEN_TIME,
  T_COIN,
  T_COMBO,
  T_HIT,
  T_NEAR,
  T_POWER,
  lifeOf,
} from './dashWorld';

/** One run of Auto Dash, from frame to frame. */

export const P_HALF_LEN = 1;
/**
 * In lanes, while the half length is in metres.
 */
export const P_HALF_W = 0.3;

const COIN_VALUE = 5;
const HOP_VALUE = 5;
const NEAR_VALUE = 10;
const NEAR_MIN_SPEED = 13;
const NEAR_WINDOW = 1.2;
const METRES_PER_POINT = 5;

const CHAI_BONUS_S = 5;

/** A bump brakes, holds, and lets go. */
const STOP_DECEL = 0.12;
const STOP_HOLD = 0.6;
const STOP_RESUME = 0.5;
/**
 * 1.22 s in all: braking until 0.12, standing until 0.72, then picking up speed.
 */
const STOPPED = STOP_DECEL + STOP_HOLD + STOP_RESUME;
/** After that nothing hurts for a moment. */
export const BLINK = 0.8;
/**
 * Both delays count in seconds from the last bump.
 */
const STING_DELAY = 0.18;
const FINISH_DELAY = 0.75;

/**
 * Seconds; at 32 m/s a part moves the auto about 1.07 m.
 */
const MAX_SUB = 1 / 30;

export function comboMult(combo: number): number {
  'worklet';
  if (combo >= 20) return 4;
  if (combo >= 10) return 3;
  return combo >= 5 ? 2 : 1;
}

export function airborne(world: DashWorld): boolean {
  'worklet';
  // `jumpT` is -1 on the ground. The hop protects only below `AIR_TIME`, while a new jump waits
  // until `JUMP_TIME` is over.
  return world.jumpT >= 0 && world.jumpT < AIR_TIME;
}

function addFloater(world: DashWorld, text: string, tone: number, big: boolean): number {
  'worklet';
  // One big word at a time: a new one takes down the last.
  if (big) for (const other of world.fl) if (other.big) other.on = false;
  const slot = wordSlot(world, world.fl);
  const floater = world.fl[slot]!;
  floater.on = true;
  floater.text = text;
  floater.tone = tone;
  floater.age = 0;
  floater.big = big;
  floater.x = 30 * world.flSide;
  return slot;
}

const SPARKLE: Spray = { speed: [60, 90], wide: 30, high: 16, life: [0.35, 0.25], size: [0.6, 0.6], lift: 1, rise: 30 };
const DEBRIS: Spray = { speed: [20, 40], wide: 30, high: 16, life: [0.6, 0.4], size: [0.7, 0.6], lift: 0.8, rise: 25 };

function burst(world: DashWorld, kind: number, wanted: number, height: number): void {
  'worklet';
  // A calm world gets a third, rounded up: 8 become 3.
  const count = world.calm ? Math.ceil(wanted / 3) : wanted;
  for (let i = 0; i < count; i++) {
    const bit = throwBit(world, world.pt, height, 1, kind === 1 ? DEBRIS : SPARKLE);
    if (!bit) return;
    bit.kind = kind;
  }
}

function updateFx(world: DashWorld, dt: number): void {
  'worklet';
  for (const bit of world.pt) {
    if (!flies(bit, dt)) continue;
    if (bit.kind === 1) {
      // Parts are at most 1/30 s long, so this factor stays above 0.93 and cannot turn the
      // direction round.
      bit.vx *= 1 - 2 * dt;
      bit.vy *= 1 - 1.5 * dt;
    } else {
      bit.vy -= 260 * dt;
    }
  }
  for (const floater of world.fl) {
    if (!floater.on) continue;
    floater.age += dt;
    if (floater.age >= lifeOf(floater)) floater.on = false;
  }
  if (world.popT < 1) world.popT += dt;
  // A full shake of 1 is gone after about 0.31 s.
  world.shake = Math.max(0, world.shake - 3.2 * dt);
}

function strike(world: DashWorld, hazard: DashHazard): void {
  'worklet';
  hazard.hit = true;
  hazard.hitT = 0;
  hazard.side = knockSide(hazard.lane, world.px);
}

/** True when it ended the run. */
function bump(world: DashWorld, hazard: DashHazard): boolean {
  'worklet';
  strike(world, hazard);
  world.hits++;
  world.combo = 0;
  world.lives = Math.max(0, world.lives - 1);
  if (!world.calm) world.shake = 1;
  burst(world, 1, 9, 40);
  // Starts the timer that `stopFactor` reads in a run that goes on, and `skid` in one that has
  // ended.
  world.crashT = 0;
  if (world.lives === 0) {
    world.phase = PH_OVER;
    world.invuln = 0;
    world.shield = 0;
    world.magnet = 0;
    emit(world, EV_CRASH);
    return true;
  }
  // Must outlast the stop, or the auto could be hit again while it stands: 1.22 + 0.8 = 2.02 s.
  world.invuln = STOPPED + BLINK;
  addFloater(world, 'BONK!  -1 life', T_HIT, true);
  emit(world, EV_HIT);
  return false;
}

function leaveBehind(world: DashWorld, hazard: DashHazard): void {
  'worklet';
  // Marks it as dealt with, so that it pays once.
  hazard.passed = true;
  const gap = Math.abs(world.px - hazard.lane);
  const clear = gap >= P_HALF_W + H_HALF_W[hazard.kind]!;
  // Jumping is not enough: who also changed lanes far enough to miss it gets no hop, but may still
  // earn a close call.
  if (hazard.jumped && !clear) {
    world.bonus += HOP_VALUE;
    world.hops++;
    addFloater(world, `Hop! +${HOP_VALUE}`, T_NEAR, false);
    emit(world, EV_HOP);
  } else if (clear && gap < 1.45 && world.v * world.mul >= NEAR_MIN_SPEED && world.clock - world.lastSteer < NEAR_WINDOW && world.invuln <= 0) {
    // Pays only beside the next lane, at 13 m/s or more with braking counted, within 1.2 s of a
    // lane change, and not in the protected time after a bump.
    world.bonus += NEAR_VALUE;
    world.near++;
    addFloater(world, `Close call! +${NEAR_VALUE}`, T_NEAR, false);
    emit(world, EV_NEAR);
  }
}

/** True when the run is over. */
function meetHazards(world: DashWorld, dt: number, before: number): boolean {
  'worklet';
  for (const hazard of world.hz) {
    const rel = hazard.z - world.d;
    if (!stands(hazard, rel, dt, STRUCK_TIME)) continue;
    const half = H_HALF_LEN[hazard.kind]!;
    // Gets the distance before and after the move, so something run through within one part can
    // still be met.
    if (meets(world.px - hazard.lane, P_HALF_W + H_HALF_W[hazard.kind]!, rel, hazard.z - before, half, P_HALF_LEN)) {
      if (hazard.kind === POTHOLE && airborne(world)) {
        // Only noted here; `leaveBehind` pays for it once the pothole lies behind.
        hazard.jumped = true;
      } else if (world.shield > 0) {
        strike(world, hazard);
        if (!world.calm) world.shake = 0.4;
        burst(world, 1, 6, 40);
        addFloater(world, 'SMASH!', T_POWER, false);
        emit(world, EV_SMASH);
        // Skips `leaveBehind`, so a smashed hazard does not pay as a close call too.
        continue;
      } else if (world.invuln <= 0) {
        // Stops at once when the last life is gone; `step1` then leaves out the pickups of this
        // part as well.
        if (bump(world, hazard)) return true;
        continue;
      }
    }
    if (rel + half < -P_HALF_LEN) leaveBehind(world, hazard);
  }
  return false;
}

function collect(world: DashWorld, pickup: DashPickup): void {
  'worklet';
  pickup.got = true;
  pickup.gotT = 0;
  if (pickup.kind === COIN) {
    world.combo++;
    world.maxCombo = Math.max(world.maxCombo, world.combo);
    // The combo has already gone up, so the fifth coin is the first to pay double, 10 points.
    const points = COIN_VALUE * comboMult(world.combo);
    world.bonus += points;
    world.coins++;
    world.popT = 0;
    const running = world.coinFl < 0 ? undefined : world.fl[world.coinFl];
    // A coin taken within 0.4 s joins the floater of the one before, so +5 becomes +10. The tone
    // is checked because another word may have taken the slot since.
    if (running?.on && running.tone === T_COIN && running.age < 0.4) {
      world.coinSum += points;
      running.text = `+${world.coinSum}`;
      // Set back to 0.12 s at most, so a sum that still grows does not fade.
      running.age = Math.min(running.age, 0.12);
    } else {
      world.coinSum = points;
      world.coinFl = addFloater(world, `+${points}`, T_COIN, false);
    }
    burst(world, 0, 8, 70);
    emit(world, EV_COIN);
    // Exact numbers, so each is called out once on the way up and not with every coin after it.
    if (world.combo === 5 || world.combo === 10 || world.combo === 20) {
      addFloater(world, `COMBO x${comboMult(world.combo)}!`, T_COMBO, true);
      emit(world, EV_COMBO);
    }
  } else if (pickup.fin) {
    // Asked before the kind, since the final chai is of kind `CHAI` too and would otherwise bring
    // a shield.
    world.clk += BONUS_S;
    world.finGot++;
    world.popT = 0;
    addFloater(world, `+${BONUS_S}s`, T_POWER, true);
    burst(world, 0, 14, 70);
    emit(world, EV_FIN);
  } else if (pickup.kind === CHAI) {
    world.clk += CHAI_BONUS_S;
    world.shield = SHIELD_TIME;
    addFloater(world, 'Chai! +5s & shield', T_POWER, true);
    burst(world, 0, 10, 70);
    emit(world, EV_CHAI);
  } else {
    world.magnet = MAGNET_TIME;
    addFloater(world, 'Coin magnet!', T_POWER, true);
    burst(world, 0, 10, 70);
    emit(world, EV_MAGNET);
  }
}

function meetPickups(world: DashWorld, dt: number, before: number): void {
  'worklet';
  // The part of the sideways distance a coin closes now: 0.2 at 1/60 s, and 1 at most so it does
  // not fly past.
  const pull = world.magnet > 0 ? Math.min(1, 12 * dt) : 0;
  for (const pickup of world.pk) {
    const rel = pickup.z - world.d;
    if (!lies(pickup, rel, dt, TAKEN_TIME)) continue;
    if (pickup.kind === COIN && rel > -1 && rel < 16) pickup.x += pull * (world.px - pickup.x);
    const half = K_HALF_LEN[pickup.kind]!;
    if (meets(world.px - pickup.x, P_HALF_W + K_HALF_W[pickup.kind]!, rel, pickup.z - before, half, P_HALF_LEN)) {
      collect(world, pickup);
    } else if (rel + half < -P_HALF_LEN) {
      pickup.passed = true;
      // Missing a chai or a magnet leaves the combo alone.
      if (pickup.kind === COIN) world.combo = 0;
    }
  }
}

function addUp(world: DashWorld): void {
  'worklet';
  // Added up afresh each time, so nothing counts twice: 137 m give 27 points on top of base and
  // bonus.
  world.score = world.base + Math.floor(world.d / METRES_PER_POINT) + world.bonus;
}

function skid(world: DashWorld, dt: number): void {
  'worklet';
  const before = world.crashT;
  world.crashT += dt;
  // True only in the part that crosses the delay, so the sting sounds once.
  if (before < STING_DELAY && world.crashT >= STING_DELAY) emit(world, EV_STING);
  world.mul = Math.max(0, 1 - world.crashT / STOP_DECEL);
  world.d += world.v * world.mul * dt;
  // `meetHazards` no longer runs after the end, so the struck hazards are timed on here.
  for (const hazard of world.hz) if (hazard.on && hazard.hit) hazard.hitT += dt;
  addUp(world);
  if (world.crashT < FINISH_DELAY || world.finished) return;
  world.finished = true;
  emit(world, EV_FINISH);
}

/** How much speed a bump leaves at this time after it. */
function stopFactor(since: number): number {
  'worklet';
  if (since < 0 || since >= STOPPED) return 1;
  if (since < STOP_DECEL) return 1 - since / STOP_DECEL;
  // Below 0 while the auto stands, hence the floor; 0.97 s after the bump, 0.25 / 0.5 gives half
  // speed.
  return Math.max(0, (since - STOP_DECEL - STOP_HOLD) / STOP_RESUME);
}

function step1(world: DashWorld, dt: number): void {
  'worklet';
  world.clock += dt;
  // Effects, lane changes and jumps stand before the phase checks, so they go on during the
  // count-in and after the end.
  updateFx(world, dt);
  easeLane(world, dt, LANE_TIME);
  if (world.jumpT >= 0) {
    world.jumpT += dt;
    if (world.jumpT >= JUMP_TIME) world.jumpT = -1;
  }
  if (world.phase === PH_COUNT) return countIn(world, dt, EV_BEAT, EV_GO);
  if (world.phase === PH_OVER) return skid(world, dt);

  world.runT += dt;
  if (world.crashT >= 0) world.crashT += dt;
  world.mul = stopFactor(world.crashT);
  if (world.crashT >= STOPPED) world.crashT = -1;
  world.v = speedAt(world.t0 + world.runT, world.level);
  // Kept for `meetHazards` and `meetPickups`, which need the place before the move.
  const before = world.d;
  world.d += world.v * world.mul * dt;
  world.invuln = Math.max(0, world.invuln - dt);
  world.shield = Math.max(0, world.shield - dt);
  world.magnet = Math.max(0, world.magnet - dt);
  // Comes after the move, so the road is filled up again from where the auto is now.
  prime(world);
  world.clk = Math.max(0, world.clk - dt);
  placeFinal(world);
  if (!meetHazards(world, dt, before)) meetPickups(world, dt, before);
  addUp(world);
}

/** Moves everything on by a frame, in seconds. */
export function step(world: DashWorld, rawDt: number): void {
  'worklet';
  inParts(world, rawDt, MAX_SUB, step1);
}

/** To the left when `dir` is below 0. True when the lane changed. */
export function steer(world: DashWorld, dir: number): boolean {
  'worklet';
  // The phase is asked first, so the lane stays as it is after the end; during the count-in
  // steering works.
  if (world.phase === PH_OVER || !changeLane(world, dir)) return false;
  emit(world, EV_LANE);
  return true;
}

export function jump(world: DashWorld): boolean {
  'worklet';
  // Unlike steering, a jump needs the running phase, and there is no second one in the air.
  if (world.phase !== PH_RUN || world.jumpT >= 0) return false;
  world.jumpT = 0;
  emit(world, EV_JUMP);
  return true;
}
