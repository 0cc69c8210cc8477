import { draw } from '../frames/road';
import type { MiniDifficulty } from '../minigames/miniGames';
import { SPAWN_W, SP_NONE } from './snacks';

/**
 * One run in the jar. It lives on the frame thread. The jar is 1 wide and `JAR_H` deep, y grows downwards;
 * times are seconds. Lists that belong to bodies go by their place, which changes when another one goes; `uid` stays.
 */

export const STEP = 1 / 120;
export const MAX_STEPS = 6;
/** Right after a lost run the world moves this slowly for a moment. */
export const SLOWMO = 0.3;
export const SLOWMO_T = 0.5;
export const PH_PLAY = 0;
export const PH_OVER = 1;
export const STING_DELAY = 0.6;
export const FINISH_DELAY = 1.2;

export const JAR_H = 1.35;
export const LINE_Y = 0.24;
/** On hard there is less room below it. */
const HARD_LINE_Y = 0.44;
/** Younger ones may still be falling through the line. */
export const SETTLE_AGE = 1;
export const DANGER_LIMIT = 3;
export const FULL_N = 60;

export const MAX_BODIES = 72;
/** Contacts kept for each body. */
export const CMAX = 8;
export const MAX_MERGES = 16;
export const MAX_SPECIALS = 8;
export const MAX_EVENTS = 48;
export const MAX_PARTICLES = 60;
export const MAX_GHOSTS = 6;
export const MAX_FLOATERS = 6;
export const MAX_TRACE = 40;

export const EV_DROP = 1;
export const EV_SWAP = 2;
export const EV_BOUNCE = 3;
export const EV_COMBO = 4;
export const EV_MEGA = 5;
export const EV_METER = 6;
export const EV_EARN = 7;
export const EV_BEST = 8;
export const EV_BOMB = 9;
export const EV_WILD = 10;
export const EV_POPPED = 11;
export const EV_SHAKE = 12;
export const EV_TILT = 13;
export const EV_DANGER = 14;
export const EV_TICK = 15;
export const EV_OVER = 16;
export const EV_STING = 17;
export const EV_FINISH = 18;
/** And the class of who landed. */
export const EV_LAND = 20;
/** And the snack that was made. */
export const EV_MERGE = 30;

export interface SquishWorld {
  seed: number;
  rng: number;
  level: MiniDifficulty;
  calm: boolean;
  phase: number;
  t: number;
  /** Time that waits for the next tick. */
  acc: number;
  tk: number;

  /** How many bodies there are. */
  n: number;
  x: number[];
  y: number[];
  /** Where they were a tick ago. */
  ox: number[];
  oy: number[];
  vx: number[];
  vy: number[];
  tier: number[];
  age: number[];
  /** Squashed flat above 0, stretched below; and how fast that changes. */
  sq: number[];
  sqv: number[];
  uid: number[];
  /** For how long it has been still. */
  sl: number[];
  /** What is left of its birth from a merge, and of its joy. */
  bt: number[];
  hp: number[];
  /** One of its kind is close. */
  nm: number[];
  ld: number[];
  /** Contacts: how many, towards what, how deep the dent. */
  cN: number[];
  cX: number[];
  cY: number[];
  cD: number[];
  nextUid: number;
  awake: number;

  aimX: number;
  cur: number;
  next: number;
  /** Until the next throw. */
  cool: number;
  drops: number;
  maxSpawn: number;
  dangerLimit: number;
  score: number;
  /** To beat; 0 when there is none. */
  best: number;
  bestSeen: boolean;
  combo: number;
  maxCombo: number;
  comboT: number;
  merges: number;
  topTier: number;
  /** Seconds over the line. */
  dangerT: number;
  dangerOn: boolean;
  full: boolean;
  lastTick: number;
  /** Since the run was lost. */
  overT: number;
  stung: boolean;
  finished: boolean;
  popEarned: boolean;
  popReady: boolean;
  shakeEarned: boolean;
  shakeReady: boolean;
  tiltEarned: boolean;
  tiltReady: boolean;
  tiltT: number;

  /** Pairs that merge in this tick. */
  mi: number[];
  mj: number[];
  mN: number;

  /** Crumbs that fly. */
  pn: number;
  px: number[];
  py: number[];
  pvx: number[];
  pvy: number[];
  pl: number[];
  pc: number[];
  /** Where two became one. */
  gn: number;
  gax: number[];
  gay: number[];
  gbx: number[];
  gby: number[];
  gt: number[];
  gtier: number[];
  /** Points that rise. */
  fl: number;
  fx: number[];
  fy: number[];
  fv: number[];
  fc: number[];
  ft: number[];
  flash: number;
  flashTier: number;
  quake: number;

  ev: number[];
  evN: number;

  /** From straight down, towards the right wall. */
  aimA: number;
  /** 1 while it is a throw in flight. */
  sh: number[];
  spc: number[];
  /** A finger is on the jar. */
  aiming: boolean;
  /** What the next throw will be. */
  special: number;
  bombs: number;
  wilds: number;
  swaps: number;
  meter: number;
  meterN: number;

  /** Specials that touched something in this tick: who, and whom (-1 is the floor). */
  sA: number[];
  sB: number[];
  sN: number;

  /** Where the next throw will go. */
  trN: number;
  trX: number[];
  trY: number[];
  trHit: number;
  trEx: number;
  trEy: number;
  blX: number;
  blY: number;
  blT: number;
  shots: number;
  blasts: number;
  mSeq: number;
  mX: number;
  mY: number;
  mTier: number;
}

/** From 0 up to 1. */
export function nextRandom(w: SquishWorld): number {
  'worklet';
  const drawn = draw(w);
  w.rng |= 0;
  return drawn;
}

/** Small ones first; larger ones join in as the run goes on. */
export function rollTier(w: SquishWorld): number {
  'worklet';
  const weights = SPAWN_W[w.level];
  const highest = Math.min(w.maxSpawn, w.drops < 5 ? 2 : w.drops < 14 ? 3 : 4);
  let total = 0;
  for (let i = 0; i <= highest; i++) total += weights[i]!;
  let u = nextRandom(w) * total;
  for (let i = 0; i <= highest; i++) {
    u -= weights[i]!;
    if (u < 0) return i;
  }
  return 0;
}

/** Nobody may stay over it. */
export function lineOf({ level }: SquishWorld): number {
  'worklet';
  return level === 'hard' ? HARD_LINE_Y : LINE_Y;
}

export function makeWorld(seed: number, level: MiniDifficulty = 'normal', calm = false): SquishWorld {
  'worklet';
  const zeros = (length: number): number[] => {
    const list: number[] = [];
    for (let i = 0; i < length; i++) list.push(0);
    return list;
  };
  const bodies = () => zeros(MAX_BODIES);
  const w: SquishWorld = {
    seed,
    rng: seed | 0,
    level,
    calm,
    phase: PH_PLAY,
    t: 0,
    acc: 0,
    tk: 0,
    n: 0,
    x: bodies(),
    y: bodies(),
    ox: bodies(),
    oy: bodies(),
    vx: bodies(),
    vy: bodies(),
    tier: bodies(),
    age: bodies(),
    sq: bodies(),
    sqv: bodies(),
    uid: bodies(),
    sl: bodies(),
    bt: bodies(),
    hp: bodies(),
    nm: bodies(),
    ld: bodies(),
    cN: bodies(),
    cX: zeros(MAX_BODIES * CMAX),
    cY: zeros(MAX_BODIES * CMAX),
    cD: zeros(MAX_BODIES * CMAX),
    nextUid: 1,
    awake: 0,
    aimX: 0.5,
    cur: 0,
    next: 0,
    cool: 0,
    drops: 0,
    maxSpawn: level === 'easy' ? 3 : 4,
    dangerLimit: level === 'hard' ? 2.2 : DANGER_LIMIT,
    score: 0,
    best: 0,
    bestSeen: false,
    combo: 0,
    maxCombo: 0,
    comboT: 0,
    merges: 0,
    topTier: 0,
    dangerT: 0,
    dangerOn: false,
    full: false,
    lastTick: 0,
    overT: 0,
    stung: false,
    finished: false,
    popEarned: false,
    popReady: false,
    shakeEarned: false,
    shakeReady: false,
    tiltEarned: false,
    tiltReady: false,
    tiltT: 0,
    mi: bodies(),
    mj: bodies(),
    mN: 0,
    pn: 0,
    px: zeros(MAX_PARTICLES),
    py: zeros(MAX_PARTICLES),
    pvx: zeros(MAX_PARTICLES),
    pvy: zeros(MAX_PARTICLES),
    pl: zeros(MAX_PARTICLES),
    pc: zeros(MAX_PARTICLES),
    gn: 0,
    gax: zeros(MAX_GHOSTS),
    gay: zeros(MAX_GHOSTS),
    gbx: zeros(MAX_GHOSTS),
    gby: zeros(MAX_GHOSTS),
    gt: zeros(MAX_GHOSTS),
    gtier: zeros(MAX_GHOSTS),
    fl: 0,
    fx: zeros(MAX_FLOATERS),
    fy: zeros(MAX_FLOATERS),
    fv: zeros(MAX_FLOATERS),
    fc: zeros(MAX_FLOATERS),
    ft: zeros(MAX_FLOATERS),
    flash: 0,
    flashTier: 0,
    quake: 0,
    ev: zeros(MAX_EVENTS),
    evN: 0,
    aimA: 0,
    sh: bodies(),
    spc: bodies(),
    aiming: false,
    special: SP_NONE,
    bombs: 0,
    wilds: 0,
    swaps: 1,
    meter: 0,
    meterN: 0,
    sA: bodies(),
    sB: bodies(),
    sN: 0,
    trN: 0,
    trX: zeros(MAX_TRACE),
    trY: zeros(MAX_TRACE),
    trHit: -1,
    trEx: 0.5,
    trEy: 0,
    blX: 0,
    blY: 0,
    blT: 0,
    shots: 0,
    blasts: 0,
    mSeq: 0,
    mX: 0,
    mY: 0,
    mTier: 0,
  };
  w.cur = rollTier(w);
  w.next = rollTier(w);
  return w;
}

/** Its place, or -1 when the jar is full. */
export function addBody(w: SquishWorld, tier: number, x: number, y: number, vx = 0, vy = 0): number {
  'worklet';
  if (w.n >= MAX_BODIES) return -1;
  const i = w.n++;
  w.x[i] = w.ox[i] = x;
  w.y[i] = w.oy[i] = y;
  w.vx[i] = vx;
  w.vy[i] = vy;
  w.tier[i] = tier;
  w.uid[i] = w.nextUid++;
  w.age[i] = w.sq[i] = w.sqv[i] = w.sl[i] = w.bt[i] = w.hp[i] = w.nm[i] = w.ld[i] = w.cN[i] = w.sh[i] = w.spc[i] = 0;
  return i;
}

export function wakeAll(w: SquishWorld): void {
  'worklet';
  for (let i = 0; i < w.n; i++) w.sl[i] = 0;
}

/** The last one takes its place, and everybody wakes. */
export function removeBody(w: SquishWorld, i: number): void {
  'worklet';
  const last = --w.n;
  if (i !== last) {
    w.x[i] = w.x[last]!;
    w.y[i] = w.y[last]!;
    w.ox[i] = w.ox[last]!;
    w.oy[i] = w.oy[last]!;
    w.vx[i] = w.vx[last]!;
    w.vy[i] = w.vy[last]!;
    w.tier[i] = w.tier[last]!;
    w.age[i] = w.age[last]!;
    w.sq[i] = w.sq[last]!;
    w.sqv[i] = w.sqv[last]!;
    w.uid[i] = w.uid[last]!;
    w.bt[i] = w.bt[last]!;
    w.hp[i] = w.hp[last]!;
    w.nm[i] = w.nm[last]!;
    w.ld[i] = w.ld[last]!;
    w.sh[i] = w.sh[last]!;
    w.spc[i] = w.spc[last]!;
    w.cN[i] = w.cN[last]!;
    for (let k = 0; k < CMAX; k++) {
      w.cX[i * CMAX + k] = w.cX[last * CMAX + k]!;
      w.cY[i * CMAX + k] = w.cY[last * CMAX + k]!;
      w.cD[i * CMAX + k] = w.cD[last * CMAX + k]!;
    }
  }
  wakeAll(w);
}

/** Where the body with this uid stands now, or -1. */
export function findBody(w: SquishWorld, uid: number): number {
  'worklet';
  for (let i = 0; i < w.n; i++) if (w.uid[i] === uid) return i;
  return -1;
}
