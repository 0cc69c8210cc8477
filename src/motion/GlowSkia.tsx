/*
 * Draws a blurred rounded rectangle around its parent's area and lets it breathe. The view
 * measures itself, and the canvas appears once there is a width, reaching beyond the view on all
 * sides. The shared values on and pulse drive opacity and scale without a render.
 */
import { BlurMask, Canvas, Group, RoundedRect } from '@shopify/react-native-skia';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import type { HaloProps } from './PulseGlow';

/** The halo as a real blur. */
export default function GlowSkia({ on, pulse, color, radius, spread }: HaloProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  // With on at 1, opacity runs from 1 at pulse 0 down to 0.55 at pulse 1, so the halo pales as it
  // grows.
  const opacity = useDerivedValue(() => on.get() * (0.55 + 0.45 * (1 - pulse.get())));
  // Adds spread in proportion to the longer side: at 200 by 50 with a spread of 20, a full pulse
  // scales by 1.1. The 1 prevents a division by zero before layout.
  const transform = useDerivedValue(() => [{ scale: 1 + (pulse.get() * spread) / Math.max(1, width, height) }]);

  // Space on each side for the blur and the growth, which the canvas would otherwise cut off. A
  // spread of 20 gives 60, and the rectangle starts at 50, 10 pixels outside the view.
  const room = 3 * spread;
  const edge = room - spread / 2;
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((old) => (old.width === layout.width && old.height === layout.height ? old : layout))
      }
    >
      {width > 0 && (
        <Canvas style={{ position: 'absolute', top: -room, left: -room, width: width + 2 * room, height: height + 2 * room }}>
          <Group opacity={opacity} transform={transform} origin={{ x: room + width / 2, y: room + height / 2 }}>
            <RoundedRect x={edge} y={edge} width={width + spread} height={height + spread} r={radius + spread / 2} color={color}>
              <BlurMask blur={spread} style="normal" />
            </RoundedRect>
          </Group>
        </Canvas>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
