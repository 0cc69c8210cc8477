/*
 * Draws a round percentage gauge: a faint full circle, a green arc over it and the number in the
 * middle. The arc's share lives in a Reanimated shared value, so the sweep runs without a React
 * render per frame. When useCalm is true the arc jumps to its share instead of sweeping.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useCalm } from '@/ui/calm';
import { C, F } from '@/ui/tokens';
import { SCOPE_GREEN } from '../radar/ScopeArt';

const Arc = Animated.createAnimatedComponent(Circle);
const FILLING = { duration: 900, easing: Easing.out(Easing.cubic) };
const STROKE = 8;

export function Ring({ pct, size = 92 }: { pct: number; size?: number }) {
  const calm = useCalm();
  // Starting from 0 makes the first fill sweep up from empty. In calm mode it starts at its final
  // share, so nothing moves.
  const share = useSharedValue(calm ? pct / 100 : 0);
  useEffect(() => share.set(calm ? pct / 100 : withTiming(pct / 100, FILLING)), [share, pct, calm]);
  // The stroke lies half outside the radius. At size 92 the radius is 41 and the stroke reaches
  // 45, one short of the edge at 46.
  const radius = (size - 10) / 2;
  const length = 2 * Math.PI * radius;
  // The single dash is as long as the circumference, and the offset hides the part that isn't
  // filled: at 75% a quarter of the length is pushed away. The rotation by -90 degrees makes the
  // arc begin at the top, as SVG circles start on the right.
  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - share.get()) }));
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: STROKE };
  return (
    <View accessible accessibilityLabel={`${pct}% match`} style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        <Circle {...circle} stroke="#FFFFFF" strokeOpacity={0.08} />
        <Arc {...circle} stroke={SCOPE_GREEN} strokeLinecap="round" strokeDasharray={[length, length]} animatedProps={arc} transform={`rotate(-90 ${size / 2} ${size / 2})`} />
      </Svg>
      <View style={styles.middle}>
        <Text allowFontScaling={false} style={[styles.pct, { fontSize: 0.24 * size }]}>
          {pct}%
        </Text>
        <Text allowFontScaling={false} style={styles.word}>
          MATCH
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  pct: { fontFamily: F.display, color: C.white },
  word: { fontFamily: F.black, fontSize: 10.5, color: 'rgba(255,255,255,0.72)' },
});
