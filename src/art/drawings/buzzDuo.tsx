/*
 * Draws category pictures from two colours chosen by the caller. Each entry is a plain function
 * that takes a body colour and an ink colour and returns SVG elements without a surrounding Svg,
 * so the caller has to supply one. SVG paints in element order: parts behind the body come first,
 * then the ledge, then whatever lies in front. The hash is made of strokes, which a filled ledge
 * can't show, so it repeats the two-copy shadow by hand. The Record type turns a missing or
 * misspelt name into a compile error.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';
import type { BuzzDuoName } from '../buzzNames';
import { box, circle } from './shapes';

/**
 * Both colours are required because a ledge has no palette of its own. The drawings hand on the
 * pair they were called with, so one call recolours body, shadow and marks together.
 */
interface LedgeProps {
  /**
   * Fill of the upper copy, which hides all of the shadow except the strip that sticks out below.
   */
  c: string;
  /**
   * Fill of the lower copy. The drawings use the same colour for marks on the body, so it has to
   * stand out against `c` as well as against the background.
   */
  ink: string;
  /**
   * Path data used for both copies, so shadow and body can't drift apart. It is filled and not
   * stroked: an open path would be closed by a straight edge. Several outlines may be joined in
   * one string, as the two ear pads of 'cat-music' are, and then they share one ledge element.
   */
  d: string;
}

/** A shape that stands on its own shadow. */
function Ledge({ c, ink, d }: LedgeProps) {
  // The ink copy must come first, or it would cover the body. It sits 1.1 units lower, so a shape
  // needs that much free space beneath it: the 'cat-movies' board ends at y = 18 + 2.8 = 20.8 and
  // its shadow at 21.9. The fragment adds no group, so both paths become siblings of the other
  // layers.
  return (
    <>
      <Path d={d} fill={ink} transform="translate(0 1.1)" />
      <Path d={d} fill={c} />
    </>
  );
}

/**
 * Opacity of secondary parts painted in the body colour, letting 40% of what lies behind show
 * through. It gives a second tone without a third colour. Ink marks with a literal 0.6 are
 * independent of it and stay as they are when this changes.
 */
const SOFT = 0.6;
/**
 * Shared by stroked marks. Without `fill: 'none'` an open path would be filled with black, the SVG
 * default. It sets no stroke or width, so each user adds both. `as const` keeps 'round' a literal
 * type, which the Path props require; a plain string would not fit.
 */
const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
/**
 * Two slanted strokes and two bars, kept in one constant because 'cat-hash' draws them twice and
 * the copies must match. The strokes end at y = 19.5; a width of 2.8 with round caps adds 1.4,
 * giving 20.9, and the shifted ink copy reaches 22.
 */
const HASH = 'M9.8 3.5 8 19.5M16 3.5l-1.8 16M4.5 8.5h15.5M4 14.5h15.5';

/** Buzz categories: a body `c` on its ledge, with marks in `ink`. */
export const BUZZ_DUO_DRAWINGS: Record<BuzzDuoName, (c: string, ink: string) => ReactNode> = {
  'cat-all': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M4.5 14.2C3.7 9.2 8 7.5 8.3 1.8c3.4 1.1 5.4 3.3 6 5.7.9-.8 1.3-2 1.1-3.2 3.4 2.4 5 6 4.6 10-.4 4.4-3.6 7-7.8 7S5.2 18.9 4.5 14.2Z" />
      <Path d="M8.7 16.4c0-3.1 2.6-3.9 3.3-6.7 2.3 1.5 3.9 3.9 3.6 6.7-.2 2-1.6 3.2-3.4 3.2s-3.5-1.2-3.5-3.2Z" fill={ink} opacity={0.55} />
    </>
  ),
  'cat-movies': (c, ink) => (
    <>
      <Path d="M3 6.5 19.7 2.2a1 1 0 0 1 1.2.7l.6 2.4L4.4 9.7a1 1 0 0 1-1.2-.7l-.5-1.6A.8.8 0 0 1 3 6.5Z" fill={c} opacity={SOFT} />
      <Path d="M7 5.5l2.4-.6 2.2 2.9-2.4.6ZM12.8 4l2.4-.6 2.2 2.9-2.4.6Z" fill={ink} opacity={0.6} />
      <Ledge c={c} ink={ink} d="M3.5 10.5h17a.8.8 0 0 1 .8.8V18a2.8 2.8 0 0 1-2.8 2.8h-13A2.8 2.8 0 0 1 2.7 18v-6.7a.8.8 0 0 1 .8-.8Z" />
      <Path d="M10.3 12.8c0-.5.5-.8.9-.5l3.8 2.8c.4.3.4.8 0 1.1l-3.8 2.8c-.4.3-.9 0-.9-.5Z" fill={ink} />
    </>
  ),
  'cat-music': (c, ink) => (
    <>
      <Path d="M4.7 14.5v-2.7a7.3 7.3 0 0 1 14.6 0v2.7" {...ROUND} stroke={c} strokeWidth={2.4} opacity={0.75} />
      <Ledge c={c} ink={ink} d={`${box(2.8, 12.8, 5.7, 8, 2.2)}${box(15.5, 12.8, 5.7, 8, 2.2)}`} />
      <Path d="M6 15.3v3M18 15.3v3" {...ROUND} stroke={ink} strokeWidth={1.5} />
    </>
  ),
  'cat-food': (c, ink) => (
    <>
      <Path d="M8 6.2c-1.2-1.6 1-2.5 0-4.2M12 5.5c-1.2-1.6 1-2.5 0-4.2M16 6.2c-1.2-1.6 1-2.5 0-4.2" {...ROUND} stroke={c} strokeWidth={1.5} opacity={SOFT} />
      <Path d="M4.5 12.5C5 9.7 8 7.7 12 7.7s7 2 7.5 4.8Z" fill={c} opacity={0.65} />
      <G fill={ink}>
        <Circle cx={9} cy={10.4} r={0.8} />
        <Circle cx={12.3} cy={9.4} r={0.8} />
        <Circle cx={15} cy={10.7} r={0.8} />
      </G>
      <Ledge c={c} ink={ink} d="M3.2 12h17.6a.8.8 0 0 1 .8.9c-.4 3.4-2.3 6-5.2 7.3a2 2 0 0 1-.8.2H8.4a2 2 0 0 1-.8-.2c-2.9-1.3-4.8-3.9-5.2-7.3a.8.8 0 0 1 .8-.9Z" />
      <Path d="M5.5 14.7c.6 1.3 1.5 2.3 2.7 3" {...ROUND} stroke={ink} strokeWidth={1.3} />
    </>
  ),
  'cat-games': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M7.8 5h8.4c2.5 0 4.5 1.6 5.1 4l1.3 5.8c.8 3.7-3.3 5.6-5.6 3L15.3 16H8.7l-1.7 1.8c-2.3 2.6-6.4.7-5.6-3L2.7 9c.6-2.4 2.6-4 5.1-4Z" />
      <Path d="M8 8.2v4.6M5.7 10.5h4.6" {...ROUND} stroke={ink} strokeWidth={2} />
      <Circle cx={14.8} cy={12} r={1.4} fill={ink} />
      <Circle cx={17.6} cy={9.2} r={1.4} fill={ink} opacity={0.6} />
    </>
  ),
  'cat-apps': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d={`${box(3, 2.8, 8, 8, 2.4)}${box(3, 12.7, 8, 8, 2.4)}${box(13, 12.7, 8, 8, 2.4)}`} />
      <Circle cx={17} cy={6.8} r={4.2} fill={c} opacity={SOFT} />
      <Path d="M17 4.9v3.8M15.1 6.8h3.8" {...ROUND} stroke={ink} strokeWidth={1.6} />
    </>
  ),
  'cat-tech': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d={box(6, 1.8, 12, 19.2, 3)} />
      <Path d={box(7.8, 4.2, 8.4, 12.3, 1.3)} fill={ink} opacity={0.35} />
      <Path d="M9.7 9.2l3.2-3.2" {...ROUND} stroke={c} strokeWidth={1.3} />
      <Path d="M10.7 18.7h2.6" {...ROUND} stroke={ink} strokeWidth={1.4} />
    </>
  ),
  'cat-campus': (c, ink) => (
    <>
      <Path d="M6 10.5v5.7c0 1.9 2.7 3.5 6 3.5s6-1.6 6-3.5v-5.7Z" fill={c} opacity={SOFT} />
      <Ledge c={c} ink={ink} d="M11 3.8a2.3 2.3 0 0 1 2 0l8.6 4.1c.9.4.9 1.7 0 2.1L13 14.1a2.3 2.3 0 0 1-2 0L2.4 10c-.9-.4-.9-1.7 0-2.1Z" />
      <Path d="M12 9l7.8 1.8v4.9" {...ROUND} stroke={ink} strokeWidth={1.3} />
      <Circle cx={19.8} cy={17.2} r={1.5} fill={c} />
    </>
  ),
  'cat-sports': (c, ink) => (
    <>
      <Path d="M15.7 8.3 20 4" {...ROUND} stroke={c} strokeWidth={2.6} />
      <Ledge c={c} ink={ink} d="M12.4 5.9a1 1 0 0 1 1.4 0l4.3 4.3a1 1 0 0 1 0 1.4l-8.7 8.7a3 3 0 0 1-4.2 0l-1.5-1.5a3 3 0 0 1 0-4.2Z" />
      <Circle cx={18} cy={17.5} r={3.4} fill={c} opacity={SOFT} />
      <Path d="M16.3 15.3c1.3 1.1 1.8 2.9 1.3 4.7" {...ROUND} stroke={ink} strokeWidth={1.2} />
    </>
  ),
  'cat-travel': (c, ink) => (
    <>
      <Path d="M5.5 21.5a2.8 2.8 0 0 1-.3-5.6 4 4 0 0 1 7.5-.9 3.3 3.3 0 0 1 4.8 2.3 2.1 2.1 0 0 1-.3 4.2Z" fill={c} opacity={SOFT} />
      <Ledge c={c} ink={ink} d="M18.3 2.3c1.2-1 3 .8 2 2L17 8l1.8 7.2-1.6 1.4-3.6-5.8L10.3 14l.3 2.3-1.2 1.2L7.5 14.3 4.3 12.5l1.2-1.2 2.3.2 3.2-3.3-5.8-3.6 1.4-1.6L14 5Z" />
    </>
  ),
  'cat-books': (c, ink) => (
    <>
      <Path d="M6.5 15.5H20v4.3a1 1 0 0 1-1 1H6.5a2.6 2.6 0 0 1 0-5.3Z" fill={c} opacity={SOFT} />
      <Ledge c={c} ink={ink} d="M6.8 2h12.2a1 1 0 0 1 1 1v13H6.8c-1.2 0-2.3.6-2.8 1.5V4.8A2.8 2.8 0 0 1 6.8 2Z" />
      <Path d="M13 2h3.6v7.3l-1.8-1.4L13 9.3Z" fill={ink} />
    </>
  ),
  'cat-tv': (c, ink) => (
    <>
      <Path d="M8 2.2l4 4 4-4" {...ROUND} stroke={c} strokeWidth={1.9} />
      <Ledge c={c} ink={ink} d={box(2.3, 6, 19.4, 14.5, 3)} />
      <Path d={box(4.5, 8.2, 11, 10, 1.8)} fill={ink} opacity={0.35} />
      <Circle cx={18.6} cy={10.7} r={1.3} fill={ink} />
      <Circle cx={18.6} cy={14.7} r={1.3} fill={ink} />
    </>
  ),
  'cat-plate': (c, ink) => (
    <>
      <Path d="M2.3 4v3.5a1.7 1.7 0 0 0 3.4 0V4M4 4v16M21 20V4c-1.6.8-2.5 3-2.5 5.8v3H21" {...ROUND} stroke={c} strokeWidth={1.5} opacity={0.75} />
      <Ledge c={c} ink={ink} d={circle(12, 12, 5.5)} />
      <Circle cx={12} cy={12} r={3.2} fill={ink} opacity={0.3} />
    </>
  ),
  'cat-box': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M11 2.3a2 2 0 0 1 2 0l7 4a2 2 0 0 1 1 1.7v7a2 2 0 0 1-1 1.7l-7 4a2 2 0 0 1-2 0l-7-4A2 2 0 0 1 3 15V8a2 2 0 0 1 1-1.7Z" />
      <Path d="M12 2 3.4 6.9 12 11.8l8.6-4.9Z" fill={ink} opacity={0.25} />
      <Path d="M3.7 7.1 12 11.8l8.3-4.7M12 11.8v8.9M7.7 4.6 16 9.3v3" {...ROUND} stroke={ink} strokeWidth={1.2} />
    </>
  ),
  'cat-tag': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M2.8 10.7V5a2.5 2.5 0 0 1 2.5-2.5H11a3 3 0 0 1 2.1.9l7.7 7.7a2.6 2.6 0 0 1 0 3.7l-5.7 5.7a2.6 2.6 0 0 1-3.7 0l-7.7-7.7a3 3 0 0 1-.9-2.1Z" />
      <Circle cx={7.3} cy={7} r={1.7} fill={ink} />
      <Path d="M10.7 14.2l4-4" {...ROUND} stroke={ink} strokeWidth={1.6} />
    </>
  ),
  'cat-pin': (c, ink) => (
    <>
      <Path d="M12 17.8c4 0 6.8.9 6.8 2.2S16 22.3 12 22.3 5.2 21.3 5.2 20s2.8-2.2 6.8-2.2Z" fill={c} opacity={SOFT} />
      <Ledge c={c} ink={ink} d="M12 1.5a7 7 0 0 0-7 7c0 4.3 3.4 7 5.8 10.2a1.5 1.5 0 0 0 2.4 0C15.6 15.5 19 12.8 19 8.5a7 7 0 0 0-7-7Z" />
      <Circle cx={12} cy={8.5} r={2.7} fill={ink} />
    </>
  ),
  'cat-party': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M7.3 8.3a.9.9 0 0 1 1.5-.3l7.2 7.2a.9.9 0 0 1-.3 1.5L4 21.3a1 1 0 0 1-1.3-1.3Z" />
      <Path d="M6.3 12.8l4.9 4.9" {...ROUND} stroke={ink} strokeWidth={1.5} />
      <Path d="M13 8.8c2.7-1.3 1.2-4.1 4-5.3M15.8 12.3c1.6-2 3.2.6 5.4-1.3" {...ROUND} stroke={c} strokeWidth={1.8} />
      <G fill={c}>
        <Circle cx={11.3} cy={3.7} r={1.3} />
        <Circle cx={20.7} cy={6.8} r={1.3} />
        <Circle cx={19.7} cy={16.3} r={1.3} />
      </G>
    </>
  ),
  'cat-disc': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d={circle(12, 11.5, 9.5)} />
      <Path d="M5.3 10.5a6.8 6.8 0 0 1 5.7-5.7M18.7 12.5a6.8 6.8 0 0 1-5.7 5.7" {...ROUND} stroke={ink} strokeWidth={1.6} opacity={0.35} />
      <Circle cx={12} cy={11.5} r={3.7} fill={ink} opacity={0.4} />
      <Circle cx={12} cy={11.5} r={1.3} fill={c} />
    </>
  ),
  'cat-hash': (c, ink) => (
    <G {...ROUND} strokeWidth={2.8}>
      <Path d={HASH} stroke={ink} transform="translate(0 1.1)" />
      <Path d={HASH} stroke={c} />
    </G>
  ),
  'cat-star': (c, ink) => (
    <>
      <Ledge c={c} ink={ink} d="M10.7 2.9a1.4 1.4 0 0 1 2.6 0l2.1 4.4a1 1 0 0 0 .8.6l4.8.6a1.4 1.4 0 0 1 .8 2.5l-3.5 3.3a1 1 0 0 0-.3 1l.9 4.7a1.4 1.4 0 0 1-2.1 1.5l-4.3-2.3a1 1 0 0 0-1 0l-4.3 2.3a1.4 1.4 0 0 1-2.1-1.5l.9-4.7a1 1 0 0 0-.3-1L2.2 11A1.4 1.4 0 0 1 3 8.5l4.8-.6a1 1 0 0 0 .8-.6Z" />
      <Path d="M6.5 10.7l2.7-.4M10.5 7.8l-.5 1" {...ROUND} stroke={ink} strokeWidth={1.3} opacity={0.6} />
    </>
  ),
};
