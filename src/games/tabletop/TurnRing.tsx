/*
 * Draws a ring that empties as a turn runs out. An effect turns the deadline into the fraction
 * still left, then lets a shared value run evenly down to 0; animated props derive the dash offset
 * and colour from that value, so no React render is needed per frame.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { CLAY } from './boardLook';

interface TurnRingProps {
  /** A whole turn, in seconds. */
  total: number;
  /** By the phone's clock. */
  endsAt: number;
  /** A new one starts again. */
  runKey: string | number;
  size: number;
}

const Arc = Animated.createAnimatedComponent(Circle);
const WIDTH = 4;

/** What is left of a turn, round whatever it surrounds. */
export function TurnRing({ total, endsAt, runKey, size }: TurnRingProps) {
  const p = useSharedValue(1);
  useEffect(() => {
    // A deadline already past gives 0 and an empty ring. With 6 s left of 15, the ring starts at
    // 0.4 and takes 6 s to empty.
    const remaining = Math.max(0, endsAt - Date.now());
    p.set(Math.min(1, remaining / (total * 1000)));
    p.set(withTiming(0, { duration: remaining, easing: Easing.linear }));
    return () => cancelAnimation(p);
  }, [total, endsAt, runKey, p]);
  const r = (size - WIDTH) / 2;
  const length = 2 * Math.PI * r;
  // The dash is as long as the circle, so an offset of 0 shows it whole and an offset of `length`
  // hides it. Dividing by `total` turns seconds into fractions: of 15 s, the last 4 begin at about
  // 0.27.
  const running = useAnimatedProps(() => {
    const left = p.get();
    return {
      strokeDashoffset: length * (1 - left),
      stroke: left <= 4 / total ? CLAY.timerEnd : left <= 7 / total ? CLAY.timerWarn : CLAY.timerGo,
    };
  });
  const ring = { cx: size / 2, cy: size / 2, r, fill: 'none', strokeWidth: WIDTH } as const;
  return (
    <View style={styles.fill} {...HIDDEN_ART}>
      <Svg width={size} height={size} style={styles.upright}>
        <Circle {...ring} stroke={CLAY.timerTrack} />
        <Arc {...ring} strokeLinecap="round" strokeDasharray={[length, length]} animatedProps={running} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  upright: { transform: [{ rotate: '-90deg' }] },
});
