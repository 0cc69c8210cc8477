import { useLayoutEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { TAB_PAGE_SPRING } from '@/nav/tabSwipe';
import { useSwipePages } from '@/nav/useSwipePages';
import { useCalm } from '@/ui/calm';
import { snapTarget } from '../profileGeometry';
import { TAB_KEYS } from '../profileRules';

interface TabPagerOptions {
  active: number;
  onPage: (to: number) => void;
  /** Whether a swipe that begins at this height is for the tabs. Runs on the frame thread. */
  mayStart: (screenY: number) => boolean;
}

/** Swipes that begin this close to a side are not for the tabs. */
const SWIPE_MARGIN = 28;

/** Turns the tabs of a profile, by a swipe or a tap; `dragged` moves their rows along. */
export function useTabPager({ active, onPage, mayStart }: TabPagerOptions) {
  const { width } = useWindowDimensions();
  const calm = useCalm();
  const cameFrom = useRef<1 | -1>(1);
  const show = (to: number, direction: 1 | -1) => {
    cameFrom.current = direction;
    onPage(to);
  };
  const index = useSharedValue(0);
  const pos = useSharedValue(0);
  const drag = useSharedValue(0);
  const { gesture, moveTo } = useSwipePages({
    count: TAB_KEYS.length,
    index,
    pos,
    drag,
    spring: TAB_PAGE_SPRING,
    margin: SWIPE_MARGIN,
    mayStart,
    settleOn: (from, dx, velocity, pageWidth) => {
      'worklet';
      return snapTarget(from, dx, velocity, pageWidth, TAB_KEYS.length);
    },
    onPage: show,
  });
  const select = (to: number) => {
    if (to === active) return;
    index.set(to);
    moveTo(pos, to);
    show(to, to > active ? 1 : -1);
  };

  const latest = useRef({ width, moveTo, calm });
  useLayoutEffect(() => {
    latest.current = { width, moveTo, calm };
  });
  const before = useRef(active);
  useLayoutEffect(() => {
    if (before.current === active) return;
    before.current = active;
    if (latest.current.calm) return;
    // The new tab follows the old one in from the side.
    drag.set(drag.get() + cameFrom.current * latest.current.width);
    latest.current.moveTo(drag, 0);
  }, [active, drag]);

  const dragged = useAnimatedStyle(() => ({ transform: [{ translateX: drag.get() }] }));
  return { gesture, pos, select, dragged };
}
