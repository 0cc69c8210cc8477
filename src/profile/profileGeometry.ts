import { clamp } from '@/core/clamp';
/** Sizes of a profile's header, and the pager of its tabs. */

/** How much of the avatar's ring reaches up over the cover. */
export const AVATAR_OVERLAP = 0.45;

/** The height of the tab bar, for which the header leaves a strip. */
export const TAB_H = 48;

const COVER_BELOW_INSET = 150;
const FLICK_SPEED = 500;
const FAR_DRAG = 0.28;

export const profileCoverHeight = (windowHeight: number, windowWidth: number, topInset: number): number =>
  Math.round(Math.max(topInset + COVER_BELOW_INSET, Math.min(windowHeight * 0.25, windowWidth * 0.6)));

/** The share of a full-width picture that the cover's band shows. */
export const coverVisibleBand = (coverWidth: number, bandHeight: number, aspect = 16 / 9): number =>
  coverWidth <= 0 ? 1 : clamp(bandHeight / (coverWidth / aspect), 0, 1);

export const profileRingSize = (windowWidth: number): number => Math.round(clamp(windowWidth * 0.28, 104, 112));

/** The tab on which a released swipe settles. */
export function snapTarget(index: number, dx: number, vx: number, width: number, count: number): number {
  'worklet';
  const last = Math.max(0, count - 1);
  let next = index;
  if (count > 1 && width > 0) {
    const flicked = Math.abs(vx) > FLICK_SPEED && vx * dx > 0;
    if (flicked || Math.abs(dx) > width * FAR_DRAG) next = dx < 0 ? index + 1 : index - 1;
  }
  return Math.min(last, Math.max(0, next));
}
