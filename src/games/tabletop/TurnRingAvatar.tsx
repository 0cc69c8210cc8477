/*
 * Puts a spinning gradient ring behind its children while `active` is set. Two shared values drive
 * it apart from each other: one fades and scales the ring in or out, the other turns it. The spin
 * also needs the loop gate, so with the gate shut an active ring stays visible but stands still.
 */
import { memo, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { useLoopGate } from '@/motion/useLoopGate';

interface TurnRingAvatarProps {
  active: boolean;
  size: number;
  /** #RRGGBB */
  color: string;
  children: ReactNode;
}

/** A light that runs round the face of whoever is on turn. */
export const TurnRingAvatar = memo(function TurnRingAvatar({ active, size, color, children }: TurnRingAvatarProps) {
  // The hook stands left of `&&` so that it runs on each render, whatever `active` is.
  const turns = useLoopGate() && active;
  const spin = useSharedValue(0);
  // Starting at the target means that a ring mounted active doesn't fade in.
  const on = useSharedValue(active ? 1 : 0);
  useEffect(() => {
    on.set(withTiming(active ? 1 : 0, { duration: active ? 300 : 150 }));
  }, [active, on]);
  useEffect(() => {
    if (!turns) return;
    // Each lap repeats from the value it began with, so it must be 0: from 90, a lap would cover
    // just 270 degrees and then jump.
    spin.set(0);
    spin.set(withRepeat(withTiming(360, { duration: 2400, easing: Easing.linear }), -1));
    return () => cancelAnimation(spin);
  }, [turns, spin]);
  const running = useAnimatedStyle(() => ({ opacity: on.get(), transform: [{ rotate: `${spin.get()}deg` }, { scale: 0.85 + 0.15 * on.get() }] }));
  // The `#` is cut off because the id is itself used after a `#` in `url(#…)`: #22C55E becomes
  // tr-22C55E.
  const id = `tr-${color.slice(1)}`;
  // Five points more on each side, matching the −5 offsets in the styles. The stroke reaches 4.75
  // past the face, so it isn't clipped.
  const box = size + 10;
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <Animated.View style={[styles.ring, { width: box, height: box }, running]}>
        <Svg width={box} height={box}>
          <Defs>
            <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
              <Stop offset="0" stopColor="#FFFFFF" />
              <Stop offset="0.35" stopColor={color} />
              <Stop offset="0.75" stopColor={color} stopOpacity="0.15" />
              <Stop offset="1" stopColor={color} />
            </LinearGradient>
          </Defs>
          <Circle cx={box / 2} cy={box / 2} r={(size + 6) / 2} fill="none" stroke={`url(#${id})`} strokeWidth={3.5} />
        </Svg>
      </Animated.View>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', left: -5, top: -5, pointerEvents: 'none' },
});
