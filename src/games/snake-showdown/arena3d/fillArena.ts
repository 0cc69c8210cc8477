/*
 * Turns the blended feed into copies for the instanced layers. Each fill function first empties
 * its layer and then puts in what is to be drawn; the y of the match becomes z, and the layer's y
 * is height. Bodies are planned before they are drawn, so that many long snakes share one cap.
 * Nothing is uploaded here: the caller has to sync the layers afterwards.
 */
import { type InstanceLayer, inView, put } from '../../stage3d/kit/layers';
import { SS_SPEED, TAU } from '../arena';
import { type Feed, headA, headX, headY, leaderOf, pt } from '../blend';
import { SKIN_PATTERN_OF } from '../snakeLook';
import { POP_LIFE, type Pops, SPARK_WHITE, type Sparks } from '../sparks';
import type { Prediction } from '../steering';
import { BAND, FOOD, GOLD, LIGHT, SHADE, SKIN, SPOT, WHITE } from './arenaLook';
import { HEAD } from './tilt';

/**
 * Sizes both the arrays of the plan and the layer of heads; snakes beyond it aren't drawn.
 */
export const MOST_SNAKES = 12;
const SPACING = 9;
/** The last points run thin. */
const TAIL = 10;
/** A crown is never narrower than this, in points. */
const CROWN = 24;

/** What lies in this square is drawn. */
export interface ArenaWindow {
  x: number;
  y: number;
  r: number;
}

/**
 * Points are 9 apart, and a step of 0.8 radii still lets pieces overlap. A radius of 10 gives
 * floor(0.89) = 0, raised to 1; a step of 2 begins at 22.5.
 */
const baseStride = (radius: number): number => Math.max(1, Math.floor((0.8 * radius) / SPACING));

/** How far apart pieces of a body may stand so that all bodies fit. Answers how many there will be. */
export function planStride(counts: ArrayLike<number>, radii: ArrayLike<number>, cap: number, stride: Uint16Array): number {
  let total = 0;
  let wider = 0;
  do {
    // All bodies are thinned by the same factor until they fit. Twelve of 320 points with a cap of
    // 1100 need 3840, 1920, 1284 and then 960 pieces, so every fourth point is drawn. At 6 the
    // widening stops, whether they fit or not.
    wider += 1;
    total = 0;
    for (let i = 0; i < counts.length; i++) total += Math.ceil(counts[i]! / (baseStride(radii[i]!) * wider));
  } while (total > cap && wider < 6);
  for (let i = 0; i < stride.length; i++) stride[i] = baseStride(radii[i]!) * wider;
  return Math.min(cap, total);
}

/**
 * Scratch arrays with one slot a snake, written anew on each frame so that nothing is allocated.
 */
export interface BodyPlan {
  counts: Uint16Array;
  radii: Float32Array;
  stride: Uint16Array;
}
export const makePlan = (): BodyPlan => ({ counts: new Uint16Array(MOST_SNAKES), radii: new Float32Array(MOST_SNAKES), stride: new Uint16Array(MOST_SNAKES) });

function plan({ counts, radii, stride }: BodyPlan, feed: Feed, f: number, view: ArenaWindow, cap: number): void {
  const { b } = feed;
  for (let i = 0; i < MOST_SNAKES; i++) {
    // Slots without a snake keep a count of 0 and a radius of 10, so planStride can run over all
    // of them.
    counts[i] = 0;
    radii[i] = b.sr[i] ?? 10;
    for (let j = 1; i < b.n && j < b.sl[i]!; j++) if (inView(view, pt(feed, i, j, 0, f), pt(feed, i, j, 1, f))) counts[i]! += 1;
  }
  planStride(counts, radii, cap, stride);
}

/**
 * Goes by the point's place from the head, not by the pieces drawn, so the pattern doesn't slide
 * when the stride changes.
 */
function colourAt(skin: number, j: number) {
  const pattern = SKIN_PATTERN_OF(skin);
  if (pattern === 2) return (j % 6 < 2 ? SPOT : SKIN)[skin]!;
  return (j % (pattern === 0 ? 6 : 4) < 2 ? BAND : SKIN)[skin]!;
}

/** From the tail on, so that each piece overlaps the one behind it. An edge of each looks sideways, for a smooth outline. Whoever boosts shines instead of throwing a shadow. */
export function fillBodies(layer: InstanceLayer, shade: InstanceLayer, steps: BodyPlan, feed: Feed, f: number, view: ArenaWindow, side: number): void {
  plan(steps, feed, f, view, layer.cap);
  const { b } = feed;
  layer.n = 0;
  shade.n = 0;
  for (let i = 0; i < Math.min(b.n, MOST_SNAKES); i++) {
    if (steps.counts[i] === 0) continue;
    const length = b.sl[i]!;
    const step = steps.stride[i]!;
    const skin = b.sk[i]! % SKIN.length;
    // Begins at the last multiple of step, so the same points are drawn while the tail grows. With
    // 16 points and a step of 2 that is 14, 12 … 2; point 0 is left to fillHeads.
    for (let j = length - 1 - ((length - 1) % step); j > 0; j -= step) {
      const x = pt(feed, i, j, 0, f);
      const y = pt(feed, i, j, 1, f);
      if (!inView(view, x, y)) continue;
      // The last point has 0.52 + 0.048 ≈ 0.57 of the full radius, and the full one is reached ten
      // points from the end.
      const size = b.sr[i]! * (0.52 + 0.48 * Math.min(1, (length - j) / TAIL));
      const way = Math.atan2(pt(feed, i, j - 1, 1, f) - y, pt(feed, i, j - 1, 0, f) - x);
      // Each point nearer the head lies 0.02 higher. The angle is negated because y of the match
      // becomes z, which reverses the sense of a turn.
      if (!put(layer, x, 1 + 0.02 * (length - j), y, size, size, size, side - way, 0, colourAt(skin, j))) return;
      // The answer of put is ignored here: when shadows run out, the bodies must still go on.
      if (b.sb[i] === 1) put(shade, x, 0.4, y, size + 9, 1, size + 9, 0, 0, LIGHT[skin]);
      else if (layer.n % 2 === 0) put(shade, x + 0.5 * size, 0.4, y + 0.8 * size, 1.12 * size, 1, 1.12 * size, 0, 0, SHADE);
    }
  }
}

/** The own head stands where it will be once the finger's wish has arrived. The heaviest wears the crown. */
export function fillHeads(layer: InstanceLayer, crown: InstanceLayer, feed: Feed, f: number, view: ArenaWindow, pred: Prediction, zoom: number): void {
  const { b } = feed;
  const leader = leaderOf(b.n, b.sal, b.sm);
  layer.n = 0;
  crown.n = 0;
  for (let i = 0; i < Math.min(b.n, MOST_SNAKES); i++) {
    if (b.sl[i]! < 1) continue;
    const x = headX(feed, i, f);
    const y = headY(feed, i, f);
    if (!inView(view, x, y)) continue;
    const heading = headA(feed, i, f);
    const leads = i === b.me && pred.has === 1 && pred.lat > 0;
    const way = leads ? pred.a : heading;
    const ahead = leads ? SS_SPEED * pred.lat : 0;
    const size = HEAD * b.sr[i]!;
    // Adds only the difference between two ways of equal length, so a head that already looks
    // where it is steered doesn't move. With a latency of 0.1 s the way is 15 units, and a quarter
    // turn shifts the head by about 21.
    const hx = x + (Math.cos(way) - Math.cos(heading)) * ahead;
    const hy = y + (Math.sin(way) - Math.sin(heading)) * ahead;
    put(layer, hx, 8, hy, size, size, size, -way, 0, SKIN[b.sk[i]! % SKIN.length]);
    // The crown is two units wide, hence the half: at a zoom of 0.4 it gets at least 12 / 0.4 = 30
    // as its scale.
    const wide = Math.max(size, CROWN / 2 / zoom);
    if (i === leader) put(crown, hx, 8 + size, hy - 0.6 * size, wide, wide, wide);
  }
}

export function fillFood(layer: InstanceLayer, { b: { food } }: Feed, view: ArenaWindow, clock: number): void {
  layer.n = 0;
  // Four numbers an orb: x, y, radius, colour. When the layer is full, the orbs at the front of
  // the list are left out.
  for (let at = food.length - 4; at >= 0; at -= 4) {
    const x = food[at]!;
    const y = food[at + 1]!;
    if (!inView(view, x, y)) continue;
    const r = food[at + 2]!;
    if (!put(layer, x, 2 + 1.6 * Math.sin(3 * clock + 0.37 * at), y, r, r, r, 0, 0, FOOD[food[at + 3]! % FOOD.length])) return;
  }
}

/** Walks round the ring that closes in. */
export function fillDashes(layer: InstanceLayer, zone: number, turn: number): void {
  layer.n = 0;
  const far = zone + 10;
  // The number of dashes is fixed, so they shorten as the ring closes; each fills 0.42 of its
  // share.
  const piece = TAU / layer.cap;
  for (let i = 0; i < layer.cap; i++) {
    const angle = turn + i * piece;
    put(layer, Math.cos(angle) * far, 0.2, Math.sin(angle) * far, 0.42 * piece * far, 1, 5, -angle - TAU / 4);
  }
}

/** Sparks rise, shrink and fade; they stay as large on the glass however far the view is. */
export function fillSparks(layer: InstanceLayer, parts: Sparks, zoom: number): void {
  layer.n = 0;
  // From a zoom of 0.6 up this is 1; at 0.3 it is 2. The floor of 0.05 keeps the division finite.
  const grow = Math.max(0.6, zoom) / Math.max(0.05, zoom);
  for (let i = 0; i < parts.life.length; i++) {
    if (parts.life[i]! <= 0) continue;
    const left = parts.life[i]! / Math.max(0.01, parts.max[i]!);
    const size = parts.s[i]! * (0.4 + 0.6 * left) * grow;
    const code = parts.c[i]!;
    const colour = code === SPARK_WHITE ? WHITE : code < 0 ? GOLD : LIGHT[code % LIGHT.length];
    if (!put(layer, parts.x[i]!, 6 + 22 * (1 - left), parts.y[i]!, size, size, size, 0, 0, colour)) return;
  }
}

export function fillRings(layer: InstanceLayer, pops: Pops): void {
  layer.n = 0;
  for (let i = 0; i < pops.life.length; i++) {
    const life = pops.life[i]!;
    if (life <= 0) continue;
    // Grows from 24 to 154 over its life. Its light holds until life falls to 0.5 and fades from
    // there.
    const size = 24 + 130 * (1 - life / POP_LIFE);
    put(layer, pops.x[i]!, 3, pops.y[i]!, size, 1, size, 0, 0, GOLD, Math.min(1, 2 * life) * 1.2);
  }
}
