/*
 * Holds the state of the floating chrome in shared values that exist once for the whole app.
 * `tabChromeScroll` passes each scroll step on: `reportScroll` sends the tab bar to one of its two
 * ends, while `followScroll` moves `chromeHide` along with the list. `tabChromeSettle` then
 * finishes a hide left halfway.
 */
import { Easing, makeMutable, withTiming } from 'react-native-reanimated';
import { clamp01, settleHide } from './chromeSettle';

/** The floating chrome follows the list under it: all on the frame thread, nothing renders. */

/** 0 full to 1 minimised, where it was last sent, and 0 shown to 1 hidden. */
export const tabMinimized = makeMutable(0);
const tabTarget = makeMutable(0);
export const chromeHide = makeMutable(0);

const CHROME_AFTER = 120;
const CHROME_RANGE = 110;
const TOP_ZONE = 48;
const STEP = 10;
const SNAP = { duration: 180, easing: Easing.out(Easing.cubic) };
const MINIMISE = { duration: 280, easing: Easing.out(Easing.cubic) };
const RESTORE = { duration: 240, easing: Easing.out(Easing.cubic) };

export function goTab(next: 0 | 1): void {
  'worklet';
  // Compares with the target, not the moving value, so that repeated scroll events don't restart
  // the animation.
  if (tabTarget.get() === next) return;
  tabTarget.set(next);
  tabMinimized.set(withTiming(next, next ? MINIMISE : RESTORE));
}

export function reportScroll(y: number, dy: number): void {
  'worklet';
  // Steps from -10 to 10 px leave the tab bar as it is.
  if (y < TOP_ZONE || dy < -STEP) goTab(0);
  else if (dy > STEP) goTab(1);
}

export function expandTabBar(): void {
  tabTarget.set(0);
  tabMinimized.set(withTiming(0, RESTORE));
  showChrome();
}

export function followScroll(y: number, dy: number, range = 120): void {
  'worklet';
  const now = chromeHide.get();
  // With range 120, a step of 30 px takes 0.2 to 0.45.
  const next = y <= 0 ? 0 : clamp01(now + dy / range);
  if (next !== now) chromeHide.set(next);
}

export function snapChrome(y = 1): void {
  'worklet';
  const now = chromeHide.get();
  if (now !== 0 && now !== 1) chromeHide.set(withTiming(settleHide(now, y), SNAP));
}

export function showChrome(): void {
  'worklet';
  if (chromeHide.get() !== 0) chromeHide.set(withTiming(0, SNAP));
}

export function tabChromeScroll(y: number, dy: number): void {
  'worklet';
  reportScroll(y, dy);
  followScroll(y > CHROME_AFTER ? y : 0, dy, CHROME_RANGE);
}

export function tabChromeSettle(y: number): void {
  'worklet';
  snapChrome(y);
}
