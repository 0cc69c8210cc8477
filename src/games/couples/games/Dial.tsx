/*
 * Draws a round dial with one arc for each partner and a needle that turns over it. The face is
 * plain SVG, while the needle sits in an animated layer of the same size, so a spin moves that
 * layer without redrawing the face. The caller owns the rotation and says who was chosen; the
 * other partner's arc then fades.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import { useCP, useCT } from '../kit/theme';

const SIZE = 220;
const MID = SIZE / 2;

/**
 * SVG's y axis points down, so 0 degrees is to the right, 90 is at the bottom and -90 at the top.
 * `point(96, -90)` gives about [110, 14].
 */
const point = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return [MID + radius * Math.cos(angle), MID + radius * Math.sin(angle)] as const;
};
/**
 * Goes clockwise from the first angle to the second and always takes the short way, so the span
 * must stay under 180 degrees. From -174 to -6 is 168 degrees over the top, which leaves a gap at
 * both sides.
 */
const arc = (from: number, to: number) => {
  const [x1, y1] = point(96, from);
  const [x2, y2] = point(96, to);
  return `M${x1} ${y1}A96 96 0 0 1 ${x2} ${y2}`;
};
/**
 * One tick every 15 degrees, starting at the top. Each sixth one reaches in to 72 instead of 78,
 * which marks the four quarters with longer lines.
 */
const TICKS = Array.from({ length: 24 }, (_, i) => ({ from: point(82, 15 * i - 90), to: point(i % 6 ? 78 : 72, 15 * i - 90) }));

interface DialProps {
  /** In degrees; at 0 it points up, at partner A. */
  rot: SharedValue<number>;
  who: 0 | 1;
  /** Whether `who` has been chosen. */
  chosen: boolean;
}

export function Dial({ rot, who, chosen }: DialProps) {
  const c = useCT();
  const { a, b } = useCP();
  // The needle is drawn pointing up and its layer is a square centred on the dial, so turning the
  // layer turns the needle about the hub. At 180 it points down at partner B's arc.
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${rot.get()}deg` }] }));
  return (
    <View accessible accessibilityLabel="Spinning dial" style={styles.dial}>
      <Svg width={SIZE} height={SIZE}>
        <Circle cx={MID} cy={MID} r={106} fill="#FFFFFF" fillOpacity={0.02} stroke={c.line} />
        <Path d={arc(-174, -6)} fill="none" stroke={a} strokeWidth={6} strokeLinecap="round" opacity={chosen && who !== 0 ? 0.25 : 0.9} />
        <Path d={arc(6, 174)} fill="none" stroke={b} strokeWidth={6} strokeLinecap="round" opacity={chosen && who !== 1 ? 0.25 : 0.9} />
        {TICKS.map(({ from, to }, i) => (
          <Line key={i} x1={from[0]} y1={from[1]} x2={to[0]} y2={to[1]} stroke={c.lineHi} strokeWidth={1.5} />
        ))}
      </Svg>
      <Animated.View style={[styles.needle, turning]}>
        <Svg width={SIZE} height={SIZE}>
          <Defs>
            <LinearGradient id="needle" x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={c.dark ? '#FFFFFF' : c.plum} />
              <Stop offset="1" stopColor={c.rose} />
            </LinearGradient>
          </Defs>
          <Path d="M104 110L110 44L116 110Z" fill="url(#needle)" />
          <Circle cx={MID} cy={MID} r={12} fill={c.bg2} stroke={c.rose} strokeWidth={2} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  dial: { width: SIZE, height: SIZE, alignSelf: 'center' },
  needle: { ...StyleSheet.absoluteFill },
});
