/*
 * Draws the arena as one Skia picture, recorded by a worklet from shared values, so a new frame
 * needs no React render. The owner changes the objects in feed, scene and lay in place and then
 * raises frame.
 */
import { Canvas, Picture, type SkCanvas } from '@shopify/react-native-skia';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import type { ArenaAssets } from './arenaAssets';
import type { ArenaLayout } from './arenaCamera';
import type { Feed } from './blend';
import { type ArenaScene, drawFrame } from './drawFrame';

interface ArenaCanvasProps {
  feed: SharedValue<Feed>;
  scene: SharedValue<ArenaScene>;
  lay: SharedValue<ArenaLayout>;
  /** Each change draws the picture anew. */
  frame: SharedValue<number>;
  assets: ArenaAssets;
}

export const ArenaCanvas = memo(function ArenaCanvas({ feed, scene, lay, frame, assets }: ArenaCanvasProps) {
  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // Read for its change alone: objects changed in place do not announce themselves.
    frame.get();
    drawFrame(canvas, feed.get(), scene.get(), assets, lay.get(), Date.now());
  });
  return (
    <Canvas style={StyleSheet.absoluteFill}>
      <Picture picture={picture} />
    </Canvas>
  );
});
