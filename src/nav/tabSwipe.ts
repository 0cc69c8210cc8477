import { cancelAnimation, makeMutable, withSequence, withSpring, withTiming } from 'react-native-reanimated';

/** The tab pager's values: the navigator writes them; tab bar, drawer and back key read them. */

export const TAB_FADE_MS = 140;
const TAB_FADE_FROM = 0.4;
export const TAB_PAGE_SPRING = { damping: 30, stiffness: 300, mass: 1, overshootClamping: true };
const CALM_MS = 160;

/** The committed page, the page the row shows, and the underline's way between pages. */
export const tabIdx = makeMutable(0);
export const tabPage = makeMutable(0);
export const tabPos = makeMutable(0);
export const tabFade = makeMutable(1);
export const tabCalm = makeMutable(false);
/** False while a route that is no page of the row is in front. */
export const tabPagerShown = makeMutable(true);

export function tabSettle(index: number): void {
  'worklet';
  tabPage.set(index);
  if (tabCalm.get()) {
    tabPos.set(withTiming(index, { duration: CALM_MS }));
    return;
  }
  tabFade.set(withSequence(withTiming(TAB_FADE_FROM, { duration: 0 }), withTiming(1, { duration: TAB_FADE_MS })));
  tabPos.set(withSpring(index, TAB_PAGE_SPRING));
}

/** Puts every value exactly on a page, whatever an interrupted animation left behind. */
export function tabSync(index: number): void {
  'worklet';
  cancelAnimation(tabFade);
  cancelAnimation(tabPos);
  tabIdx.set(index);
  tabPage.set(index);
  tabFade.set(1);
  tabPos.set(index);
}

let pager: ((index: number) => void) | null = null;

export function bindTabPager(navigate: ((index: number) => void) | null): void {
  pager = navigate;
}

export const navigateTab = (index: number): void => pager?.(index);

interface InnerPager {
  page: () => number;
  reset: () => void;
}

/** Pagers inside tabs, which the back key returns to their first page. */
const innerPagers = new Map<string, InnerPager>();

export function registerInnerPager(tab: string, inner: InnerPager): () => void {
  innerPagers.set(tab, inner);
  return () => {
    if (innerPagers.get(tab) === inner) innerPagers.delete(tab);
  };
}

export function innerPageOf(tab: string): number {
  try {
    return innerPagers.get(tab)?.page() || 0;
  } catch {
    return 0;
  }
}

export function resetInnerPager(tab: string): boolean {
  const inner = innerPagers.get(tab);
  inner?.reset();
  return inner !== undefined;
}
