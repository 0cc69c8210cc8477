/*
 * Measures its parent, then fills it with a dot pattern drawn as a single SVG path. Nothing is
 * drawn until the first layout reports a width.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const STEP = { x: 13, y: 11 };
const LARGEST = 6.4;
const SMALLEST = 0.6;

/**
 * Two half-circle arcs, out by 2r and back, starting at the left edge: x 10 and r 3 start at 7.
 */
const dot = (x: number, y: number, r: number) =>
  `M${(x - r).toFixed(1)} ${y}a${r.toFixed(1)} ${r.toFixed(1)} 0 1 0 ${(2 * r).toFixed(1)} 0a${r.toFixed(1)} ${r.toFixed(1)} 0 1 0 ${(-2 * r).toFixed(1)} 0`;

/** Printed dots that swell towards the lower middle. */
function dots(width: number, height: number): string {
  let path = '';
  for (let row = 0, y = 0; y < height + STEP.y; row++, y += STEP.y) {
    // Odd rows shift by half a step, 6.5.
    for (let x = row % 2 ? STEP.x / 2 : 0; x < width + STEP.x; x += STEP.x) {
      // At height 100 the radius shrinks from 6.4 to 3.2 at 47.5 from the centre.
      const r = LARGEST * (1 - Math.hypot(x - width / 2, y - height * 0.62) / (height * 0.95));
      if (r > SMALLEST) path += dot(x, y, r);
    }
  }
  return path;
}

/** Fills its parent. */
export const Halftone = memo(function Halftone({ color }: { color: string }) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  return (
    <View style={styles.fill} aria-hidden onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size.width > 0 && (
        <Svg width={size.width} height={size.height}>
          <Path d={dots(size.width, size.height)} fill={color} />
        </Svg>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' } });
