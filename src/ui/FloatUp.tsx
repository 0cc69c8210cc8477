import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { knowsCalm } from './ease';

const rising = { duration: 750, easing: Easing.out(Easing.cubic), ...knowsCalm };

/** A word that floats up and is gone, for each new `id`; short enough to stay in calm mode. */
export function FloatUp({ id, text }: { id: string | number; text: string }) {
  const t = useSharedValue(0);
  useEffect(() => {
    t.set(0);
    t.set(withTiming(1, rising));
  }, [id, t]);

  const floating = useAnimatedStyle(() => ({
    opacity: 1 - t.get(),
    transform: [{ translateY: -46 * t.get() }, { scale: 0.8 + 0.7 * t.get() }, { rotate: `${24 * t.get() - 12}deg` }],
  }));
  return <Animated.Text style={[styles.text, floating]}>{text}</Animated.Text>;
}

const styles = StyleSheet.create({
  text: { position: 'absolute', top: -6, alignSelf: 'center', fontSize: 22, pointerEvents: 'none' },
});
