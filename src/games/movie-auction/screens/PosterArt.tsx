/*
 * Paints a poster as vector art, with the film's title as its only input. The title picks a pair
 * of colours and one scene, and the scene is laid over a sun with rays. Rays and scenes are built
 * once when the module loads and shared by all posters, so drawing one costs little more than the
 * choice. MoviePoster falls back on this when it has no picture, and lays its band with the name
 * over the lower end.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { textSeed } from '@/core/chance';
import { gradFor } from '../maArt';

/**
 * The outline that ties the scenes together. It sets no fill, so it can be spread after a shape's
 * own fill without harm. A shape that wants another stroke or width must name it after the spread,
 * because the later attribute wins.
 */
const INK = { stroke: '#0E1A1F', strokeWidth: 3, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;
/**
 * For open strokes, which would otherwise be filled with black by default. The flap of the letter
 * names a fill after the spread and so gets one all the same.
 */
const LINE = { ...INK, fill: 'none' } as const;
/**
 * Used for the sun and for parts of the kite and the drum; the name band in MoviePoster has the
 * same tone.
 */
const CREAM = '#FFF3D6';

/** Twelve rays from the middle of the sun. */
const RAYS = Array.from({ length: 12 }, (_, i) => {
  // A point 130 away from the sun's middle at (50, 58), written as "x y": a turn of 0 gives "180.0
  // 58.0". The farthest corner of the 100 by 150 poster is about 105 away, so the rays run past
  // every edge and their outer ends are never seen.
  const at = (turn: number) => `${(50 + 130 * Math.cos(turn)).toFixed(1)} ${(58 + 130 * Math.sin(turn)).toFixed(1)}`;
  // Steps of 30 degrees. As y grows downwards in SVG, the turn goes clockwise, and the fourth ray,
  // at 90 degrees, starts straight down.
  const turn = (i * Math.PI) / 6;
  // Each ray is a closed triangle 15 degrees wide, half of its step, so rays and gaps are equally
  // broad. The first one is "M50 58L180.0 58.0L175.6 91.6Z". As each begins with its own M, they
  // can be joined without a separator into one path.
  return `M50 58L${at(turn)}L${at(turn + Math.PI / 12)}Z`;
}).join('');

/** What a film may be about, on a grid of 100 with the sun behind it. */
const SCENES: readonly ReactNode[] = [
  <G key="crown">
    <Path d="M22 80L17 40L35 56L50 28L65 56L83 40L78 80Z" fill="#FFC23D" {...INK} />
    <Path d="M22 80L20 68H80L78 80Z" fill="#E0492F" {...INK} />
    <Path d="M27 64L24 51L34 60" stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" fill="none" />
    {[17, 50, 83].map((x) => (
      <Circle key={x} cx={x} cy={x === 50 ? 27 : 39} r={5} fill="#1CB0F6" {...INK} />
    ))}
  </G>,
  <G key="umbrella">
    <Path d="M50 50V80Q50 90 41 90Q33 90 33 82" {...LINE} strokeWidth={7} />
    <Path d="M10 56Q12 22 50 20Q88 22 90 56Q80 47 70 56Q60 47 50 56Q40 47 30 56Q20 47 10 56Z" fill="#E83E8C" {...INK} />
    <Path d="M30 56Q32 30 50 20Q68 30 70 56Q60 47 50 56Q40 47 30 56Z" fill="#FFC9DE" {...INK} />
    <Path d="M16 84l-5 10M76 72l-5 10M90 70l-5 10M66 88l-5 10" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
  </G>,
  <G key="kite">
    <Path d="M50 82Q44 92 56 97T52 112" {...LINE} />
    <Path d="M50 16L82 48L50 82Z" fill="#E0492F" {...INK} />
    <Path d="M50 16L18 48L50 82Z" fill={CREAM} {...INK} />
    <Path d="M18 48Q50 30 82 48" {...LINE} />
    <Path d="M50 97L38 91V103ZM50 97L64 90V104Z" fill="#1CB0F6" {...INK} />
  </G>,
  <G key="drum">
    <Path d="M18 30Q50 8 82 30" {...LINE} stroke="#E0492F" strokeWidth={6} />
    <Path d="M20 36Q50 22 80 36V76Q50 92 20 76Z" fill="#B0682F" {...INK} />
    <Path d="M30 32L40 85L50 29L60 85L70 32" stroke={CREAM} strokeWidth={3.5} strokeLinejoin="round" fill="none" />
    <Ellipse cx={20} cy={56} rx={9} ry={21} fill={CREAM} {...INK} />
    <Ellipse cx={80} cy={56} rx={9} ry={21} fill={CREAM} {...INK} />
    <Circle cx={80} cy={56} r={5} fill="#0E1A1F" />
  </G>,
  <G key="train">
    <Path d="M30 88L16 112M70 88L84 112M24 98H76M20 106H80" {...LINE} strokeWidth={4} />
    <Rect x={22} y={20} width={56} height={70} rx={12} fill="#2B6CB8" {...INK} />
    <Path d="M22 62H78V74H22Z" fill="#FFC23D" {...INK} />
    <Rect x={29} y={32} width={18} height={20} rx={4} fill="#BFE9FF" {...INK} />
    <Rect x={53} y={32} width={18} height={20} rx={4} fill="#BFE9FF" {...INK} />
    <Circle cx={50} cy={68} r={8} fill="#FFFFFF" {...INK} />
    <Path d="M30 82H38M62 82H70" {...LINE} stroke="#FF6B5E" strokeWidth={5} />
  </G>,
  <G key="rose">
    <Path d="M50 62Q54 86 46 108" {...LINE} stroke="#1F7A3A" strokeWidth={6} />
    <Path d="M50 88Q66 72 78 82Q70 98 50 92Z" fill="#39A845" {...INK} />
    <Path d="M24 36Q20 70 50 70Q80 70 76 36Q62 40 50 28Q38 40 24 36Z" fill="#E0304A" {...INK} />
    <Path d="M34 34Q36 16 50 16Q64 16 66 34Q62 52 50 52Q38 52 34 34Z" fill="#FF6B7F" {...INK} />
    <Path d="M42 34Q50 24 58 34Q54 43 47 38" {...LINE} />
  </G>,
  <G key="diya">
    <Path d="M50 18Q66 38 58 52Q50 60 42 52Q34 38 50 18Z" fill="#FF9A1F" {...INK} />
    <Path d="M50 36Q57 46 50 54Q43 46 50 36Z" fill="#FFE08A" />
    <Path d="M14 58Q50 70 86 58Q82 90 50 90Q18 90 14 58Z" fill="#C8552E" {...INK} />
    <Path d="M24 72Q50 82 76 72" {...LINE} stroke="#FFC23D" strokeWidth={4} />
  </G>,
  <G key="swords">
    <Path d="M24 22L32 20L74 78L66 84Z" fill="#DDE7EE" {...INK} />
    <Path d="M76 22L68 20L26 78L34 84Z" fill="#DDE7EE" {...INK} />
    <Path d="M56 88L80 70M44 88L20 70" {...LINE} stroke="#0E1A1F" strokeWidth={10} />
    <Path d="M56 88L80 70M44 88L20 70" {...LINE} stroke="#FFC23D" strokeWidth={5} />
    <Path d="M73 84L84 99M27 84L16 99" {...LINE} strokeWidth={8} />
  </G>,
  <G key="letter">
    <Rect x={14} y={34} width={72} height={50} rx={5} fill="#FFFFFF" {...INK} />
    <Path d="M15 80L42 58M85 80L58 58" {...LINE} />
    <Path d="M15 37L50 66L85 37" {...LINE} fill="#BFE9FF" />
    <Path d="M50 74Q34 62 38 54Q44 48 50 56Q56 48 62 54Q66 62 50 74Z" fill="#E0304A" {...INK} />
  </G>,
  <G key="auto">
    <Path d="M16 76V50Q18 26 44 26H66Q76 26 80 46L88 62V76Z" fill="#FFC23D" {...INK} />
    <Path d="M16 76V62H88V76Z" fill="#2F8F3A" {...INK} />
    <Path d="M26 54Q27 36 42 36H46V54ZM54 36H64Q70 38 72 54H54Z" fill="#BFE9FF" {...INK} />
    <Circle cx={32} cy={80} r={9} fill="#31475F" {...INK} />
    <Circle cx={74} cy={80} r={9} fill="#31475F" {...INK} />
  </G>,
  <G key="hero">
    <Path d="M14 40H86" {...LINE} strokeWidth={5} />
    <Path d="M16 38H46Q46 60 31 60Q17 60 16 38ZM54 38H84Q83 60 69 60Q54 60 54 38Z" fill="#31475F" {...INK} />
    <Path d="M24 44L32 52M62 44L70 52" stroke="#BFE9FF" strokeWidth={4} strokeLinecap="round" />
    <Path d="M50 72Q40 64 30 74Q22 82 14 74Q18 92 34 90Q46 88 50 78Q54 88 66 90Q82 92 86 74Q78 82 70 74Q60 64 50 72Z" fill="#0E1A1F" />
  </G>,
  <G key="hills">
    <Path d="M64 20Q48 26 54 40Q62 52 76 44Q62 42 64 20Z" fill="#FFC23D" {...INK} />
    <Path d="M8 88L36 40L58 88Z" fill="#6D5BC8" {...INK} />
    <Path d="M36 40L27 56L35 53L39 59L45 59Z" fill="#FFFFFF" {...INK} />
    <Path d="M40 88L66 54L92 88Z" fill="#4B8BD8" {...INK} />
  </G>,
];

/** A poster painted by hand, for a film without a picture. */
export const PosterArt = memo(function PosterArt({ title }: { title: string }) {
  // The first colour covers the whole poster, and the second tints the rays at a little over half
  // strength.
  const [colour, shade] = gradFor(title);
  // Later shapes cover earlier ones, so the order must stay background, rays, sun, scene. The box
  // has the 2 to 3 shape of MoviePoster's card, and "slice" fills the card even where rounding
  // makes it differ slightly. The unsigned shift keeps the seed from being negative, so the
  // remainder is a valid index: a seed of 5000 gives 19, and with twelve scenes that is 7, the
  // swords. Adding or moving a scene changes which one existing titles get.
  return (
    <Svg viewBox="0 0 100 150" preserveAspectRatio="xMidYMid slice" style={StyleSheet.absoluteFill}>
      <Rect width={100} height={150} fill={colour} />
      <Path d={RAYS} fill={shade} opacity={0.55} />
      <Circle cx={50} cy={58} r={40} fill={CREAM} />
      {/* The last bits also choose the colour. */}
      {SCENES[(textSeed(title) >>> 8) % SCENES.length]}
    </Svg>
  );
});
