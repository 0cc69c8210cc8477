import { useWindowDimensions } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { tabChromeScroll, tabChromeSettle } from '@/nav/chrome';
import { haptic } from '@/ui/haptic';

const NEAR_END = 1600;
const STEP = 6;
const HIDE_FROM = 120;
const PULLED = -72;
const LET_GO = -8;
const UNKNOWN = 100_000;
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

  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: ({ contentOffset, contentSize }) => {
        const dy = contentOffset.y - y.get();
        y.set(contentOffset.y);
        tabChromeScroll(contentOffset.y, dy);

        const to = dy > 0 && contentOffset.y > HIDE_FROM ? 0 : 1;
        if (Math.abs(dy) > STEP && to !== floatTo.get()) {
          floatTo.set(to);
          floating.set(withSpring(to, FLOAT));
        }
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
      onEndDrag: ({ contentOffset }) => tabChromeSettle(contentOffset.y),
      onMomentumEnd: ({ contentOffset }) => tabChromeSettle(contentOffset.y),
    },
    [height, onNearEnd],
  );
  return { onScroll, y, postsY, handoff, floating, near };
}
