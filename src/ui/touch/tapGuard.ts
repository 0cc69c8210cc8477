import type { GestureResponderEvent } from 'react-native';

/** Tells a tap from a finger that is really scrolling. */

export const TAP_MAX_MS = 350;
export const TAP_MAX_MOVE = 8;
export const TAP_MAX_VIEW_SHIFT = 4;

/** Where the finger is, inside the pressed view and on the screen. */
export interface TapPoint {
  x: number;
  y: number;
  absoluteX: number;
  absoluteY: number;
}

/** False when the finger travelled, or the view moved away under a still finger. */
export function acceptTap(begin: TapPoint, end: TapPoint): boolean {
  'worklet';
  const movedX = end.absoluteX - begin.absoluteX;
  const movedY = end.absoluteY - begin.absoluteY;
  if (movedX * movedX + movedY * movedY > TAP_MAX_MOVE * TAP_MAX_MOVE) return false;
  const shiftX = movedX - (end.x - begin.x);
  const shiftY = movedY - (end.y - begin.y);
  return shiftX * shiftX + shiftY * shiftY <= TAP_MAX_VIEW_SHIFT * TAP_MAX_VIEW_SHIFT;
}

function pointOf({ nativeEvent }: GestureResponderEvent, begin?: TapPoint): TapPoint {
  const { pageX: absoluteX, pageY: absoluteY, locationX, locationY } = nativeEvent;
  // A browser's click doesn't tell its place in the view, and none comes after a scroll: the view stood still.
  if (begin && locationX === undefined) {
    return { x: begin.x + absoluteX - begin.absoluteX, y: begin.y + absoluteY - begin.absoluteY, absoluteX, absoluteY };
  }
  return { x: locationX, y: locationY, absoluteX, absoluteY };
}

/** The same test for a pressable's own events; one for each component. */
export function pressTapGuard(now: () => number = Date.now) {
  let pressIn: { point: TapPoint; at: number } | null = null;

  return {
    onPressIn: (event: GestureResponderEvent): void => {
      pressIn = { point: pointOf(event), at: now() };
    },
    guard:
      <Args extends unknown[]>(handler: (...args: Args) => void) =>
      (event: GestureResponderEvent, ...args: Args): void => {
        const begin = pressIn;
        pressIn = null;
        // A screen reader presses without a finger.
        if (!begin || (now() - begin.at <= TAP_MAX_MS && acceptTap(begin.point, pointOf(event, begin.point)))) handler(...args);
      },
  };
}

export type TapGuard = ReturnType<typeof pressTapGuard>;
