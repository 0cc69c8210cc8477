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

/** Back to where the user came from. Whoever came by a link has no such place: `otherwise` takes this one's. */
export const goBack = (otherwise: Href): void => leaveOnce(() => (router.canGoBack() ? router.back() : router.replace(otherwise)));
