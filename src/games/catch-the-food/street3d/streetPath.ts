/**
 * Where things stand and how they are seen. The runner is at depth 0, the street comes toward the camera along z; what is
 * `a` metres ahead lies at -a. Lanes are 1 apart, the middle one at x 0.
 */

/** Degrees, upright. */
export const FOV = 40;
export const NEAR = 1;
export const FAR = 700;
/** How high a whole jump looks. */
export const JUMP_UP = 0.95;

/** How far the road has swung aside `a` metres ahead; `Toon` bends everything it draws by the same rule. */
export function curveAt(a: number, b0: number, b1: number): number {
  const s = Math.max(a, 0) / 60;
  return ((3.3 * s * s) / (1 + 0.4 * s)) * (b0 + (b1 - b0) * Math.min(s, 1));
}

export interface CameraFit {
  y: number;
  z: number;
  /** Radians downward. */
  pitch: number;
  /** From the camera to the runner. */
  depth: number;
}

/** Fits the flat street: its horizon, the runner's feet and the width of a lane stay where they are. */
export function camFor(H: number, hY: number, bY: number, laneW: number): CameraFit {
  const focal = H / 2 / Math.tan((FOV * Math.PI) / 360);
  const depth = focal / laneW;
  const pitch = Math.atan((H / 2 - hY) / focal);
  const down = ((bY - H / 2) / focal) * depth;
  return {
    y: down * Math.cos(pitch) + depth * Math.sin(pitch),
    z: depth * Math.cos(pitch) - down * Math.sin(pitch),
    pitch,
    depth,
  };
}

export const camX = (px: number): number => (px - 1) * 0.62;
export const punchZoom = (punch: number, calm: boolean): number => (calm ? 1 : 1 + 0.05 * punch);

/** The screen's shake, in points. */
export function shakePx(shake: number, clock: number, calm: boolean, out: { x: number; y: number }): void {
  const size = calm ? 0 : 7 * shake;
  out.x = size * Math.sin(clock * 71);
  out.y = size * Math.cos(clock * 53);
}

/** The runner leans into a change of lanes, most in its middle. */
export function leanFor(lane: number, px: number, calm: boolean): number {
  const left = lane - px;
  return calm ? 0 : -Math.sign(left) * Math.sin(Math.PI * Math.min(1, Math.abs(left))) * 0.24;
}
