/*
 * Draws a round ring behind its children and moves both from three shared values. One effect
 * follows `active` and drives `on`, the lit state, along with `hop`; the other runs `breath` for
 * as long as the loop gate is open and the turn lasts. The two animated styles only read these
 * values, so a turn that changes midway carries on from where the ring and seat stand.
 */
import { type ReactNode, memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { jSpring, jTime } from './juice';
import { useLoopGate } from './useLoopGate';

interface TurnSpotlightProps {
  active?: boolean;
  size: number;
  /** As "#RRGGBB". */
  color?: string;
  dimOthers?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const fading = { duration: jTime.fade, ...knowsCalm };
const breathing = { duration: 900, easing: Easing.inOut(Easing.sin) };
const settling = { duration: 200, ...knowsCalm };

/** Marks the player whose turn it is: a ring that breathes, and a hop as the turn begins. */
export const TurnSpotlight = memo(function TurnSpotlight({
  active = false,
  size,
  color = '#FFC800',
  dimOthers = true,
  children,
  style,
}: TurnSpotlightProps) {
  const calm = useCalm();
  const loops = useLoopGate() && active;
  const on = useSharedValue(active ? 1 : 0);
  const hop = useSharedValue(1);
  const breath = useSharedValue(0);

  useEffect(() => {
    const target = active ? 1 : 0;
    if (calm) {
      on.set(withTiming(target, fading));
      return;
    }
    on.set(withSpring(target, jSpring.pop));
    // Only a beginning turn hops: up to 1.12 in 110 ms, then a spring back to 1. An ending turn
    // leaves `hop` to come to rest by itself.
    if (active) hop.set(withSequence(withTiming(1.12, { duration: 110 }), withSpring(1, jSpring.juicy)));
  }, [active, calm, on, hop]);

  useEffect(() => {
    if (!loops) return;
    // -1 repeats without end and `true` reverses every other run, so one full breath takes 2 × 900
    // ms.
    breath.set(withRepeat(withTiming(1, breathing), -1, true));
    return () => {
      cancelAnimation(breath);
      // Brings the ring back to its resting size, which would otherwise stay wherever the breath
      // was stopped.
      breath.set(withTiming(0, settling));
    };
  }, [loops, breath]);

  // Lit, the ring swings between opacity 0.95 at scale 1 and opacity 0.6 at scale 1.08. With `on`
  // at 0 it is invisible, whatever `breath` holds.
  const ring = useAnimatedStyle(() => ({
    opacity: on.get() * (0.95 - 0.35 * breath.get()),
    transform: [{ scale: 0.8 + 0.2 * on.get() + 0.08 * breath.get() }],
  }));
  // Off turn the children rest at opacity 0.55 and scale 0.92. Without `dimOthers`, `lit` stays 1
  // and only the hop shows.
  const seat = useAnimatedStyle(() => {
    const lit = dimOthers ? on.get() : 1;
    return { opacity: 0.55 + 0.45 * lit, transform: [{ scale: (0.92 + 0.08 * lit) * hop.get() }] };
  });
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      <Animated.View
        style={[styles.ring, { width: size, height: size, borderRadius: size / 2, borderColor: color, backgroundColor: `${color}22` }, ring]}
      />
      <Animated.View style={seat}>{children}</Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderWidth: 3, pointerEvents: 'none' },
});
