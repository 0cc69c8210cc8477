import { blendAt, type Feed, followedBy, headA, headX, headY } from './blend';

export interface Camera {
  x: number;
  y: number;
  /** Points for a unit of the arena. */
  z: number;
  /** How far the view has widened for a boost, 0 to 1. */
  bz: number;
  /** 0 until the first step, which jumps there. */
  last: number;
  shake: number;
  /** The followed head on the glass, its heading and its snake's mass. */
  hx: number;
  hy: number;
  ha: number;
  mass: number;
}

/** What the drawing knows of the view. */
export interface ArenaLayout {
  W: number;
  H: number;
  /** Where the map begins, and how wide it is. */
  top: number;
  mini: number;
  /** How much flatter the ground lies under a tilted camera. */
  ty: number;
  /** 1 while a 3D scene draws the world below. */
  ov: number;
  calm: number;
  /** 1 once the phone can't keep up. */
  lq: number;
}

export const makeCamera = (): Camera => ({ x: 0, y: 0, z: 0.4, bz: 0, last: 0, shake: 0, hx: -1, hy: -1, ha: 0, mass: 0 });

const BOOST_ZOOM = 0.07;
/** So far from the middle may the followed head get, in parts of the view. */
const SLACK = 0.2;

export function stepBoostZoom(now: number, boosting: number, dt: number): number {
  'worklet';
  return now + (boosting - now) * Math.min(1, 3 * dt);
}

export function zoomWithBoost(z: number, bz: number): number {
  'worklet';
  return z / (1 + BOOST_ZOOM * bz);
}

export function updateCam(cam: Camera, feed: Feed, lay: ArenaLayout, now: number, dt: number): void {
  'worklet';
  cam.shake = lay.calm === 1 ? 0 : Math.max(0, cam.shake - 30 * dt);
  const { b } = feed;
  const i = b.n === 0 ? -1 : followedBy(b);
  if (i < 0) return;
  const f = blendAt(feed, now);
  const x = headX(feed, i, f);
  const y = headY(feed, i, f);
  let z = Math.min(lay.W, 0.75 * lay.H) / (640 + 46 * Math.sqrt(Math.max(1, b.sm[i]!)));
  if (lay.ov === 1) {
    cam.bz = stepBoostZoom(cam.bz, b.sb[i]!, dt);
    z = zoomWithBoost(z, cam.bz);
  }
  if (cam.last === 0) {
    cam.x = x;
    cam.y = y;
    cam.z = z;
  }
  const near = Math.min(1, Math.max(0, 9 * dt));
  cam.x += (x - cam.x) * near;
  cam.y += (y - cam.y) * near;
  cam.z += (z - cam.z) * Math.min(1, Math.max(0, 2.5 * dt));
  // Where frames are rare the head would outrun its camera.
  const slack = (SLACK * Math.min(lay.W, lay.H)) / cam.z;
  cam.x = Math.max(x - slack, Math.min(x + slack, cam.x));
  cam.y = Math.max(y - slack, Math.min(y + slack, cam.y));
  cam.last = now;
  cam.hx = (x - cam.x) * cam.z + lay.W / 2;
  cam.hy = (y - cam.y) * cam.z + lay.H / 2;
  cam.ha = headA(feed, i, f);
  cam.mass = b.sm[i]!;
}
