/*
 * Builds the two puffed hearts and, in a tier with glows, the lights around them. Each heart has
 * its own material and group, so it can beat and light up alone, while lamps and sparks share
 * materials within their kind. The result is a set of handles for the frame step, and one kit is
 * passed along to own the resources. Without glows the function returns early, and the light
 * fields stay null or empty.
 */
import {
  AdditiveBlending,
  BufferGeometry,
  Color,
  Float32BufferAttribute,
  Group,
  type ShaderMaterial,
  Shape,
  Sprite,
  SpriteMaterial,
  Vector3,
} from 'three';
import { hexRgb } from '@/core/hexRgb';
import { type DisposalKit, makeKit } from '../kit/disposal';
import { glowPixels } from '../kit/pixels';
import { dataTexture } from '../kit/resources';
import { Geo, oval } from '../toon/Geo';
import { Toon, toonMesh } from '../toon/Toon';
import { HEART_COLOURS, type HeartSpec } from './heartLook';
import { HEART_CURVES, HEART_START } from './heartShape';

const fraction = (x: number) => x - Math.floor(x);

/** The outline, puffed up like a cushion: rings that close toward the middle, front and back. */
function cushion({ curve, bevel }: HeartSpec): BufferGeometry {
  const outline = new Shape().moveTo(...HEART_START);
  for (const [ax, ay, bx, by, x, y] of HEART_CURVES) outline.bezierCurveTo(ax, ay, bx, by, x, y);
  // On a closed outline the start comes back as the last point, and keeping both would leave a
  // seam of empty triangles.
  const edge = outline.getPoints(curve).slice(1);
  const rings = bevel * 2;
  // Order matters for the indices below: the front tip, then the rings from front to back with n
  // points each, then the back tip.
  const points: number[] = [0, 0.06, DEPTH];
  for (let ring = 1; ring < rings; ring++) {
    const t = (Math.PI * ring) / rings;
    // The rings widen up to the middle one and close again. With bevel 2 there are three: the
    // first has t = 45 degrees, so it is about 0.77 of full size at z = 0.354, and the second is
    // the full outline at z = 0. The power below 1 makes the edge rounder and fuller than a plain
    // sine.
    const out = Math.sin(t) ** 0.75;
    for (const { x, y } of edge) points.push(x * 1.2 * out, 0.06 + (y * 1.2 - 0.06) * out, DEPTH * Math.cos(t));
  }
  points.push(0, 0.06, -DEPTH);
  const n = edge.length;
  const faces: number[] = [];
  for (let k = 0; k < n; k++) {
    // Wraps to the first point, which closes each ring.
    const next = (k + 1) % n;
    faces.push(0, 1 + k, 1 + next);
    for (let ring = 0; ring < rings - 2; ring++) {
      const [a, b] = [1 + ring * n + k, 1 + ring * n + next];
      // Two triangles join each pair of neighbours to the next ring. They turn the same way as the
      // fans at the tips, so that the computed normals agree.
      faces.push(a, a + n, b, b, a + n, b + n);
    }
    // The first index of the last ring; last + n is the back tip. With bevel 2 these are 1 + 2n
    // and 1 + 3n.
    const last = 1 + (rings - 2) * n;
    faces.push(last + k, last + n, last + next);
  }
  const shape = new BufferGeometry().setAttribute('position', new Float32BufferAttribute(points, 3)).setIndex(faces);
  shape.computeVertexNormals();
  return shape;
}

/**
 * Half the thickness: the heart reaches from z = 0.5 to -0.5.
 */
const DEPTH = 0.5;

function heartGeo(spec: HeartSpec, colour: string): Geo {
  const heart = new Geo().add(cushion(spec), [], colour);
  if (spec.gloss) {
    const shine = { line: 0 };
    // Flat ovals float before the curved front and are tilted to follow it.
    heart.card(oval(0.25, 0.13, 14), [-0.6, 0.54, 0.4, -0.25, -0.3, 0.75], '#FFFFFF', shine);
    heart.card(oval(0.07, 0.07, 10), [-0.88, 0.18, 0.3, 0, -0.6, 0], '#FFFFFF', shine);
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
  /**
   * In the order of HEART_COLOURS.
   */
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
    // Made inside the loop, since a shared vector would light both hearts together.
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
  // Opacity 0 keeps the halo dark, and the sparks below too, until something raises it.
  build.halo = new Sprite(glowing(kit, '#FF6FA0', 0, glow));
  build.halo.position.z = -0.8;
  build.lamps = glowing(kit, '#FF9EC0', 0.22, glow);
  build.sparkle = glowing(kit, '#FFD1E0', 0, glow);
  root.add(build.halo);
  for (let k = 0; k < 9; k++) {
    const lamp = new Sprite(build.lamps);
    // Nine lamps from x = -3.4 to 3.4; the remainder scatters them over five heights from -0.9 to
    // 0.9 without chance, so each build looks the same.
    lamp.position.set(-3.4 + 0.85 * k, -0.9 + 0.45 * ((7 * k) % 5), -4);
    lamp.scale.setScalar(0.5 + 0.25 * (k % 3));
    root.add(lamp);
  }
  for (let k = 0; k < spec.sparkles; k++) {
    const sprite = new Sprite(build.sparkle);
    sprite.scale.setScalar(0.12 + 0.04 * (k % 3));
    root.add(sprite);
    // The fractions spread the sparks evenly but without a visible pattern, within -1.6 to 1.6: k
    // = 1 gives about 0.38 and k = 2 about -0.84. Different phases and speeds keep them from
    // moving as one.
    build.sparks.push({ sprite, x: fraction(0.618 * k) * 3.2 - 1.6, phase: fraction(0.37 * k), speed: 0.18 + 0.05 * (k % 5) });
  }
  return build;
}
