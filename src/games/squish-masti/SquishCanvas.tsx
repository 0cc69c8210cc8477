import { Canvas, Image, Picture, type SkCanvas } from '@shopify/react-native-skia';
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
}

export const SquishCanvas = memo(function SquishCanvas({ world, frame, lowQ, assets, layout, room }: SquishCanvasProps) {
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    frame.get();
    drawFrame(canvas, world.get(), assets, layout, lowQ.get());
  });
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <Image image={room.img} x={0} y={0} width={layout.W} height={layout.H} fit="fill" />
      <Picture picture={picture} />
    </Canvas>
  );
});
