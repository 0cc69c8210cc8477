/**
 * Geometry for moving things on a board, as plain functions over points whose y grows downwards.
 * Paths are sampled by stepping a fraction from 0 to 1 and interpolating. `hopPath` includes its
 * start, while `samplePath` and the ladder path leave it out, so that segments can be joined
 * without doubled points.
 */
export interface Point {
  x: number;
  y: number;
}

/**
 * At least one step, so the divisions by `n` never meet 0.
 */
const count = (steps: number) => Math.max(1, Math.floor(steps));
const between = (from: Point, to: Point, t: number): Point => ({ x: from.x + (to.x - from.x) * t, y: from.y + (to.y - from.y) * t });

export function hopLift(t: number, height: number): number {
  const at = Math.min(1, Math.max(0, t));
  // A parabola that is 0 at both ends and peaks halfway: 4 × height × 0.5 × 0.5 = height.
  return 4 * height * at * (1 - at);
}

/** A hop that arcs `height` above the straight line. */
export function hopPath(from: Point, to: Point, height: number, steps = 6): Point[] {
  const n = count(steps);
  return Array.from({ length: n + 1 }, (_, i) => {
    const { x, y } = between(from, to, i / n);
    return { x, y: y - hopLift(i / n, height) };
  });
}

/** Samples of a path, without its start. */
export function samplePath<Sample>(f: (t: number) => Sample, steps = 14): Sample[] {
  const n = count(steps);
  return Array.from({ length: n }, (_, i) => f((i + 1) / n));
}

export const ladderPath = (from: Point, to: Point, steps = 14): Point[] => samplePath((t) => between(from, to, t), steps);

/** In degrees: 0 is right, 90 is down. */
export function headingAt(points: readonly Point[], i: number): number {
  if (points.length < 2) return 0;
  // The last point has no successor, so it takes the heading of the final segment.
  const j = Math.min(points.length - 2, Math.max(0, i));
  const [from, to] = [points[j]!, points[j + 1]!];
  return (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
}

export const trailDots = (points: readonly Point[], perSegment = 3): Point[] =>
  points.flatMap((point, k) => (k === 0 ? [point] : samplePath((t) => between(points[k - 1]!, point, t), perSegment)));

export const burstVectors = (many = 8, offsetDegrees = 22.5): Point[] =>
  Array.from({ length: many }, (_, i) => {
    // Eight vectors lie 45 degrees apart, from 22.5, so none points straight along an axis.
    const a = (((i * 360) / many + offsetDegrees) * Math.PI) / 180;
    return { x: Math.cos(a), y: Math.sin(a) };
  });
