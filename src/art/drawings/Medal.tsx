/*
 * Paints a medal from back to front: ribbons, rim, metal face, inner ring, numeral and shine. It
 * returns bare shapes, so it has to stand inside an Svg.
 */
import { useId } from 'react';
import { Circle, Path } from 'react-native-svg';
import { Fade } from './Fade';
import { QZ_SHINE } from './qzPalette';

interface MedalProps {
  /** Top and bottom of the metal. */
  c: readonly [top: string, bottom: string];
  /**
   * Used twice: for the disc that shows 1.1 units below the face, and faintly for the ring on it.
   */
  rim: string;
  /** The rank: "1", "2", or the third place. */
  n: string;
  ink: string;
}

/**
 * The numerals are stroked paths, so they need no font and scale with the medal.
 */
const FIRST = 'M10.8 12.3l1.5-1.2v5.8';
const SECOND = 'M10.1 12.7a1.9 1.9 0 0 1 3.8.2c0 1.6-2.4 2.5-3.8 4h3.9';
const THIRD = 'M10.2 11.2h3.5l-2.1 2.3a1.8 1.8 0 1 1-1.5 2.8';

/** A medal on the 24 × 24 grid, for use inside a drawing. */
export function Medal({ c, rim, n, ink }: MedalProps) {
  // Each medal needs its own id, or several on a screen would share one gradient.
  const metal = useId();
  return (
    <>
      <Fade id={metal} colors={c} />
      <Path d="M4.5 1h5.3L13 8.5l-3.3 3Z" fill="#1CB0F6" />
      <Path d="M19.5 1h-5.3L11 8.5l3.3 3Z" fill="#FF4B4B" />
      <Path d="M8.3 1h1.5L13 8.5l-1 .9ZM15.7 1h-1.5L11 8.5l1 .9Z" fill="rgba(0,0,0,0.15)" />
      <Circle cx={12} cy={15.1} r={6.8} fill={rim} />
      <Circle cx={12} cy={14} r={6.8} fill={`url(#${metal})`} />
      <Circle cx={12} cy={14} r={4.9} fill="none" stroke={rim} strokeOpacity={0.45} strokeWidth={1} />
      <Path d={n === '1' ? FIRST : n === '2' ? SECOND : THIRD} fill="none" stroke={ink} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" />
      <Path d="M6.7 12.3a5.7 5.7 0 0 1 2.5-3.2" fill="none" stroke={QZ_SHINE} strokeWidth={1.2} strokeLinecap="round" />
    </>
  );
}
