import { type Href, router } from 'expo-router';
import { DOUBLE_TAP_MS } from './touch/useArrivalTouch';

let left = -Infinity;

/** For a way out that people tap: the screen below has its own in the same place, and a double tap must not take both. */
export function leaveOnce(leave: () => void): void {
  const now = performance.now();
  if (Math.abs(now - left) < DOUBLE_TAP_MS) return;
  left = now;
  leave();
}

/** For a screen that ends by itself: it would stay for ever if a tap of a moment ago, say on the way back to it, kept it from leaving. */
export const endScreen = (otherwise: Href): void => (router.canGoBack() ? router.back() : router.replace(otherwise));

/** Back to where the user came from. Whoever came by a link has no such place: `otherwise` takes this one's. */
export const goBack = (otherwise: Href): void => leaveOnce(() => endScreen(otherwise));
