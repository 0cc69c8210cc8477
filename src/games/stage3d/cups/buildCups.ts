/*
 * Builds the meshes, sprites and materials of the cup table once, and changes their looks when the
 * level changes. buildCups gathers everything under one root and hands back the handles that the
 * frame step moves; one disposal kit is passed to whatever makes a resource. dressCups later swaps
 * geometries and colours on these same objects, so positions, parents and materials stay as they
 * are. The build also carries state for the frame step: the measured slots, whether they are
 * known, and the level last dressed.
 */
import { Color, Group, type Mesh, type ShaderMaterial, Sprite, SpriteMaterial, AdditiveBlending, Vector3 } from 'three';
import { hexRgb } from '@/core/hexRgb';
import { type DisposalKit, makeKit } from '../kit/disposal';
import { glowPixels } from '../kit/pixels';
import { dataTexture } from '../kit/resources';
import { Geo, oval } from '../toon/Geo';
import { Toon, toonMesh } from '../toon/Toon';
import { CUPS } from './cupFeed';
import type { CupSpec, CupTheme } from './cupLook';
import { CANDLE, bulbAt, candleGeo, cardGeo, cupGeo, lightsGeo, tableGeo } from './cupModels';

/**
 * The body is moved and tipped, while the shadow hangs on the root, so that it stays flat on the
 * table when its cup rises.
 */
interface CupPiece {
  body: Group;
  mesh: Mesh;
  /** How grey it is. */
  dust: { value: Vector3 };
  shadow: Mesh;
}

export interface CupBuild {
  kit: DisposalKit;
  root: Group;
  background: Color;
  toon: Toon;
  table: Mesh;
  lights: Mesh;
  card: Mesh;
  reveal: Group;
  candle: Group;
  /**
   * Null, like glow, in a tier without glows, where bulbs is empty too.
   */
  flame: Sprite | null;
  cups: readonly CupPiece[];
  bulbs: readonly Sprite[];
  glow: SpriteMaterial | null;
  /** Where each cup stands; unknown until the camera has looked. */
  slotX: Float64Array;
  slotZ: Float64Array;
  placed: boolean;
  /** The level that it is dressed for. */
  level: number;
}

const rgb = (hex: string) => new Vector3(...hexRgb(hex)).divideScalar(255);

export function buildCups(spec: CupSpec, theme: CupTheme, W: number, H: number): CupBuild {
  const kit = makeKit();
  const root = new Group();
  const toon = new Toon(kit, { W, H, line: 2.2, near: 7, fog: [8.5, 8, 0.85], haze: theme.bg });
  const add = (parent: Group, geo: Geo, material: ShaderMaterial = toon.turning): Mesh => {
    const mesh = toonMesh(kit, geo.build(), material);
    parent.add(mesh);
    return mesh;
  };
  const group = () => {
    const made = new Group();
    root.add(made);
    return made;
  };

  const table = add(root, tableGeo(theme));
  const lights = add(root, lightsGeo(spec, theme));
  const reveal = group();
  const card = add(reveal, cardGeo(theme));
  reveal.visible = false;
  const candle = group();
  candle.position.set(...CANDLE);
  add(candle, candleGeo());

  const blob = new Geo({ line: 0 }).card(oval(0.5, 0.5, 18), [0, 0, 0, -Math.PI / 2], '#1A0D08').build();
  // One blob and one glass material serve the shadows of all cups; only their matrices differ.
  const shade = toon.glass(0.3);
  // The cups share this shape too, so a new level needs one new geometry for the six of them.
  const shape = cupGeo(spec, theme).build();
  const cups = Array.from({ length: CUPS }, (): CupPiece => {
    const body = group();
    // Each cup gets its own fog vector and material, so one can turn grey alone. The frame step
    // writes the third component: 0 for plain clay, 0.62 for a used cup.
    const dust = { value: new Vector3(0, 0.01, 0) };
    const mesh = toonMesh(kit, shape, toon.make({ TURNS: 1 }, { uFog: dust, uHaze: { value: rgb('#9A8A80') } }));
    body.add(mesh);
    const shadow = toonMesh(kit, blob, shade);
    root.add(shadow);
    return { body, mesh, dust, shadow };
  });

  const build: CupBuild = {
    kit, root, background: new Color(), toon, table, lights, card, reveal, candle, flame: null, cups, bulbs: [], glow: null,
    slotX: new Float64Array(CUPS), slotZ: new Float64Array(CUPS), placed: false, level: -1,
  }; // prettier-ignore
  if (!spec.glows) return build;

  const map = dataTexture(kit, glowPixels(64), 64);
  // Additive light must not write depth, or the square of one sprite could cut into another behind
  // it.
  const light = () => kit.own(new SpriteMaterial({ map, blending: AdditiveBlending, depthWrite: false, opacity: 0.6 }));
  // The bulbs share this material, so one colour change reaches all of them; the flame has its own
  // and stays orange.
  const glow = light();
  const bulbs = Array.from({ length: spec.bulbs }, (_, k) => {
    const sprite = new Sprite(glow);
    sprite.position.set(...bulbAt(k, spec.bulbs));
    root.add(sprite);
    return sprite;
  });
  const flame = new Sprite(light());
  flame.material.color.set('#FFB347');
  flame.position.set(0, 0.62, 0);
  candle.add(flame);
  // This is a new object, but it holds the same slot arrays and meshes. Only the returned one
  // should be stepped, as placed and level are plain values that the two do not share.
  return { ...build, bulbs, glow, flame };
}

/** Another level: other colours, another sign on the card, perhaps a candle. */
export function dressCups(build: CupBuild, spec: CupSpec, theme: CupTheme): void {
  const { kit, toon } = build;
  const wear = (meshes: readonly Mesh[], geo: Geo) => {
    const shape = kit.own(geo.build());
    for (const mesh of meshes) mesh.geometry = shape;
  };
  build.background.set(theme.bg);
  // Copied into the existing vector, so the uniform keeps its object and the haze matches the
  // background.
  toon.uniforms.uHaze.value.copy(rgb(theme.bg));
  build.glow?.color.set(theme.bulb);
  build.candle.visible = theme.candle;
  wear([build.table], tableGeo(theme));
  wear([build.lights], lightsGeo(spec, theme));
  wear([build.card], cardGeo(theme));
  wear(build.cups.map((cup) => cup.mesh), cupGeo(spec, theme)); // prettier-ignore
}
