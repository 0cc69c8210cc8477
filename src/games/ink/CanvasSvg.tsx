import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import type { Segment } from './segments';
import { canvasLabel } from './canvasLabel';
import { type InkLook, svgPath } from './strokeLook';
import { useGroups } from './useGroups';
import { type CanvasProps, usePen } from './usePen';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const STEP = 6;
const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** The drawing as vectors. */
export function CanvasSvg(props: CanvasProps) {
  const { look, size, segs, canDraw, color, width } = props;
  const { paper, gesture, live, side } = usePen(props, STEP);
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
      <View ref={paper} {...canvasLabel(canDraw)} collapsable={false} style={[styles.paper, { width: size, height: size, backgroundColor: look.paper }]}>
        <Svg width={size} height={size} style={styles.still}>
          {groups.map((stroke) => (
            <Stroke key={stroke.id} stroke={stroke} look={look} size={size} />
          ))}
          {canDraw && <AnimatedPath animatedProps={line} {...ROUND} stroke={look.inkOf(color)} strokeWidth={look.widthOf(width, size)} />}
        </Svg>
      </View>
    </GestureDetector>
  );
}

const Stroke = memo(function Stroke({ stroke: { c, w, p }, look, size }: { stroke: Segment; look: InkLook; size: number }) {
  return <Path d={svgPath(p, size / 1000)} {...ROUND} stroke={look.inkOf(c)} strokeWidth={look.widthOf(w, size)} />;
});

const styles = StyleSheet.create({
  paper: { overflow: 'hidden' },
  still: { pointerEvents: 'none' },
});
