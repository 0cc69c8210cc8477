/** Clamps that keep the page row on a valid page at a visible opacity, even after a cut animation. */

export const TAB_FADE_FLOOR = 0.4;

export function safeTabPage(page: number, committed: number, count: number): number {
  'worklet';
  if (page >= 0 && page < count) return page;
  if (committed >= 0 && committed < count) return committed;
  return 0;
}

export function safeTabFade(fade: number): number {
  'worklet';
  if (!(fade >= 0 && fade <= 1)) return 1;
  return Math.max(TAB_FADE_FLOOR, fade);
}

interface TabValues {
  page: number;
  idx: number;
  pos: number;
  fade: number;
}

export const tabNeedsResync = ({ page, idx, pos, fade }: TabValues, index: number): boolean =>
  page !== index || idx !== index || !(Math.abs(pos - index) <= 0.001) || fade !== 1;
