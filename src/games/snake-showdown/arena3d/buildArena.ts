/*
 * Builds the meshes of the 3D arena once for a view. Small functions draw shapes into a Geo, and
 * buildArena turns each into a still mesh or into a layer of copies with a fixed cap. The flowers
 * of the wall are placed here for good; the other layers start empty and are refilled on every
 * frame. The ground is the x-z plane and y is height. Most copied shapes have a radius of about 1,
 * so that a copy's scale is its radius in arena units.
 */
import { Color, Group, SphereGeometry } from 'three';
import { makeKit } from '../../stage3d/kit/disposal';
import { type InstanceLayer, makeLayer, put } from '../../stage3d/kit/layers';
import { additiveMat, flatRing, instanced, syncInstanced } from '../../stage3d/kit/resources';
import { Geo, INK, type Points, oval, rect } from '../../stage3d/toon/Geo';
import { Toon, toonMesh } from '../../stage3d/toon/Toon';
import { SS_ARENA_R, TAU } from '../arena';
import { GROUND } from '../snakeLook';
import type { ArenaTierSpec } from './arenaLook';
import { MOST_SNAKES } from './fillArena';
import { TILT } from './tilt';

/**
 * Tips a shape drawn in x and y onto its back: it faces up, and its own +y points to -z.
 */
const DOWN = -Math.PI / 2;
const FLOWERS = 240;
const DASHES = 90;
const TAKEN = '#4E2449';
/**
 * Starts at 0.9, under the head: at the tongue's height of 0.3 the dome still reaches 1.08 × √(1 −
 * 0.4²) ≈ 0.99, so no gap shows. The fork opens from 1.5 on.
 */
const TONGUE: Points = [[0.9, -0.07], [1.5, -0.07], [1.78, -0.24], [1.62, 0], [1.78, 0.24], [1.5, 0.07], [0.9, 0.07]]; // prettier-ignore
const CROWN: Points = [[-0.8, 0], [0, -0.12], [0.8, 0], [1, 0.92], [0.42, 0.5], [0, 1.22], [-0.42, 0.5], [-1, 0.92]]; // prettier-ignore
/** The kolam comes back after so many units, as on the flat floor. */
const TILE = 480;
/**
 * 120 units, shared by the grid lines and the chalk dots so that the dots sit on the crossings.
 */
const STEP = TILE / 4;

/**
 * The turn is made before the shape is laid down, so it runs against an angle measured by atan2(z,
 * x); petal negates its angle for that reason.
 */
const lay = (geo: Geo, points: Points, x: number, z: number, colour: string, turn = 0, height = 0): void =>
  void geo.card(points, [x, height, z, DOWN, 0, turn], colour, { line: 0, lift: 0 });

const halfBall = (sides: number, rows: number) => new SphereGeometry(1, sides, rows, 0, TAU, 0, Math.PI / 2);

/** Half a ball on a plate of ink. Those that overlap keep one outline round them all. */
function button(sides: number, high: number, shines: boolean): Geo {
  const geo = new Geo({ line: 0 });
  geo.add(halfBall(sides, 3), [0, 0, 0], '#FFFFFF', { tinted: true }, 1, high, 1).card(oval(1, 1, sides), [0, 0.02, 0, DOWN, 0, 0], null, { line: 1 });
  // The highlight sits towards -x and -z, the side that the light of buildArena comes from. Only
  // food gets one: its copies are never turned, while pieces of body turn with the snake and would
  // carry the highlight round.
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
    // The shift of 0.08 isn't mirrored with the side, so both glints lie the same way, as from one
    // light.
    geo.ball(0.07, 0.05, 0.07, [0.46, 1, side * 0.44 - 0.08], '#FFFFFF', 5, { line: 0, flat: true });
  }
  return geo;
}

/** Stands upright for the camera. */
function crown(): Geo {
  const geo = new Geo({ line: 1 });
  // The camera stands at TILT from the vertical, so a flat card raised by TILT faces it squarely.
  geo.card(CROWN, [0, 0, 0, DOWN + TILT, 0, 0], '#FFD23F');
  for (const [x, y, colour] of [[0, 1.24, '#FF4B5C'], [-1, 0.96, '#4FC3F7'], [1, 0.96, '#4FC3F7']] as const) {
    // The card's own up is (0, sin TILT, -cos TILT) in the arena; a jewel at height y on the card
    // has to go y steps along it.
    geo.card(oval(0.2, 0.2, 9), [x, y * Math.sin(TILT), -y * Math.cos(TILT), DOWN + TILT, 0, 0], colour, { lift: 0.03 });
  }
  return geo;
}

/** A marigold of the wall. */
function marigold(): Geo {
  const geo = new Geo({ line: 0 });
  geo.add(halfBall(10, 3), [0, 0, 0], GROUND.flower, {}, 1, 0.8, 1).card(oval(1, 1, 10), [0, 0.02, 0, DOWN, 0, 0], null, { line: 1 });
  return geo.add(halfBall(8, 2), [0, 0.55, 0], GROUND.heart, { flat: true }, 0.52, 0.4, 0.52);
}

/** Roofs of the night town far below, and the ground that the zone has taken. */
function outside(): Geo {
  const geo = new Geo({ line: 0 });
  lay(geo, oval(SS_ARENA_R + 24, SS_ARENA_R + 24, 96), 0, 0, TAKEN, 0, -3);
  for (let i = 0; i < 70; i++) {
    // Steps of the golden angle, about 2.4 radians, scatter the roofs without visible rows, and
    // the remainders vary distance and size. Nothing is random, so the town is the same each time.
    // Distances run from 1590 to below 2490.
    const [angle, far] = [2.39996 * i, SS_ARENA_R + 190 + ((197 * i) % 900)];
    const [x, z, size] = [Math.cos(angle) * far, Math.sin(angle) * far, 120 + ((31 * i) % 90)];
    lay(geo, rect(1.5 * size, size, 8, 1), x, z, ['#161D42', '#1D1B44', '#132344'][i % 3]!, angle, -300);
    lay(geo, i % 2 ? oval(0.16 * size, 0.16 * size, 10) : rect(0.4 * size, 0.22 * size, 3, 1), x + 0.2 * size, z, i % 3 ? '#2A2F60' : '#C8964F', angle, -290);
  }
  return geo;
}

function grid(): Geo {
  const geo = new Geo({ line: 0 });
  const most = Math.floor(SS_ARENA_R / STEP);
  for (let i = -most; i <= most; i++) {
    // Half the chord at this distance, so that each line ends at the rim. The outermost, i = 11,
    // lies at 1320 and reaches √(1400² − 1320²) ≈ 466 to either side.
    const half = Math.sqrt(SS_ARENA_R ** 2 - (STEP * i) ** 2);
    lay(geo, rect(3.4, 2 * half), STEP * i, 0, GROUND.grid, 0, -0.8);
    lay(geo, rect(2 * half, 3.4), 0, STEP * i, GROUND.grid, 0, -0.8);
  }
  return geo;
}

/** The outline of a petal that begins at a point. */
function petal(geo: Geo, x: number, z: number, size: number, wide: number, turn: number): void {
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  // Fifteen points run out along one side and back along the other. t climbs from 0 to 1 at i = 7
  // and falls to 0 again at i = 14, so the outline closes where it began. The tip lies 34 × size
  // away; halfway, at t = 0.5, the sides are 8 × size off the axis.
  const edge = Array.from({ length: 15 }, (_, i) => {
    const t = i < 8 ? i / 7 : (14 - i) / 7;
    const [along, across] = [size * (30 * t * (1 - t) + 34 * t * t), size * 32 * t * (1 - t) * (i < 8 ? 1 : -1)];
    return [x + along * cos - across * sin, z + along * sin + across * cos] as const;
  });
  for (const [i, [x1, z1]] of edge.slice(1).entries()) {
    // The slice dropped the first point, so edge[i] is the one before [x1, z1].
    const [x0, z0] = edge[i]!;
    // Each stroke is longer than its gap by 0.6 of its width, so that strokes overlap at the
    // bends.
    lay(geo, rect(Math.hypot(x1 - x0, z1 - z0) + 0.6 * wide, wide), (x0 + x1) / 2, (z0 + z1) / 2, GROUND.chalk, -Math.atan2(z1 - z0, x1 - x0));
  }
}

const dot = (geo: Geo, far: number, turn: number, r: number): void => lay(geo, oval(r, r, 6), far * Math.cos(turn), far * Math.sin(turn), GROUND.chalk);

function kolam(): Geo {
  const geo = new Geo({ line: 0 });
  for (let k = 0; k < 4; k++) {
    petal(geo, 0, 0, 2.6, 7.8, (k * TAU) / 4);
    dot(geo, 52, (k * TAU) / 4, 7.8);
    dot(geo, 78, ((k + 0.5) * TAU) / 4, 6.8);
  }
  return geo;
}

/** Chalk on the floor: dots, a kolam in each tile, and the large one where the zone closes. */
function chalk(): Geo {
  const geo = new Geo({ line: 0 });
  const small = kolam();
  for (let i = -11; i <= 11; i++) {
    for (let j = -11; j <= 11; j++) {
      const [x, z] = [i * STEP, j * STEP];
      const far = Math.hypot(x, z);
      // Adding 44, a multiple of 4, keeps the remainder positive for negative i and j: -2 gives 42
      // % 4 = 2, just as 2 gives 46 % 4 = 2. Middles are thus 4 × 120 = 480 units apart, and the
      // centre of the arena is none.
      const isMiddle = (i + 44) % 4 === 2 && (j + 44) % 4 === 2;
      if (isMiddle && far <= SS_ARENA_R - 100) geo.embed(small, [x, 0, z]);
      else if (!isMiddle && far > 0 && far < SS_ARENA_R - 12) dot(geo, far, Math.atan2(z, x), 5);
    }
  }
  // The large petals end at 6 × 34 = 204, inside the ring of dots at 230. All of it fits into the
  // last zone, whose radius is 1400 − 1100 = 300.
  for (let k = 0; k < 8; k++) {
    const turn = (k * TAU) / 8;
    petal(geo, 0, 0, 6, 14, turn);
    petal(geo, 72 * Math.cos(turn), 72 * Math.sin(turn), 2.4, 9.6, turn);
  }
  for (let k = 0; k < 64; k++) dot(geo, 230, (k * TAU) / 64, 3.2);
  return geo;
}

const disc = (r: number, colour: string, height: number): Geo => {
  const geo = new Geo({ line: 0 });
  lay(geo, oval(r, r, 96), 0, 0, colour, 0, height);
  return geo;
};

function hang(layer: InstanceLayer): void {
  for (let i = 0; i < FLOWERS; i++) {
    // Flowers stand about 2π × 1400 / 240 ≈ 37 units apart and are 40 wide, so the wall has no
    // gaps.
    const angle = (i / FLOWERS) * TAU;
    put(layer, Math.cos(angle) * SS_ARENA_R, 4, Math.sin(angle) * SS_ARENA_R, 20, 20, 20, angle);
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
  // The cap is fixed here; whoever fills the layer has to live with running out of room.
  const copies = (geo: Geo, cap: number) => {
    const layer = makeLayer(cap);
    const mesh = instanced(kit, kit.own(geo.build()), toon.turning, layer);
    root.add(mesh);
    return { layer, mesh };
  };

  // From here on each still layer lies a little higher than the one before: taken ground -3, zone
  // -1.6, floor -1.2, grid -0.8, chalk 0. Keep order and heights in step, or flat layers will hide
  // each other.
  still(outside(), -5);
  // Zone and floor have a radius of 1, so that showZone can set their size by scale alone.
  const edge = still(disc(1, GROUND.zone, -1.6), -4);
  const floor = still(disc(1, GROUND.floor, -1.2), -3);
  still(grid(), -2);
  still(chalk(), -1);
  const wall = copies(marigold(), FLOWERS);
  hang(wall.layer);
  syncInstanced(wall.mesh, wall.layer);

  // White and tinted, so that one shape serves as a dark shadow or, in a light skin colour, as the
  // glow of a boost.
  const shadow = new Geo({ line: 0 });
  shadow.card(oval(1, 1, 9), [0, 0, 0, DOWN, 0, 0], '#FFFFFF', { line: 0, lift: 0, tinted: true, flat: false });
  const dash = new Geo({ line: 0 });
  lay(dash, rect(1, 1), 0, 0, '#FFD5DD');
  const ringLayer = makeLayer(6);
  const ring = instanced(kit, flatRing(kit, 0.86, 40), additiveMat(kit), ringLayer, 3);
  root.add(ring);
  return {
    kit,
    root,
    background: new Color(GROUND.void),
    edge,
    floor,
    dashes: copies(dash, DASHES),
    shade: copies(shadow, spec.shade),
    food: copies(button(7, 0.8, true), spec.food),
    body: copies(button(spec.seg, 0.62, false), spec.body),
    head: copies(face(), MOST_SNAKES),
    crown: copies(crown(), 1),
    spark: copies(button(6, 0.8, false), spec.sparks),
    ring: { layer: ringLayer, mesh: ring },
    /** So that an edge of every piece of body looks sideways. */
    side: spec.seg % 4 === 0 ? Math.PI / spec.seg : 0,
  };
}

export type ArenaBuild = ReturnType<typeof buildArena>;
