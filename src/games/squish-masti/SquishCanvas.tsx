/*
 * Paints the jar's surroundings and the jar on one Skia canvas. Lamp and room are plain elements
 * that change with the props, while the jar is recorded into a single picture from values on the
 * UI thread, so play goes on without a React render.
 */
import { Canvas, Circle, Image, Picture, RadialGradient, type SkCanvas, vec } from '@shopify/react-native-skia';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import type { BakedImage } from '../frames/bake';
import { drawFrame } from './drawJar';
import type { SquishAssets } from './squishAssets';
import type { SquishLayout } from './squishLayout';
import type { SquishWorld } from './squishWorld';

interface SquishCanvasProps {
  world: SharedValue<SquishWorld | null>;
  /** Each change draws the picture anew. */
  frame: SharedValue<number>;
  lowQ: SharedValue<boolean>;
  assets: SquishAssets;
  layout: SquishLayout;
  room: BakedImage;
  /** Lights behind the jar take the place of the lamp. */
  lit: boolean;
}

export const SquishCanvas = memo(function SquishCanvas({ world, frame, lowQ, assets, layout, room, lit }: SquishCanvasProps) {
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // Reading frame ties the picture to it: the world is changed in place, so its own shared value
    // would not tell that something moved.
    frame.get();
    drawFrame(canvas, world.get(), assets, layout, lowQ.get(), lit);
  });
  // Later elements cover earlier ones: lamp, then room, then jar.
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      {!lit && (
        <Circle cx={0.42 * layout.W} cy={0.24 * layout.H} r={0.75 * layout.W}>
          <RadialGradient c={vec(0.42 * layout.W, 0.24 * layout.H)} r={0.75 * layout.W} colors={['#7A3A86', '#7A3A8600']} />
        </Circle>
      )}
      <Image image={room.img} x={0} y={0} width={layout.W} height={layout.H} fit="fill" />
      <Picture picture={picture} />
    </Canvas>
  );
});
