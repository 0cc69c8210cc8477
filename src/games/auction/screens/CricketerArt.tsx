/*
 * Draws the picture for a cricketer's role as vector art in a 100 by 100 box that scales to the
 * requested size. The bat and the ball are built once and combined per role, so the all-rounder
 * reuses both.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import type { Role } from '../auctionView';

/**
 * Spread into the outlined shapes. Where a shape wants a thinner line, its strokeWidth must come
 * after the spread, or this one wins.
 */
const INK = { stroke: '#0E1A1F', strokeWidth: 4, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

/**
 * Drawn upright, then turned 38 degrees about the centre of the box.
 */
const bat = (
  <G transform="rotate(38 50 50)">
    <Path d="M44 2H56V38H44Z" fill="#E0492F" {...INK} />
    <Path d="M44 12H56M44 22H56" {...INK} strokeWidth={3} />
    <Path d="M34 44Q34 36 50 34Q66 36 66 44V86Q66 98 50 98Q34 98 34 86Z" fill="#F2C078" {...INK} />
    <Path d="M58 44V90" stroke="#C98B45" strokeWidth={5} strokeLinecap="round" />
    <Path d="M41 46V62" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
  </G>
);

/**
 * Drawn with radius 30 around the origin, then turned, scaled and moved, in that order. A radius
 * of 20 scales everything by two thirds, outlines included.
 */
const ball = (x: number, y: number, r: number) => (
  <G transform={`translate(${x} ${y}) scale(${r / 30}) rotate(-24)`}>
    <Circle r={30} fill="#D42A2E" {...INK} />
    <Path d="M-7 -29Q3 0 -7 29M7 -29Q17 0 7 29" stroke="#FFF6E3" strokeWidth={3} strokeDasharray="5 4" fill="none" />
    <Path d="M-21 -8Q-19 -17 -13 -21" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
  </G>
);

/**
 * Later shapes cover earlier ones, so in AR the small ball lies over the bat.
 */
const DRAWN = {
  BAT: bat,
  BOWL: ball(50, 50, 38),
  AR: (
    <>
      {bat}
      {ball(76, 74, 20)}
    </>
  ),
  WK: (
    <>
      <Path d="M28 66V30Q28 20 36 20Q42 20 43 28Q43 12 52 12Q60 12 60 28Q62 18 69 19Q76 20 76 31V56Q88 44 93 52Q96 58 82 72Q76 78 74 80H30Z" transform="translate(-8 0)" fill="#2E9E4F" {...INK} />
      <Path d="M20 78H68V94H20Z" fill="#FFC23D" {...INK} />
      <Path d="M35 32V52M52 32V52" {...INK} strokeWidth={3} />
      <Path d="M27 36V50" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" />
    </>
  ),
};

/** What a cricketer is bought for: bat, ball, both, or gloves. */
export const CricketerArt = ({ role, size }: { role: Role; size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 100 100" {...HIDDEN_ART}>
    {DRAWN[role]}
  </Svg>
);
