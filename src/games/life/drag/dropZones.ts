/** Where a thing may be dropped, in window points. */
export interface Zone {
  id: string;
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The zone under a point: of several that reach it, the one whose middle is nearest. */
export function zoneAt(zones: Iterable<Zone>, x: number, y: number, slop: number): string | null {
  let best: string | null = null;
  let nearest = Infinity;
  for (const { id, x: left, y: top, w, h } of zones) {
    if (x < left - slop || x > left + w + slop || y < top - slop || y > top + h + slop) continue;
    const away = Math.hypot(x - left - w / 2, y - top - h / 2);
    if (away >= nearest) continue;
    nearest = away;
    best = id;
  }
  return best;
}
