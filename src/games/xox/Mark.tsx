import { memo, useEffect } from 'react';
import Animated, { useAnimatedProps, useAnimatedStyle, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { jEase, jSpring } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';
import type { Side } from './xoxRules';

/** By mark: X, then O. */
export const XOX_COLORS = [C.pink, C.blue] as const;

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface MarkProps {
  mark: Side;
  size: number;
  color: string;
  faded?: boolean;
  stroke?: number;
}

/** One X or O, drawn as if by hand when it first shows. */
export const Mark = memo(function Mark({ mark, size, color, faded = false, stroke = Math.max(4, 0.13 * size) }: MarkProps) {
  const calm = useCalm();
  const inset = stroke / 2 + 0.16 * size;
  const far = size - inset;
  const radius = size / 2 - inset;
  const length = mark === 0 ? 2 * Math.SQRT2 * (size - 2 * inset) : 2 * Math.PI * radius;
  const hidden = useSharedValue(calm ? 0 : length);
  const scale = useSharedValue(calm ? 1 : 0.85);

  useEffect(() => {
    if (calm) return;
    hidden.set(withTiming(0, { duration: 200, easing: jEase.out }));
    scale.set(withDelay(120, withSpring(1, jSpring.juicy)));
    // Only a new mark is drawn on; a board that changes its size shows it as it is.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  const growing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const drawing = useAnimatedProps(() => ({ strokeDashoffset: hidden.get() }));
  const line = { stroke: color, strokeWidth: stroke, strokeLinecap: 'round', fill: 'none', strokeDasharray: [length, length] } as const;
  return (
    <Animated.View style={[{ width: size, height: size, opacity: faded ? 0.38 : 1, pointerEvents: 'none' }, growing]}>
      <Svg width={size} height={size}>
        {mark === 0 ? (
          <AnimatedPath {...line} d={`M${inset} ${inset}L${far} ${far}M${far} ${inset}L${inset} ${far}`} animatedProps={drawing} />
        ) : (
          <AnimatedCircle
            {...line}
            cx={size / 2}
            cy={size / 2}
            r={radius}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
            animatedProps={drawing}
          />
        )}
      </Svg>
    </Animated.View>
  );
});
