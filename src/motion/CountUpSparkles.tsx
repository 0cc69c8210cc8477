/*
 * Throws a fan of stars out of a point of no size, which the parent places. Each star gets its
 * random direction, reach, size and spin once, and its path then depends on time alone, so a
 * render in mid-flight doesn't move it.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { C } from '@/ui/tokens';
import { Flight, type FlightPath, flightPoint } from './Flight';

const STAR = 'M50 0 C55 35 65 45 100 50 C65 55 55 65 50 100 C45 65 35 55 0 50 C35 45 45 35 50 0 Z';

const easeOut = (t: number) => 1 - (1 - t) ** 3;

interface Sparkle {
  side: number;
  path: FlightPath;
}

/** Sparkle `i` of `count`, for digits of this size: they fan over the upper half. */
function makeSparkle(i: number, count: number, size: number, random: () => number): Sparkle {
  // Negative angles point up, as y grows downwards. Of 6 stars the first flies at about -27
  // degrees and the last at -153, each turned by up to 0.15 radians at random.
  const angle = -Math.PI * (0.08 + (0.84 * (i + 0.5)) / count) + (random() - 0.5) * 0.3;
  const distance = size * (0.9 + 0.7 * random());
  const side = size * (0.18 + 0.1 * random());
  const spin = (random() - 0.5) * 220;
  return {
    side,
    path: (time) => {
      // The way out is eased twice, so a star darts off and then hangs, while `14 * b * b` lets it
      // sink a little. It grows to full size at b = 0.18 and shrinks from there: half size at
      // 0.59, nothing at 1.
      const b = easeOut(time);
      const travel = easeOut(b);
      return flightPoint({
        x: Math.cos(angle) * distance * travel,
        y: Math.sin(angle) * distance * travel + 14 * b * b,
        rotate: spin * b,
        scale: b < 0.18 ? b / 0.18 : 1 - (b - 0.18) / 0.82,
        opacity: b < 1 ? 1 : 0,
      });
    },
  };
}

interface CountUpSparklesProps {
  count: number;
  size: number;
  colors: readonly string[];
  style?: StyleProp<ViewStyle>;
}

/** Stars thrown once from one point. */
export function CountUpSparkles({ count, size, colors, style }: CountUpSparklesProps) {
  // Made in the state's initialiser, so later props don't change the stars. A new throw needs a
  // new key from the parent.
  const [sparkles] = useState(() => Array.from({ length: count }, (_, i) => makeSparkle(i, count, size, Math.random)));
  return (
    <View style={[styles.point, style]}>
      {sparkles.map(({ side, path }, i) => (
        <Flight key={i} centred path={path} duration={640}>
          <Svg width={side} height={side} viewBox="0 0 100 100">
            <Path d={STAR} fill={colors[i % colors.length] ?? C.yellow} />
          </Svg>
        </Flight>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  point: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
