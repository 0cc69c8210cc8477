/*
 * Six small diamonds that twinkle over whatever the layer covers, without taking touches or being
 * read out. A fixed table gives their places, and a spot without a colour of its own takes the
 * accent. One shared value per spark drives both its opacity and its size.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withRepeat, withSequence, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import { useLoop } from '@/ui/useLoop';

interface SparkSpot {
  left: number;
  top: number;
  delay: number;
  /** The accent unless said. */
  color?: string;
}

/**
 * Places are percentages of the layer, delays are milliseconds. The delay doubles as the React
 * key, so it has to differ from spot to spot.
 */
const SPOTS: readonly SparkSpot[] = [
  { left: 8, top: 6, delay: 0 },
  { left: 86, top: 9, delay: 300, color: C.white },
  { left: 46, top: 3, delay: 650 },
  { left: 70, top: 30, delay: 900, color: C.yellow },
  { left: 20, top: 36, delay: 450, color: C.white },
  { left: 93, top: 40, delay: 1200 },
];

const rising = { duration: 700, easing: Easing.out(Easing.quad) };
const falling = { duration: 900, easing: Easing.inOut(Easing.quad) };

export function Sparkles({ accent }: { accent: string }) {
  return (
    <View aria-hidden style={styles.layer}>
      {SPOTS.map((spot) => (
        <Spark key={spot.delay} {...spot} color={spot.color ?? accent} />
      ))}
    </View>
  );
}

function Spark({ left, top, delay, color }: Required<SparkSpot>) {
  const calm = useCalm();
  const o = useSharedValue(0);
  // The delay stands outside the repeat: it staggers the start and is not waited for again between
  // twinkles.
  useLoop(
    () => o.set(withDelay(delay, withRepeat(withSequence(withTiming(0.9, rising), withTiming(0.15, falling)), -1, true))),
    [o],
    [],
    { settle: 'freeze' },
  );
  // Calm mode holds a steady 0.5, which is a scale of 0.9. Otherwise the scale swings between 0.69
  // at 0.15 and 1.14 at 0.9.
  const glowing = useAnimatedStyle(() => {
    const now = calm ? 0.5 : o.get();
    return { opacity: now, transform: [{ rotate: '45deg' }, { scale: 0.6 + 0.6 * now }] };
  });
  return <Animated.View style={[styles.spark, { left: `${left}%`, top: `${top}%`, backgroundColor: color }, glowing]} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  spark: { position: 'absolute', width: 7, height: 7, borderRadius: 1.5 },
});
