/*
 * Deals a card to its place after a wait. An effect starts the flight, the fade and the squash
 * together on mount and on each new `dealKey`, and one animated style turns `progress` into
 * position, tilt and size. The landing is reported when the flight's spring finishes, or by a
 * timer in calm mode, where the card just fades in at its place.
 */
import { type ReactNode, memo, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { jSpring, jTime, juice } from './juice';
import { landing } from './springs';
import { useLatest } from './useLatest';

interface DealInProps {
  /** Its place in the deal. */
  index?: number;
  /** Where it comes from, seen from its place. */
  fromX?: number;
  fromY?: number;
  /** Its tilt on the table, in degrees. */
  rotate?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  /** A change deals it again. */
  dealKey?: unknown;
  sound?: boolean;
  onLand?: () => void;
  children?: ReactNode;
}

/** A card that flies in from off the table and lands with a squash. */
export const DealIn = memo(function DealIn({
  index = 0,
  fromX = 0,
  fromY = 260,
  rotate = 0,
  delay,
  style,
  dealKey,
  sound = true,
  onLand,
  children,
}: DealInProps) {
  const calm = useCalm();
  const heard = useActive() && sound;
  // A `delay` of 0 counts as given; only a missing one falls back to the place in the deal. As the
  // effect reads all this through the ref, a new index doesn't deal the card again.
  const latest = useLatest({ calm, delay: delay ?? index * jTime.dealStagger, heard, onLand });
  const progress = useSharedValue(calm ? 1 : 0);
  const opacity = useSharedValue(0);
  const squash = useSharedValue(1);

  useEffect(() => {
    const { calm: still, delay: wait } = latest.current;
    const land = () => {
      if (latest.current.heard) juice.deal();
      latest.current.onLand?.();
    };
    const appearing = withTiming(1, { duration: still ? jTime.fade : 90, ...knowsCalm });
    opacity.set(withDelay(wait, appearing, knowsCalm.reduceMotion));
    if (still) {
      // Nothing flies here, so the timer stands in for the spring's end and calls `land` as the
      // fade begins.
      const timer = setTimeout(land, wait);
      return () => clearTimeout(timer);
    }
    progress.set(0);
    // A cancelled spring ends with `finished` false, so a card that is removed or dealt again in
    // the air makes no landing.
    const flight = withSpring(1, landing, (finished) => {
      'worklet';
      if (finished) scheduleOnRN(land);
    });
    progress.set(withDelay(wait, flight));
    // Timed by the clock, 220 ms into the flight, and not by the spring's end. At 0.9 the card is
    // a tenth flatter and, through `2 - squash`, a tenth wider.
    squash.set(withDelay(wait + 220, withSequence(withTiming(0.9, { duration: 60 }), withSpring(1, jSpring.juicy))));
    return () => cancelAnimation(progress);
  }, [dealKey, latest, progress, opacity, squash]);

  // At p = 0 the card is at its full offset, tilted by -25 degrees and 0.55 in size. Halfway, with
  // `rotate` 10 and `fromY` 260, it is 130 away, tilted by -7.5 and 0.775 in size.
  const flying = useAnimatedStyle(() => {
    const p = progress.get();
    return {
      opacity: opacity.get(),
      transform: [
        { translateX: fromX * (1 - p) },
        { translateY: fromY * (1 - p) },
        { rotate: `${rotate * p - 25 * (1 - p)}deg` },
        { scale: 0.55 + 0.45 * p },
        { scaleY: squash.get() },
        { scaleX: 2 - squash.get() },
      ],
    };
  });
  return <Animated.View style={[style, flying]}>{children}</Animated.View>;
});
