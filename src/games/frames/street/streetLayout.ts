/** Where a street lies on the screen, in points. */
export interface StreetLayout {
  W: number;
  H: number;
  /** The horizon. */
  hY: number;
  /** Where the hero stands. */
  bY: number;
  cx: number;
  /** A lane's width there. */
  laneW: number;
  /** A hundredth of it. */
  u: number;
}

export function streetLayout(width: number, height: number): StreetLayout {
  const [W, H] = [Math.round(width), Math.round(height)];
  const laneW = Math.min(0.28 * W, 0.17 * H);
  return { W, H, hY: Math.round(0.3 * H), bY: Math.round(0.855 * H), cx: W / 2, laneW, u: laneW / 100 };
}

/** How flat one looks down the road: at this many metres everything is half as large. */
export const K = 15;
/** How far the road gives way when the hero changes lanes. */
export const SLIDE = 0.25;

export function scaleAt(z: number): number {
  'worklet';
  return K / (K + z);
}

/** Sorts `order` by the depths that it points to, the farthest first. Last frame's order is nearly this one's, so little has to move. */
export function farFirst(depth: readonly number[], order: number[], count = order.length): void {
  'worklet';
  for (let i = 1; i < count; i++) {
    const moving = order[i]!;
    let at = i;
    while (at > 0 && depth[order[at - 1]!]! < depth[moving]!) {
      order[at] = order[at - 1]!;
      at--;
    }
    order[at] = moving;
  }
}
