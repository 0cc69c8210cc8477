import { type Href, router } from 'expo-router';
import { guardDoubleTap } from './touch/DoubleTapGuard';

/** Back to where the user came from. Whoever came by a link has no such place: `otherwise` takes this one's. */
export function goBack(otherwise: Href): void {
  // The screen may take a moment to go, and a double tap leaves one alone.
  guardDoubleTap();
  if (router.canGoBack()) router.back();
  else router.replace(otherwise);
}
