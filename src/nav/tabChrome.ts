import { useFocusEffect } from 'expo-router';
import { useCallback, type RefObject } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { expandTabBar, showChrome, tabChromeScroll, tabChromeSettle } from './chrome';
import { useScrollToTop } from './scrollToTop';

interface Scroller {
  scrollToOffset?: (to: { offset: number; animated?: boolean }) => void;
  scrollTo?: (to: { y: number; animated?: boolean }) => void;
}
type ScrollerRef = RefObject<unknown>;
type ScrollEvent = Pick<NativeScrollEvent, 'contentOffset' | 'contentSize'>;

const AT_TOP = 4;

export function scrollRefToTop(listRef: ScrollerRef, animated: boolean): void {
  const list = listRef.current as Scroller | null;
  if (list?.scrollToOffset) list.scrollToOffset({ offset: 0, animated });
  else list?.scrollTo?.({ y: 0, animated });
}

/** For tab screens with a scroll value of their own: chrome back on focus, re-press scrolls up. */
export function useTabChrome(
  tab: string | undefined,
  listRef: ScrollerRef,
  scrollY: SharedValue<number>,
  onTop?: () => void,
): void {
  const calm = useCalm();
  useFocusEffect(
    useCallback(() => {
      if (tab) expandTabBar();
    }, [tab]),
  );
  useScrollToTop(tab ?? '', () => {
    if (!tab) return;
    showChrome();
    if (scrollY.get() > AT_TOP) scrollRefToTop(listRef, !calm);
    else onTop?.();
  });
}

/**
 * The chrome follows a list only while its screen is in front: the feed may still roll behind another tab. Nor does it
 * follow a list that moves by itself, to keep the reader's place when something above it grows.
 */
export function useTabChromeScroll() {
  const inFront = useSharedValue(false);
  const grownTo = useSharedValue(0);
  useFocusEffect(
    useCallback(() => {
      inFront.set(true);
      return () => inFront.set(false);
    }, [inFront]),
  );
  /** Answers how far somebody has scrolled the list since it was at `from`. */
  const scrolled = ({ contentOffset: { y }, contentSize: { height } }: ScrollEvent, from: number) => {
    'worklet';
    const dy = height === grownTo.get() ? y - from : 0;
    grownTo.set(height);
    if (inFront.get()) tabChromeScroll(y, dy);
    return dy;
  };
  const settled = (y: number) => {
    'worklet';
    if (inFront.get()) tabChromeSettle(y);
  };
  return { scrolled, settled };
}

interface TabBarScrollOptions {
  /** A frame-thread function, after the chrome has moved. */
  onScroll?: (y: number, dy: number) => void;
  onTop?: () => void;
}

/** The complete wiring of a tab screen's list. */
export function useTabBarScroll(tab: string | undefined, listRef: ScrollerRef, options: TabBarScrollOptions = {}) {
  const scrollY = useSharedValue(0);
  const { onScroll: after, onTop } = options;
  const { scrolled, settled } = useTabChromeScroll();
  useTabChrome(tab, listRef, scrollY, onTop);
  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: (event) => {
        const { y } = event.contentOffset;
        const dy = scrolled(event, scrollY.get());
        scrollY.set(y);
        after?.(y, dy);
      },
      onEndDrag: ({ contentOffset: { y } }) => settled(y),
      onMomentumEnd: ({ contentOffset: { y } }) => settled(y),
    },
    [after],
  );
  return { onScroll, scrollY };
}
