import type { GestureResponderEvent } from 'react-native';

/**
 * False when the mouse was let go beside the pressable: a browser clicks all the same, since the
 * press gesture holds on to the pointer. Fingers, keys and screen readers always count.
 */
export function letGoInside({ nativeEvent, currentTarget }: GestureResponderEvent): boolean {
  const { detail, clientX, clientY } = nativeEvent as unknown as Partial<MouseEvent>;
  if (!detail || clientX === undefined || clientY === undefined) return true;
  const { left, right, top, bottom } = (currentTarget as unknown as Element).getBoundingClientRect();
  return clientX >= left && clientX <= right && clientY >= top && clientY <= bottom;
}
