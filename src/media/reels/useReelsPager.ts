/*
 * Follows a vertical pan and decides at its end between turning a page, springing back, telling of
 * the end and closing. During the pan the finger moves either `dismiss`, for a downward pull on
 * the first page, or `drag`; `offset` holds the resting place of the pages. When the finger lifts,
 * `drag` is folded into `offset`, which then runs to the chosen page.
 */
import { useEffectEvent, useLayoutEffect } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { settleVertical } from '../pagerRules';

interface ReelsPagerSetup {
  index: number;
  count: number;
  height: number;
  enabled: boolean;
  /** How far the first page is pulled down. */
  dismiss: SharedValue<number>;
  /** Closing flies back into the feed. */
  canBack: boolean;
  onPage: (page: number) => void;
  /** Pulled on after the last page. */
  onAtEnd: () => void;
  flyBack: () => void;
  slideDown: () => void;
}

const SPRING = { damping: 30, stiffness: 300, mass: 0.9, overshootClamping: true, ...knowsCalm };
const CALM = { duration: 180, ...knowsCalm };
const END_GIVES = 0.3;
const END_SHARE = 0.12;
const END_SPEED = 700;
const CLOSING_PULL = 110;
const CLOSING_SPEED = 900;

/** Turns the viewer's pages up and down. A pull on the first one closes it. */
export function useReelsPager(setup: ReelsPagerSetup) {
  const { index, count, height, enabled, dismiss, canBack, onPage, onAtEnd, flyBack, slideDown } = setup;
  const calm = useCalm();
  // The page as the UI thread knows it. It moves on in `settle`, before React has rendered the new
  // index.
  const idx = useSharedValue(index);
  const offset = useSharedValue(-index * height);
  const drag = useSharedValue(0);
  const place = useEffectEvent(() => offset.set(-index * height));
  // Only a new height places the pages at once. Doing so on a new index would cut off the running
  // turn.
  useLayoutEffect(() => place(), [height]);

  const settle = (page: number, velocity = 0) => {
    'worklet';
    idx.set(page);
    offset.set(calm ? withTiming(-page * height, CALM) : withSpring(-page * height, { ...SPRING, velocity }));
  };
  const tick = haptic.tick;
  const gesture = usePanGesture({
    testID: 'reels-pager',
    enabled,
    maxPointers: 1,
    activeOffsetY: [-12, 12],
    failOffsetX: [-18, 18],
    onUpdate: ({ translationY: ty }) => {
      'worklet';
      const closing = idx.get() === 0 && ty > 0;
      dismiss.set(closing ? ty : 0);
      // Beyond the last page the pull is damped: 100 points of finger move it by 30.
      drag.set(closing ? 0 : idx.get() === count - 1 && ty < 0 ? ty * END_GIVES : ty);
    },
    onDeactivate: ({ velocityY: vy }) => {
      'worklet';
      if (dismiss.get() > 0) {
        if (!(dismiss.get() > CLOSING_PULL || vy > CLOSING_SPEED)) {
          dismiss.set(withSpring(0, SPRING));
        } else if (canBack) {
          scheduleOnRN(flyBack);
        } else {
          scheduleOnRN(tick);
          // Called right on the UI thread, so it must be a worklet, unlike `flyBack`.
          slideDown();
        }
        return;
      }
      const from = idx.get();
      const pulled = drag.get();
      const { action } = settleVertical(from, count, pulled, vy, height);
      const next = Math.max(0, Math.min(count - 1, from + (action === 'next' ? 1 : action === 'prev' ? -1 : 0)));
      // The pull is already damped here: at a height of 800 the limit is 96, which takes 320
      // points of finger.
      if (action === 'stay' && from === count - 1 && (pulled < -END_SHARE * height || vy < -END_SPEED)) scheduleOnRN(onAtEnd);
      // The sum of both stays the same, so nothing jumps. At a height of 800, page 1 pulled by
      // -200 starts from -1000 and runs to -1600 for page 2.
      offset.set(offset.get() + pulled);
      drag.set(0);
      settle(next, vy);
      if (next !== from) scheduleOnRN(onPage, next);
    },
  });
  return {
    gesture,
    offset,
    drag,
    /** Turns to a page without a finger. */
    turnTo: (page: number) => {
      if (page < 0) return;
      if (page >= count) {
        onAtEnd();
        return;
      }
      // `settle` moves the pages and `onPage` tells React; both are needed to keep the two in
      // step.
      settle(page);
      onPage(page);
    },
  };
}
