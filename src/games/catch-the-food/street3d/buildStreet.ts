/*
 * Assembles the scene of one canvas under a single root and returns handles to what moves in it.
 * Shapes from builtModels become single meshes through toonMesh, or instanced meshes through
 * `copy` where many of a kind may be seen at once. One kit is handed through all of this and
 * gathers what has to be freed. The layers from makeParts link the two halves of the work:
 * fillItems writes places into them, and `copies` pairs each with the mesh that shows it.
 */
import { BoxGeometry, type BufferGeometry, Color, Group, type InstancedMesh, type Mesh, type Object3D, Vector2, Vector3, Vector4 } from 'three';
import { type DisposalKit, makeKit } from '@/games/stage3d/kit/disposal';
import type { InstanceLayer } from '@/games/stage3d/kit/layers';
import { instanced, rectTexture } from '@/games/stage3d/kit/resources';
import { Geo, oval } from '@/games/stage3d/toon/Geo';
import { Toon, toonMesh } from '@/games/stage3d/toon/Toon';
import type { Skater } from '../skater';
import { skaterJoints } from './models/skater';
import { uncleJoints } from './models/uncle';
import { SHEET } from './signs';
import { DAY } from './streetHours';
import { builtModels } from './streetModels';
import { type StreetParts, makeParts } from './streetParts';
import type { StreetSpec } from './streetSpecs';

/**
 * Belongs to whoever called buildStreet, who must dispose `kit` once the build is no longer shown.
 */
export interface StreetBuild {
  kit: DisposalKit;
  root: Group;
  background: Color;
  toon: Toon;
  sky: Mesh;
  blocks: readonly Mesh[];
  gate: Mesh;
  parts: StreetParts;
  copies: readonly (readonly [InstancedMesh, InstanceLayer])[];
  skater: { mesh: Mesh; joints: readonly Object3D[] };
  uncle: { mesh: Mesh; joints: readonly Object3D[] };
  bubble: Mesh;
  flame: Mesh;
}

const flameGeo = () =>
  new Geo({ line: 0.8 })
    .ball(0.13, 0.11, 0.42, [0, 0, 0.3], '#FF8A1E', 8)
    .ball(0.08, 0.07, 0.26, [0, 0.05, 0.26], '#FFE27A', 7, { line: 0 });

/** The street for one canvas; `depth` is how far the camera is from the runner. */
export function buildStreet(spec: StreetSpec, W: number, H: number, depth: number, runner: Skater): StreetBuild {
  const kit = makeKit();
  const models = builtModels();
  const root = new Group();
  const add = <T extends Object3D>(thing: T): T => {
    root.add(thing);
    return thing;
  };
  const atlas = rectTexture(kit, models.atlas, SHEET, SHEET, { mips: true });
  const toon = new Toon(kit, { W, H, atlas, haze: DAY.haze, near: depth * 1.15, fog: spec.fog });
  const still = (shape: BufferGeometry) => add(toonMesh(kit, shape, toon.still));

  // The sky neither bends nor fades, and everything else covers it.
  const clear = { uFog: { value: new Vector3(1e5, 1, 0) }, uBend: { value: new Vector2() } };
  // The sky writes no depth, so it cannot hide what is drawn after it, however near its shape is.
  const sky = add(toonMesh(kit, models.sky[spec.tier], toon.make({}, clear, { depthTest: false, depthWrite: false })));
  if (spec.sky) {
    const thin = { ...clear, uInk: { value: new Vector4(1.6, 1e4, W / 2, H / 2) } };
    add(toonMesh(kit, models.kites, toon.make({}, thin)));
  }
  still(models.strip);
  // The first two meshes start with near shapes and the rest with far ones, taking the two layouts
  // in turn: with `spec.blocks` at 3 there are 4 meshes, near 0, near 1, far 0, far 1. Since their
  // shapes are swapped later, the kit must own the whole set and not just those worn at the moment
  // of disposal.
  const blocks = Array.from({ length: spec.blocks + 1 }, (_, i) => still((i < 2 ? models.near : models.far)[i % 2] as BufferGeometry));
  // Each of them wears all of these in turn.
  for (const shape of [...models.near, ...models.far]) kit.own(shape);
  const gate = still(models.gate);

  const parts = makeParts(spec);
  const copies: (readonly [InstancedMesh, InstanceLayer])[] = [];
  // Skips a shape without a layer and a layer with a `cap` of 0, so a spec can drop something
  // without a branch for it here. The lists of models and of layers are matched by index, which is
  // the kind: `models.foods[0]` goes with `parts.foods[0]`, the chai.
  const copy = (shape: BufferGeometry | undefined, material: Toon['still'], layer: InstanceLayer | undefined) => {
    if (shape && layer && layer.cap > 0) copies.push([add(instanced(kit, kit.own(shape), material, layer)), layer]);
  };
  // What matters to the runner stays clear of the haze for longer.
  const loud = toon.make({ TURNS: 1 }, { uFog: { value: new Vector3(30, 110, 0.6) } });
  models.obstacles.forEach((shape, i) => copy(shape, loud, parts.obstacles[i]));
  models.foods.forEach((shape, i) => copy(shape, loud, parts.foods[i]));
  models.powers.forEach((shape, i) => copy(shape, loud, parts.powers[i]));
  copy(models.cone, loud, parts.cone);
  copy(models.ring, loud, parts.ring);
  const puff = new Geo({ line: 0.7 }).ball(1, 1, 1, [], '#FFFFFF', 6, { tinted: true });
  copy(puff.build(), loud, parts.spark);

  // The joints given to the material are the very objects returned, so skater and uncle each need
  // a set of their own.
  const person = (shape: BufferGeometry, joints: readonly Object3D[]) => ({ joints, mesh: add(toonMesh(kit, shape, toon.rig(joints))) });
  const skater = person(models.skater[runner], skaterJoints());
  const uncle = person(models.uncle, uncleJoints());
  const flame = add(toonMesh(kit, flameGeo().build(), toon.turning));

  // Laid flat here by a quarter turn about x, so that a shadow needs only a place and its x and z
  // scales.
  const disc = new Geo({ line: 0 }).card(oval(1, 1, 14), [0, 0, 0, -Math.PI / 2], '#01020A');
  copy(disc.build(), toon.glass(0.3), parts.shade);
  copy(new Geo({ line: 0 }).add(new BoxGeometry(), [], '#FFFFFF', { flat: true }).build(), toon.glass(0.5), parts.streak);
  const skin = new Geo({ line: 1.6, ink: '#BDE7FF' }).ball(0.54, 0.76, 0.54, [], '#5CC4FF', 26, { flat: true });
  const bubble = add(toonMesh(kit, skin.build(), toon.glass(0.3)));
  // Built with the rest but hidden, so that showing one in the middle of a run is a switch and not
  // new geometry.
  bubble.visible = flame.visible = uncle.mesh.visible = false;

  return { kit, root, background: new Color(DAY.haze), toon, sky, blocks, gate, parts, copies, skater, uncle, bubble, flame };
}
