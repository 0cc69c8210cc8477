/*
 * Draws the sky on a Skia canvas from shared values, so a new frame needs no React render. The
 * worklet reads viz and lowQ and leaves the drawing to drawFrame; while viz is null it draws
 * nothing.
 */
import { Canvas, Picture, type SkCanvas } from '@shopify/react-native-skia';
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import { useArtLease } from '../frames/useArtLease';
import { drawFrame } from './drawSky';
import type { FlightViz, SkyLayout } from './flightViz';
import { skyAssets, skyLease } from './skyAssets';

export interface SkyCanvasProps {
  viz: SharedValue<FlightViz | null>;
  /** Each change draws the picture anew. */
  frame: SharedValue<number>;
  lowQ: SharedValue<boolean>;
  layout: SkyLayout;
}

export const SkyCanvas = memo(function SkyCanvas({ viz, frame, lowQ, layout }: SkyCanvasProps) {
  useArtLease(skyLease);
  // State keeps the same assets for as long as the canvas is mounted.
  const [assets] = useState(skyAssets);
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // The value is not used, but the read ties the picture to frame.
    frame.get();
    const sky = viz.get();
    if (sky) drawFrame(canvas, assets, layout, sky, lowQ.get());
  });
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <Picture picture={picture} />
    </Canvas>
  );
});
