/*
 * Draws a still snake out of round Views, without an image. Nine centres are worked out as
 * fractions of the size, then drawn in two passes: all ink discs first, the coloured ones above
 * them, so the outline runs round the body and not between its discs.
 */
import { View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { shade } from '../rooms/lobby/gameLook';
import { SS_SKINS } from './arena';
import { INK } from './snakeLook';

interface SnakeMarkProps {
  skin?: number;
  size?: number;
}

const DISCS = 9;
/**
 * Takes a centre and a radius and gives the box round them: x 10, y 10, r 4 becomes left 6, top 6,
 * 8 wide.
 */
const disc = (x: number, y: number, r: number, backgroundColor: string) =>
  ({ position: 'absolute', left: x - r, top: y - r, width: 2 * r, height: 2 * r, borderRadius: r, backgroundColor }) as const;

/** A small snake at rest, made of discs. */
export function SnakeMark({ skin = 0, size = 80 }: SnakeMarkProps) {
  // A skin past the end starts over at the first colour; a negative one would find none.
  const colour = SS_SKINS[skin % SS_SKINS.length]!;
  const light = shade(colour, 0.55);
  // Grows with the size up to 3: 0.66 at size 22, 2.4 at 80, and 3 from 100 on.
  const edge = Math.min(3, 0.03 * size);
  const discs = Array.from({ length: DISCS }, (_, i) => {
    // Runs from 0 at the tail to 1 at the head. At size 80 the radius grows from 6.24 to 10.4. As
    // x rises with each step, it is unique and can serve as the key below.
    const u = i / (DISCS - 1);
    return { x: size * (0.12 + 0.76 * u), y: size * (0.5 + 0.22 * Math.sin(u * 1.6 * Math.PI + 0.4)), r: size * 0.13 * (0.6 + 0.4 * u) };
  });
  // The head, the last disc, gets its ink disc a second time to stand out from the neck already
  // drawn, and then the eyes.
  return (
    <View {...HIDDEN_ART} style={{ width: size, height: size }}>
      {discs.map(({ x, y, r }) => (
        <View key={x} style={disc(x, y, r + edge, INK)} />
      ))}
      {discs.map(({ x, y, r }, i) => (
        <View key={x}>
          {i === DISCS - 1 && <View style={disc(x, y, r + edge, INK)} />}
          <View style={disc(x, y, r, i % 3 === 1 ? shade(colour, -0.25) : colour)} />
          <View style={[disc(x - 0.25 * r, y - 0.35 * r, 0.4 * r, light), { opacity: 0.85 }]} />
          {i === DISCS - 1 &&
            [-0.45, 0.45].map((side) => (
              <View key={side}>
                <View style={disc(x + 0.47 * r, y + side * r, 0.36 * r + edge / 2, INK)} />
                <View style={disc(x + 0.47 * r, y + side * r, 0.36 * r, '#FFFFFF')} />
                <View style={disc(x + 0.63 * r, y + side * r, 0.18 * r, INK)} />
              </View>
            ))}
        </View>
      ))}
    </View>
  );
}
