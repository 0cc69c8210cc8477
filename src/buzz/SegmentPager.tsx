import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { afterSettle } from '@/nav/afterSettle';
import { pagesToMount, segPagerBounds } from '@/nav/pagerMaths';
import { useSwipePages } from '@/nav/useSwipePages';
import { ActivePage } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { clipped } from '@/ui/clipped';
import { InnerPagerCtx } from '@/ui/HRail';
import { outOfReach } from '@/ui/layers/outOfReach';

export const SEG_PAGE_SPRING = { damping: 41, stiffness: 420, mass: 1 };
export const SEG_FADE_MS = 140;
export const SEG_FADE_FROM = 0.4;
export const SEG_LINE_MS = 180;

const FOLLOWED_BY_MS = 250;
const NEIGHBOURS_AFTER_MS = 700;
const SAME_PLACE = 0.001;

interface SegmentPagerProps {
  count: number;
  index: number;
  /** A swipe has settled on another page. */
  onIndex: (index: number) => void;
  /** Where the line of the segment bar stands, in pages. */
  pos: SharedValue<number>;
  /** Where the row of pages stands: after a tap it is there at once, while the line still glides. */
  shownPos?: SharedValue<number>;
  renderPage: (page: number, active: boolean) => ReactNode;
}

/** Switches pages after a tap on the segment bar: the row jumps and fades in, the line glides after it. */
export function segTapSwitch(i: number, calm: boolean, pos: SharedValue<number>, rowPos: SharedValue<number>, fade: SharedValue<number>): void {
  cancelAnimation(pos);
  cancelAnimation(rowPos);
  rowPos.set(i);
  if (calm) {
    pos.set(i);
    fade.set(1);
    return;
  }
  fade.set(SEG_FADE_FROM);
  fade.set(withTiming(1, { duration: SEG_FADE_MS }));
  pos.set(withTiming(i, { duration: SEG_LINE_MS, easing: Easing.out(Easing.cubic) }));
}

/** A screen's pages side by side, in step with its segment bar. A page stays once it has been seen. */
export function SegmentPager({ count: asked, index: wanted, onIndex, pos, shownPos, renderPage }: SegmentPagerProps) {
  const { count, index } = segPagerBounds(asked, wanted);
  const { width } = useWindowDimensions();
  const calm = useCalm();
  const ownRow = useSharedValue(index);
  const row = shownPos ?? ownRow;
  const fade = useSharedValue(1);
  const settled = useSharedValue(index);
  const tapped = useSharedValue(false);

  const [visited, setVisited] = useState<readonly number[]>([index]);
  const visit = (page: number) => setVisited((pages) => (pages.includes(page) ? pages : [...pages, page]));
  if (!visited.includes(index)) setVisited([...visited, index]);
  const [settledOn, setSettledOn] = useState<number | null>(null);
  const settling = useRef<ReturnType<typeof afterSettle>>(undefined);
  const mountNeighbours = (page: number, minMs: number) => {
    settling.current?.cancel();
    settling.current = afterSettle(() => setSettledOn(page), { minMs });
  };
  useEffect(() => {
    mountNeighbours(index, NEIGHBOURS_AFTER_MS);
    return () => settling.current?.cancel();
  }, [index]);
  const mountList = pagesToMount(visited, index, count, settledOn === index);

  const check = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(check.current), []);
  const { gesture, moveTo } = useSwipePages({
    count,
    index: settled,
    pos: row,
    spring: SEG_PAGE_SPRING,
    onPage: (to) => {
      onIndex(to);
      clearTimeout(check.current);
      check.current = setTimeout(() => latest.current.follow(), FOLLOWED_BY_MS);
    },
  });

  /** The screen may have refused the page, or taken another. */
  const follow = () => {
    if (settled.get() === index) return;
    settled.set(index);
    moveTo(row, index);
  };
  const latest = useRef({ follow, calm });
  useLayoutEffect(() => {
    latest.current = { follow, calm };
  });

  useLayoutEffect(() => {
    if (settled.get() === index) return;
    settled.set(index);
    tapped.set(true);
    segTapSwitch(index, latest.current.calm, pos, row, fade);
  }, [index, settled, tapped, pos, row, fade]);

  useAnimatedReaction(
    () => row.get(),
    (at) => {
      if (tapped.get() && at === settled.get()) return;
      tapped.set(false);
      pos.set(at);
    },
  );
  // A finger has brought the row here: the next swipe may come soon.
  useAnimatedReaction(
    () => !tapped.get() && row.get() === settled.get(),
    (there, before) => {
      if (there && before === false) scheduleOnRN(mountNeighbours, settled.get(), 0);
    },
  );
  // The page that a finger heads for is there before it is seen.
  useAnimatedReaction(
    () => {
      const away = row.get() - settled.get();
      return Math.abs(away) < SAME_PLACE ? settled.get() : settled.get() + Math.sign(away);
    },
    (page, before) => {
      if (before !== null && page !== before && page >= 0 && page < count) scheduleOnRN(visit, page);
    },
  );

  const placed = useAnimatedStyle(() => ({ opacity: fade.get(), transform: [{ translateX: -row.get() * width }] }));
  return (
    <InnerPagerCtx value={gesture}>
      <GestureDetector gesture={gesture}>
        <View style={styles.frame}>
          <Animated.View style={[styles.row, { width: width * Math.max(1, count) }, placed]}>
            {Array.from({ length: count }, (_, page) => (
              <View key={page} {...outOfReach(page !== index)} style={{ width }}>
                {mountList.includes(page) && <ActivePage active={page === index}>{renderPage(page, page === index)}</ActivePage>}
              </View>
            ))}
          </Animated.View>
        </View>
      </GestureDetector>
    </InnerPagerCtx>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, ...clipped },
  row: { flex: 1, flexDirection: 'row' },
});
