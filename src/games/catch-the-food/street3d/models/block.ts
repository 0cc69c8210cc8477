/*
 * Builds the shape of one piece of street, from the ground and kerbs to the shops and props beside
 * it, merged into a single Geo. partMakers tells how each part is made, and blockGeo takes the
 * finished parts from a library and sets them at the spots of one layout. Layouts give z as metres
 * ahead, which is negated on the way into the shape. The ground fills exactly LEN metres, so
 * pieces set LEN apart meet without a gap.
 */
import { Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import type { Signs } from '../signs';
import type { Hour } from '../streetHours';
import { C } from './colours';
import { auto, bigCrates, lamp, neem, palm, rangoli, scooter, truck } from './roadside';
import { buildStall, SHOPS, STALLS, shop } from './shops';

/** Metres of street that roll past in one piece. */
export const LEN = 32;

const PROPS = ['neem', 'palm', 'palmR', 'lamp', 'lampR', 'auto', 'scooter', 'truck', 'crates', 'rangoli'] as const;
export type PartName = keyof typeof SHOPS | keyof typeof STALLS | (typeof PROPS)[number];
export type Library = Readonly<Record<PartName, Geo>>;

/**
 * Flips a part left to right for the other side of the road, so that palm and lamp are modelled
 * once.
 */
const mirrored = (g: Geo) => new Geo().embed(g, [], [-1, 1, 1]);

/** How each part of the roadside is made; parts smaller than `least` are left out of it. */
export function partMakers(signs: Signs, least: number): [PartName, () => Geo][] {
  // Pairs of a name and a function, so whoever calls this decides when each part is built. The
  // names have to cover PartName, as blockGeo looks parts up without a check. Stalls get a flag by
  // their position in STALLS, so reordering that table changes how they are built.
  return [
    ...Object.entries(SHOPS).map(([name, look]): [PartName, () => Geo] => [name as PartName, () => shop(signs, look, least)]),
    ...Object.entries(STALLS).map(([name, look], i): [PartName, () => Geo] => [name as PartName, () => buildStall(signs, look, i % 2 === 1, least)]),
    ['neem', () => neem(least)],
    ['palm', () => palm(least)],
    ['palmR', () => mirrored(palm(least))],
    ['lamp', () => lamp(least)],
    ['lampR', () => mirrored(lamp(least))],
    ['auto', () => auto(signs, least)],
    ['scooter', () => scooter(least)],
    ['truck', () => truck(signs, least)],
    ['crates', () => bigCrates(least)],
    ['rangoli', rangoli],
  ];
}

type Spot = readonly [name: PartName, x: number, z: number, yaw?: number, scale?: number];

// Shops stand like the wings of a stage: half turned to the runner, so that their fronts can be read.
const left = (name: PartName, z: number): Spot => [name, -5.75, z, 0.5];
const right = (name: PartName, z: number): Spot => [name, 5.75, z, -0.5];

/**
 * Read by block kind. Shops on one side stand 10.5 m apart within a layout, and the rest is fitted
 * between and in front of them; a spot that moves has to be checked against its neighbours.
 */
const LAYOUTS: readonly (readonly Spot[])[] = [
  [
    left('shopA', 10), left('shopB', 20.5), left('shopC', 31), right('shopD', 6), right('shopC', 16.5), right('shopA', 27),
    ['stallChai', -3.2, 3.5, 0.25], ['lamp', -2.05, 12], ['neem', -2.85, 14.5, 0, 0.85], ['stallFries', -3.2, 24, 0.25], ['crates', -2.6, 18],
    ['stallPani', 3.2, 1.5, -0.25], ['auto', 2.75, 11], ['lampR', 2.05, 20], ['palm', 2.7, 22.5, 0, 0.95], ['stallIrani', 3.2, 29.5, -0.25],
  ],
  [
    left('shopD', 8), left('shopA', 18.5), left('shopB', 29), right('shopB', 10), right('shopA', 20.5), right('shopD', 31),
    ['palmR', -2.8, 3, 0, 0.95], ['scooter', -2.5, 9], ['stallMasala', -3.2, 13, 0.25], ['lamp', -2.05, 21], ['neem', -2.85, 25, 0, 0.85],
    ['stall', 3.2, 5, -0.25], ['lampR', 2.05, 7.5], ['rangoli', 2.85, 10], ['neem', 2.85, 14, 0, 0.85], ['truck', 3.1, 24, 0, 0.95],
  ],
]; // prettier-ignore

/** A piece of ground from x0 to x1 and z0 to z1 ahead. */
export function floor(g: Geo, x0: number, x1: number, z0: number, z1: number, y: number, colour: string): void {
  // The width is made positive because the left side is given from the inside out: -1.8 to -4 is
  // 2.2 m wide. z1 has to be the larger of its pair.
  g.card(rect(Math.abs(x1 - x0), z1 - z0), [(x0 + x1) / 2, y - 0.012, -(z0 + z1) / 2, -Math.PI / 2], colour, { line: 0 });
}

function ground(g: Geo, hour: Hour, crossing: boolean): void {
  // Short pieces, so that they can follow a bend.
  for (let z = 0; z < LEN; z += 4) {
    floor(g, -1.62, 1.62, z, z + 4, 0, hour.road);
    // The dashes run between the lanes, whose middles are at -1, 0 and 1. Each is 1.8 m long in a
    // piece of 4 m, and is raised by 0.02 so that it does not flicker against the road.
    for (const x of [-0.5, 0.5]) floor(g, x - 0.035, x + 0.035, z, z + 1.8, 0.02, hour.line);
    for (const s of [-1, 1]) {
      floor(g, 1.8 * s, 4 * s, z, z + 4, 0, hour.walk);
      floor(g, 4 * s, 30 * s, z, z + 4, 0, hour.yard);
      for (const joint of [z, z + 2]) floor(g, 1.8 * s, 4 * s, joint, joint + 0.05, 0.02, hour.joint);
    }
  }
  // Kerb stones of 1 m in alternating colours. LEN is even, so a piece ends on yellow and the next
  // begins on dark.
  for (let z = 0; z < LEN; z++) for (const x of [-1.71, 1.71]) g.box(0.18, 0.13, 1, [x, 0.065, -z - 0.5], z % 2 ? C.yellow : '#20242E');
  // Eight stripes, 0.22 wide with gaps of 0.14, from -1.36 to 1.38 across the road.
  if (crossing) for (let k = 0; k < 8; k++) floor(g, -1.36 + 0.36 * k, -1.14 + 0.36 * k, 26, 28.2, 0.03, C.white);
}

export function blockGeo(kind: number, hour: Hour, library: Library): Geo {
  const g = new Geo({ line: 0, front: true });
  ground(g, hour, kind === 0);
  // A kind without a layout gives bare ground.
  for (const [name, x, z, yaw = 0, scale = 1] of LAYOUTS[kind] ?? []) {
    // Shops and the rangoli get no dark patch beneath them; the others get one sized by the start
    // of their name, moved 0.15 away from the road.
    if (name !== 'rangoli' && !name.startsWith('shop')) {
      const [a, b] = name.startsWith('lamp') ? [0.24, 0.2] : [name.startsWith('stall') ? 1.15 : 0.7, 0.5];
      g.card(oval(a, b, 12), [x + 0.15 * Math.sign(x), 0.02, 0.2 - z, -Math.PI / 2], hour.joint);
    }
    g.embed(library[name], [x, 0, -z, 0, yaw], scale);
  }
  return g;
}
