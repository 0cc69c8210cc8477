/*
 * Draws one star as an SVG: an outline, and over it a gold star cut to the filled part. It is
 * memoised, so in a row only the stars whose props change are drawn again.
 */
import { memo, useId } from 'react';
import Svg, { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { Fade } from '@/art/drawings/Fade';

/** Stars are gold in every scheme. */
export const STAR_GOLD = ['#FFD84D', '#FFA41B'] as const;
export const STAR_RIM = '#B86400';
export const STAR_SHINE = 'rgba(255,255,255,0.55)';

/**
 * The side of the view box. Both paths are drawn in these units and scaled to `size`.
 */
const GRID = 24;
const STAR = 'M12 2.9l2.72 5.52 6.08.88-4.4 4.29 1.04 6.06L12 16.79l-5.44 2.86 1.04-6.06-4.4-4.29 6.08-.88z';
const SHINE = 'M12 5.4l1.7 3.45 3.1.45c-1.9.5-4.1.6-6 .2L7.2 9.3l3.1-.45z';

interface StarGlyphProps {
  /** 0, 0.5 for its left half, or 1. */
  fill: number;
  size: number;
  /** The outline of what isn't filled. */
  empty: string;
}

export const StarGlyph = memo(function StarGlyph({ fill, size, empty }: StarGlyphProps) {
  // React's ids can hold characters such as colons that don't belong in a `url(#...)` reference.
  // Each star needs ids of its own, as SVG ids are shared across a web document.
  const id = useId().replace(/[^\w-]/g, '');
  const [gold, half] = [`gold${id}`, `half${id}`];
  // Any fill between 0 and 1 clips at 12 of 24 units, so it shows exactly the left half.
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${GRID} ${GRID}`}>
      <Path d={STAR} fill="none" stroke={empty} strokeWidth={1.8} strokeLinejoin="round" />
      {fill > 0 && (
        <>
          <Fade id={gold} colors={STAR_GOLD} />
          <Defs>
            <ClipPath id={half}>
              <Rect width={fill < 1 ? GRID / 2 : GRID} height={GRID} />
            </ClipPath>
          </Defs>
          <G clipPath={`url(#${half})`}>
            <Path d={STAR} fill={`url(#${gold})`} stroke={STAR_RIM} strokeWidth={1.8} strokeLinejoin="round" />
            <Path d={SHINE} fill={STAR_SHINE} />
          </G>
        </>
      )}
    </Svg>
  );
});
