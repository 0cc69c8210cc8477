/*
 * Decides by hand whether a pan is the carousel's, then moves the strip and snaps it to a page.
 * Touch down notes the start, and touch move picks the owner once and either activates or fails
 * the gesture. While it runs, drag holds the finger's pull and offset the resting place; the strip
 * stands at their sum. On release the pull is folded into offset, which then animates to the
 * chosen page, and onPage hears of it if the page changed.
 */
import { use } from 'react';
import { GestureStateManager, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { edgeOwner } from '@/nav/pagerMaths';
import { InnerPagerCtx } from '@/ui/HRail';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { withTouchAction } from '@/ui/touch/touchAction';
import { snapPage } from '../pagerRules';
import { railLock } from './scrollGuards';

interface CarouselDrag {
  count: number;
  width: number;
  enabled: boolean;
  /** The gesture's own copy of the page. */
  page: SharedValue<number>;
  onPage: (page: number) => void;
}

const SNAP = { damping: 26, stiffness: 260, mass: 0.8, overshootClamping: true, ...knowsCalm };
const CALM = { duration: 160, ...knowsCalm };
const EDGE = 0.28;

/**
 * Turns the pages of a carousel that lies in a list inside a pager. Which of the three a drag belongs to
 * is decided on the frame thread within its first few pixels.
 */
export function useCarouselDrag({ count, width, enabled, page, onPage }: CarouselDrag) {
  const calm = useCalm();
  const outerPager = use(InnerPagerCtx);
  const downX = useSharedValue(0);
  const downY = useSharedValue(0);
  const decided = useSharedValue(false);
  const drag = useSharedValue(0);
  const offset = useSharedValue(0);

  const settle = (target: number, velocity = 0) => {
    'worklet';
    // Set at once and not when the animation ends, so a tap or a new drag in the meantime works
    // from the page being turned to.
    page.set(target);
    offset.set(calm ? withTiming(-target * width, CALM) : withSpring(-target * width, { ...SNAP, velocity }));
  };

  const config: PanGestureConfig = withTouchAction('pan-y', {
    testID: 'carousel',
    enabled,
    maxPointers: 1,
    manualActivation: true,
    block: outerPager,
    onTouchesDown: ({ allTouches }) => {
      'worklet';
      const touch = allTouches[0];
      if (!touch) return;
      // Screen coordinates, since the carousel itself can move with the list around it.
      downX.set(touch.absoluteX);
      downY.set(touch.absoluteY);
      decided.set(false);
    },
    onTouchesMove: ({ handlerTag, allTouches }) => {
      'worklet';
      const touch = allTouches[0];
      if (!touch || decided.get()) return;
      const dx = touch.absoluteX - downX.get();
      const way = railLock(dx, touch.absoluteY - downY.get());
      // Too short to tell: the gesture stays undecided and the next move is measured from the same
      // start.
      if (way === null) return;
      decided.set(true);
      const ours = way === 'h' && edgeOwner(page.get(), count, dx) !== 'outer';
      // The outer pager is blocked for as long as this gesture may still activate, so a drag that
      // belongs elsewhere has to be failed at once.
      if (ours) GestureStateManager.activate(handlerTag);
      else GestureStateManager.fail(handlerTag);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      // Past either end the strip follows at 0.28 of the finger's travel: 200 to the right on the
      // first page moves it by 56.
      const outwards = translationX > 0 ? page.get() === 0 : page.get() === count - 1;
      drag.set(outwards ? translationX * EDGE : translationX);
    },
    onDeactivate: ({ canceled, velocityX }) => {
      'worklet';
      // The pull is left standing here, and onFinalize springs it back to 0.
      if (canceled) return;
      const from = page.get();
      const target = snapPage(from, drag.get(), velocityX, width, count);
      // Keeps the sum the same, so nothing jumps on release. At page 1 and a width of 360, a pull
      // of -200 turns offset from -360 into -560, and settle goes on from there to -720 if the
      // page turns.
      offset.set(offset.get() + drag.get());
      drag.set(0);
      settle(target, velocityX);
      if (target !== from) scheduleOnRN(onPage, target);
    },
    onFinalize: () => {
      'worklet';
      if (drag.get() !== 0) drag.set(withSpring(0, SNAP));
    },
  });

  return {
    gesture: usePanGesture(config),
    drag,
    offset,
    settle,
    /** Without a movement. */
    jump: (target: number) => {
      // Writing plain values also stops animations still running on drag and offset.
      page.set(target);
      drag.set(0);
      offset.set(-target * width);
    },
  };
}
