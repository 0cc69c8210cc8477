import { navigationRef } from 'expo-router/build/global-state/navigationRef';

const onShow = () => (navigationRef.current?.getCurrentRoute() as { key: string } | undefined)?.key;

/**
 * Taken before awaiting something that ends in going back; tells afterwards whether the same screen is
 * still on show. When not, its user has left it, and going back would leave another one.
 */
export function sameScreen(): () => boolean {
  const started = onShow();
  // As the app starts there is a moment when nobody knows.
  return () => !started || onShow() === started;
}
