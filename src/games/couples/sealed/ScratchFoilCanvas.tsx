/*
 * Draws a foil with Skia and rubs out what the finger passes over. On the UI thread the gesture
 * worklets extend one path and raise a counter that the picture reads. They also send each point
 * they keep to the RN thread, where touch marks grid cells, gives sound and haptics, and reports
 * the reveal once enough cells are hit. What is seen and what is counted are thus two separate
 * records of the same strokes.
 */
import { BlendMode, Canvas, PaintStyle, Picture, type SkCanvas, Skia, StrokeCap, StrokeJoin } from '@shopify/react-native-skia';
import { useRef, useState } from 'react';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/motion/useLatest';
import { useFramePicture } from '@/motion/particles/useFramePicture';
import { haptic } from '@/ui/touch/haptic';
import { cpPlay } from '../kit/sounds';
import { cellsBetween, FOIL_COLS, FOIL_ROWS, FOIL_THRESHOLD, type Point } from './foilCells';
import type { FoilProps } from './FoilProps';

/**
 * Least gap between two scratch ticks, so a stream of points doesn't become a stream of sounds.
 */
const FEEL_EVERY_MS = 140;
/** Points nearer than this add nothing that one could see. */
const STEP = 4;

function paints(width: number, color: string) {
  const foil = Skia.Paint();
  foil.setColor(Skia.Color(color));
  const shine = Skia.Paint();
  shine.setColor(Skia.Color('rgba(255,255,255,0.16)'));
  shine.setStyle(PaintStyle.Stroke);
  shine.setStrokeWidth(14);
  const finger = Skia.Paint();
  finger.setStyle(PaintStyle.Stroke);
  // At 300 wide the stroke is 36 thick; below about 233 the floor of 28 holds.
  finger.setStrokeWidth(Math.max(28, 0.12 * width));
  finger.setStrokeCap(StrokeCap.Round);
  finger.setStrokeJoin(StrokeJoin.Round);
  // Clear erases the canvas's own pixels instead of painting, so the card beneath shows through.
  finger.setBlendMode(BlendMode.Clear);
  return { foil, shine, finger };
}

/** Foil that goes where the finger has been. */
export default function ScratchFoilCanvas({ width, height, color, onReveal }: FoilProps) {
  const [{ foil, shine, finger }] = useState(() => paints(width, color));
  const [stroke] = useState(() => Skia.PathBuilder.Make());
  // The path is changed in place, which no shared value notices, so each edit also raises this
  // count; 0 means that no stroke has begun.
  const drawn = useSharedValue(0);
  const lastX = useSharedValue(0);
  const lastY = useSharedValue(0);
  // A ref, since none of this is rendered. The set counts a cell once, however often it is rubbed.
  const scratched = useRef({ cells: new Set<number>(), at: null as Point | null, felt: 0, done: false });
  const latest = useLatest(onReveal);

  const touch = (x: number, y: number, fresh: boolean) => {
    const state = scratched.current;
    if (state.done) return;
    const point = { x, y };
    // A fresh stroke starts from its own point; otherwise the gap since the last lift would count
    // as scratched.
    for (const cell of cellsBetween(fresh ? point : (state.at ?? point), point, width, height)) state.cells.add(cell);
    state.at = point;
    const now = Date.now();
    if (now - state.felt > FEEL_EVERY_MS) {
      state.felt = now;
      haptic.tick();
      cpPlay('scratch', undefined, true);
    }
    // With 10 × 6 cells and a threshold of 0.5, the 30th distinct cell opens the card.
    if (state.cells.size < Math.ceil(FOIL_COLS * FOIL_ROWS * FOIL_THRESHOLD)) return;
    // Set before the callback, so points still on their way from the UI thread can't reveal again.
    state.done = true;
    latest.current();
  };

  const gesture = usePanGesture({
    minDistance: 0,
    maxPointers: 1,
    onBegin: ({ x, y }) => {
      'worklet';
      // A move alone draws nothing; the tiny line gives the round cap something to draw, so a mere
      // tap leaves a dot.
      stroke.moveTo(x, y).lineTo(x + 0.1, y);
      lastX.set(x);
      lastY.set(y);
      drawn.set(drawn.get() + 1);
      scheduleOnRN(touch, x, y, true);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      // Adds both axes: 2 across and 2 down pass, 3 across waits. A skipped point leaves lastX and
      // lastY alone, so slow movement adds up.
      if (Math.abs(x - lastX.get()) + Math.abs(y - lastY.get()) < STEP) return;
      stroke.lineTo(x, y);
      lastX.set(x);
      lastY.set(y);
      drawn.set(drawn.get() + 1);
      scheduleOnRN(touch, x, y, false);
    },
  });

  const picture = useFramePicture((canvas: SkCanvas) => {
    'worklet';
    const area = Skia.XYWHRect(0, 0, width, height);
    canvas.drawRect(area, foil);
    // Slanted stripes 44 apart; starting at -height covers the top left corner too.
    for (let x = -height; x < width; x += 44) canvas.drawLine(x, height, x + height, 0, shine);
    if (drawn.get() === 0) return;
    // The erasing stroke must come last, or the foil and stripes would cover it again.
    const path = stroke.build();
    canvas.drawPath(path, finger);
    path.dispose();
  });
  return (
    <GestureDetector gesture={gesture}>
      <View accessible accessibilityLabel="Scratch the foil to open the card" accessibilityActions={[{ name: 'activate', label: 'Open' }]} onAccessibilityAction={() => latest.current()} style={{ width, height }}>
        <Canvas style={{ width, height }}>
          <Picture picture={picture} />
        </Canvas>
      </View>
    </GestureDetector>
  );
}
