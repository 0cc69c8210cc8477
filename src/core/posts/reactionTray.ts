import { POST_REACTIONS } from '../records/reactionKinds';

/**
 * The tray that opens while the like button is held. The rules run on the frame thread, so they use
 * nothing but their arguments and the numbers here.
 */

export const TRAY_GAP_ABOVE = 12;
export const TRAY_GAP_BELOW = 22;
/** Within this distance of where it pressed, the finger picks nothing. */
export const TRAY_MOVE_SLOP = 12;

const KINDS = POST_REACTIONS.length;
const PAD = 8;
const SIDE_MARGIN = 12;
const END_MARGIN = 8;
const SMALLEST_ITEM = 36;
const LARGEST_ITEM = 50;
/** How far the finger may stray from the tray: past its far side, and towards the button. */
const REACH_FAR = 48;
const REACH_NEAR = 6;

/** In window coordinates. */
export interface TrayLayout {
  x: number;
  y: number;
  w: number;
  h: number;
  /** The width of one reaction. */
  item: number;
  pad: number;
  count: number;
  /** Opens under the button. */
  below: boolean;
}

interface TrayPlace {
  count?: number;
  winW: number;
  winH?: number;
  btnX: number;
  btnY: number;
  btnW: number;
  btnH: number;
  topInset: number;
}

export function trayLayout(place: TrayPlace): TrayLayout {
  'worklet';
  const { winW, winH, btnX, btnY, btnW, btnH, topInset } = place;
  const count = place.count ?? KINDS; // On the frame thread a parameter's default can't read a constant.
  const room = Math.floor((winW - 2 * SIDE_MARGIN - 2 * PAD) / count);
  const item = Math.min(Math.max(room, SMALLEST_ITEM), LARGEST_ITEM);
  const w = item * count + 2 * PAD;
  const h = item + 2 * PAD;
  const x = Math.max(Math.min(btnX + btnW / 2 - w / 2, winW - w - SIDE_MARGIN), SIDE_MARGIN);
  const aboveY = btnY - TRAY_GAP_ABOVE - h;
  const belowY = btnY + btnH + TRAY_GAP_BELOW;
  const roomBelow = winH === undefined || belowY + h <= winH - END_MARGIN;
  const below = aboveY < topInset + END_MARGIN && roomBelow;
  return { x, y: below ? belowY : aboveY, w, h, item, pad: PAD, count, below };
}

/** Which reaction is under the finger, which pressed the button at `pressX`, `pressY`; -1 for none. */
export function trayIndexAt(layout: TrayLayout, absX: number, absY: number, pressX: number, pressY: number): number {
  'worklet';
  const dx = absX - pressX;
  const dy = absY - pressY;
  if (dx * dx + dy * dy <= TRAY_MOVE_SLOP * TRAY_MOVE_SLOP) return -1;
  const top = layout.y - (layout.below ? REACH_NEAR : REACH_FAR);
  const bottom = layout.y + layout.h + (layout.below ? REACH_FAR : REACH_NEAR);
  if (absY < top || absY > bottom) return -1;
  // A button this close to the tray: sliding sideways along it is no pick yet.
  if (pressY >= top && pressY <= bottom && Math.abs(dy) <= TRAY_MOVE_SLOP) return -1;
  const index = Math.floor((absX - layout.x - layout.pad) / layout.item);
  return index >= 0 && index < layout.count ? index : -1;
}

/** What letting go means. A finger that hardly moved leaves the tray open for taps. */
export function trayRelease(hover: number, dx: number, dy: number): 'pick' | 'sticky' | 'close' {
  'worklet';
  if (hover >= 0) return 'pick';
  return dx * dx + dy * dy <= TRAY_MOVE_SLOP * TRAY_MOVE_SLOP ? 'sticky' : 'close';
}
