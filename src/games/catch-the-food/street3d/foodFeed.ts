import { DESPAWN_BEHIND, PH_OVER } from '@/games/frames/run';
import { bendAt } from '../foodCourse';
import { airborne, sliding } from '../foodRules';
import { type FoodWorld, GRAV, SLIDE_TIME, SPAWN_AHEAD } from '../foodWorld';

/** Where the header of a pack holds what; seconds, metres, lanes, and 1 or 0. */
export const H_D = 0;
export const H_V = 1;
export const H_PX = 2;
export const H_H = 3;
export const H_PHASE = 4;
export const H_LANE = 5;
export const H_SLIDE = 6;
/** How far the slide has got, 0 to 1. */
export const H_SLIDEK = 7;
export const H_LAND = 8;
export const H_ANIM = 9;
export const H_CLOCK = 10;
export const H_CALM = 11;
export const H_INV = 12;
export const H_SHIELD = 13;
export const H_MAGNET = 14;
export const H_TURBO = 15;
/** What is left of the uncle's patience, 0 to 1. */
export const H_CHASE = 16;
/** Since the run ended, or -1. */
export const H_OVER = 17;
export const H_SHAKE = 18;
export const H_PUNCH = 19;
/** The road's bend here and 60 m on. */
export const H_B0 = 20;
export const H_B1 = 21;
/** Since the last stumble, or -1. */
export const H_SLOW = 22;
export const H_VH = 23;
export const H_SEED = 24;
export const H_AIR = 25;

const HDR = 26;
const COUNTS = 3;
export const MAX_OB = 24;
export const MAX_FD = 56;
export const MAX_PU = 3;
/** Numbers a thing in a pack, its slot first. */
const O_SZ = 7;
const F_SZ = 8;
const P_SZ = 6;

/** A run flattened for the script thread: the header, three counts, then obstacles, foods and power-ups. */
export type ScenePack = number[];

export function packScene(w: FoodWorld): ScenePack {
  'worklet';
  const pack: ScenePack = [
    w.d,
    w.v * w.mul,
    w.px,
    w.h,
    w.phase,
    w.lane,
    sliding(w) ? 1 : 0,
    w.slideT < 0 ? 0 : w.slideT / SLIDE_TIME,
    w.landT,
    w.anim,
    w.clock,
    w.calm ? 1 : 0,
    w.invuln > 0 ? 1 : 0,
    w.shield ? 1 : 0,
    w.magnetT,
    w.turboT,
    w.chaseT > 0 ? w.chaseT / w.chaseMax : 0,
    w.phase === PH_OVER ? w.overT : -1,
    w.shake,
    w.punch,
    bendAt(w.seed, w.d),
    bendAt(w.seed, w.d + 60),
    w.slowT,
    w.vh,
    w.seed,
    airborne(w) ? 1 : 0,
    0,
    0,
    0,
  ];
  const behind = w.d - DESPAWN_BEHIND - 2;
  const ahead = w.d + SPAWN_AHEAD + 4;
  for (let i = 0; i < w.ob.length && i < MAX_OB; i++) {
    const o = w.ob[i];
    if (!o?.on || o.z < behind || o.z > ahead) continue;
    pack.push(i, o.kind, o.lane, o.z, o.hit ? 1 : 0, o.hitT, o.side);
    pack[HDR] = (pack[HDR] ?? 0) + 1;
  }
  for (let i = 0; i < w.fd.length && i < MAX_FD; i++) {
    const f = w.fd[i];
    if (!f?.on || f.z < behind || f.z > ahead) continue;
    pack.push(i, f.kind, f.lane, f.y, f.z, f.got ? 1 : 0, f.gotT, f.fin ? 1 : 0);
    pack[HDR + 1] = (pack[HDR + 1] ?? 0) + 1;
  }
  for (let i = 0; i < w.pu.length && i < MAX_PU; i++) {
    const p = w.pu[i];
    if (!p?.on || p.z < behind || p.z > ahead) continue;
    pack.push(i, p.kind, p.lane, p.z, p.got ? 1 : 0, p.gotT);
    pack[HDR + 2] = (pack[HDR + 2] ?? 0) + 1;
  }
  return pack;
}

/** What a burst of sparks is for. */
export const FX_FOOD = 1;
export const FX_HIT = 2;
export const FX_LAND = 3;
export const FX_POWER = 4;

const EV_CAP = 24;
const EV_SZ = 5;

/** Things of one kind, each in its own slot; `on` says which slots are live. */
export interface FeedSlots {
  on: Uint8Array;
  of: Float64Array;
  /** Numbers a slot. */
  size: number;
}

/** A run as the 3D street sees it: the latest pack, and what has happened since the last look. */
export interface FoodFeed {
  /** When the latest pack came, on the wall clock in ms; 0 before the first. */
  t: number;
  seq: number;
  h: Float64Array;
  /** kind, lane, z, hit, hitT, side */
  ob: FeedSlots;
  /** kind, lane, y, z, got, gotT, fin */
  fd: FeedSlots;
  /** kind, lane, z, got, gotT */
  pu: FeedSlots;
  ev: Float64Array;
  evHead: number;
  evTail: number;
}

const makeSlots = (count: number, size: number): FeedSlots => ({
  on: new Uint8Array(count),
  of: new Float64Array(count * size),
  size,
});

export const makeFoodFeed = (): FoodFeed => ({
  t: 0,
  seq: 0,
  h: new Float64Array(HDR),
  ob: makeSlots(MAX_OB, O_SZ - 1),
  fd: makeSlots(MAX_FD, F_SZ - 1),
  pu: makeSlots(MAX_PU, P_SZ - 1),
  ev: new Float64Array(EV_CAP * EV_SZ),
  evHead: 0,
  evTail: 0,
});

function tell(feed: FoodFeed, kind: number, x: number, y: number, z: number, item: number): void {
  const o = (feed.evHead % EV_CAP) * EV_SZ;
  feed.ev[o] = kind;
  feed.ev[o + 1] = x;
  feed.ev[o + 2] = y;
  feed.ev[o + 3] = z;
  feed.ev[o + 4] = item;
  feed.evHead++;
  feed.evTail = Math.max(feed.evTail, feed.evHead - EV_CAP);
}

/** Copies the oldest unread event: kind, lane, height, distance, what it was. */
export function popEv(feed: FoodFeed, out: Float64Array): boolean {
  if (feed.evTail === feed.evHead) return false;
  const o = (feed.evTail % EV_CAP) * EV_SZ;
  for (let k = 0; k < EV_SZ; k++) out[k] = feed.ev[o + k] ?? 0;
  feed.evTail++;
  return true;
}

const LIVE = 1;
const OLD = 2;

/** Takes over one family; `done` is the field that turns to 1 when a thing is struck or caught. */
function takeSlots(slots: FeedSlots, pack: ScenePack, from: number, count: number, done: number, happened: (o: number) => void): number {
  const { on, of, size } = slots;
  for (let i = 0; i < on.length; i++) on[i] = on[i] === LIVE ? OLD : 0;
  let p = from;
  for (let n = 0; n < count; n++, p += size + 1) {
    const i = pack[p] ?? -1;
    if (i < 0 || i >= on.length) continue;
    const o = i * size;
    const known = on[i] === OLD && of[o + done] === 1;
    for (let k = 0; k < size; k++) of[o + k] = pack[p + 1 + k] ?? 0;
    on[i] = LIVE;
    if (!known && of[o + done] === 1) happened(o);
  }
  for (let i = 0; i < on.length; i++) if (on[i] === OLD) on[i] = 0;
  return p;
}

/** Takes a pack that came at `now`, in ms; the first one tells of nothing. */
export function applySnap(feed: FoodFeed, pack: ScenePack | null | undefined, now: number): void {
  if (!pack || pack.length < HDR + COUNTS) return;
  const first = feed.t === 0;
  const { h, ob, fd, pu } = feed;
  const [land, air] = [h[H_LAND] ?? 0, h[H_AIR]];
  for (let k = 0; k < HDR; k++) h[k] = pack[k] ?? 0;
  const [obs = 0, fds = 0, pus = 0] = pack.slice(HDR, HDR + COUNTS);
  if (HDR + COUNTS + obs * O_SZ + fds * F_SZ + pus * P_SZ > pack.length) return;

  const add = (kind: number, lane = 0, y = 0, z = 0, item = -1) => {
    if (!first) tell(feed, kind, lane, y, z, item);
  };
  let p = HDR + COUNTS;
  p = takeSlots(ob, pack, p, obs, 3, (o) => add(FX_HIT, ob.of[o + 1], 0.4, ob.of[o + 2]));
  p = takeSlots(fd, pack, p, fds, 4, (o) => add(FX_FOOD, fd.of[o + 1], fd.of[o + 2], fd.of[o + 3], fd.of[o]));
  takeSlots(pu, pack, p, pus, 3, (o) => add(FX_POWER, pu.of[o + 1], 0.3, pu.of[o + 2], pu.of[o]));
  const touchedDown = (land <= 0 && (h[H_LAND] ?? 0) > 0) || (air === 1 && h[H_AIR] === 0);
  if (touchedDown) add(FX_LAND, h[H_PX], 0, h[H_D]);
  feed.t = now;
  feed.seq++;
}

/** Packs come every other frame; what moves is guessed on for this long. */
const GUESS_S = 0.12;

/** Seconds since the latest pack, as far as they may be guessed. */
export const ageOf = (feed: FoodFeed, now: number): number =>
  feed.t === 0 ? 0 : Math.min(GUESS_S, Math.max(0, (now - feed.t) / 1000));

export const distNow = ({ h }: FoodFeed, age: number): number => (h[H_D] ?? 0) + (h[H_V] ?? 0) * age;

export function heightNow({ h }: FoodFeed, age: number): number {
  const height = h[H_H] ?? 0;
  if (h[H_AIR] !== 1) return height;
  return Math.max(0, height + (h[H_VH] ?? 0) * age - 0.5 * GRAV * age * age);
}
