/*
 * Draws the two hearts as flat vector pictures, without a 3D scene. The caller owns two shared
 * values, and each one scales its heart through an animated style, so a beat needs no React
 * render.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Ellipse, Path } from 'react-native-svg';
import { F } from '@/ui/tokens';
import { HEART_COLOURS } from './heartLook';
import { HEART_PATH } from './heartShape';

function Heart({ colour, scale }: { colour: string; scale: SharedValue<number> }) {
  // The style reads the shared value inside the worklet, which is what makes it follow each
  // change.
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={beating}>
      <Svg width={84} height={84} viewBox="-46 -43 92 92">
        <Path d={HEART_PATH} y={4} fill="#0E1A1F" stroke="#0E1A1F" strokeWidth={6} strokeLinejoin="round" />
        <Path d={HEART_PATH} fill={colour} stroke="#0E1A1F" strokeWidth={4} strokeLinejoin="round" />
        <Ellipse cx={-20} cy={-16} rx={9} ry={5} fill="#FFFFFF" transform="rotate(-35 -20 -16)" />
      </Svg>
    </Animated.View>
  );
}

/**
 * The component only reads the scales; pulsing them and bringing them back to 1 is left to the
 * caller.
 */
interface FallbackHeartsProps {
  /** How large each heart is, 1 at rest. */
  a: SharedValue<number>;
  b: SharedValue<number>;
  /**
   * Shown under the hearts; without it no text element is made.
   */
  label?: string;
}

/** The two hearts, flat. */
export const FallbackHearts = ({ a, b, label }: FallbackHeartsProps) => (
  <View style={styles.page}>
    <View style={styles.row}>
      <Heart colour={HEART_COLOURS[0]} scale={a} />
      <Heart colour={HEART_COLOURS[1]} scale={b} />
    </View>
    {label ? <Text style={styles.label}>{label}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: 18 },
  label: { marginTop: 8, fontFamily: F.bold, fontSize: 12, color: '#FFFFFFAA' },
});
