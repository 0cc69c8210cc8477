/*
 * Draws up to three bursts on one canvas. `fire` stores a burst's shot in a slot and runs that
 * slot's progress from just above 0 to 1; each change makes the frame picture record again through
 * `drawBurst`. One kit of reusable buffers serves all slots in turn.
 */
import { Canvas, Picture, type SkCanvas } from '@shopify/react-native-skia';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';
import { jEase } from '../juice';
import type { ParticleEngine } from './ParticleBurst';
import { type CanvasShot, canvasShot, drawBurst, makeParticleKit } from './particleCanvas';
import { useFramePicture } from './useFramePicture';

/** Particles fly on past the edges of their area. */
const BEYOND = 160;

function useSlot() {
  const progress = useSharedValue(0);
  const shot = useSharedValue<CanvasShot | null>(null);
  return { progress, shot };
}

/** All bursts of one area in one picture a frame. */
export default function ParticlesSkia({ ref }: { ref: Ref<ParticleEngine> }) {
  const [kit] = useState(makeParticleKit);
  const first = useSlot();
  const second = useSlot();
  const third = useSlot();

  useImperativeHandle(ref, () => ({
    fire(slot, aimed) {
      const { progress, shot } = [first, second, third][slot]!;
      shot.set(canvasShot(aimed));
      // `drawBurst` shows nothing at 0, so the run starts a hair above it. Setting the value also
      // cancels the run of an older burst in this slot.
      progress.set(0.0001);
      progress.set(
        withTiming(1, { duration: aimed.duration, easing: jEase.decay, ...knowsCalm }, (finished) => {
          'worklet';
          // A cancelled run ends with `finished` false; a reset then would wipe out the burst that
          // replaced it.
          if (finished) progress.set(0);
        }),
      );
    },
  }));

  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    // The canvas begins 160 px above and to the left of the area, so a burst at 0, 0 belongs at
    // 160, 160 here.
    canvas.translate(BEYOND, BEYOND);
    drawBurst(canvas, kit, first.progress.get(), first.shot.get());
    drawBurst(canvas, kit, second.progress.get(), second.shot.get());
    drawBurst(canvas, kit, third.progress.get(), third.shot.get());
  });

  return (
    <Canvas style={styles.canvas}>
      <Picture picture={picture} />
    </Canvas>
  );
}

const styles = StyleSheet.create({ canvas: { position: 'absolute', top: -BEYOND, right: -BEYOND, bottom: -BEYOND, left: -BEYOND } });
