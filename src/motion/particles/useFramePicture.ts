import { type SkCanvas, type SkPicture, Skia } from '@shopify/react-native-skia';
import { useEffect, useState } from 'react';
import { type SharedValue, startMapper, stopMapper, useSharedValue } from 'react-native-reanimated';
import type { WorkletFunction } from 'react-native-worklets';

function record(draw: (canvas: SkCanvas) => void): SkPicture {
  'worklet';
  const recorder = Skia.PictureRecorder();
  draw(recorder.beginRecording());
  const picture = recorder.finishRecordingAsPicture();
  recorder.dispose();
  return picture;
}

/**
 * A picture for a canvas, drawn again on the frame thread in each frame in which a shared value that
 * `draw` reads has changed. `draw` is a worklet. Import this only from files that draw.
 */
export function useFramePicture(draw: (canvas: SkCanvas) => void): SharedValue<SkPicture> {
  'use no memo';
  const [blank] = useState(() => record(() => {}));
  const picture = useSharedValue(blank);
  useEffect(() => {
    const redraw = () => {
      'worklet';
      const last = picture.get();
      picture.set(record(draw));
      last.dispose();
    };
    const read = Object.values((draw as WorkletFunction<[SkCanvas], void>).__closure ?? {});
    const mapper = startMapper(redraw, read, [picture as SharedValue<unknown>]);
    return () => stopMapper(mapper);
  }, [draw, picture]);
  return picture;
}
