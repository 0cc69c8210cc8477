/*
 * Shows the 2D picture of a round: shared values go in, and a worklet records one Skia picture
 * through drawFrame. React has no part in the single frames; it renders again only when the props
 * themselves change.
 */
import { Canvas, Picture, type SkCanvas } from '@shopify/react-native-skia';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import { drawFrame } from './drawFrame';
import type { FoodAssets, FoodLayout } from './foodAssets';
import type { FoodWorld } from './foodWorld';

interface FoodCanvasProps {
  world: SharedValue<FoodWorld | null>;
  /** Each change draws the picture anew. */
  frame: SharedValue<number>;
  lowQ: SharedValue<boolean>;
  /** Only what lies on the glass: the street beneath is drawn in 3D. */
  over3d: boolean;
  assets: FoodAssets;
  layout: FoodLayout;
}

export const FoodCanvas = memo(function FoodCanvas({ world, frame, lowQ, over3d, assets, layout }: FoodCanvasProps) {
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // The value is thrown away: reading it is what ties the picture to the frame counter.
    frame.get();
    drawFrame(canvas, world.get(), assets, layout, lowQ.get(), over3d);
  });
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <Picture picture={picture} />
    </Canvas>
  );
});
