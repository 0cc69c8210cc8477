/*
 * Builds a league's shield from stacked vector layers. The tier picks a set of metal colours and a
 * sign, and the higher tiers add ornaments at the sides. Shapes are fixed paths on one grid, while
 * colours come from the metal, apart from a few fixed accents and highlights. Gradients are
 * defined inside each badge and referred to by an id of its own.
 */
import { memo, type ReactNode, useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { BADGE_METAL, type BadgeMetal, type BadgeTier } from './drawings/badgeMetal';
import { Fade } from './drawings/Fade';
import { HIDDEN_ART } from './hiddenArt';

/** On a grid of 48 × 48. */
const SHIELD = 'M24 3C28 6 35 7.2 40 7Q42 7 42 9.5V22C42 34 33 41 24 45C15 41 6 34 6 22V9.5Q6 7 8 7C13 7.2 20 6 24 3Z';
const PLATE = 'M24 9.2C26.5 11.3 31 12.2 34.1 12Q35.4 12 35.4 13.8V22.7C35.4 31.2 29.7 36.2 24 39C18.3 36.2 12.6 31.2 12.6 22.7V13.8Q12.6 12 13.9 12C17 12.2 21.5 11.3 24 9.2Z';
/**
 * Drawn for the right side only, as are the sprigs; the left one is its mirror image.
 */
const WING = 'M39 19.5C42 18.2 44.8 17.9 47 18C46.9 20.6 46 22.4 44.5 23.3C45.1 23.4 45.6 23.4 46 23.3C45.2 26.2 42.6 27.9 39 28Z';
const SPRIG =
  'M40.5 29.5C43.6 29.2 45.6 30.9 45.7 33.8C42.8 34.2 40.7 32.6 40.5 29.5ZM37.3 34.6C40.4 34.7 42.1 36.7 41.9 39.5C39 39.5 37.2 37.6 37.3 34.6ZM32.6 39.2C35.5 40 36.8 42.2 36.1 44.9C33.3 44.2 32 42 32.6 39.2Z';
const SPARKLE = 'M36.5 7.5Q37 10.5 40 11Q37 11.5 36.5 14.5Q36 11.5 33 11Q36 10.5 36.5 7.5Z';
/**
 * Maps x to 48 - x and leaves y alone, so the wing's tip at x = 47 lands at x = 1. The 48 is the
 * grid's width and must change with it.
 */
const MIRRORED = 'matrix(-1 0 0 1 48 0)';

/**
 * An open line without fill, so `width` alone sets how heavy the sign looks.
 */
const chevron = (d: string, width: number, { glyph }: BadgeMetal) => (
  <Path d={d} fill="none" stroke={glyph} strokeWidth={width} strokeLinecap="round" strokeLinejoin="round" />
);
const solid = (d: string, { glyph, glyphRim }: BadgeMetal) => (
  <Path d={d} fill={glyph} stroke={glyphRim} strokeWidth={1.4} strokeLinejoin="round" />
);

/**
 * The record type demands a sign for each tier, so the lookup in the badge cannot miss.
 */
const SIGNS: Record<BadgeTier, (metal: BadgeMetal) => ReactNode> = {
  bronze: (metal) => chevron('M17 26.5L24 19.5L31 26.5', 3.6, metal),
  silver: (metal) => chevron('M17.8 23.4L24 17.2L30.2 23.4M17.8 30.4L24 24.2L30.2 30.4', 3.4, metal),
  gold: (metal) => solid('M24 15L26.5 20.6L32.6 21.2L28 25.3L29.3 31.3L24 28.2L18.7 31.3L20 25.3L15.4 21.2L21.5 20.6Z', metal),
  // The facet lines follow the solid shape because its fill would cover them.
  diamond: (metal) => (
    <>
      {solid('M18.6 16.5H29.4L33.2 22L24 32L14.8 22Z', metal)}
      <Path d="M14.8 22H33.2M18.6 16.5L24 32L29.4 16.5" fill="none" stroke={metal.glyphRim} strokeWidth={0.9} strokeOpacity={0.6} />
    </>
  ),
  legend: (metal) => (
    <>
      {solid('M16.2 31L15 19.5L20.2 23.4L24 15.5L27.8 23.4L33 19.5L31.8 31Z', metal)}
      <Circle cx={24} cy={26.4} r={1.9} fill="#FF4F9A" />
    </>
  ),
};

interface LeagueBadgeProps {
  tier: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A league as a shield of its metal. */
export const LeagueBadge = memo(function LeagueBadge({ tier, size = 40, style }: LeagueBadgeProps) {
  // Gradient ids are shared across a web page. With fixed ids, a gold badge could pick up the
  // metal of a bronze one drawn before it.
  const id = useId();
  // An unknown tier becomes bronze. The own-key check also keeps out inherited names such as
  // `toString`, and everything below reads `known`, never the raw `tier`.
  const known: BadgeTier = Object.hasOwn(BADGE_METAL, tier) ? (tier as BadgeTier) : 'bronze';
  const metal: BadgeMetal = BADGE_METAL[known];
  // True for gold, diamond and legend; legend gets sprigs as well.
  const winged = known !== 'bronze' && known !== 'silver';
  // Draws the path twice, first as it stands and then mirrored. The transform doubles as the key,
  // with an empty string for the unmirrored side.
  const sides = (d: string, fill: string, stroke: string, width: number) =>
    [undefined, MIRRORED].map((transform) => (
      <Path key={transform ?? ''} d={d} transform={transform} fill={fill} stroke={stroke} strokeWidth={width} strokeLinejoin="round" />
    ));
  // Order is depth here. Wings and sprigs come first so that the shield hides their inner ends,
  // and the rim-coloured copy 1.6 units lower shows as a ledge beneath it. The sheen lies over
  // plate and sign and fades out halfway along the diagonal.
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" style={[{ pointerEvents: 'none' }, style]} {...HIDDEN_ART}>
      <Defs>
        <LinearGradient id={`${id}metal`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={metal.hi} />
          <Stop offset="0.42" stopColor={metal.mid} />
          <Stop offset="0.58" stopColor={metal.mid} />
          <Stop offset="1" stopColor={metal.lo} />
        </LinearGradient>
        <LinearGradient id={`${id}sheen`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor="#FFFFFF" stopOpacity={0.55} />
          <Stop offset="0.5" stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Fade id={`${id}plate`} colors={metal.plate} />
      {winged && sides(WING, `url(#${id}metal)`, metal.rim, 0.8)}
      {known === 'legend' && sides(SPRIG, '#FFC800', '#7A4A00', 0.6)}
      <Path d={SHIELD} fill={metal.rim} transform="translate(0 1.6)" />
      <Path d={SHIELD} fill={`url(#${id}metal)`} stroke={metal.rim} strokeWidth={1.2} strokeLinejoin="round" />
      <Path d={PLATE} fill={`url(#${id}plate)`} stroke={metal.hi} strokeOpacity={0.6} strokeWidth={0.9} />
      <G>{SIGNS[known](metal)}</G>
      <Path d={SHIELD} fill={`url(#${id}sheen)`} />
      <Path d={SPARKLE} fill="#FFFFFF" />
      <Circle cx={11.5} cy={30} r={1.1} fill="#FFFFFF" fillOpacity={0.7} />
    </Svg>
  );
});
