/** The arithmetic of every horizontal pager; callable on the frame thread. */

/** A touch that begins this close to the left edge belongs to the drawer and the system's back swipe. */
export const SCREEN_EDGE_STRIP = 24;

const LOCK_H = 12;
const LOCK_V = 10;
const LOCK_RATIO = 1.2;
const FLING_SPEED = 500;
const SNAP_DISTANCE = 0.35;
const RESISTANCE = 0.25;

export function clampIndex(index: number, count: number): number {
  'worklet';
  if (!Number.isFinite(index) || count <= 0) return 0;
  return Math.min(count - 1, Math.max(0, Math.round(index)));
}

/** Which way a drag goes: sideways, up and down, or not decided yet. */
export function dirLock(dx: number, dy: number, hMin = LOCK_H, vMin = LOCK_V, ratio = LOCK_RATIO): 'h' | 'v' | null {
  'worklet';
  const a = Math.abs(dx);
  const b = Math.abs(dy);
  if (!Number.isFinite(a) || !Number.isFinite(b)) return null;
  if (a > hMin && a > b * ratio) return 'h';
  if (b > vMin && b * ratio >= a) return 'v';
  return null;
}

/** The page a released row settles on: never more than one from where the drag began. */
export function snapPage(start: number, pos: number, velocity: number, count: number): number {
  'worklet';
  if (count <= 0) return 0;
  const base = clampIndex(start, count);
  let target = base;
  if (Math.abs(velocity) > FLING_SPEED) {
    target = velocity < 0 ? Math.floor(pos + 0.001) + 1 : Math.ceil(pos - 0.001) - 1;
  } else if (pos - base > SNAP_DISTANCE) {
    target = base + 1;
  } else if (base - pos > SNAP_DISTANCE) {
    target = base - 1;
  }
  if (!Number.isFinite(target)) return 0;
  return clampIndex(Math.min(base + 1, Math.max(base - 1, target)), count);
}

/** A drag out over the first or the last page is held back. */
export function rubberBand(index: number, dx: number, count: number): number {
  'worklet';
  const outwards = (index === 0 && dx > 0) || (index === count - 1 && dx < 0);
  return outwards ? dx * RESISTANCE : dx;
}

/** The fractional page while a finger drags, kept within the pages. */
export function pagerDragPos(start: number, translationX: number, pageWidth: number, count: number): number {
  'worklet';
  if (!(pageWidth > 0) || count <= 0) return 0;
  const pos = start - translationX / pageWidth;
  return Number.isFinite(pos) ? Math.min(count - 1, Math.max(0, pos)) : 0;
}

export function pagesToMount(visited: Iterable<number>, index: number, count: number, withNeighbours: boolean): number[] {
  const pages = new Set([...visited].filter((page) => page >= 0 && page < count));
  if (count > 0) {
    const current = clampIndex(index, count);
    pages.add(current);
    if (withNeighbours && current > 0) pages.add(current - 1);
    if (withNeighbours && current + 1 < count) pages.add(current + 1);
  }
  return [...pages].sort((a, b) => a - b);
}

export function segPagerBounds(count: number, index: number): { count: number; index: number } {
  const pages = Number.isFinite(count) ? Math.max(0, Math.floor(count)) : 0;
  return { count: pages, index: clampIndex(index, pages) };
}

export function collapseProgress(offset: number, distance: number): number {
  'worklet';
  if (!(distance > 0) || !(offset > 0)) return 0;
  return Math.min(1, offset / distance);
}

function capHeight(height: number | undefined, max: number): number {
  'worklet';
  return max > 0 && height !== undefined && height > 0 ? Math.min(max, height) : 0;
}

/** How far a header is collapsed while its pager stands between pages that scrolled differently. */
export function blendCollapseN(pos: number, heights: readonly number[], max: number): number {
  'worklet';
  const last = heights.length - 1;
  const p = pos > 0 ? Math.min(pos, Math.max(0, last)) : 0;
  const i = Math.floor(p);
  const f = p - i;
  return capHeight(heights[i], max) * (1 - f) + capHeight(heights[Math.min(last, i + 1)], max) * f;
}

/** The same for up to four pages without a list, so that a frame makes no garbage. */
export function blendCollapse(
  pos: number,
  count: number,
  h0: number,
  h1: number,
  h2: number,
  h3: number,
  max: number,
): number {
  'worklet';
  const last = Math.min(3, Math.max(0, count - 1));
  const p = pos > 0 ? Math.min(pos, last) : 0;
  const i = Math.floor(p);
  const f = p - i;
  const j = Math.min(last, i + 1);
  const from = i === 0 ? h0 : i === 1 ? h1 : i === 2 ? h2 : h3;
  const to = j === 0 ? h0 : j === 1 ? h1 : j === 2 ? h2 : h3;
  return capHeight(from, max) * (1 - f) + capHeight(to, max) * f;
}

/** At a carousel's first or last item a drag outwards belongs to the pager around it. */
export function edgeOwner(index: number, count: number, dx: number): 'inner' | 'outer' {
  'worklet';
  if (count <= 1) return 'outer';
  if (index <= 0 && dx > 0) return 'outer';
  if (index >= count - 1 && dx < 0) return 'outer';
  return 'inner';
}
