import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { DRAW_PAPER, type Segment } from '../drawRules';
import { canvasLabel } from './canvasLabel';
import { inkOf, svgPath, widthOf } from './strokeLook';
import { useGroups } from './useGroups';
import { type CanvasProps, usePen } from './usePen';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const STEP = 6;
const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** The drawing as vectors. */
export function CanvasSvg(props: CanvasProps) {
  const { size, segs, canDraw, color, width } = props;
  const { gesture, live, side } = usePen(props, STEP);
  const groups = useGroups(segs);
  const line = useAnimatedProps(() => {
    const points = live.get();
    const k = side.get() / 1000;
    if (!points.length) return { d: 'M0 0' };
    let d = '';
    for (let i = 0; i < points.length; i += 2) d += `${i ? 'L' : 'M'}${(points[i]! * k).toFixed(1)} ${(points[i + 1]! * k).toFixed(1)}`;
    return { d };
  });
  return (
    <GestureDetector gesture={gesture}>
      <View {...canvasLabel(canDraw)} collapsable={false} style={[styles.paper, { width: size, height: size }]}>
        <Svg width={size} height={size} style={styles.still}>
          {groups.map((stroke) => (
            <Stroke key={stroke.id} stroke={stroke} size={size} />
          ))}
          {canDraw && <AnimatedPath animatedProps={line} {...ROUND} stroke={inkOf(color)} strokeWidth={widthOf(width, size)} />}
        </Svg>
      </View>
    </GestureDetector>
  );
}

const Stroke = memo(function Stroke({ stroke: { c, w, p }, size }: { stroke: Segment; size: number }) {
  return <Path d={svgPath(p, size / 1000)} {...ROUND} stroke={inkOf(c)} strokeWidth={widthOf(w, size)} />;
});

const styles = StyleSheet.create({
  paper: { overflow: 'hidden', backgroundColor: DRAW_PAPER },
  still: { pointerEvents: 'none' },
});
