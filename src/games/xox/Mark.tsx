/*
 * Draws a single X or O as SVG in layers: a wide ink stroke, a narrower coloured one on top, then
 * a short white shine. One shared value moves the dash offset of both strokes, so outline and
 * colour appear together, while another springs the whole mark up to full size. Both animations
 * run once per mount, so a caller that wants the drawing repeated has to mount a new Mark.
 */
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
  // Half the stroke is added because a stroke spreads to both sides of its path. At size 100 the
  // default stroke is 13, so inset is 22.5, far 77.5 and radius 27.5.
  const inset = stroke / 2 + 0.16 * size;
  const far = size - inset;
  const radius = size / 2 - inset;
  // Dash and gap are both this long, so an offset of length hides the stroke and an offset of 0
  // shows it whole. At size 100 that is about 155.6 for the X, both arms added up, and 172.8 for
  // the O.
  const length = mark === 0 ? 2 * Math.SQRT2 * (size - 2 * inset) : 2 * Math.PI * radius;
  // In calm mode both values start at their end state, and the effect below leaves them there.
  const hidden = useSharedValue(calm ? 0 : length);
  const scale = useSharedValue(calm ? 1 : 0.85);

  useEffect(() => {
    if (calm) return;
    hidden.set(withTiming(0, { duration: 200, easing: jEase.out }));
    // The spring starts 120 ms into the 200 ms drawing, so the two overlap.
    scale.set(withDelay(120, withSpring(1, jSpring.juicy)));
    // Only a new mark is drawn on; a board that changes its size shows it as it is.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  const growing = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const drawing = useAnimatedProps(() => ({ strokeDashoffset: hidden.get() }));
  const line = { strokeLinecap: 'round', fill: 'none', strokeDasharray: [length, length] } as const;
  const edge = Math.min(3, 0.05 * size);
  // Order matters: the ink goes down first and shows by edge on either side of the colour. The
  // stroke colours also serve as React keys, so they must differ.
  const strokes = [
    { stroke: C.ink, strokeWidth: stroke + 2 * edge },
    { stroke: color, strokeWidth: stroke },
  ];
  const shine = { stroke: C.white, strokeWidth: 0.2 * stroke, strokeLinecap: 'round', fill: 'none', opacity: 0.8 } as const;
  // Negative, so the shine moves up and to the left of the middle of the stroke.
  const up = -0.16 * stroke;
  const glint = inset + 0.26 * (size - 2 * inset) + up;
  return (
    <Animated.View style={[{ width: size, height: size, opacity: faded ? 0.38 : 1, pointerEvents: 'none' }, growing]}>
      <Svg width={size} height={size}>
        {strokes.map((pen) =>
          mark === 0 ? (
            <AnimatedPath
              key={pen.stroke}
              {...line}
              {...pen}
              d={`M${inset} ${inset}L${far} ${far}M${far} ${inset}L${inset} ${far}`}
              animatedProps={drawing}
            />
          ) : (
            <AnimatedCircle
              key={pen.stroke}
              {...line}
              {...pen}
              cx={size / 2}
              cy={size / 2}
              r={radius}
              transform={`rotate(-90 ${size / 2} ${size / 2})`}
              animatedProps={drawing}
            />
          ),
        )}
        {mark === 0 && <Path {...shine} d={`M${inset + up} ${inset + up}L${glint} ${glint}`} />}
        {mark === 1 && (
          <Path
            {...shine}
            d={`M${size / 2 - 0.97 * radius + up} ${size / 2 - 0.2 * radius + up}A${radius} ${radius} 0 0 1 ${size / 2 - 0.35 * radius + up} ${size / 2 - 0.93 * radius + up}`}
          />
        )}
      </Svg>
    </Animated.View>
  );
});
