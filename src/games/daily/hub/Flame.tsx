/*
 * Draws the streak's flame, dimmed when unlit, and lets it pulse only while the screen is active,
 * the flame is lit and calm is off.
 */
import { useEffect } from 'react';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { useActive } from '@/ui/activity';

/** The streak's flame. It breathes while it burns. */
export function Flame({ lit, calm }: { lit: boolean; calm: boolean }) {
  const breathing = useActive() && lit && !calm;
  const scale = useSharedValue(1);
  useEffect(() => {
    if (!breathing) return;
    // -1 repeats without end and true plays every second run backwards, so the scale goes 1 to
    // 1.12 and back in 1.4 seconds.
    scale.set(withRepeat(withTiming(1.12, { duration: 700, easing: Easing.out(Easing.cubic) }), -1, true));
    return () => {
      // Stopped before the reset; otherwise the flame could stay at whatever size it had reached.
      cancelAnimation(scale);
      scale.set(1);
    };
  }, [breathing, scale]);
  const breath = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={[{ opacity: lit ? 1 : 0.4 }, breath]}>
      <Emoji e="🔥" size={60} />
    </Animated.View>
  );
}
