/*
 * Wraps a picture in a view whose pose is worked out from a looping clock and an amplitude. One
 * effect claims a slot from the pool that mascots share; the next one starts the clock and fades
 * the amplitude in, or lets it die out when the mascot may not move. Once the loop budget is
 * spent, the motion settles by itself.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Easing, cancelAnimation, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { LOOP_BUDGET_MS } from '@/ui/useLoop';
import { MASCOT_PERIOD_MS, type PoseMood, mascotPose } from './mascotPose';
import { claimMascotSlot, releaseMascotSlot } from './mascotSlots';

const SETTLE = { duration: 500, easing: Easing.out(Easing.cubic) };

type LiveMascotProps = { mood?: PoseMood; size: number; still?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Lets a mascot's picture breathe, sway and play its mood, for a while after its screen comes up. */
export function LiveMascot({ mood = 'idle', size, still = false, style, children }: LiveMascotProps) {
  const calm = useCalm();
  const active = useActive();
  const holdsSlot = useRef(false);
  const clock = useSharedValue(0);
  const amp = useSharedValue(0);
  const mayMove = !still && !calm;

  // Without a slot there is nothing to give back, so no cleanup is returned. A refused mascot asks
  // again only when mayMove changes or it is mounted anew.
  useEffect(() => {
    if (!mayMove || !claimMascotSlot()) return;
    holdsSlot.current = true;
    return () => {
      holdsSlot.current = false;
      releaseMascotSlot();
    };
  }, [mayMove]);

  // Must stay below the claiming effect: effects run in order, and a change of the ref alone would
  // not run this one again.
  useEffect(() => {
    const rest = () => {
      cancelAnimation(clock);
      // The clock stops where it is while the amplitude shrinks, so the pose glides to rest
      // instead of snapping.
      amp.set(withTiming(0, SETTLE));
    };
    if (!holdsSlot.current || !mayMove || !active) {
      rest();
      return;
    }
    clock.set(0);
    // Linear, with the duration equal to the distance, so the clock's value is the elapsed
    // milliseconds that mascotPose expects.
    clock.set(withRepeat(withTiming(MASCOT_PERIOD_MS, { duration: MASCOT_PERIOD_MS, easing: Easing.linear }), -1));
    amp.set(withTiming(1, { duration: 400, easing: Easing.out(Easing.cubic) }));
    const budget = setTimeout(rest, LOOP_BUDGET_MS);
    return () => {
      clearTimeout(budget);
      cancelAnimation(clock);
      cancelAnimation(amp);
    };
  }, [mayMove, active, mood, clock, amp]);

  const pose = useAnimatedStyle(() => {
    const { ty, rot, sx, sy } = mascotPose(mood, clock.get(), amp.get());
    return { transform: [{ translateY: ty * size }, { rotate: `${rot}deg` }, { scaleX: sx }, { scaleY: sy }] };
  });

  return <Animated.View style={[styles.feet, { width: size, height: size }, style, pose]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  feet: { alignItems: 'center', justifyContent: 'center', transformOrigin: '50% 100%' },
});
