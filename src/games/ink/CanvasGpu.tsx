import { Canvas, Path, type SkPath, Skia } from '@shopify/react-native-skia';
import { memo, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import type { Segment } from './segments';
import { canvasLabel } from './canvasLabel';
import type { InkLook } from './strokeLook';
import { useGroups } from './useGroups';
import { type CanvasProps, usePen } from './usePen';

const STEP = 5;
const GROW_MS = 90;
const ROUND = { style: 'stroke', strokeCap: 'round', strokeJoin: 'round' } as const;

/** The same curve as `svgPath`. */
function smoothPath(points: readonly number[], k: number): SkPath {
  'worklet';
  const path = Skia.PathBuilder.Make();
  const n = points.length;
  if (n > 1) path.moveTo(points[0]! * k, points[1]! * k);
  if (n === 2) path.lineTo(points[0]! * k + 0.1, points[1]! * k);
  for (let i = 2; i < n - 2; i += 2) {
    path.quadTo(points[i]! * k, points[i + 1]! * k, ((points[i]! + points[i + 2]!) / 2) * k, ((points[i + 1]! + points[i + 3]!) / 2) * k);
  }
  if (n > 2) path.lineTo(points[n - 2]! * k, points[n - 1]! * k);
  return path.detach();
}

/** The drawing on the GPU. */
export function CanvasGpu(props: CanvasProps) {
  const { look, size, segs, canDraw, color, width, growLast = false } = props;
  const { paper, gesture, live, side } = usePen(props, STEP);
  const groups = useGroups(segs);
  const line = useSharedValue(smoothPath([], 1));
  /** A path may still be on its way to the screen when the next one stands. */
  const old = useSharedValue<SkPath[]>([]);
  useAnimatedReaction(
    () => ({ points: live.get(), k: side.get() / 1000, n: live.get().length }),
    ({ points, k }) => {
      const waiting = [...old.get(), line.get()];
      line.set(smoothPath(points, k));
      if (waiting.length > 2) waiting.shift()!.dispose();
      old.set(waiting);
    },
  );
  return (
    <GestureDetector gesture={gesture}>
      <View ref={paper} {...canvasLabel(canDraw)} collapsable={false} style={[styles.paper, { width: size, height: size, backgroundColor: look.paper }]}>
        <Canvas style={{ width: size, height: size, pointerEvents: 'none' }}>
          {groups.map((stroke, i) =>
            growLast && i === groups.length - 1 ? (
              <GrowingStroke key={stroke.id} stroke={stroke} look={look} size={size} />
            ) : (
              <Stroke key={stroke.id} stroke={stroke} look={look} size={size} />
            ),
          )}
          {canDraw && <Path path={line} {...ROUND} color={look.inkOf(color)} strokeWidth={look.widthOf(width, size)} />}
        </Canvas>
      </View>
    </GestureDetector>
  );
}

interface StrokeProps {
  look: InkLook;
  stroke: Segment;
  size: number;
}

const usePath = ({ p }: Segment, size: number) => useMemo(() => smoothPath(p, size / 1000), [p, size]);

const Stroke = memo(function Stroke({ stroke, look, size }: StrokeProps) {
  return <Path path={usePath(stroke, size)} {...ROUND} color={look.inkOf(stroke.c)} strokeWidth={look.widthOf(stroke.w, size)} />;
});

const GrowingStroke = memo(function GrowingStroke({ stroke, look, size }: StrokeProps) {
  const shown = useSharedValue(1);
  const before = useRef(0);
  const n = stroke.p.length;
  useEffect(() => {
    if (before.current > 0 && n > before.current) {
      shown.set(before.current / n);
      shown.set(withTiming(1, { duration: GROW_MS }));
    }
    before.current = n;
  }, [n, shown]);
  return <Path path={usePath(stroke, size)} end={shown} {...ROUND} color={look.inkOf(stroke.c)} strokeWidth={look.widthOf(stroke.w, size)} />;
});

const styles = StyleSheet.create({
  paper: { overflow: 'hidden' },
});
