import { Easing, makeMutable, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { onSignOutReset } from '@/core/session/signOutResets';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { useCrossed } from '@/ui/useCrossed';
import { tabCalm } from './tabSwipe';

/** The side drawer's position, 0 closed to 1 open: it, the home feed's first page and the back key share it. */
export const drawerProgress = makeMutable(0);
onSignOutReset(() => drawerProgress.set(0));

/** Whether any of the drawer is in sight: what floats over the app makes way for it. */
export const useDrawerInSight = (): boolean =>
  useCrossed(() => {
    'worklet';
    return drawerProgress.get() > 0;
  });

export function drawerWidth(windowWidth: number): number {
  'worklet';
  return Math.min(0.84 * windowWidth, 336);
}

const DRAWER_MS = 240;
const DRAWER_CLOSE_MS = 220;
const MIN_SETTLE_MS = 120;
const easing = Easing.out(Easing.cubic);

export function drawerDuration(opening: boolean, calm: boolean): number {
  'worklet';
  if (calm) return 0;
  return opening ? DRAWER_MS : DRAWER_CLOSE_MS;
}

export function settleDrawer(open: boolean): void {
  'worklet';
  const to = open ? 1 : 0;
  const full = drawerDuration(open, tabCalm.get());
  const duration = full && Math.max(MIN_SETTLE_MS, full * Math.abs(to - drawerProgress.get()));
  drawerProgress.set(withTiming(to, { duration, easing }));
}

function tapDrawer(open: boolean): void {
  guardDoubleTap();
  settleDrawer(open);
}
export const openDrawer = (): void => tapDrawer(true);
export const closeDrawer = (): void => tapDrawer(false);

/** Closes the drawer and then runs `fn`; another drag or settle on the way drops it. */
export function closeDrawerThen(fn: () => void): void {
  drawerProgress.set(
    withTiming(0, { duration: drawerDuration(false, tabCalm.get()), easing }, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(fn);
    }),
  );
}
