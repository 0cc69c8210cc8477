import { useEffect, useLayoutEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { registerInnerPager, TAB_PAGE_SPRING } from '@/nav/tabSwipe';
import { useSwipePages } from '@/nav/useSwipePages';
import { selectFeed } from './feedState';

interface FeedPager {
  /** The tab that Home belongs to. */
  tab: string;
  count: number;
  index: number;
  /** Changes with every feed that is chosen, by whatever way. */
  showing: string;
  selectTab: (index: number) => void;
  /** Another feed is on show. */
  onTurn: () => void;
  /** On the frame thread: whether a touch at this height of the screen may turn the page. */
  mayStart: (screenY: number) => boolean;
}

/** Home's feeds lie side by side, though only one of them is drawn. */
export function useFeedPager({ tab, count, index, showing, selectTab, onTurn, mayStart }: FeedPager) {
  const { width } = useWindowDimensions();
  const pos = useSharedValue(index);
  const drag = useSharedValue(0);
  const atRest = useSharedValue(index);
  const swiped = useRef<1 | -1 | 0>(0);
  const { gesture, moveTo } = useSwipePages({
    count,
    index: atRest,
    pos,
    drag,
    spring: TAB_PAGE_SPRING,
    opensDrawer: true,
    mayStart,
    onPage: (to, direction) => {
      swiped.current = direction;
      selectTab(to);
    },
  });

  const latest = useRef({ width, moveTo, onTurn });
  useLayoutEffect(() => {
    latest.current = { width, moveTo, onTurn };
  });

  useLayoutEffect(() => {
    if (atRest.get() === index) return;
    atRest.set(index);
    latest.current.moveTo(pos, index);
  }, [index, atRest, pos]);

  const shown = useRef(showing);
  useLayoutEffect(() => {
    if (shown.current === showing) return;
    shown.current = showing;
    // The new page follows the old one in from the side.
    if (drag.get() !== 0) drag.set(drag.get() + swiped.current * latest.current.width);
    swiped.current = 0;
    latest.current.moveTo(drag, 0);
    latest.current.onTurn();
  }, [showing, drag]);

  useEffect(() => registerInnerPager(tab, { page: () => atRest.get(), reset: () => selectFeed('for_you') }), [tab, atRest]);
  return { gesture, pos, drag };
}
