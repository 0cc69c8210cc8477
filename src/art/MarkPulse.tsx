/*
 * Pulses the brand mark for as long as its surroundings are active. One shared value swings
 * between 0 and 1, and the animated style turns it into opacity and, outside calm mode, a small
 * lift and growth.
 */
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { BrandMark } from './BrandLogo';

type MarkPulseProps = { size?: number; label?: string; style?: StyleProp<ViewStyle> };

/** The brand mark as a sign that something is loading. */
export const MarkPulse = memo(function MarkPulse({ size = 36, label = 'Loading', style }: MarkPulseProps) {
  const calm = useCalm();
  const active = useActive();
  const t = useSharedValue(0);

  useEffect(() => {
    // An inactive screen starts no loop; turning inactive runs the cleanup, which stops the
    // current one.
    if (!active) return;
    // Calm mode keeps the fade: without it nobody could tell a slow screen from a stuck one.
    const way = { duration: calm ? 1400 : 900, easing: Easing.inOut(Easing.sin), ...knowsCalm };
    // A cancelled loop leaves the value midway, and the next would swing only between there and 1.
    t.set(0);
    // -1 repeats without end and `true` reverses every other run, so a full pulse takes 1800 ms,
    // or 2800 ms when calm.
    t.set(withRepeat(withTiming(1, way), -1, true, undefined, knowsCalm.reduceMotion));
    return () => cancelAnimation(t);
  }, [active, calm, t]);

  const pulse = useAnimatedStyle(() => {
    const p = t.get();
    if (calm) return { opacity: 0.55 + 0.45 * p, transform: [] };
    // At size 36 the peak is 2.16 points up at scale 1.04 and full opacity; the low point is scale
    // 0.92 at opacity 0.7.
    return { opacity: 0.7 + 0.3 * p, transform: [{ translateY: -p * size * 0.06 }, { scale: 0.92 + 0.12 * p }] };
  });

  return (
    <View style={[styles.box, style]} accessible accessibilityRole="progressbar" accessibilityLabel={label}>
      <Animated.View style={pulse}>
        <BrandMark size={size} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', padding: 8 },
});
