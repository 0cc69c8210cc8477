import { useWindowDimensions } from 'react-native';
import { GestureStateManager, type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '@/core/clamp';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { haptic } from '@/ui/touch/haptic';
import { withTouchAction } from '@/ui/touch/touchAction';
import { drawerProgress, drawerWidth, settleDrawer } from './drawer';
import { opensOnRelease } from './drawerRelease';
import { dirLock, rubberBand, SCREEN_EDGE_STRIP, snapPage } from './pagerMaths';

interface SwipePages {
  count: number;
  /** The page at rest, and the way between pages that follows the finger. */
  index: SharedValue<number>;
  pos: SharedValue<number>;
  spring: { damping: number; stiffness: number; mass: number };
  onPage: (page: number, direction: 1 | -1) => void;
  /** How far the one page on show is dragged aside. `onPage` brings it back when another takes its place. */
  drag?: SharedValue<number>;
  /** On the frame thread: whether a touch at this height of the screen may turn the page. */
  mayStart?: (screenY: number) => boolean;
  /** On the frame thread: the page on which a released drag settles, where it isn't the usual one. */
  settleOn?: (from: number, dx: number, velocity: number, width: number) => number;
  /** How far from either side the touch must begin. */
  margin?: number;
  /** A drag to the right on the first page pulls the side drawer in. */
  opensDrawer?: boolean;
}

const AT_REST = 0;
const PAGES = 1;
const DRAWER = 2;

const CALM = { duration: 140, ...knowsCalm };

/** Turns pages sideways over lists that scroll up and down. */
export function useSwipePages({
  count,
  index,
  pos,
  spring,
  onPage,
  drag,
  mayStart,
  settleOn,
  margin = 0,
  opensDrawer = false,
}: SwipePages) {
  const calm = useCalm();
  const { width } = useWindowDimensions();
  const mode = useSharedValue(AT_REST);
  const refused = useSharedValue(false);
  const downX = useSharedValue(0);
  const downY = useSharedValue(0);
  const lockDx = useSharedValue(0);
  /** How far from its page a row was caught that was still on its way. */
  const caught = useSharedValue(0);
  const tick = haptic.tick;

  const moveTo = (value: SharedValue<number>, to: number, velocity = 0) => {
    'worklet';
    value.set(calm ? withTiming(to, CALM) : withSpring(to, { ...spring, ...knowsCalm, velocity }));
  };

  const config: PanGestureConfig = withTouchAction('pan-y', {
    testID: 'pages',
    maxPointers: 1,
    manualActivation: true,
    hitSlop: margin > 0 ? { left: -margin, right: -margin } : undefined,
    onTouchesDown: ({ handlerTag, allTouches }) => {
      'worklet';
      const touch = allTouches[0];
      refused.set(!touch || allTouches.length > 1 || touch.absoluteX < SCREEN_EDGE_STRIP || mayStart?.(touch.absoluteY) === false);
      if (!touch || refused.get()) {
        GestureStateManager.fail(handlerTag);
        return;
      }
      downX.set(touch.absoluteX);
      downY.set(touch.absoluteY);
    },
    onTouchesMove: ({ handlerTag, allTouches }) => {
      'worklet';
      const touch = allTouches[0];
      if (!touch || mode.get() !== AT_REST) return;
      if (refused.get()) {
        // A browser's gesture has only now begun, and couldn't fail before.
        GestureStateManager.fail(handlerTag);
        return;
      }
      const dx = touch.absoluteX - downX.get();
      const way = dirLock(dx, touch.absoluteY - downY.get());
      if (way === 'v') GestureStateManager.fail(handlerTag);
      if (way !== 'h') return;
      lockDx.set(dx);
      GestureStateManager.activate(handlerTag);
    },
    onActivate: () => {
      'worklet';
      if (opensDrawer && index.get() === 0 && lockDx.get() > 0) {
        mode.set(DRAWER);
        return;
      }
      mode.set(PAGES);
      cancelAnimation(pos);
      caught.set(pos.get() - index.get());
      if (drag) cancelAnimation(drag);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      if (mode.get() === DRAWER) {
        drawerProgress.set(clamp(translationX / drawerWidth(width)));
        return;
      }
      const from = index.get();
      const dx = rubberBand(from, translationX, count);
      const at = from - dx / width;
      if (!drag) {
        pos.set(at + caught.get());
        return;
      }
      drag.set(calm ? 0 : dx);
      pos.set(clamp(at, 0, count - 1));
    },
    onDeactivate: ({ canceled, translationX, velocityX }) => {
      'worklet';
      if (canceled) return;
      const was = mode.get();
      mode.set(AT_REST);
      if (was === DRAWER) {
        const opens = opensOnRelease(drawerProgress.get(), velocityX);
        if (opens) scheduleOnRN(tick);
        settleDrawer(opens);
        return;
      }
      const from = index.get();
      const target = settleOn ? settleOn(from, translationX, velocityX, width) : snapPage(from, pos.get(), velocityX, count);
      moveTo(pos, target, -velocityX / width);
      if (target !== from) {
        index.set(target);
        scheduleOnRN(onPage, target, target > from ? 1 : -1);
      } else if (drag) {
        moveTo(drag, 0, velocityX);
      }
    },
    onFinalize: () => {
      'worklet';
      const was = mode.get();
      mode.set(AT_REST);
      // Something took the touch away.
      if (was === DRAWER) settleDrawer(false);
      if (was !== PAGES) return;
      moveTo(pos, index.get());
      if (drag) moveTo(drag, 0);
    },
  });
  return { gesture: usePanGesture(config), moveTo };
}
