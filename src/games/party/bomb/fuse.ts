/** How far the fuse looks burnt. It says nothing about when it bursts: it never reaches the bomb. */
export function visualBurn(elapsedMs: number, averageMs: number): number {
  'worklet';
  if (!Number.isFinite(elapsedMs) || !Number.isFinite(averageMs) || averageMs <= 0) return 0;
  return Math.min(0.9, 0.9 * (1 - Math.exp(-Math.max(0, elapsedMs) / (0.65 * averageMs))));
}

/** Where the burning end is, and what is left of the fuse from the neck of the bomb to there. */
export function fuseGeometry(burn: number): { x: number; y: number; path: string } {
  'worklet';
  const t = 1 - Math.min(1, Math.max(0, burn));
  const u = 1 - t;
  const x = u * u * u * 140 + 3 * u * u * t * 177 + 3 * u * t * t * 164 + t * t * t * 207;
  const y = u * u * u * 95 + 3 * u * u * t * 72 + 3 * u * t * t * 22 + t * t * t * 32;
  const bend = `${140 + 37 * t} ${95 - 23 * t},${u * u * 140 + 2 * u * t * 177 + t * t * 164} ${u * u * 95 + 2 * u * t * 72 + t * t * 22}`;
  return { x, y, path: `M140 95 C${bend},${x} ${y}` };
}
