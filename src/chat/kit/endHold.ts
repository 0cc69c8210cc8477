import type { GestureResponderEvent } from 'react-native';
import { overlayDepth } from '@/ui/overlay';

/** For the end of a touch on a message: a browser would press what the hold has opened under the finger. */
export const endHold = (event: GestureResponderEvent): void => {
  if (overlayDepth() > 0) event.preventDefault();
};
