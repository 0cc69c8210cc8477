/*
 * Shows a shortened number that slides up and fades in when its value changes. A ref remembers the
 * last value, so the first one appears without moving.
 */
import { useLayoutEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useCalm } from './calm';
import { compact } from './format';

const RISE = 14;
const rising = { duration: 200, easing: Easing.out(Easing.cubic) };

/** A short count that rises into place when it changes. */
export function Ticker({ value, style }: { value: number; style?: StyleProp<TextStyle> }) {
  const calm = useCalm();
  const offset = useSharedValue(0);
  const shown = useRef(value);

  useLayoutEffect(() => {
    if (shown.current === value) return;
    // Noted before the calm check, so a change made in calm mode isn't animated later, when that
    // mode ends.
    shown.current = value;
    if (calm) return;
    // Starts 14 points low at an opacity of 0.3, before the new number is painted in place.
    offset.set(RISE);
    offset.set(withTiming(0, rising));
  }, [value, calm, offset]);

  const risen = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(offset.get()) / 20,
    transform: [{ translateY: offset.get() }],
  }));
  return (
    <View style={styles.window}>
      <Animated.View style={risen}>
        <Text style={style}>{compact(value)}</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
