import { Color, ExtrudeGeometry, Group, type ShaderMaterial, Shape, Sprite, SpriteMaterial, AdditiveBlending, Vector3 } from 'three';
import { type DisposalKit, makeKit } from '../kit/disposal';
import { hexRgb } from '../kit/colour';
import { glowPixels } from '../kit/pixels';
import { dataTexture } from '../kit/resources';
import { Geo, oval } from '../toon/Geo';
import { Toon, toonMesh } from '../toon/Toon';
import { HEART_COLOURS, type HeartSpec } from './heartLook';
import { HEART_CURVES, HEART_START } from './heartShape';

const fraction = (x: number) => x - Math.floor(x);

function heartGeo(spec: HeartSpec, colour: string): Geo {
  const outline = new Shape().moveTo(...HEART_START);
  for (const curve of HEART_CURVES) outline.bezierCurveTo(...curve);
  const solid = new ExtrudeGeometry(outline, {
    depth: 0.18,
    bevelThickness: 0.34,
    bevelSize: 0.26,
    bevelSegments: spec.bevel,
    curveSegments: spec.curve,
  }).center();
  const heart = new Geo().add(solid, [], colour);
  if (spec.gloss) {
    const shine = { line: 0 };
    heart.card(oval(0.3, 0.14, 14), [-0.62, 0.6, 0.44, -0.1, -0.2, 0.75], '#FFFFFF', shine);
    heart.card(oval(0.08, 0.08, 10), [-0.96, 0.2, 0.36, 0, -0.4, 0], '#FFFFFF', shine);
  }
  return heart;
}

function glowing(kit: DisposalKit, colour: string, opacity: number, map: SpriteMaterial['map']): SpriteMaterial {
  return kit.own(new SpriteMaterial({ map, color: colour, opacity, blending: AdditiveBlending, depthWrite: false }));
}

export interface HeartBuild {
  kit: DisposalKit;
  root: Group;
  background: Color;
  hearts: { body: Group; skin: ShaderMaterial }[];
  halo: Sprite | null;
  sparks: { sprite: Sprite; x: number; phase: number; speed: number }[];
  sparkle: SpriteMaterial | null;
  lamps: SpriteMaterial | null;
  /** The room that its colours were last made for. */
  level: number;
}

export function buildHearts(spec: HeartSpec, W: number, H: number): HeartBuild {
  const kit = makeKit();
  const root = new Group();
  const toon = new Toon(kit, { W, H, line: 2.6, light: [-0.45, 0.6, 0.65], fog: [0, 0.01, 0] });
  const hearts = HEART_COLOURS.map((colour) => {
    // Its own haze is the light that a beat sends through the heart.
    const [r, g, b] = hexRgb('#FFB0C8');
    const haze = { value: new Vector3(r / 255, g / 255, b / 255) };
    const skin = toon.make({ TURNS: 1 }, { uFog: { value: new Vector3(0, 0.01, 0) }, uHaze: haze });
    const body = new Group();
    body.add(toonMesh(kit, heartGeo(spec, colour).build(), skin));
    root.add(body);
    return { body, skin };
  });
  const build: HeartBuild = {
    kit, root, hearts, background: new Color(), halo: null, sparks: [], sparkle: null, lamps: null, level: -1,
  }; // prettier-ignore
  if (!spec.glows) return build;

  const glow = dataTexture(kit, glowPixels(64), 64);
  build.halo = new Sprite(glowing(kit, '#FF6FA0', 0, glow));
  build.halo.position.z = -0.8;
  build.lamps = glowing(kit, '#FF9EC0', 0.22, glow);
  build.sparkle = glowing(kit, '#FFD1E0', 0, glow);
  root.add(build.halo);
  for (let k = 0; k < 9; k++) {
    const lamp = new Sprite(build.lamps);
    lamp.position.set(-3.4 + 0.85 * k, -0.9 + 0.45 * ((7 * k) % 5), -4);
    lamp.scale.setScalar(0.5 + 0.25 * (k % 3));
    root.add(lamp);
  }
  for (let k = 0; k < spec.sparkles; k++) {
    const sprite = new Sprite(build.sparkle);
    sprite.scale.setScalar(0.12 + 0.04 * (k % 3));
    root.add(sprite);
    build.sparks.push({ sprite, x: fraction(0.618 * k) * 3.2 - 1.6, phase: fraction(0.37 * k), speed: 0.18 + 0.05 * (k % 5) });
  }
  return build;
}
