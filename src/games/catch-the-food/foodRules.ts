/*
 * Moves one round on and answers the player's hands, all by changing a single FoodWorld in place.
 * A frame is cut into short parts; each part ages the effects, eases the lane and then counts in,
 * runs or rolls out, depending on the phase. While running, the body and speed move first, then
 * the street is laid, and then obstacles, food and powers are met, in that order. Steering,
 * jumping and sliding come in between frames and set fields that the next part picks up. What
 * happened leaves as events, callouts and small words for others to show.
 */
import { easeLane, emit, knockSide, meets } from '../frames/road';
import { PH_COUNT, PH_OVER, PH_RUN, type Spray, changeLane, countIn, flies, inParts, lies, stands, throwBit, wordSlot } from '../frames/run';
import { BONUS_S } from '../minigames/finalWindow';
import { COMBO_CALLS, COMBO_STEPS, NEAR_CALLS, POWER_CALLS } from './foodCalls';
import { placeFinal, prime, speedAt } from './foodCourse';
import {
  BANNER,
  BANNER_LIFE,
  BARRIER,
  BIRYANI,
  CHAI,
  COMBO_WINDOW,
  type Callout,
  EV_BEAT,
  EV_BUMP,
  EV_CATCH,
  EV_CAUGHT,
  EV_COMBO,
  EV_ESCAPE,
  EV_FIN,
  EV_FINISH,
  EV_GO,
  EV_GOLD,
  EV_JUMP,
  EV_LAND,
  EV_LANE,
  EV_NEAR,
  EV_POWER,
  EV_SHIELD,
  EV_SLIDE,
  EV_STING,
  EV_STUMBLE,
  EV_TIME,
  F_HALF_LEN,
  F_HALF_W,
  type FoodItem,
  type FoodObstacle,
  type FoodPower,
  type FoodWorld,
  GOLD_TICKET,
  GRAV,
  LANE_TIME,
  MAGNET_LANES,
  MAGNET_REACH,
  MAGNET_TIME,
  M_CAUGHT,
  M_COOL,
  M_HUNGRY,
  M_NONE,
  M_SCARED,
  M_STAR,
  M_SURPRISED,
  O_HALF_LEN,
  O_HALF_W,
  POP_LIFE,
  PR_COMBO,
  PR_FOOD,
  PR_GOLD,
  PR_HIT,
  PUDDLE,
  PU_MAGNET,
  PU_SHIELD,
  P_HALF_LEN,
  P_HALF_W,
  SLIDE_TIME,
  SPARKS,
  STARS,
  STRUCK_TIME,
  TAKEN_TIME,
  TICKET,
  TURBO_TIME,
  T_COMBO,
  T_COOL,
  T_GOLD,
  T_HIT,
  T_NEAR,
  T_POWER,
} from './foodWorld';

/** One run of Catch the Food, from frame to frame. */

/** By the kind of food; the intro shows them. */
export const FOOD_VALUE = [1, 2, 2, 2, 2, 3, 5, 4, 8, 1] as const;
/**
 * Distance counts towards the score in whole steps: 57 metres give 5 points.
 */
const METRES_PER_POINT = 10;
/**
 * Comes on top of its 5 points. The callout in cheer has this figure written out, so the two must
 * change together.
 */
const BIRYANI_BONUS_S = 5;

/**
 * A jump peaks at JUMP_V² / (2 * GRAV), which has to stay above JUMP_CLEAR or no barrier could be
 * leapt.
 */
const JUMP_V = 6.06;
/** A jump that was asked for this long before landing still counts. */
const JUMP_BUFFER = 0.14;
export const JUMP_CLEAR = 0.55;
/** A swipe down in the air pulls the board to the ground. */
const DIVE_V = -9;
/**
 * How far the runner's height may be from the food's, up or down. Powers use it as the greatest
 * height at which they can be taken.
 */
const FOOD_REACH = 0.55;

export const INVULN_TIME = 1.4;
/**
 * Shorter than after a trip, as the skater doesn't lose speed here.
 */
const SAVED_TIME = 0.5;
const STUMBLE_SLOW = 1;
const STING_DELAY = 0.22;
const FINISH_DELAY = 1.2;
/**
 * Passing close counts only this soon after steering; otherwise just staying in the next lane
 * would earn it.
 */
const NEAR_WINDOW = 0.9;
const CALLOUT_GAP = 1.4;
/**
 * A callout that has waited longer than this is dropped, as it would speak of something long past.
 */
const BANNER_WAIT = 1.2;

/**
 * Longer frames are split, so that movement hardly depends on the frame rate.
 */
const MAX_SUB = 1 / 60;

/**
 * A combo of 4 gives 1, 5 gives 2, 12 gives 3 and 24 or more gives 4. The highest step has to be
 * asked first.
 */
export function comboMult(combo: number): number {
  'worklet';
  if (combo >= 24) return 4;
  if (combo >= 12) return 3;
  return combo >= 5 ? 2 : 1;
}

export function isGolden(kind: number): boolean {
  'worklet';
  return kind === BIRYANI || kind === GOLD_TICKET;
}

/**
 * The speed matters too: right after take-off the height is still 0, and a second jump in that
 * moment must not count as one from the ground.
 */
export function airborne(world: FoodWorld): boolean {
  'worklet';
  return world.h > 0 || world.vh > 0;
}

/**
 * slideT counts up from 0 while sliding and is -1 otherwise.
 */
export function sliding(world: FoodWorld): boolean {
  'worklet';
  return world.slideT >= 0 && !airborne(world);
}

function show(callout: Callout, text: string, tone: number, mood: number, pri: number, food: number): void {
  'worklet';
  callout.on = true;
  callout.text = text;
  callout.tone = tone;
  callout.mood = mood;
  callout.pri = pri;
  callout.food = food;
  callout.age = 0;
  callout.wait = 0;
}

function addCallout(world: FoodWorld, text: string, tone: number, mood: number, pri: number, food = -1): void {
  'worklet';
  const { bn, bq } = world;
  // An equal or higher priority replaces what is showing, which is then lost and not queued. A
  // lower one tries the single waiting place by the same rule, or is dropped.
  if (!bn.on || pri >= bn.pri) show(bn, text, tone, mood, pri, food);
  else if (!bq.on || pri >= bq.pri) show(bq, text, tone, mood, pri, food);
}

function addPop(world: FoodWorld, text: string, food: number): number {
  'worklet';
  const slot = wordSlot(world, world.fl);
  // The next bite must not count on in another word.
  if (slot === world.foodFl) world.foodFl = -1;
  const pop = world.fl[slot]!;
  pop.on = true;
  pop.text = text;
  pop.age = 0;
  pop.x = world.flSide;
  pop.food = food;
  return slot;
}

const SPRAY: Spray = { speed: [0.5, 0.8], wide: 24, high: 14, life: [0.35, 0.3], size: [0.6, 0.7], lift: 1, rise: 40 };

function burst(world: FoodWorld, color: number, wanted: number, height: number, speed: number): void {
  'worklet';
  // A third of the bits when calm, rounded up: 14 become 5.
  const count = world.calm ? Math.ceil(wanted / 3) : wanted;
  for (let i = 0; i < count; i++) {
    const bit = throwBit(world, world.pt, height, speed, SPRAY);
    if (!bit) return;
    bit.color = color;
  }
}

function updateFx(world: FoodWorld, dt: number): void {
  'worklet';
  for (const bit of world.pt) if (flies(bit, dt)) bit.vy -= 300 * dt;
  for (const pop of world.fl) {
    if (!pop.on) continue;
    pop.age += dt;
    if (pop.age >= POP_LIFE) pop.on = false;
  }
  const { bn, bq } = world;
  if (bn.on) {
    bn.age += dt;
    if (bn.age >= BANNER_LIFE) bn.on = false;
  }
  // Comes after the shown callout has aged, so the waiting one can take over in the very part in
  // which the other ends.
  if (bq.on) {
    bq.wait += dt;
    if (bq.wait > BANNER_WAIT) {
      bq.on = false;
    } else if (!bn.on) {
      show(bn, bq.text, bq.tone, bq.mood, bq.pri, bq.food);
      bq.on = false;
    }
  }
  if (world.popT < 1) world.popT += dt;
  // A full shake of 1 fades within about 0.31 s, a full punch within 0.25 s.
  world.shake = Math.max(0, world.shake - 3.2 * dt);
  world.punch = Math.max(0, world.punch - 4 * dt);
  world.landT = Math.max(0, world.landT - dt);
}

function endCombo(world: FoodWorld): void {
  'worklet';
  world.combo = 0;
  world.comboT = 0;
  // Starting over here lets the same combo calls come again in the next combo.
  world.comboStep = 0;
}

function strike(world: FoodWorld, obstacle: FoodObstacle, shake: number): void {
  'worklet';
  obstacle.hit = true;
  obstacle.hitT = 0;
  obstacle.side = knockSide(obstacle.lane, world.px);
  if (!world.calm) world.shake = shake;
}

/** The first trip sets the uncle off; the next one while he runs ends the run, and answers true. */
function stumble(world: FoodWorld, obstacle: FoodObstacle): boolean {
  'worklet';
  strike(world, obstacle, 1);
  world.hits++;
  endCombo(world);
  burst(world, STARS, 8, 40, 90);
  // A trip breaks off a slide and also one that was waiting for the landing.
  world.slideT = -1;
  world.slideQ = false;
  if (world.chaseT > 0) {
    world.phase = PH_OVER;
    world.overT = 0;
    world.invuln = 0;
    addCallout(world, 'Uncle got you!', T_HIT, M_CAUGHT, PR_HIT);
    emit(world, EV_CAUGHT);
    return true;
  }
  // Set only after the check above, or the very first trip would already find the uncle running.
  world.chaseT = world.chaseMax;
  world.invuln = INVULN_TIME;
  // From 0 on, runOn lets the speed recover; -1 means no slowing.
  world.slowT = 0;
  addCallout(world, "Uncle's catching up!", T_HIT, M_SCARED, PR_HIT);
  emit(world, EV_STUMBLE);
  return false;
}

/**
 * Costs the shield and nothing else: combo, speed and chase stay as they are.
 */
function shieldSave(world: FoodWorld, obstacle: FoodObstacle): void {
  'worklet';
  strike(world, obstacle, 0.4);
  world.shield = false;
  world.invuln = SAVED_TIME;
  burst(world, SPARKS, 10, 50, 120);
  addCallout(world, 'Shield saved you!', T_POWER, M_COOL, PR_GOLD);
  emit(world, EV_SHIELD);
}

/**
 * A cart gets through all three and answers false, so the only ways past it are another lane,
 * grace or turbo.
 */
function clears(world: FoodWorld, kind: number): boolean {
  'worklet';
  if (kind === BARRIER) return world.h >= JUMP_CLEAR;
  if (kind === PUDDLE) return airborne(world);
  return kind === BANNER && sliding(world);
}

function leaveBehind(world: FoodWorld, obstacle: FoodObstacle): void {
  'worklet';
  obstacle.passed = true;
  if (obstacle.cleared) {
    // Jumped over or slid under: this counts as a dodge and never as a close call too.
    world.dodges++;
    return;
  }
  const gap = Math.abs(world.px - obstacle.lane);
  // Close means beside the obstacle without touching widths, but under 1.3 lanes away. Skaters who
  // can't trip at the moment earn nothing.
  if (gap < P_HALF_W + O_HALF_W[obstacle.kind]! || gap >= 1.3 || world.clock - world.lastSteer >= NEAR_WINDOW || world.invuln > 0 || world.turboT > 0) return;
  world.near++;
  emit(world, EV_NEAR);
  // The close call is already counted and heard; only the words are held back when they would come
  // too often.
  if (world.clock - world.calloutT <= CALLOUT_GAP) return;
  addCallout(world, NEAR_CALLS[world.near % NEAR_CALLS.length]!, T_NEAR, M_SURPRISED, PR_FOOD);
  world.calloutT = world.clock;
}

/** True when the run is over. */
function meetObstacles(world: FoodWorld, dt: number, before: number): boolean {
  'worklet';
  // `before` is the distance before this part, so the check covers the whole way moved and not
  // just its end.
  for (const obstacle of world.ob) {
    const rel = obstacle.z - world.d;
    if (!stands(obstacle, rel, dt, STRUCK_TIME)) continue;
    const half = O_HALF_LEN[obstacle.kind]!;
    if (meets(world.px - obstacle.lane, P_HALF_W + O_HALF_W[obstacle.kind]!, rel, obstacle.z - before, half, P_HALF_LEN)) {
      if (clears(world, obstacle.kind)) {
        // Only noted here; the dodge is counted once the obstacle lies behind.
        obstacle.cleared = true;
      } else if (world.invuln <= 0 && world.turboT <= 0) {
        if (world.shield) shieldSave(world, obstacle);
        else if (stumble(world, obstacle)) return true;
        // Skips leaveBehind, so an obstacle that was just struck counts neither as a dodge nor as
        // a close call.
        continue;
      }
    }
    if (rel + half < -P_HALF_LEN) leaveBehind(world, obstacle);
  }
  return false;
}

/**
 * At most one callout for a bite, the rarest reason first. Expects eat to have counted the bite
 * already.
 */
function cheer(world: FoodWorld, kind: number): void {
  'worklet';
  const { comboStep } = world;
  if (isGolden(kind)) {
    world.golds++;
    if (!world.calm) world.punch = 1;
    addCallout(world, kind === BIRYANI ? 'Golden biryani! +5s' : 'Golden tickets!', T_GOLD, M_NONE, PR_GOLD, kind);
    emit(world, EV_GOLD);
    // Golden tickets give points alone; the extra time below is for biryani.
    if (kind !== BIRYANI) return;
    world.clk += BIRYANI_BONUS_S;
    addPop(world, `+${BIRYANI_BONUS_S}s`, BIRYANI);
    emit(world, EV_TIME);
  } else if (kind === TICKET && world.tickets === 1) {
    addCallout(world, 'Movie night unlocked!', T_COMBO, M_HUNGRY, PR_COMBO, TICKET);
  } else if (comboStep < COMBO_STEPS.length && world.combo >= COMBO_STEPS[comboStep]!) {
    // A step that was reached with a golden bite isn't lost: comboStep stays, and a later bite
    // still finds the combo at or above it.
    addCallout(world, `${COMBO_CALLS[comboStep]!}  x${comboMult(world.combo)}`, T_COMBO, M_STAR, PR_COMBO);
    world.comboStep++;
    if (!world.calm) world.punch = 0.6;
    emit(world, EV_COMBO);
  } else if (world.caught === 1) {
    addCallout(world, 'Hungry much?', T_COOL, M_HUNGRY, PR_FOOD);
  }
}

function eat(world: FoodWorld, food: FoodItem): void {
  'worklet';
  const { kind } = food;
  food.got = true;
  food.gotT = 0;
  world.popT = 0;
  // Food of the final stretch gives time only and leaves before points, counts and combo.
  if (food.fin) {
    world.clk += BONUS_S;
    world.finGot++;
    burst(world, CHAI, 14, 60 + 50 * food.y, 150);
    if (!world.calm) world.punch = 0.6;
    addPop(world, `+${BONUS_S}s`, CHAI);
    emit(world, EV_FIN);
    return;
  }
  // Any time left on the combo carries it on; otherwise this bite is the first of a new one.
  world.combo = world.comboT > 0 ? world.combo + 1 : 1;
  world.comboT = COMBO_WINDOW;
  world.maxCombo = Math.max(world.maxCombo, world.combo);
  // The bite itself already counts in the combo, so the fifth fries in a row give 2 * 2 = 4.
  const gain = FOOD_VALUE[kind]! * comboMult(world.combo);
  world.points += gain;
  world.caught++;
  world.counts[kind] = world.counts[kind]! + 1;
  if (kind === TICKET || kind === GOLD_TICKET) world.tickets++;
  burst(world, kind, isGolden(kind) ? 14 : 7, 60 + 50 * food.y, isGolden(kind) ? 150 : 110);
  emit(world, EV_CATCH + kind);

  // -1 means the last word's slot has been taken over by another word.
  const sum = world.foodFl < 0 ? undefined : world.fl[world.foodFl];
  if (sum?.on && sum.age < 0.3) {
    world.foodSum += gain;
    sum.text = `+${world.foodSum}`;
    // Makes the word younger again, so a quick row of bites keeps adding to it, but an age below
    // 0.08 isn't raised.
    sum.age = Math.min(sum.age, 0.08);
    sum.food = kind;
  } else {
    world.foodSum = gain;
    world.foodFl = addPop(world, `+${gain}`, kind);
  }
  cheer(world, kind);
}

function meetFood(world: FoodWorld, dt: number, before: number): void {
  'worklet';
  for (const food of world.fd) {
    const rel = food.z - world.d;
    if (!lies(food, rel, dt, TAKEN_TIME)) continue;
    const gap = world.px - food.lane;
    const relBefore = food.z - before;
    const reached = Math.abs(world.h - food.y) <= FOOD_REACH && meets(gap, P_HALF_W + F_HALF_W, rel, relBefore, F_HALF_LEN, P_HALF_LEN);
    // The magnet ignores height and reaches sideways and ahead. The last condition keeps it from
    // pulling back food that was already behind.
    const pulled = world.magnetT > 0 && Math.abs(gap) <= MAGNET_LANES && rel - F_HALF_LEN <= P_HALF_LEN + MAGNET_REACH && relBefore + F_HALF_LEN >= -P_HALF_LEN;
    if (reached || pulled) eat(world, food);
    else if (rel + F_HALF_LEN < -P_HALF_LEN) food.passed = true;
  }
}

function grabPower(world: FoodWorld, power: FoodPower): void {
  'worklet';
  power.got = true;
  power.gotT = 0;
  world.powers++;
  // A second magnet or turbo fills its time up again and doesn't add to it.
  if (power.kind === PU_MAGNET) world.magnetT = MAGNET_TIME;
  else if (power.kind === PU_SHIELD) world.shield = true;
  else world.turboT = TURBO_TIME;
  burst(world, SPARKS, 9, 50, 120);
  addCallout(world, POWER_CALLS[power.kind]!, T_POWER, M_COOL, PR_GOLD);
  emit(world, EV_POWER + power.kind);
}

function meetPowers(world: FoodWorld, dt: number, before: number): void {
  'worklet';
  for (const power of world.pu) {
    const rel = power.z - world.d;
    if (!lies(power, rel, dt, TAKEN_TIME)) continue;
    // Powers are taken near the ground only, and the magnet doesn't pull them.
    if (world.h <= FOOD_REACH && meets(world.px - power.lane, P_HALF_W + F_HALF_W, rel, power.z - before, F_HALF_LEN, P_HALF_LEN)) grabPower(world, power);
    else if (rel + F_HALF_LEN < -P_HALF_LEN) power.passed = true;
  }
}

function takeOff(world: FoodWorld): void {
  'worklet';
  world.slideT = -1;
  // Taking off uses up both wishes, so neither can fire again at the next landing.
  world.slideQ = false;
  world.jumpBuf = 0;
  world.vh = JUMP_V;
  world.h = 0;
  emit(world, EV_JUMP);
}

function startSlide(world: FoodWorld): void {
  'worklet';
  world.slideT = 0;
  world.slideQ = false;
  emit(world, EV_SLIDE);
}

function updateBody(world: FoodWorld, dt: number): void {
  'worklet';
  if (airborne(world)) {
    // Uses the speed from before this part together with the fall within it, so the speed must be
    // lowered afterwards.
    world.h += world.vh * dt - 0.5 * GRAV * dt * dt;
    world.vh -= GRAV * dt;
    if (world.h <= 0) {
      world.h = 0;
      world.vh = 0;
      if (!world.calm) world.landT = 0.16;
      emit(world, EV_LAND);
      // A jump that was asked for goes before a waiting slide, and takeOff drops that slide.
      if (world.jumpBuf > 0) takeOff(world);
      else if (world.slideQ) startSlide(world);
    }
  }
  world.jumpBuf = Math.max(0, world.jumpBuf - dt);
  if (world.slideT < 0) return;
  world.slideT += dt;
  if (world.slideT >= SLIDE_TIME) world.slideT = -1;
}

function addUp(world: FoodWorld): void {
  'worklet';
  // Worked out anew each time, never added to: 12 points and 87 metres make 20.
  world.score = world.points + Math.floor(world.d / METRES_PER_POINT);
}

function rollOut(world: FoodWorld, dt: number): void {
  'worklet';
  const before = world.overT;
  world.overT += dt;
  // True only in the part that crosses the delay, so the sting is heard once.
  if (before < STING_DELAY && world.overT >= STING_DELAY) emit(world, EV_STING);
  // The skater rolls to a stop within 0.25 s.
  world.mul = Math.max(0, 1 - world.overT / 0.25);
  world.d += world.v * world.mul * dt;
  if (airborne(world)) {
    world.vh -= GRAV * dt;
    world.h = Math.max(0, world.h + world.vh * dt);
    if (world.h === 0) world.vh = 0;
  }
  // Obstacles are no longer met after the end, so the struck ones must be kept moving here.
  for (const obstacle of world.ob) if (obstacle.on && obstacle.hit) obstacle.hitT += dt;
  addUp(world);
  if (world.overT < FINISH_DELAY || world.finished) return;
  world.finished = true;
  emit(world, EV_FINISH);
}

function runOn(world: FoodWorld, dt: number): void {
  'worklet';
  world.runT += dt;
  updateBody(world, dt);
  world.mul = 1;
  if (world.slowT >= 0) {
    world.slowT += dt;
    // Starts at 45% of the speed, is at 72.5% after half a second and back in full after one.
    world.mul = 0.45 + 0.55 * Math.min(1, world.slowT / STUMBLE_SLOW);
    if (world.slowT >= STUMBLE_SLOW) world.slowT = -1;
  }
  world.v = speedAt(world.runT, world.level);
  const before = world.d;
  const speed = world.v * world.mul;
  world.d += speed * dt;
  // The stride quickens with speed: 0.5 up to a speed of 11, 0.625 at 21, and no more than 0.78
  // from 33.4 on.
  world.anim += dt * Math.min(0.78, Math.max(0.5, 0.5 + (speed - 11) * 0.0125));
  // Timers run down before anything is met, so one that is set by a meeting in this part starts
  // with its full time.
  world.invuln = Math.max(0, world.invuln - dt);
  world.magnetT = Math.max(0, world.magnetT - dt);
  world.turboT = Math.max(0, world.turboT - dt);
  if (world.chaseT > 0) {
    world.chaseT = Math.max(0, world.chaseT - dt);
    if (world.chaseT === 0) {
      addCallout(world, 'Shook him off!', T_COOL, M_COOL, PR_GOLD);
      emit(world, EV_ESCAPE);
    }
  }
  if (world.comboT > 0) {
    world.comboT = Math.max(0, world.comboT - dt);
    if (world.comboT === 0) endCombo(world);
  }
  prime(world);
  world.clk = Math.max(0, world.clk - dt);
  placeFinal(world);
  // A trip that ends the run also keeps food and powers at the same spot from being taken.
  if (!meetObstacles(world, dt, before)) {
    meetFood(world, dt, before);
    meetPowers(world, dt, before);
  }
  addUp(world);
}

function step1(world: FoodWorld, dt: number): void {
  'worklet';
  world.clock += dt;
  // Runs in each phase, so words and bits also fade after the end.
  updateFx(world, dt);
  easeLane(world, dt, LANE_TIME);
  if (world.phase === PH_COUNT) countIn(world, dt, EV_BEAT, EV_GO);
  else if (world.phase === PH_OVER) rollOut(world, dt);
  else runOn(world, dt);
}

/** Moves everything on by a frame, in seconds. */
export function step(world: FoodWorld, rawDt: number): void {
  'worklet';
  inParts(world, rawDt, MAX_SUB, step1);
}

/** To the left when `dir` is below 0. True when a lane change began. */
export function steer(world: FoodWorld, dir: number): boolean {
  'worklet';
  // Lanes may be changed during the count, unlike jumping and sliding, which wait for the run.
  if (world.phase === PH_OVER) return false;
  const changes = changeLane(world, dir);
  emit(world, changes ? EV_LANE : EV_BUMP);
  return changes;
}

/** True when the runner took off. Asked for just before landing, it comes with the landing. */
export function jump(world: FoodWorld): boolean {
  'worklet';
  if (world.phase !== PH_RUN) return false;
  if (!airborne(world)) {
    takeOff(world);
    return true;
  }
  const { h, vh } = world;
  // The time left until the ground, from h + vh * t - GRAV * t² / 2 = 0. Only asked when falling;
  // on the way up a second tap is ignored.
  if (vh < 0 && (vh + Math.sqrt(vh * vh + 2 * GRAV * h)) / GRAV <= JUMP_BUFFER) world.jumpBuf = JUMP_BUFFER;
  return false;
}

/** On the ground it starts anew; in the air it hurries down and slides there. */
export function slide(world: FoodWorld): void {
  'worklet';
  if (world.phase !== PH_RUN) return;
  if (!airborne(world)) {
    startSlide(world);
    return;
  }
  world.slideQ = true;
  // Rising at 3 turns into falling at 9, while a fall that is already faster keeps its speed.
  world.vh = Math.min(world.vh, DIVE_V);
}
