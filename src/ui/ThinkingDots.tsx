/*
 * Shows three dots that light up and rise one after the other while somebody is busy. One shared
 * value drives all three, each reading it a third of a turn apart. The wave runs only while it is
 * switched on, its screen is active and calm mode is off.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { cancelAnimation, Easing, type SharedValue, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useActive } from './activity';
import { useCalm } from './calm';
import { C } from './tokens';

const WAVE = { duration: 1400, easing: Easing.inOut(Easing.quad) };

interface ThinkingDotsProps {
  color?: string;
  on?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Somebody else is at it. */
export const ThinkingDots = memo(function ThinkingDots({ color = C.white, on = true, style }: ThinkingDotsProps) {
  const shown = useActive();
  const calm = useCalm();
  const moves = on && shown && !calm;
  // The resting value: the last dot is lit and the other two stay at an opacity of 0.25.
  const t = useSharedValue(0.5);
  useEffect(() => {
    if (!moves) {
      t.set(0.5);
      return;
    }
    t.set(0);
    t.set(withRepeat(withTiming(1, WAVE), -1));
    return () => cancelAnimation(t);
  }, [moves, t]);
  return (
    <View style={[styles.row, style]} {...HIDDEN_ART}>
      {[0, 1, 2].map((i) => (
        <Dot key={i} i={i} t={t} color={color} />
      ))}
    </View>
  );
});

function Dot({ i, t, color }: { i: number; t: SharedValue<number>; color: string }) {
  const waving = useAnimatedStyle(() => {
    // The peak is at 0.5, which the middle dot reaches at about 0.17, the last at 0.5 and the
    // first at 0.83. The remainder makes 0 and 1 look alike, so the repeat has no seam.
    const p = (t.get() + (2 - i) / 3) % 1;
    const k = Math.max(0, 1 - 3 * Math.abs(p - 0.5));
    return { opacity: 0.25 + 0.75 * k, transform: [{ translateY: -3 * k }] };
  });
  return <Animated.View style={[styles.dot, { backgroundColor: color }, waving]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 20 },
  dot: { width: 5, height: 5, borderRadius: 3 },
});
