import type { BufferGeometry } from 'three';
import type { Pixels } from '@/games/stage3d/kit/pixels';
import { Geo } from '@/games/stage3d/toon/Geo';
import { type Library, type PartName, blockGeo, floor, partMakers } from './models/block';
import { FOODS, POWERS, ring } from './models/foods';
import { banner, barrier, cart, cone, pothole } from './models/obstacles';
import { gate } from './models/roadside';
import { kitesGeo, skyGeo } from './models/sky';
import { skaterGeo } from './models/skater';
import { uncleGeo } from './models/uncle';
import { type Signs, paintSigns } from './signs';
import { DAY } from './streetHours';

/** Everything the street is made of. It outlives a scene: the GPU's copies are the scene's to free. */
export interface StreetModels {
  atlas: Pixels;
  sky: { high: BufferGeometry; mid: BufferGeometry };
  kites: BufferGeometry;
  /** The two kinds of block; far away without their small parts. */
  near: readonly BufferGeometry[];
  far: readonly BufferGeometry[];
  strip: BufferGeometry;
  gate: BufferGeometry;
  /** By the kind of obstacle. */
  obstacles: readonly BufferGeometry[];
  cone: BufferGeometry;
  foods: readonly BufferGeometry[];
  powers: readonly BufferGeometry[];
  ring: BufferGeometry;
  skater: { boy: BufferGeometry; girl: BufferGeometry };
  uncle: BufferGeometry;
}

/** What is farther than this many metres shows no part smaller than that. */
const SMALL = 0.62;

/** Lets touches and sounds in between two pieces of work. */
const breathe = () => new Promise((done) => setTimeout(done, 0));

async function each<In, Out>(items: readonly In[], make: (item: In, i: number) => Out): Promise<Out[]> {
  const made: Out[] = [];
  for (const [i, item] of items.entries()) {
    made.push(make(item, i));
    await breathe();
  }
  return made;
}

async function blocks(signs: Signs, least: number): Promise<BufferGeometry[]> {
  const parts = await each(partMakers(signs, least), ([name, make]): [PartName, Geo] => [name, make()]);
  const library = Object.fromEntries(parts) as Library;
  return each([0, 1], (kind) => blockGeo(kind, DAY, library).build());
}

/** Bare ground, from where the blocks end to the horizon. */
function strip(): Geo {
  const g = new Geo({ line: 0 });
  for (const [z0, z1] of [[60, 110], [110, 170], [170, 280], [280, 480]] as const) {
    floor(g, -60, 60, z0, z1, -0.3, DAY.yard);
    floor(g, -1.7, 1.7, z0, z1, -0.15, DAY.road);
  } // prettier-ignore
  return g;
}

async function build(): Promise<StreetModels> {
  const { pixels, signs } = await paintSigns();
  const built = (make: () => Geo) => make().build();
  const near = await blocks(signs, 0);
  const far = await blocks(signs, SMALL);
  const obstacles = await each([barrier, pothole, () => banner(signs), cart], built);
  const foods = await each(FOODS, built);
  const powers = await each(POWERS, built);
  const [boy, girl, uncle] = await each([() => skaterGeo('boy'), () => skaterGeo('girl'), uncleGeo], built);
  const [high, mid, kites, ground, arch, cones, hoop] = await each(
    [() => skyGeo(DAY, true), () => skyGeo(DAY, false), kitesGeo, strip, () => new Geo().embed(gate(signs), [], 1.45), cone, ring],
    built,
  );
  return {
    atlas: pixels, near, far, obstacles, foods, powers, sky: { high, mid }, kites, strip: ground, gate: arch, cone: cones, ring: hoop,
    skater: { boy, girl }, uncle,
  } as StreetModels; // prettier-ignore
}

let models: Promise<StreetModels> | undefined;
let ready: StreetModels | null = null;

/** Builds them once, in small steps. */
export async function streetModels(): Promise<void> {
  models ??= build();
  ready = await models;
}

/** Those that were built before the scene was let in. */
export function builtModels(): StreetModels {
  if (!ready) throw new Error('The street is not built yet.');
  return ready;
}
