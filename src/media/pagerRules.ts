import { clamp } from '@/core/clamp';
/** Photo carousels and the full-screen viewer's pages: where a drag comes to rest, and what lies near a page. */

/** The most photos of a post. */
export const CAROUSEL_MAX = 10;

const FLING_SPEED = 500;
const SNAP_SHARE = 0.3;
const PULL_SPEED = 700;
const PULL_SHARE = 0.18;

const range = (from: number, to: number): number[] =>
  Array.from({ length: Math.max(0, to - from + 1) }, (_, i) => from + i);

/** The page nearest a scroll offset. */
export const pageAt = (offset: number, pageWidth: number, count: number): number =>
  pageWidth > 0 && count > 0 ? clamp(Math.round(offset / pageWidth), 0, count - 1) : 0;

/** The page on which a released drag settles: at most one further. */
export function snapPage(current: number, dragPx: number, velocity: number, pageWidth: number, count: number): number {
  'worklet';
  if (count <= 1 || !(pageWidth > 0)) return 0;
  let target = current;
  if (dragPx < -SNAP_SHARE * pageWidth || velocity < -FLING_SPEED) target = current + 1;
  else if (dragPx > SNAP_SHARE * pageWidth || velocity > FLING_SPEED) target = current - 1;
  return Math.max(0, Math.min(count - 1, target));
}

export interface Settle {
  action: 'stay' | 'next' | 'prev' | 'dismiss';
}

/** What a released vertical drag does; a pull down on the first page closes the viewer. */
export function settleVertical(index: number, count: number, dy: number, vy: number, pageHeight: number): Settle {
  'worklet';
  if (!(Math.abs(dy) > PULL_SHARE * pageHeight || Math.abs(vy) > PULL_SPEED)) return { action: 'stay' };
  if (dy < 0 || (dy === 0 && vy < 0)) return { action: index < count - 1 ? 'next' : 'stay' };
  return { action: index > 0 ? 'prev' : 'dismiss' };
}

/** The pages to load ahead, nearest first. */
export const prefetchIndices = (index: number, count: number, ahead = 1, behind = 0): number[] => [
  ...range(index + 1, Math.min(count - 1, index + ahead)),
  ...range(Math.max(0, index - behind), index - 1).reverse(),
];

/** The pages to keep mounted. */
export function pagerWindow(index: number, count: number, before = 1, after = 2): number[] {
  if (!(count > 0)) return [];
  const page = clamp(index, 0, count - 1);
  return range(Math.max(0, page - before), Math.min(count - 1, page + after));
}

/** The pages that keep a video player. */
export const playerPool = (index: number, count: number, radius = 1): number[] =>
  pagerWindow(index, count, radius, radius);

/** The pages whose pictures load ahead; the very next one has a player already. */
export const prefetchWindow = (index: number, count: number, ahead = 3): number[] =>
  range(index + 2, Math.min(count - 1, index + ahead));

type DotSize = 'lg' | 'md' | 'sm';
interface PageDot {
  i: number;
  size: DotSize;
  active: boolean;
}

/** The dots under a pager: few however many pages there are, smaller towards a side where more are hidden. */
export function dotWindow(index: number, count: number, max = 5): { start: number; dots: PageDot[] } {
  if (count <= 1) return { start: 0, dots: [] };
  const shown = Math.min(max, count);
  const start = clamp(index - Math.floor(shown / 2), 0, count - shown);
  const hiddenBefore = start > 0;
  const hiddenAfter = start + shown < count;
  const sizeOf = (k: number): DotSize => {
    if (k === 0 && hiddenBefore) return 'sm';
    if (k === shown - 1 && hiddenAfter) return 'sm';
    if (k === 1 && hiddenBefore) return 'md';
    if (k === shown - 2 && hiddenAfter) return 'md';
    return 'lg';
  };
  const dots = range(0, shown - 1).map((k) => ({ i: start + k, size: sizeOf(k), active: start + k === index }));
  return { start, dots };
}

export const shouldLoadMore = (index: number, count: number, hasMore: boolean, threshold = 3): boolean =>
  hasMore && count - 1 - index <= threshold;

export function appendUnique<Item extends { id: string }>(list: readonly Item[], more: readonly Item[]): Item[] {
  const ids = new Set(list.map(({ id }) => id));
  const fresh = more.filter(({ id }) => !ids.has(id) && ids.add(id));
  return [...list, ...fresh];
}

/** The page to go on to by itself; null when there is none or it isn't wanted. */
export const autoAdvanceNext = (index: number, count: number, enabled: boolean, allowed: boolean): number | null =>
  enabled && allowed && index + 1 < count ? index + 1 : null;
