import { Color, Group, SphereGeometry } from 'three';
import { makeKit } from '../../stage3d/kit/disposal';
import { type InstanceLayer, makeLayer, put } from '../../stage3d/kit/layers';
import { hexToLinear } from '../../stage3d/kit/colour';
import { additiveMat, flatRing, instanced, syncInstanced } from '../../stage3d/kit/resources';
import { Geo, INK, type Points, oval, rect } from '../../stage3d/toon/Geo';
import { Toon, toonMesh } from '../../stage3d/toon/Toon';
import { SS_ARENA_R, TAU } from '../arena';
import { GROUND } from '../snakeLook';
import type { ArenaTierSpec } from './arenaLook';
import { MOST_SNAKES } from './fillArena';

const DOWN = -Math.PI / 2;
const FLOWERS = 260;
const TONGUE: Points = [[0.9, -0.07], [1.5, -0.07], [1.78, -0.24], [1.62, 0], [1.78, 0.24], [1.5, 0.07], [0.9, 0.07]]; // prettier-ignore

const lay = (geo: Geo, points: Points, x: number, z: number, colour: string, turn = 0, height = 0): void =>
  void geo.card(points, [x, height, z, DOWN, 0, turn], colour, { line: 0, lift: 0 });

const halfBall = (sides: number, rows: number) => new SphereGeometry(1, sides, rows, 0, TAU, 0, Math.PI / 2);

/** Half a ball on a plate of ink. Those that overlap keep one outline round them all. */
function button(sides: number, high: number, shines: boolean): Geo {
  const geo = new Geo({ line: 0 });
  geo.add(halfBall(sides, 3), [0, 0, 0], '#FFFFFF', { tinted: true }, 1, high, 1).card(oval(1, 1, sides), [0, 0.02, 0, DOWN, 0, 0], null, { line: 1 });
  if (shines) geo.card(oval(0.26, 0.15, 6), [-0.34, high * 0.93, -0.34, DOWN - 0.35, 0, 0.7], '#FFFFFF', { line: 0 });
  return geo;
}

/** Looks along +x. */
function face(): Geo {
  const geo = new Geo({ line: 0.8 });
  geo.card(TONGUE, [0, 0.3, 0, DOWN, 0, 0], '#F3413F', { line: 0.7 });
  geo.add(halfBall(14, 5), [0, 0, 0], '#FFFFFF', { tinted: true, line: 0 }, 1.08, 0.75, 1).card(oval(1.08, 1, 14), [0, 0.02, 0, DOWN, 0, 0], null, { line: 1.2 });
  for (const side of [-1, 1]) {
    geo.ball(0.37, 0.3, 0.37, [0.34, 0.62, side * 0.46], '#FFFFFF', 9, { flat: true });
    geo.ball(0.2, 0.16, 0.2, [0.48, 0.84, side * 0.44], INK, 7, { line: 0, flat: true });
    geo.ball(0.07, 0.05, 0.07, [0.46, 1, side * 0.44 - 0.08], '#FFFFFF', 5, { line: 0, flat: true });
  }
  return geo;
}

/** Roofs of the night town far below, and the ground that the zone has taken. */
function outside(): Geo {
  const geo = new Geo({ line: 0 });
  lay(geo, oval(SS_ARENA_R + 60, SS_ARENA_R + 60, 72), 0, 0, '#4A1838', 0, -3);
  for (let i = 0; i < 60; i++) {
    const [angle, far] = [2.4 * i, SS_ARENA_R * Math.sqrt((i + 20) / 80)];
    lay(geo, rect(70, 9, 4, 1), Math.cos(angle) * far, Math.sin(angle) * far, '#6B2348', 3 * angle, -2);
  }
  for (let i = 0; i < 70; i++) {
    const [angle, far] = [2.39996 * i, SS_ARENA_R + 190 + ((197 * i) % 900)];
    const [x, z, size] = [Math.cos(angle) * far, Math.sin(angle) * far, 120 + ((31 * i) % 90)];
    lay(geo, rect(1.5 * size, size, 8, 1), x, z, ['#222A55', '#2B2858', '#1D2F57'][i % 3]!, angle, -300);
    lay(geo, i % 2 ? oval(0.16 * size, 0.16 * size, 10) : rect(0.4 * size, 0.22 * size, 3, 1), x + 0.2 * size, z, i % 3 ? '#3A3F78' : '#FFC46B', angle, -290);
  }
  return geo;
}

/** A flower of chalk: the large one marks where the zone closes. */
function rose(geo: Geo, x: number, z: number, size: number): void {
  for (let i = 0; i < 12; i++) {
    const angle = (Math.PI * i) / 6;
    lay(geo, oval(66 * size, 21 * size, 12), x + Math.cos(angle) * 150 * size, z + Math.sin(angle) * 150 * size, i % 2 ? '#3A5A98' : '#51478A', -angle);
    lay(geo, oval(13 * size, 13 * size, 8), x + Math.cos(angle + 0.26) * 236 * size, z + Math.sin(angle + 0.26) * 236 * size, '#4467A8');
  }
  for (const [r, colour] of [[72, '#3A5A98'], [56, '#26396A'], [40, '#5A4F96'], [18, '#7C9AD6']] as const) lay(geo, oval(r * size, r * size, 24), x, z, colour, 0, (72 - r) / 60); // prettier-ignore
}

function grid(): Geo {
  const geo = new Geo({ line: 0 });
  for (let i = -7; i <= 7; i++) {
    const half = Math.sqrt(SS_ARENA_R ** 2 - (180 * i) ** 2);
    lay(geo, rect(5, 2 * half), 180 * i, 0, '#2F467C', 0, -0.8);
    lay(geo, rect(2 * half, 5), 0, 180 * i, '#2F467C', 0, -0.8);
  }
  return geo;
}

function chalk(): Geo {
  const geo = new Geo({ line: 0 });
  rose(geo, 0, 0, 1.25);
  for (let i = 0; i < 6; i++) rose(geo, Math.cos(1.047 * i) * 830, Math.sin(1.047 * i) * 830, 0.62);
  return geo;
}

const disc = (r: number, colour: string, height: number): Geo => {
  const geo = new Geo({ line: 0 });
  lay(geo, oval(r, r, 96), 0, 0, colour, 0, height);
  return geo;
};

function hang(layer: InstanceLayer): void {
  const colours = ['#41A615', GROUND.heart, GROUND.flower].map(hexToLinear);
  for (let i = 0; i < FLOWERS; i++) {
    const [angle, size] = [(i / FLOWERS) * TAU, 23 + (i % 2) * 3];
    const far = SS_ARENA_R + 14;
    put(layer, Math.cos(angle) * far, 4, Math.sin(angle) * far, size, size, size, 0, 0, colours[i % 10 === 0 ? 0 : 1 + (i % 2)]);
  }
}

/** All of the arena, made once for a view. */
export function buildArena(spec: ArenaTierSpec, W: number, H: number) {
  const kit = makeKit();
  const root = new Group();
  const toon = new Toon(kit, { W, H, fog: [1e6, 1, 0], line: 1.5, near: 1e5, light: [-0.5, 0.75, -0.5] });
  const still = (geo: Geo, order: number) => {
    const mesh = toonMesh(kit, geo.build(), toon.still, order);
    root.add(mesh);
    return mesh;
  };
  const copies = (geo: Geo, cap: number) => {
    const layer = makeLayer(cap);
    const mesh = instanced(kit, kit.own(geo.build()), toon.turning, layer);
    root.add(mesh);
    return { layer, mesh };
  };

  still(outside(), -5);
  const edge = still(disc(1, '#F3413F', -1.6), -4);
  const floor = still(disc(1, '#26396A', -1.2), -3);
  still(grid(), -2);
  still(chalk(), -1);
  const wall = copies(button(8, 0.8, true), FLOWERS);
  hang(wall.layer);
  syncInstanced(wall.mesh, wall.layer);

  const shadow = new Geo({ line: 0 });
  lay(shadow, oval(1, 1, 9), 0, 0, '#18264C');
  const ringLayer = makeLayer(6);
  const ring = instanced(kit, flatRing(kit, 0.86, 40), additiveMat(kit), ringLayer, 3);
  root.add(ring);
  return {
    kit,
    root,
    background: new Color('#141B3C'),
    edge,
    floor,
    shade: copies(shadow, spec.shade),
    food: copies(button(7, 0.8, true), spec.food),
    body: copies(button(spec.seg, 0.62, false), spec.body),
    head: copies(face(), MOST_SNAKES),
    spark: copies(button(6, 0.8, false), spec.sparks),
    ring: { layer: ringLayer, mesh: ring },
    /** So that an edge of every piece of body looks sideways. */
    side: spec.seg % 4 === 0 ? Math.PI / spec.seg : 0,
  };
}

export type ArenaBuild = ReturnType<typeof buildArena>;
