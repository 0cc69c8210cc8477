/*
 * Draws a wheel of rays and a blurred disc over it on one square Skia canvas. The values turn and
 * scale are mapped to group transforms in derived values, so a frame needs no React render, while
 * opacity covers both shapes at once.
 */
import { BlurMask, Canvas, Circle, Group, Path, RadialGradient, vec } from '@shopify/react-native-skia';
import { StyleSheet } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import type { RaysProps } from './WinBurst';
import { raysPath } from './rays';

/**
 * The last stop of the ray gradient: rays keep their colour for 35% of the radius, then fade to
 * this at the rim.
 */
const CLEAR = 'rgba(255,255,255,0)';

/** Rays that fade towards their tips, over a real glow. */
export default function RaysSkia({ size, rays, rayColor, glowColor, turn, scale, opacity }: RaysProps) {
  const radius = size / 2;
  const centre = vec(radius, radius);
  // Skia rotates in radians while turn is in degrees, so 180 becomes pi.
  const turning = useDerivedValue(() => [{ rotate: (turn.get() * Math.PI) / 180 }, { scale: scale.get() }]);
  // The disc does not turn, and grows less than the rays: from 0.6 to 1 while they go from 0 to 1.
  const glowing = useDerivedValue(() => [{ scale: 0.6 + 0.4 * scale.get() }]);
  return (
    <Canvas style={StyleSheet.flatten([styles.canvas, { width: size, height: size }])}>
      <Group opacity={opacity}>
        <Group transform={turning} origin={centre}>
          <Path path={raysPath(size, rays)}>
            <RadialGradient c={centre} r={radius} colors={[rayColor, rayColor, CLEAR]} positions={[0, 0.35, 1]} />
          </Path>
        </Group>
        <Group transform={glowing} origin={centre}>
          <Circle c={centre} r={0.42 * radius} color={glowColor}>
            <BlurMask blur={0.18 * radius} style="normal" />
          </Circle>
        </Group>
      </Group>
    </Canvas>
  );
}

const styles = StyleSheet.create({ canvas: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
