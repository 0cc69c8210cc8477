/*
 * Builds the small models of food and power-ups from simple shapes chained onto one Geo, set
 * around the origin. A place is a list of x, y and z, followed by turns about those same axes.
 * FOODS and POWERS hold functions, so a model is built only when its entry is called, and each
 * call starts a new Geo. Entries are found by position, so reordering a list changes which model a
 * kind gets.
 */
import { BROWN, Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import { C } from './colours';

const food = () => new Geo({ ink: BROWN, line: 0.9 });
/**
 * For details that lie on another part, so that they get no outline of their own.
 */
const bare = { line: 0 };
const LYING = -Math.PI / 2;

function chai(): Geo {
  const g = food().cyl(0.15, 0.15, 0.03, [0, -0.13, 0], '#FFF6E6', 12).cyl(0.11, 0.08, 0.24, [], '#FFF6E6', 12);
  // The drink is a sleeve slightly wider than the cup, because surfaces at the same radius would
  // flicker through each other. The oval on top clears the rim in the same way, at 0.121 against
  // 0.12.
  g.cyl(0.112, 0.088, 0.15, [0, -0.01, 0], '#D0752B', 12, bare);
  g.card(oval(0.095, 0.095, 12), [0, 0.121, 0, LYING], '#8A4413', bare);
  return g.card(rect(0.02, 0.13), [-0.045, -0.005, 0.108, -0.1, -0.4], '#FFD9A8', bare);
}

function fries(): Geo {
  const g = food();
  for (let k = 0; k < 9; k++) {
    const column = k % 5;
    // The first five stand in the back row and the other four in front. Each leans away from the
    // middle column: column 0 turns by 0.12, column 2 by nothing and column 4 by -0.12, which
    // makes a fan.
    const at = [-0.1 + 0.05 * column, 0.09 + 0.02 * (k % 2), k < 5 ? -0.03 : 0.02, 0, 0, -0.06 * (column - 2)] as const;
    g.box(0.052, 0.26 + 0.03 * (k % 3), 0.05, at, k % 2 ? '#FFE179' : '#FFC039', { line: 0.8 });
  }
  // Four sides make a square carton, and the eighth of a turn brings a flat side to the front
  // instead of an edge.
  g.cyl(0.17, 0.125, 0.24, [0, -0.06, 0, 0, Math.PI / 4], '#E8392B', 4);
  return g.card(oval(0.06, 0.06, 10), [0, -0.05, 0.112, -0.12], '#FFC800', { line: 0.6 });
}

const cola = () =>
  food()
    .cyl(0.1, 0.1, 0.28, [], '#E8392B', 12)
    .cyl(0.085, 0.1, 0.03, [0, 0.155, 0], '#E3E8EC', 12)
    .cyl(0.1, 0.085, 0.03, [0, -0.155, 0], '#C5CDD4', 12)
    .cyl(0.1025, 0.1025, 0.07, [0, -0.02, 0], C.white, 12, bare)
    .card(rect(0.022, 0.09, 0.01), [-0.045, 0.09, 0.093, 0, -0.45], '#FFB3AC', bare);

const coffee = () =>
  food()
    .cyl(0.115, 0.085, 0.28, [], C.white, 12)
    .cyl(0.108, 0.094, 0.12, [0, -0.01, 0], '#1CB0F6', 12, bare)
    .cyl(0.11, 0.125, 0.05, [0, 0.16, 0], '#E8392B', 12);

function rings(): Geo {
  // Pairs of radius and height, from the middle of the base, out over the rim and back to the
  // middle, so the bowl has an inside.
  const bowl = [[0, -0.15], [0.15, -0.15], [0.23, -0.03], [0.2, -0.03], [0, -0.08]] as const; // prettier-ignore
  const g = food().profile(bowl, [], '#E8392B', 14);
  for (let k = 0; k < 3; k++) {
    // Higher rings lie flatter: the tilts are 1.17, 1.37 and 1.57, the last being almost a quarter
    // turn.
    const at = [0.07 * (k - 1), -0.02 + 0.08 * k, 0.03, 1.17 + 0.2 * k] as const;
    g.torus(0.1, 0.045, at, k % 2 ? '#FFC23D' : '#FFD95A', { n: 12 });
  }
  return g;
}

const ice = () =>
  food()
    .cyl(0.1, 0.01, 0.27, [0, -0.12, 0], '#E9A64A', 10)
    .ball(0.1, 0.095, 0.1, [-0.065, 0.06, 0], '#98BD67', 9)
    .ball(0.1, 0.095, 0.1, [0.065, 0.06, 0], '#F08DA9', 9)
    .ball(0.11, 0.1, 0.11, [0, 0.17, 0], '#FFF3E0', 9)
    .ball(0.04, 0.04, 0.04, [0, 0.28, 0], '#E8392B', 7);

function biryani(): Geo {
  const g = food().ball(0.15, 0.13, 0.15, [0, 0.09, 0], '#FFCF3A', 12).ball(0.215, 0.15, 0.215, [0, -0.04, 0], '#F07A1E', 14);
  g.torus(0.175, 0.022, [0, 0.07, 0, Math.PI / 2], C.cream, { n: 14 });
  for (const x of [-0.22, 0.22]) g.torus(0.045, 0.018, [x, 0.02, 0], C.cream, { n: 8, side: 4 });
  for (let k = -2; k < 3; k++) {
    const turn = 0.5 * k;
    // The same angle sets the place on the pot and the turn, so each diamond faces outwards. For k
    // = 2 the turn is 1, which gives x 0.18 and z 0.12.
    const at = [0.215 * Math.sin(turn), -0.03, 0.22 * Math.cos(turn), 0, turn] as const;
    g.card([[0, -0.035], [0.026, 0], [0, 0.035], [-0.026, 0]], at, '#FFE27A', bare); // prettier-ignore
  }
  return g.ball(0.05, 0.02, 0.03, [-0.04, 0.215, 0.04, 0, 0, 0.4], '#58B51F', 6, { line: 0.6 });
}

function ticket(body: string, print: string): Geo {
  const g = food().box(0.44, 0.26, 0.04, [], body, { r: 0.015 });
  for (const face of [1, -1]) {
    // The print on the back needs half a turn, or it would face into the ticket.
    const turn = face < 0 ? Math.PI : 0;
    g.card(rect(0.28, 0.04), [0, 0.04, face * 0.021, 0, turn], print, bare);
    g.card(rect(0.2, 0.04), [0, -0.04, face * 0.021, 0, turn], print, bare);
  }
  return g;
}

function osmania(): Geo {
  const g = food();
  for (let k = 0; k < 3; k++) {
    const at = [0.012 * (k - 1), -0.06 + 0.055 * k, 0, 0.15 * (k - 1)] as const;
    g.cyl(0.145, 0.145, 0.05, at, k % 2 ? '#E9A648' : '#F2BE6A', 14);
  }
  return g;
}

/** By the kind of food. */
export const FOODS: readonly (() => Geo)[] = [
  chai, fries, cola, coffee, rings, ice, biryani, () => ticket('#FF9600', C.white), () => ticket('#FFD84D', '#C98A00'), osmania,
]; // prettier-ignore

function magnet(): Geo {
  const g = new Geo().torus(0.13, 0.055, [0, 0.03, 0], C.red, { arc: Math.PI, n: 10, side: 7 });
  for (const x of [-0.13, 0.13]) g.cyl(0.055, 0.055, 0.1, [x, -0.02, 0], C.red, 8).cyl(0.056, 0.056, 0.07, [x, -0.1, 0], '#E3E8EC', 8);
  return g;
}

function shield(): Geo {
  // Corners run counter-clockwise as seen from the front. The same outline, made smaller, gives
  // the pale inner plate.
  const plate = (k: number, low: number, high: number) => [[k, high], [-k, high], [-k, -0.04], [0, -low], [k, -0.04]] as const; // prettier-ignore
  return new Geo().slab(plate(0.17, 0.2, 0.15), 0.07, [0, 0.02, 0], C.blue).card(plate(0.1, 0.12, 0.09), [0, 0.03, 0.036], '#BDE7FF', bare);
}

const BOLT = [[0.06, 0.2], [-0.13, -0.02], [-0.02, -0.02], [-0.07, -0.21], [0.13, 0.04], [0.02, 0.04]] as const; // prettier-ignore

/** By the kind of power-up. */
export const POWERS: readonly (() => Geo)[] = [magnet, shield, () => new Geo().slab(BOLT, 0.07, [], C.yellow)];

/** Turns round what is rare, in its colour. */
export const ring = (): Geo => new Geo().torus(1, 0.07, [], C.white, { n: 20, tinted: true, side: 4 });
