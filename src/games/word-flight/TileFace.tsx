/*
 * Draws a small face in SVG, two eyes and a mouth, whose shapes depend on the mood. Cheer, panic
 * and sulk have shapes of their own, and anything else, such as null, falls through to the resting
 * face. The parts share a grid of 40 by 16, in which x is the middle of a part.
 */
import { View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { Mood } from './tileLook';

interface PartProps {
  mood: Mood;
  ink: string;
  x: number;
}

function Eye({ mood, ink, x }: PartProps) {
  const line = { stroke: ink, strokeWidth: 2, strokeLinecap: 'round', fill: 'none' } as const;
  if (mood === 'cheer') return <Path {...line} d={`M${x - 3} 7q3 -4 6 0`} />;
  if (mood === 'panic') return <Circle {...line} cx={x} cy={6} r={2.6} />;
  if (mood === 'sulk') return <Path {...line} d={`M${x - 3} 6h6`} />;
  return <Circle cx={x} cy={6} r={2} fill={ink} />;
}

function Mouth({ mood, ink, x }: PartProps) {
  const line = { stroke: ink, strokeWidth: 2, strokeLinecap: 'round', fill: 'none' } as const;
  if (mood === 'cheer') return <Path d={`M${x - 4} 7h8q0 6 -4 6t-4 -6`} fill={ink} />;
  if (mood === 'panic') return <Circle {...line} cx={x} cy={10} r={2.4} />;
  if (mood === 'sulk') return <Path {...line} d={`M${x - 4} 12q4 -4 8 0`} />;
  return <Path {...line} d={`M${x - 4} 8q4 4 8 0`} />;
}

/** Eye, mouth, eye. */
export function TileFace({ mood, ink, width }: { mood: Mood; ink: string; width: number }) {
  // The height is 0.4 of the width, as 16 is to 40, so the drawing fills its box: 50 wide makes 20
  // high.
  return (
    <View aria-hidden>
      <Svg width={width} height={width * 0.4} viewBox="0 0 40 16">
        <Eye mood={mood} ink={ink} x={8} />
        <Mouth mood={mood} ink={ink} x={20} />
        <Eye mood={mood} ink={ink} x={32} />
        {mood === 'panic' && <Path d="M38 0q3 4 0 5t0 -5" fill="#8FDBFF" />}
      </Svg>
    </View>
  );
}
