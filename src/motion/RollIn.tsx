/*
 * Slides its children in from the left and turns them to match the distance covered. On mount and
 * on each new rollKey, one effect sets them back to the start, springs x to 0 and times a squash.
 * The end of the spring calls back from the UI thread to play the sound. Under calm they just fade
 * in.
 */
import { type ReactNode, memo, useEffect, useRef } from 'react';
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

interface RollInProps {
  /** A change rolls it in again. */
  rollKey?: unknown;
  distance?: number;
  style?: StyleProp<ViewStyle>;
  /** The first roll is always silent. */
  sound?: boolean;
  children?: ReactNode;
}

/**
 * Distance over radius gives the angle: 220 / 34 is about 6.5 radians, a little over one full
 * turn.
 */
const WHEEL_RADIUS = 34;

/** A ball that rolls in from the left and squashes as it stops. */
export const RollIn = memo(function RollIn({ rollKey, distance = 220, style, sound = true, children }: RollInProps) {
  const calm = useCalm();
  const heard = useActive() && sound;
  const latest = useLatest({ calm, distance, heard });
  const rolls = useRef(0);
  const x = useSharedValue(0);
  const opacity = useSharedValue(1);
  const stretch = useSharedValue(1);

  useEffect(() => {
    const { calm: still, distance: far } = latest.current;
    // Counted before the calm branch, so a calm roll also uses up the silent first one.
    const first = rolls.current++ === 0;
    opacity.set(0);
    if (still) {
      opacity.set(withTiming(1, { duration: jTime.fade, ...knowsCalm }));
      return;
    }
    const land = () => {
      // Looks up heard at the moment of landing, so sound switched off during the roll is
      // respected.
      if (!first && latest.current.heard) juice.daub();
    };
    opacity.set(withTiming(1, { duration: 80 }));
    x.set(-far);
    x.set(
      withSpring(0, landing, (finished) => {
        'worklet';
        // A roll cut short by the cleanup or by a new one ends with finished false and makes no
        // sound.
        if (finished) scheduleOnRN(land);
      }),
    );
    stretch.set(withDelay(240, withSequence(withTiming(1.16, { duration: 70 }), withSpring(1, jSpring.juicy))));
    return () => cancelAnimation(x);
  }, [rollKey, latest, x, opacity, stretch]);

  // The two scales add up to 2: a stretch of 1.16 in width goes with 0.84 in height.
  const rolling = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [
      { translateX: x.get() },
      { rotate: `${x.get() / WHEEL_RADIUS}rad` },
      { scaleX: stretch.get() },
      { scaleY: 2 - stretch.get() },
    ],
  }));
  return <Animated.View style={[style, rolling]}>{children}</Animated.View>;
});
