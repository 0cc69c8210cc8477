/*
 * Draws the reaction faces, whose colours are fixed per reaction and not passed in. A table entry
 * renders Face with its own name; Face looks up the colours, paints the rim, the gradient head and
 * a highlight, then calls its child function with the ink colour to get eyes, mouth and extras on
 * top. Eyes and mouths shared by several faces are path constants, and small helpers place a shape
 * or dot at both eye positions. Face is a real component because it needs a hook for its gradient
 * id, while the entries themselves use no hooks.
 */
import { type ReactNode, useId } from 'react';
import { Circle, Path } from 'react-native-svg';
import type { BuzzReactionName } from '../buzzNames';
import { Fade } from './Fade';
import { box, circle } from './shapes';

/**
 * Colours of the head and its features. Accents and white details bring their own literal colours,
 * so they don't follow a change here.
 */
interface FaceColors {
  /** Top and bottom. */
  g: readonly [string, string];
  /**
   * Fill of the head copy that shows as a strip below the head.
   */
  rim: string;
  /**
   * Handed by Face to its child function, so features can be drawn without looking the reaction up
   * again.
   */
  ink: string;
}

/**
 * Being a Record, it must hold a set for each reaction name, so the lookup in Face needs no
 * fallback.
 */
const FACES: Record<BuzzReactionName, FaceColors> = {
  'r-love': { g: ['#FF9CC8', '#F0357F'], rim: '#A8124F', ink: '#5A0A2C' },
  'r-worth': { g: ['#9BEB5C', '#3DA300'], rim: '#2A7000', ink: '#12390A' },
  'r-funny': { g: ['#FFE36E', '#F5A400'], rim: '#B66F00', ink: '#5A3300' },
  'r-pricey': { g: ['#E3B5FF', '#A35CF0'], rim: '#6A2BB0', ink: '#35105F' },
  'r-overrated': { g: ['#C6D4DF', '#8298A8'], rim: '#546978', ink: '#1E2C36' },
  'r-nope': { g: ['#A9B8FF', '#5B6BF0'], rim: '#3440B0', ink: '#151B5C' },
  'r-must': { g: ['#FFB020', '#FF4B1F'], rim: '#C2260E', ink: '#5A1003' },
  'r-boring': { g: ['#8FBFD1', '#4F849C'], rim: '#315B6F', ink: '#0F2A36' },
  'r-mustgo': { g: ['#8ADBFF', '#1C8FE6'], rim: '#0C5FA8', ink: '#06305A' },
  'r-crowded': { g: ['#FFC594', '#F07A2E'], rim: '#A84C10', ink: '#4F2003' },
  'r-facts': { g: ['#FFD27A', '#F08A00'], rim: '#A85C00', ink: '#4F2A00' },
  'r-proud': { g: ['#FF9C8A', '#E8413A'], rim: '#98201B', ink: '#4C0B08' },
  'r-vibes': { g: ['#7FF0D8', '#14B39A'], rim: '#0B7563', ink: '#04372F' },
  'r-tough': { g: ['#E3DC72', '#A3A01E'], rim: '#6B690C', ink: '#333203' },
};

/** A round head with one lick of fire. */
const HEAD = 'M10.3 3.7c.3-.9.2-1.7-.3-2.5 2.4.1 4.1 1.1 4.8 2.8 3.7 1.1 6.2 4.4 6.2 8.4 0 5-4 8.7-9 8.7s-9-3.7-9-8.7c0-4.4 3.1-8 7.3-8.7Z';
/**
 * Drawn around the origin, because `pair` scales it before moving it to an eye. It reaches about
 * 2.5 units to each side; at scale 1.15 that is about 2.9, which leaves roughly 1.6 between the
 * two hearts.
 */
const HEART = 'M0 2.3C-1.7 1.2-2.5.2-2.5-.8a1.35 1.35 0 0 1 2.5-.7 1.35 1.35 0 0 1 2.5.7C2.5.2 1.7 1.2 0 2.3Z';
/**
 * Also centred on the origin, with ten corners in absolute coordinates. Besides `pair`, 'r-vibes'
 * places one copy with its own transform.
 */
const STAR = 'M0-2.5.7-.9 2.4-.8 1.1.4 1.5 2.1 0 1.2-1.5 2.1-1.1.4-2.4-.8-.7-.9Z';

/**
 * The eye positions mirror each other about x = 12: (8.3 + 15.7) / 2. Eye paths with built-in
 * coordinates don't read them and would have to be moved by hand.
 */
const LEFT = 8.3;
const RIGHT = 15.7;
/**
 * The values double as React keys in `pair` and `dots`, so they must differ.
 */
const EYES_AT = [LEFT, RIGHT];

/**
 * A closed shape meant for a fill. Its lowest point is y = 19, where the tongue of 'r-funny' also
 * ends, so the two need to change together.
 */
const LAUGH = 'M8.1 14.3h7.8a.5.5 0 0 1 .5.6c-.3 2.5-2.1 4.1-4.4 4.1s-4.1-1.6-4.4-4.1a.5.5 0 0 1 .5-.6Z';
const SMILE = 'M8.5 15.3c1.7 2.1 5.3 2.1 7 0';
/**
 * An open stroke from x = 8 to 16.1 in three equal bends of 2.7. The `s` command mirrors the
 * previous control point, which keeps the joints smooth.
 */
const WAVY = 'M8 16.6c.8-1.1 1.8-1.1 2.7 0s1.9 1.1 2.7 0 1.9-1.1 2.7 0';
const SQUEEZED = 'M6.8 9.5l2.7 1.6-2.7 1.6M17.2 9.5l-2.7 1.6 2.7 1.6';
const ARCHED = 'M6.5 11.8c.7-1.9 2.9-1.9 3.6 0M13.9 11.8c.7-1.9 2.9-1.9 3.6 0';
/**
 * Sits over the right eye alone, which makes the look lopsided on purpose of the pose.
 */
const RAISED_BROW = 'M14 7.8c1-1 2.5-1.1 3.6-.3';

/**
 * Stroke defaults that leave out the colour. Props after a spread win, so a different
 * `strokeWidth` must be written after `{...line}`; before it, the width would fall back to 1.6.
 */
const line = { fill: 'none', strokeWidth: 1.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * Takes a function as its child instead of elements, since the ink colour is known only after the
 * lookup in here.
 */
function Face({ name, children }: { name: BuzzReactionName; children: (ink: string) => ReactNode }) {
  // useId differs for each mounted face, so two copies of one reaction don't share a gradient id.
  // The same string must reach both Fade and the `url(#...)` fill.
  const id = `bz${name}${useId()}`;
  const { g, rim, ink } = FACES[name];
  // Rim, head, highlight, features: each layer partly covers the one before, so the order matters.
  return (
    <>
      <Fade id={id} colors={g} />
      <Path d={HEAD} fill={rim} transform="translate(0 1.1)" />
      <Path d={HEAD} fill={`url(#${id})`} />
      <Path d="M5.1 10.3c.5-1.8 1.5-3.2 3-4" {...line} strokeWidth={1.3} stroke="rgba(255,255,255,0.6)" />
      {children(ink)}
    </>
  );
}

/**
 * The shape is scaled about its origin first and then moved. For a heart at scale 1.15 the tip
 * lands at y = 10.9 + 2.3 × 1.15 = 13.5, just above the laughing mouth at 14.3. With the
 * transforms swapped, the eye position would be scaled too.
 */
const pair = (d: string, fill: string, scale: number) => EYES_AT.map((x) => <Path key={x} d={d} fill={fill} transform={`translate(${x} 10.9) scale(${scale})`} />);
/**
 * Calls can be stacked: 'r-pricey' draws white dots of radius 2.3, then ink ones of 1.1, leaving a
 * white ring 1.2 wide. Repeated keys don't clash, as each call returns its own array.
 */
const dots = (fill: string, r: number) => EYES_AT.map((x) => <Circle key={x} cx={x} cy={11} r={r} fill={fill} />);

/** Something small beside the face, on its own ledge. */
function Accent({ d, color, rim }: { d: string; color: string; rim: string }) {
  // The shift is 0.8, smaller than the head's 1.1, to suit the smaller shape. Marks on an accent
  // must follow it in the drawing.
  return (
    <>
      <Path d={d} fill={rim} transform="translate(0 0.8)" />
      <Path d={d} fill={color} />
    </>
  );
}

/**
 * Each key is repeated as the `name` given to Face. The compiler accepts another valid name there,
 * which would silently paint that reaction's colours, so keep the two equal when copying an entry.
 */
export const BUZZ_FACE_DRAWINGS: Record<BuzzReactionName, () => ReactNode> = {
  'r-love': () => (
    <Face name="r-love">
      {(ink) => (
        <>
          {pair(HEART, '#FFFFFF', 1.15)}
          <Path d={LAUGH} fill={ink} />
        </>
      )}
    </Face>
  ),
  'r-worth': () => (
    <Face name="r-worth">
      {(ink) => (
        <>
          {pair(STAR, '#FFF6C9', 1.1)}
          <Path d={SMILE} {...line} stroke={ink} />
          <Path d="M15.8 6.2l.7-1.3M17.8 7.7l1.3-.8" {...line} strokeWidth={1.4} stroke="#FFF6C9" />
        </>
      )}
    </Face>
  ),
  'r-funny': () => (
    <Face name="r-funny">
      {(ink) => (
        <>
          <Path d={SQUEEZED} {...line} stroke={ink} />
          <Path d={LAUGH} fill={ink} />
          <Path d="M9.3 17.8c.6-.9 1.6-1.4 2.7-1.4s2.1.5 2.7 1.4c-.7.7-1.7 1.2-2.7 1.2s-2-.5-2.7-1.2Z" fill="#FF6B7A" />
          <Path d="M5 12.8c.3 2.5-.4 4.4-2 4.4-1.1 0-1.8-.8-1.6-1.9.2-1.4 1.8-2 3.6-2.5ZM19 12.8c-.3 2.5.4 4.4 2 4.4 1.1 0 1.8-.8 1.6-1.9-.2-1.4-1.8-2-3.6-2.5Z" fill="#5BC8F5" />
        </>
      )}
    </Face>
  ),
  'r-pricey': () => (
    <Face name="r-pricey">
      {(ink) => (
        <>
          {dots('#FFFFFF', 2.3)}
          {dots(ink, 1.1)}
          <Path d={WAVY} {...line} stroke={ink} />
          <Accent d={circle(19, 5, 3.8)} color="#FFD84A" rim="#B66F00" />
          <Path d="M17.5 3.5h3M17.5 4.8h3M18 3.5c1.9 0 1.9 2.6 0 2.6l1.7 1.3" {...line} strokeWidth={0.9} stroke="#7A4A00" />
        </>
      )}
    </Face>
  ),
  'r-overrated': () => (
    <Face name="r-overrated">
      {(ink) => (
        <>
          <Path d="M6.4 10.8h3.8M13.8 10.8h3.8M9 16.5h6" {...line} stroke={ink} />
          <Path d="M6.9 11a1.5 1.5 0 0 0 3 0ZM14.3 11a1.5 1.5 0 0 0 3 0Z" fill={ink} />
          <Path d={RAISED_BROW} {...line} stroke={ink} />
        </>
      )}
    </Face>
  ),
  'r-nope': () => (
    <Face name="r-nope">
      {(ink) => (
        <>
          <Path d="M6.5 10.5c.8 1.5 2.8 1.5 3.6 0M13.9 10.5c.8 1.5 2.8 1.5 3.6 0M8.3 17c1.3-1.7 4.2-1.8 5.7-.3" {...line} stroke={ink} />
          <Accent d={circle(18.7, 17.8, 3.8)} color="#F0353F" rim="#A8121C" />
          <Path d="M16.9 17.8h3.6" {...line} stroke="#FFFFFF" />
        </>
      )}
    </Face>
  ),
  'r-must': () => (
    <Face name="r-must">
      {(ink) => (
        <>
          {pair(STAR, '#FFFFFF', 1.2)}
          <Path d={LAUGH} fill={ink} />
        </>
      )}
    </Face>
  ),
  'r-boring': () => (
    <Face name="r-boring">
      {(ink) => (
        <>
          <Path d="M6.5 12c.9-.8 2.7-.8 3.6 0M13.9 12c.9-.8 2.7-.8 3.6 0" {...line} stroke={ink} />
          <Circle cx={12} cy={16.5} r={1.9} fill={ink} />
          <Path d="M14.7 5.8h2.7l-2.7 3h2.7" {...line} strokeWidth={1.4} stroke="#FFFFFF" />
        </>
      )}
    </Face>
  ),
  'r-mustgo': () => (
    <Face name="r-mustgo">
      {(ink) => (
        <>
          <Path d={ARCHED} {...line} stroke={ink} />
          <Path d={SMILE} {...line} stroke={ink} />
          <Accent d="M19 .8a3.7 3.7 0 0 0-3.7 3.7c0 2.4 2 3.8 3.2 5.5a.6.6 0 0 0 1 0c1.2-1.7 3.2-3.1 3.2-5.5A3.7 3.7 0 0 0 19 .8Z" color="#FF3D7F" rim="#B5124F" />
          <Circle cx={19} cy={4.5} r={1.3} fill="#FFFFFF" />
        </>
      )}
    </Face>
  ),
  'r-crowded': () => (
    <Face name="r-crowded">
      {(ink) => (
        <>
          <Path d={SQUEEZED} {...line} stroke={ink} />
          <Path d={WAVY} {...line} stroke={ink} />
          <Path d="M19.3 2.2c1.7 2.1 2.7 3.6 2.7 5.1a2.7 2.7 0 0 1-5.4 0c0-1.5 1-3 2.7-5.1Z" fill="#5BC8F5" />
        </>
      )}
    </Face>
  ),
  'r-facts': () => (
    <Face name="r-facts">
      {(ink) => (
        <>
          {dots(ink, 1.4)}
          <Path d={RAISED_BROW} {...line} stroke={ink} />
          <Path d="M8.7 16.3c1.7.9 4.2.6 5.5-1.3" {...line} stroke={ink} />
          <Accent d={circle(18.7, 17.8, 3.8)} color="#17B890" rim="#0C7A5E" />
          <Path d="M17 17.9l1.2 1.2 2.2-2.5" {...line} strokeWidth={1.5} stroke="#FFFFFF" />
        </>
      )}
    </Face>
  ),
  'r-proud': () => (
    <Face name="r-proud">
      {(ink) => (
        <>
          <Path d={ARCHED} {...line} stroke={ink} />
          <Path d={LAUGH} fill={ink} />
          <Path d="M16.8 2.2h-1.4c0 1.7.7 2.7 2 2.9M21.2 2.2h1.4c0 1.7-.7 2.7-2 2.9" {...line} strokeWidth={0.9} stroke="#FFD84A" />
          <Accent d="M16.6 1h4.8v3.3a2.4 2.4 0 0 1-1.7 2.3v1.2h1.1v1.3h-3.6V7.8h1.1V6.6a2.4 2.4 0 0 1-1.7-2.3Z" color="#FFD84A" rim="#B86400" />
        </>
      )}
    </Face>
  ),
  'r-vibes': () => (
    <Face name="r-vibes">
      {(ink) => (
        <>
          <Path d="M3.7 9.2h16.6v1.6c0 2-1.4 3.3-3.3 3.3-2 0-3.3-1.3-3.7-3.3h-2.6c-.4 2-1.7 3.3-3.7 3.3-1.9 0-3.3-1.3-3.3-3.3Z" fill={ink} />
          <Path d="M6 10.8l1.2-.9M15.5 10.8l1.2-.9" {...line} strokeWidth={1} stroke="rgba(255,255,255,0.6)" />
          <Path d="M8.8 16.3c1.7 1.7 4.7 1.7 6.4 0" {...line} stroke={ink} />
          <Path d={STAR} fill="#FFF6C9" transform="translate(16.6 6.3) scale(0.8)" />
        </>
      )}
    </Face>
  ),
  'r-tough': () => (
    <Face name="r-tough">
      {(ink) => (
        <>
          {dots(ink, 1.4)}
          <Path d="M6.3 7.7l3.6 1.6M17.7 7.7l-3.6 1.6M8.3 17c1.3-1.7 4.2-1.8 5.7-.3" {...line} stroke={ink} />
          <Accent d={box(15.4, 13.5, 7, 7.8, 1.4)} color="#3D8BF2" rim="#1C58AD" />
          <Path d="M17.2 16.2h3.4M17.2 18.6h2" {...line} strokeWidth={1.2} stroke="#FFFFFF" />
        </>
      )}
    </Face>
  ),
};
