import { useWindowDimensions } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTabChromeScroll } from '@/nav/tabChrome';
import { haptic } from '@/ui/touch/haptic';

const NEAR_END = 1600;
const STEP = 6;
const HIDE_FROM = 120;
const PULLED = -72;
const LET_GO = -8;
/** A hand-off that hasn't been measured yet: no list gets there. */
export const UNKNOWN = 100_000;
const FLOAT = { damping: 18, stiffness: 220, mass: 1 };

/** Home's scrolling, on the frame thread. */
export function useHomeScroll(onNearEnd: () => void) {
  const { height } = useWindowDimensions();
  const y = useSharedValue(0);
  /** Where the posts begin, and the offset at which the tabs above them reach their place in the sticky bar. */
  const postsY = useSharedValue(0);
  const handoff = useSharedValue(UNKNOWN);
  /** The floating button, 0 hidden to 1 shown, and where it was last sent. */
  const floating = useSharedValue(1);
  const floatTo = useSharedValue(1);
  const pulled = useSharedValue(false);
  const near = useSharedValue(false);
  const tick = haptic.tick;
  const { scrolled, settled } = useTabChromeScroll();

  const float = (to: 0 | 1) => {
    'worklet';
    if (to === floatTo.get()) return;
    floatTo.set(to);
    floating.set(withSpring(to, FLOAT));
  };
  /** The list is about to be put somewhere. That is no scrolling of the reader's, which would send the bars away. */
  const landAt = (offset: number) => {
    y.set(offset);
    float(1);
  };

  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: (event) => {
        const { contentOffset, contentSize } = event;
        const dy = scrolled(event, y.get());
        y.set(contentOffset.y);

        if (Math.abs(dy) > STEP) float(dy > 0 && contentOffset.y > HIDE_FROM ? 0 : 1);
        if (contentOffset.y < PULLED && !pulled.get()) {
          pulled.set(true);
          scheduleOnRN(tick);
        } else if (contentOffset.y >= LET_GO) {
          pulled.set(false);
        }
        const isNear = contentOffset.y + height > contentSize.height - NEAR_END;
        if (isNear && !near.get()) scheduleOnRN(onNearEnd);
        near.set(isNear);
      },
      onEndDrag: ({ contentOffset }) => settled(contentOffset.y),
      onMomentumEnd: ({ contentOffset }) => settled(contentOffset.y),
    },
    [height, onNearEnd],
  );
  return { onScroll, landAt, y, postsY, handoff, floating, near };
}
