import { memo } from 'react';
import Svg, { Ellipse, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';

const INK = '#0E1A1F';
const COLOR = '#2FE0A6';
const DEEP = '#0C9A6C';
const BACK = 'M28 12Q50 4 72 12L68 54H32Z';
const SEAT = 'M22 52Q50 46 78 52L74 66Q50 70 26 66Z';
const LEGS = 'M30 62 24 90M70 62 76 90M40 64v20M60 64v20';
const ARMS = 'M24 54V38M76 54V38';
const round = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** An empty seat, as it stands at every wedding. */
export const PlasticChair = memo(function PlasticChair({ size = 46 }: { size?: number }) {
  const line = { stroke: INK, strokeWidth: 4, strokeLinejoin: 'round' } as const;
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" {...HIDDEN_ART}>
      <Ellipse cx={50} cy={92} rx={32} ry={5} opacity={0.3} />
      <Path d={LEGS} {...round} stroke={INK} strokeWidth={10} />
      <Path d={LEGS} {...round} stroke={DEEP} strokeWidth={5} />
      <Path d={BACK} fill={COLOR} {...line} />
      <Path d="M66 12Q70 11 72 12L68 54H62Z" fill={DEEP} />
      <Path d="M41 20V44M50 20V44M59 20V44" {...round} stroke={INK} strokeWidth={3.6} opacity={0.55} />
      <Path d={SEAT} fill={COLOR} {...line} />
      <Path d="M25 61Q50 66 75.5 61L74 66Q50 70 26 66Z" fill={DEEP} />
      <Path d={ARMS} {...round} stroke={INK} strokeWidth={9} />
      <Path d={ARMS} {...round} stroke={COLOR} strokeWidth={4} />
    </Svg>
  );
});
