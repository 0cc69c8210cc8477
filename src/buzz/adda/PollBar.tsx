/*
 * Fills its parent with a tinted bar and scales it to a percentage, moving on a spring to each new
 * value, or at once when `useCalm` says so.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';

/**
 * Damping is below the critical 2 × √140 ≈ 23.7, so the bar runs slightly past its mark before it
 * settles.
 */
const spring = { damping: 18, stiffness: 140, mass: 1 };

/** An option's share of the votes, growing behind its words. */
export function PollBar({ pct, tone }: { pct: number; tone: string }) {
  const calm = useCalm();
  // Starting at `pct` in calm mode means even the first frame shows the final width.
  const share = useSharedValue(calm ? pct : 0);
  useEffect(() => share.set(calm ? pct : withSpring(pct, spring)), [share, pct, calm]);
  // A share of 37 gives a scale of 0.37. With the origin on the left, the bar grows rightwards.
  const growing = useAnimatedStyle(() => ({ transform: [{ scaleX: share.get() / 100 }] }));
  return <Animated.View style={[styles.bar, { backgroundColor: tone }, growing]} />;
}

/**
 * Without `pointerEvents: 'none'` the bar, which covers the whole option, could catch touches
 * meant for it.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none', transformOrigin: 'left' },
});
