/*
 * Tells on the UI thread whether a touch is a sideways swipe, moves content and line with the
 * finger, and picks the tab to stop on. The touch handlers hold the gesture back until its
 * direction is clear; then it activates, updates and ends. `index` changes only at the end of a
 * swipe that reaches another tab. In that case `drag` is not brought back to 0 here: the caller
 * hears through `onTab` and can do so with `moveTo`.
 */
import { useWindowDimensions } from 'react-native';
import { GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { dirLock, SCREEN_EDGE_STRIP } from '@/nav/pagerMaths';
import { TAB_PAGE_SPRING } from '@/nav/tabSwipe';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { withTouchAction } from '@/ui/touchAction';
import { rubberBand, snapTarget } from './profileGeometry';

interface TabSwipe {
  count: number;
  /** On the frame thread: whether a touch at this height of the screen lies on the tabs. */
  onTabs: (screenY: number) => boolean;
  /**
   * Called on the JS thread; `direction` is 1 towards a higher tab and -1 towards a lower one.
   */
  onTab: (tab: number, direction: 1 | -1) => void;
}

export interface TabMotion {
  /** The tab at rest. */
  index: SharedValue<number>;
  /** Where the line under the tabs stands, between two of them on the way. */
  pos: SharedValue<number>;
  /** How far the content is dragged aside. */
  drag: SharedValue<number>;
  moveTo: (value: SharedValue<number>, to: number, velocity?: number) => void;
}

/**
 * Used as a negative hitSlop, which shrinks the area where a swipe can begin by this much on each
 * side.
 */
const SIDE = 28;
const CALM = { duration: 140, ...knowsCalm };
const SPRING = { ...TAB_PAGE_SPRING, ...knowsCalm };

/** Turns the tabs of a profile by a sideways swipe over their content. */
export function useTabSwipe({ count, onTabs, onTab }: TabSwipe) {
  const calm = useCalm();
  const { width } = useWindowDimensions();
  const index = useSharedValue(0);
  const pos = useSharedValue(0);
  const drag = useSharedValue(0);
  const downX = useSharedValue(0);
  const downY = useSharedValue(0);

  // `velocity` is in the units of the value per second: tabs for `pos`, points for `drag`. Calm
  // motion ignores it.
  const moveTo: TabMotion['moveTo'] = (value, to, velocity = 0) => {
    'worklet';
    value.set(calm ? withTiming(to, CALM) : withSpring(to, { ...SPRING, velocity }));
  };

  const gesture = usePanGesture(
    withTouchAction('pan-y', {
      testID: 'profile-tabs',
      maxPointers: 1,
      manualActivation: true,
      hitSlop: { left: -SIDE, right: -SIDE },
      // With manualActivation the gesture won't activate by itself, so unsuitable touches are
      // failed at once and leave the way free for other gestures.
      onTouchesDown: ({ handlerTag, allTouches }) => {
        'worklet';
        const touch = allTouches[0];
        if (!touch || allTouches.length > 1 || touch.absoluteX < SCREEN_EDGE_STRIP || !onTabs(touch.absoluteY)) {
          GestureStateManager.fail(handlerTag);
          return;
        }
        downX.set(touch.absoluteX);
        downY.set(touch.absoluteY);
      },
      onTouchesMove: ({ handlerTag, allTouches }) => {
        'worklet';
        const touch = allTouches[0];
        // While the direction is undecided neither branch runs, and the next move asks again.
        const way = touch && dirLock(touch.absoluteX - downX.get(), touch.absoluteY - downY.get());
        if (way === 'v') GestureStateManager.fail(handlerTag);
        else if (way === 'h') GestureStateManager.activate(handlerTag);
      },
      onActivate: () => {
        'worklet';
        // Stops a slide that is still running, so that it doesn't carry on under a resting finger
        // before the first update.
        cancelAnimation(drag);
        cancelAnimation(pos);
      },
      onUpdate: ({ translationX }) => {
        'worklet';
        const shown = rubberBand(index.get(), translationX, count);
        // In calm mode the content stands still, but the line below still follows the finger.
        drag.set(calm ? 0 : shown);
        // Dragging left is negative and leads to the next tab: from index 1 at a width of 400, a
        // `shown` of -100 gives 1.25. The clamp keeps the line between the first and last tab.
        pos.set(Math.min(count - 1, Math.max(0, index.get() - shown / width)));
      },
      onDeactivate: ({ canceled, translationX, velocityX }) => {
        'worklet';
        const from = index.get();
        const target = canceled ? from : snapTarget(from, translationX, velocityX, width, count);
        // Turned round and divided by the width because `pos` counts tabs: -800 points a second at
        // a width of 400 becomes 2 tabs a second.
        moveTo(pos, target, -velocityX / width);
        if (target === from) {
          moveTo(drag, 0, velocityX);
          return;
        }
        // Set before React hears of it, so a swipe that follows at once starts from the new tab.
        index.set(target);
        scheduleOnRN(onTab, target, target > from ? 1 : -1);
      },
    }),
  );
  return { gesture, index, pos, drag, moveTo };
}
