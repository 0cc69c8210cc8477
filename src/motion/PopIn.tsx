/*
 * Fades, scales and untilts its children into view on mount and after each change of replayKey.
 * One effect reads the current settings from a ref, resets scale and tilt, and starts all
 * animations after the same wait. Under calm the fade is all that runs.
 */
import { type ReactNode, memo, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { jSpring, jTime, juice } from './juice';
import { useLatest } from './useLatest';

interface PopInProps {
  /** Its place in a group, whose members follow each other. */
  index?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  /** A change plays it again. */
  replayKey?: unknown;
  sound?: boolean;
  children?: ReactNode;
}

/** Something small that pops up from nothing. */
export const PopIn = memo(function PopIn({
  index = 0,
  delay,
  style,
  replayKey,
  sound = false,
  children,
}: PopInProps) {
  const calm = useCalm();
  const heard = useActive() && sound;
  // An explicit delay wins over the place in the group, even when it is 0; otherwise index 3 waits
  // three staggers. None of these values is a dependency of the effect, so changing them does not
  // replay it.
  const latest = useLatest({ calm, delay: delay ?? index * jTime.popStagger, heard });
  const opacity = useSharedValue(0);
  const scale = useSharedValue(calm ? 1 : 0);
  const tilt = useSharedValue(calm ? 0 : -8);

  useEffect(() => {
    const { calm: still, delay: wait, heard: sounds } = latest.current;
    const appearing = withTiming(1, { duration: still ? jTime.fade : 120, ...knowsCalm });
    // The delay takes the same reduceMotion setting as the fade inside it, rather than its own
    // default.
    opacity.set(withDelay(wait, appearing, knowsCalm.reduceMotion));
    if (still) return;
    scale.set(0);
    scale.set(withDelay(wait, withSpring(1, jSpring.pop)));
    tilt.set(-8);
    tilt.set(withDelay(wait, withSpring(0, jSpring.juicy)));
    // Timed just after the pop starts. With no cue the cleanup gets undefined, which clearTimeout
    // ignores.
    const cue = sounds ? setTimeout(juice.pop, wait + 60) : undefined;
    return () => clearTimeout(cue);
  }, [replayKey, latest, opacity, scale, tilt]);

  const popping = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }, { rotate: `${tilt.get()}deg` }],
  }));
  return <Animated.View style={[style, popping]}>{children}</Animated.View>;
});
