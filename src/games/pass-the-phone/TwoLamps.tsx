/*
 * Paints a dark full-size backdrop with two coloured glows whose colours depend on the stage. It
 * is decoration only: hidden from screen readers and transparent to touches.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

const STAGES = {
  intro: ['#4A2F7A', '#123F5C'],
  handoff: ['#A8480C', '#2F5F3C'],
  card: ['#7A2F6A', '#2F3F8C'],
} as const;

/** The evening round the phone: one warm lamp, one cool one. */
export function TwoLamps({ stage }: { stage: keyof typeof STAGES }) {
  // Gradient ids are looked up by name in url(#…), so the id is unique to the instance, and
  // characters such as colons, which useId can produce, are removed.
  const id = useId().replace(/\W/g, '');
  // The colour fades to zero opacity at the edge of its rectangle, so no hard border shows where
  // the two overlap.
  const glow = (name: string, color: string) => (
    <RadialGradient id={id + name} cx="0.5" cy="0.5" r="0.5">
      <Stop offset="0" stopColor={color} />
      <Stop offset="1" stopColor={color} stopOpacity="0" />
    </RadialGradient>
  );
  const [first, second] = STAGES[stage];
  return (
    <View aria-hidden style={styles.layer}>
      <Svg width="100%" height="100%">
        <Defs>
          {glow('a', first)}
          {glow('b', second)}
        </Defs>
        <Rect x="-68%" y="-36%" width="160%" height="84%" fill={`url(#${id}a)`} />
        <Rect x="10%" y="-6%" width="180%" height="100%" fill={`url(#${id}b)`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, backgroundColor: '#12101F', pointerEvents: 'none' } });
