/*
 * Draws a skin as a round coin in a box from -1 to 1, so the patterns are given in units of the
 * radius and size alone scales them. Colour, bands and spots lie over one another, cut to the
 * circle.
 */
import { useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { SS_SKINS } from './arena';
import { COIN_BANDS, COIN_SPOTS, SKIN_DARK, SKIN_PATTERN_OF, SKIN_SPOT, SPOT_R } from './snakeLook';

/** A skin in small: its colour and its pattern, so that every eye tells it apart. */
export function SkinCoin({ skin, size }: { skin: number; size: number }) {
  // Many coins share a screen, and each needs a clip id of its own.
  const id = useId();
  const pattern = SKIN_PATTERN_OF(skin);
  return (
    <Svg width={size} height={size} viewBox="-1 -1 2 2" {...HIDDEN_ART}>
      <Defs>
        <ClipPath id={id}>
          <Circle r={1} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>
        <Circle r={1} fill={SS_SKINS[skin]} />
        {COIN_BANDS[pattern]!.map(({ d, width }) => (
          <Path key={d} d={d} stroke={SKIN_DARK[skin]} strokeWidth={width} fill="none" />
        ))}
        {pattern === 2 && COIN_SPOTS.map(([x, y]) => <Circle key={x} cx={x} cy={y} r={SPOT_R} fill={SKIN_SPOT[skin]} />)}
      </G>
    </Svg>
  );
}
