/*
 * Draws an amount that rises, fades in and overshoots in size when it changes. Three shared values
 * carry the movement; each is set to its starting point and then sent to rest, so a new bid in
 * mid-animation starts afresh.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { jEase, jSpring } from '@/motion/juice';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';

interface BidTickerProps {
  text: string;
  color?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
}

/** An amount that jumps whenever it changes. */
export const BidTicker = memo(function BidTicker({ text, color = '#FFFFFF', size = 40, style }: BidTickerProps) {
  const calm = useCalm();
  const opacity = useSharedValue(1);
  const lift = useSharedValue(0);
  const scale = useSharedValue(1);

  // The key also holds calm and size, so a change of either replays the entry and leaves no value
  // from the former mode.
  useTrigger(`${text} ${calm} ${size}`, () => {
    if (calm) {
      lift.set(0);
      scale.set(1);
      opacity.set(0.4);
      opacity.set(withTiming(1, { duration: 160, ...knowsCalm }));
      return;
    }
    // At size 40 the text starts 28 points below its place and springs up.
    lift.set(0.7 * size);
    lift.set(withSpring(0, jSpring.pop));
    opacity.set(0);
    opacity.set(withTiming(1, { duration: 140 }));
    scale.set(0.86);
    scale.set(withSequence(withTiming(1.12, { duration: 140, easing: jEase.out }), withSpring(1, jSpring.juicy)));
  });

  // Comes last in the style list, so a caller's style cannot override the animated opacity or
  // transform.
  const jumping = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ translateY: lift.get() }, { scale: scale.get() }] }));
  return (
    <Animated.Text {...fitOne(0.5)} allowFontScaling={false} style={[styles.text, { fontSize: size, lineHeight: 1.15 * size, color }, style, jumping]}>
      {text}
    </Animated.Text>
  );
});

const styles = StyleSheet.create({ text: { fontFamily: F.display, letterSpacing: -1, transformOrigin: 'left center' } });
