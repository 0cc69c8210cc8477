/*
 * Shows the running world as one picture over the whole parent. World, frame and quality come as
 * shared values that the drawing worklet reads itself, so movement needs no new React render.
 */
import { Canvas, Picture, type SkCanvas } from '@shopify/react-native-skia';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import type { DashAssets, DashLayout } from './dashAssets';
import type { DashWorld } from './dashWorld';
import { drawFrame } from './drawFrame';

interface DashCanvasProps {
  world: SharedValue<DashWorld | null>;
  /** Each change draws the picture anew. */
  frame: SharedValue<number>;
  lowQ: SharedValue<boolean>;
  assets: DashAssets;
  layout: DashLayout;
}

export const DashCanvas = memo(function DashCanvas({ world, frame, lowQ, assets, layout }: DashCanvasProps) {
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // The value is dropped: reading it ties the picture to `frame`, even while `world` holds the
    // same object.
    frame.get();
    drawFrame(canvas, world.get(), assets, layout, lowQ.get());
  });
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <Picture picture={picture} />
    </Canvas>
  );
});
