/*
 * Follows one finger on two threads. Worklets scale, clamp and thin its points into `live` for
 * immediate drawing, and pass the same points to the JS thread, where they are cut into segments
 * and handed to `onSegment`. Begin is scheduled before the first point, because it empties what
 * the segment cutter still holds.
 */
import { useEffect, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import type { InkLook } from './strokeLook';
import type { Segments } from './strokeStore';
import { createPenSegments, type Pen } from './penSegments';
import { useOwnTouch } from './useOwnTouch';

export interface CanvasProps extends Pen {
  look: InkLook;
  /** The side of the square. */
  size: number;
  segs: Segments;
  canDraw: boolean;
  /** The last stroke grows instead of jumping, where the GPU draws. */
  growLast?: boolean;
}

const SETTLE_MS = 40;

/** The finger on the canvas: `live` holds the points of the stroke under it, on the frame thread. */
export function usePen({ size, canDraw, color, width, onSegment }: CanvasProps, step: number) {
  const paper = useOwnTouch(canDraw);
  const live = useSharedValue<number[]>([]);
  const side = useSharedValue(size);
  useEffect(() => side.set(size), [side, size]);

  const pen = useLatest({ color, width, onSegment });
  // Made once, it reads `pen.current` at each flush. Segments with the same id are joined into one
  // stroke, so the random start makes a clash with ids from another mount unlikely.
  const [segments] = useState(() => createPenSegments(() => pen.current, Math.floor(Math.random() * 1_000_000), Date.now));
  const [hand] = useState(() => {
    let settling: ReturnType<typeof setTimeout> | undefined;
    return {
      begin() {
        clearTimeout(settling);
        segments.begin();
      },
      add: segments.add,
      end() {
        segments.end();
        // The live points stay a moment after the finger lifts; the next begin cancels this timer,
        // which would otherwise wipe the new stroke.
        settling = setTimeout(() => live.set([]), SETTLE_MS);
      },
    };
  });

  const { begin, add, end } = hand;
  const follow = (atX: number, atY: number) => {
    'worklet';
    const points = live.get();
    // On a side of 360 a touch at 180 becomes 500. A side of 0 counts as 1, which avoids a
    // division by zero.
    const scale = 1000 / (side.get() || 1);
    const x = Math.min(1000, Math.max(0, Math.round(atX * scale)));
    const y = Math.min(1000, Math.max(0, Math.round(atY * scale)));
    const n = points.length;
    // Distance is |dx| + |dy| in canvas units from the last point kept, so slow moves add up until
    // they reach `step`.
    if (n && Math.abs(x - points[n - 2]!) + Math.abs(y - points[n - 1]!) < step) return;
    live.modify((value) => {
      'worklet';
      value.push(x, y);
      return value;
    });
    scheduleOnRN(add, x, y);
  };
  const gesture = usePanGesture({
    testID: 'pen',
    enabled: canDraw,
    minDistance: 0,
    maxPointers: 1,
    onBegin: ({ x, y }) => {
      'worklet';
      live.set([]);
      scheduleOnRN(begin);
      follow(x, y);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      follow(x, y);
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(end);
    },
  });
  return { paper, gesture, live, side };
}
