/*
 * Builds the skater and the board as one Geo whose parts are tied to joints. `skaterJoints` makes
 * the skeleton, and `skaterGeo` sets `g.bone` before adding the shapes that belong to that joint,
 * so the order of its lines matters. Shapes are placed relative to their joint, not to the ground.
 * The numbers below link the two: each must equal the place of its row in `skaterJoints`.
 */
import { Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import type { Skater } from '../../skater';
import { C } from './colours';
import { makeJoints } from './joints';

export const ROOT = 0;
export const HIPS = 1;
export const TORSO = 2;
/** Each pair: the left one, then the right one. */
export const ARM = 3;
/**
 * Pairs take two numbers, so this is 5 and 6, and the next pair starts at 7.
 */
export const FOREARM = 5;
export const THIGH = 7;
export const SHIN = 9;
export const HEAD = 11;
export const BOARD = 12;

/**
 * A row is the parent's index and an offset from that parent, and a parent must come before its
 * children. The first and last rows have -1 and hang on nothing, so moving the root doesn't carry
 * the board along. Offsets add up: the head is at 0.78 + 0.04 + 0.5 = 1.32.
 */
export const skaterJoints = () =>
  makeJoints([
    [-1, 0, 0, 0], [0, 0, 0.78, 0], [1, 0, 0.04, 0], [2, -0.25, 0.4, 0], [2, 0.25, 0.4, 0], [3, 0, -0.24, 0], [4, 0, -0.24, 0],
    [1, -0.12, 0, 0], [1, 0.12, 0, 0], [7, 0, -0.29, 0], [8, 0, -0.29, 0], [2, 0, 0.5, 0], [-1, 0, 0, 0],
  ]); // prettier-ignore

const LOOKS = {
  boy: { skin: '#B8733F', hair: '#432414', tee: '#2493F2', pants: '#3B4A66', bag: '#F3413F', pocket: '#FF7A6E', deck: '#FFC21A', cap: '#FF9A1F', wheel: '#F54C9B', shoe: '#F3413F' },
  girl: { skin: '#D2935A', hair: '#5A3042', tee: '#FFC21A', pants: '#7A4FD0', bag: '#2BB5A0', pocket: '#5FD3C1', deck: '#F54C9B', cap: '#F3413F', wheel: '#41A615', shoe: '#F54C9B' },
} as const; // prettier-ignore
type Look = (typeof LOOKS)[Skater];

function backpack(g: Geo, look: Look): void {
  // Positive z is the skater's back, so the pocket and the badge lie further out at greater z.
  g.box(0.42, 0.46, 0.2, [0, 0.23, 0.24], look.bag, { r: 0.07 }).box(0.32, 0.2, 0.08, [0, 0.13, 0.37], look.pocket, { r: 0.03 });
  g.torus(0.06, 0.016, [0, 0.47, 0.24], '#A3171D', { n: 8, side: 4 });
  g.card(oval(0.045, 0.045, 8), [0, 0.14, 0.41], C.yellow, { line: 0.6 }).card(rect(0.26, 0.03), [0, 0.32, 0.34], '#A3171D', { line: 0 });
}

function sideBag(g: Geo, look: Look): void {
  // The tilted strap runs from about (0.22, 0.49) at one shoulder down to (-0.18, 0.03), where the
  // bag hangs.
  g.box(0.06, 0.62, 0.03, [0.02, 0.26, 0.235, 0, 0, -0.72], '#147567', { r: 0.01 });
  g.box(0.28, 0.24, 0.12, [-0.24, 0.02, 0.14, 0, -0.4], look.bag, { r: 0.04 });
  g.card(oval(0.05, 0.05, 5), [-0.27, 0.02, 0.21, 0, -0.4], '#FFE27A', { line: 0.6 });
}

function capped(g: Geo, look: Look): void {
  g.ball(0.232, 0.17, 0.222, [0, 0.27, 0], look.cap, 12).ball(0.035, 0.025, 0.035, [0, 0.445, 0], C.white, 7);
  g.ball(0.022, 0.055, 0.01, [-0.135, 0.33, 0.185, -0.5, -0.6, 0.75], '#FFE1BF', 6, { line: 0, flat: true });
  // The brim is at positive z, so the cap is worn back to front.
  g.box(0.3, 0.04, 0.2, [0, 0.25, 0.24, 0.3], look.cap, { r: 0.015 });
  g.card(oval(0.08, 0.07, 8, 0, 1), [0, 0.2, 0.215], '#FFE9C8', { line: 0.6 });
}

/** A ponytail, and headphones over it. */
function tuned(g: Geo, look: Look): void {
  g.ball(0.225, 0.2, 0.215, [0, 0.24, 0.01], look.hair, 12).ball(0.05, 0.04, 0.04, [0, 0.26, 0.21], look.deck, 7);
  g.ball(0.1, 0.22, 0.08, [0, 0.08, 0.25, 0.12], look.hair, 9).ball(0.06, 0.12, 0.05, [0, -0.12, 0.26, -0.1], look.hair, 7);
  g.ball(0.018, 0.06, 0.01, [-0.11, 0.34, 0.19, -0.5, -0.5, 0.6], '#9A6A80', 6, { line: 0, flat: true });
  // Half a ring over the head, ending at x -0.235 and 0.235, where the ear pieces sit. Its radius
  // and their x must stay equal.
  g.torus(0.235, 0.026, [0, 0.2, 0], look.deck, { arc: Math.PI, n: 12 });
  for (const x of [-0.235, 0.235]) g.cyl(0.085, 0.085, 0.07, [x, 0.19, 0, 0, 0, Math.PI / 2], look.deck, 9);
}

function board(g: Geo, look: Look): void {
  g.box(0.34, 0.05, 0.86, [0, 0.14, 0], look.deck, { r: 0.02 });
  g.card(rect(0.24, 0.84), [0, 0.165, 0, -Math.PI / 2], '#3A2A55', { line: 0 });
  // The sign turns both ends upwards, away from the middle.
  for (const end of [1, -1]) g.box(0.27, 0.05, 0.2, [0, 0.18, 0.46 * end, -0.45 * end], look.deck, { r: 0.02 });
  // The height equals the radius, so the wheels touch y = 0 of the board's joint.
  for (const x of [-0.12, 0.12]) for (const z of [-0.3, 0.3]) g.cyl(0.065, 0.065, 0.07, [x, 0.065, z, 0, 0, Math.PI / 2], look.wheel, 8);
}

/** Seen from behind, forward is -z; every part hangs on its joint. */
export function skaterGeo(who: Skater): Geo {
  const look = LOOKS[who];
  const g = new Geo();
  g.bone = HIPS;
  g.ball(0.21, 0.13, 0.17, [0, 0.01, 0], look.pants, 10);
  g.bone = TORSO;
  // The outline begins and ends at radius 0, which closes the body at the bottom and the top.
  g.profile([[0, -0.02], [0.2, 0], [0.235, 0.12], [0.25, 0.3], [0.2, 0.44], [0, 0.5]], [], look.tee, 12); // prettier-ignore
  (who === 'boy' ? backpack : sideBag)(g, look);
  // Adding `side` to a pair's first number gives the left joint for 0 and the right for 1. Both
  // sides use the same coordinates, because the sideways offset is already in the joints.
  for (const side of [0, 1]) {
    g.bone = ARM + side;
    g.cap(0.085, 0.15, [0, -0.1, 0], look.tee);
    g.bone = FOREARM + side;
    g.cap(0.06, 0.15, [0, -0.1, 0], look.skin).ball(0.075, 0.08, 0.075, [0, -0.24, 0], look.skin, 8);
    g.bone = THIGH + side;
    g.cap(0.095, 0.18, [0, -0.14, 0], look.pants);
    g.bone = SHIN + side;
    // The shoe is moved towards -z, where the toes point.
    g.cap(0.08, 0.14, [0, -0.1, 0], look.pants).box(0.17, 0.13, 0.31, [0, -0.28, -0.04], C.white, { r: 0.05 });
    g.box(0.175, 0.05, 0.32, [0, -0.335, -0.04], look.shoe, { r: 0.015 });
  }
  g.bone = HEAD;
  g.cyl(0.07, 0.08, 0.1, [0, -0.02, 0], look.skin, 7, { line: 0 }).ball(0.215, 0.225, 0.2, [0, 0.19, 0], look.hair, 12);
  for (const x of [-0.215, 0.215]) g.ball(0.05, 0.07, 0.05, [x, 0.17, 0], look.skin, 7);
  (who === 'boy' ? capped : tuned)(g, look);
  g.bone = BOARD;
  board(g, look);
  return g;
}
