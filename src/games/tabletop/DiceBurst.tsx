/*
 * Draws a ring and twelve dots that spread from the middle of a die while t runs from 0 to 1. Ring
 * and dots read t and gold inside animated styles, so the motion needs no React render per frame.
 * Gold counts as on above 0.5 and changes both the colours and how many dots are seen.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { G } from '@/games/rooms/lobby/gameLook';

interface BurstProps {
  /** From 0 to 1. */
  t: SharedValue<number>;
  gold: SharedValue<number>;
  r: number;
  color: string;
}

/**
 * Steps of 30 degrees, turned by 0.2 radians so that no dot flies exactly level or upright. The
 * angles all differ, so they also serve as keys.
 */
const ANGLES = Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6 + 0.2);

/** What flies off as a die lands. */
export function DiceBurst(props: BurstProps) {
  const { t, gold, r } = props;
  const growing = useAnimatedStyle(() => {
    const at = t.get();
    // Opacity is 0 at both ends of t, so nothing shows before or after the burst. At t 0.5 the
    // ring has opacity 0.45 and scale 0.95.
    return {
      opacity: at > 0 && at < 1 ? 0.9 * (1 - at) : 0,
      borderColor: gold.get() > 0.5 ? G.gold : '#FFFFFF',
      transform: [{ scale: 0.5 + 0.9 * at }],
    };
  });
  return (
    <View style={styles.centre}>
      <Animated.View style={[styles.ring, { width: 2 * r, height: 2 * r, borderRadius: r }, growing]} />
      {ANGLES.map((a, i) => (
        <BurstDot key={a} a={a} i={i} {...props} />
      ))}
    </View>
  );
}

function BurstDot({ a, i, t, gold, r, color }: BurstProps & { a: number; i: number }) {
  const flying = useAnimatedStyle(() => {
    const at = t.get();
    const golden = gold.get() > 0.5;
    const far = r * (0.6 + 0.7 * at);
    // A plain burst shows only the even dots: 0, 4 and 8 in white, 2, 6 and 10 in color. A golden
    // one shows all twelve.
    return {
      opacity: at > 0 && at < 1 && (golden || i % 2 === 0) ? 1 - at : 0,
      backgroundColor: golden ? G.gold : i % 4 === 0 ? '#FFFFFF' : color,
      transform: [{ translateX: far * Math.cos(a) }, { translateY: far * Math.sin(a) }, { scale: 1 - 0.5 * at }],
    };
  });
  return <Animated.View style={[styles.dot, flying]} />;
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  ring: { position: 'absolute', borderWidth: 3 },
  dot: { position: 'absolute', width: 7, height: 7, borderRadius: 4 },
});
