/*
 * Draws a dial with a rose upper arc and a plum lower one, and turns a needle over it to a random
 * angle. A parent starts it through the ref. The result comes from the target angle, not from the
 * animation, so both read the same number in `angle`.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useCT } from '../kit/theme';

const SIZE = 150;
const TURN_MS = 1400;

export interface SpinDialHandle {
  /** Says whether the needle came to rest in the upper half, once it has. */
  spin: (done: (up: boolean) => void) => void;
}

/** A dial that decides what two can't. */
export function SpinDial({ reduce, ref }: { reduce: boolean; ref: Ref<SpinDialHandle> }) {
  const c = useCT();
  const rot = useSharedValue(0);
  const angle = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this a spin under way would still call its `done` after the dial has gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  // No dependency list, so the handle is renewed on each render and `spin` sees the current
  // `reduce`.
  useImperativeHandle(ref, () => ({
    spin(done) {
      const duration = reduce ? 0 : TURN_MS;
      // Adds two to three full turns to the old angle, so the needle never runs backwards.
      angle.current += 720 + Math.random() * 360;
      rot.set(withTiming(angle.current, { duration, easing: Easing.out(Easing.cubic) }));
      // A new spin drops the earlier one, whose `done` is then never called.
      clearTimeout(timer.current);
      // The needle points up at 0°, so a cosine of 0 or more means the upper half: 900° is 180°
      // past two turns, its cosine is -1, and `done` gets false. The extra 60 ms let the needle
      // stop first.
      timer.current = setTimeout(() => done(Math.cos((angle.current * Math.PI) / 180) >= 0), duration + 60);
    },
  }));
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${rot.get()}deg` }] }));
  return (
    <View style={styles.dial} {...HIDDEN_ART}>
      <Svg width={SIZE} height={SIZE}>
        <Circle cx={75} cy={75} r={65} fill="none" stroke={c.lineHi} strokeWidth={2} />
        <Path d="M29.5 29.5A65 65 0 0 1 120.5 29.5" fill="none" stroke={c.rose} strokeWidth={5} strokeLinecap="round" />
        <Path d="M120.5 120.5A65 65 0 0 1 29.5 120.5" fill="none" stroke={c.plum} strokeWidth={5} strokeLinecap="round" />
      </Svg>
      <Animated.View style={[StyleSheet.absoluteFill, turning]}>
        <Svg width={SIZE} height={SIZE}>
          <Path d="M71 75L75 28L79 75Z" fill={c.text} />
          <Circle cx={75} cy={75} r={9} fill={c.rose} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ dial: { width: SIZE, height: SIZE, alignSelf: 'center' } });
