import { memo, type ReactNode } from 'react';
import { Text } from 'react-native';
import Svg, { Circle, Ellipse, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ROLE_META } from '../chitGames';

const INK = { stroke: '#0E1A1F', strokeWidth: 4, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

const crown = (gold: string, band: string, jewel: string) => (
  <>
    <Path d="M20 82L12 36L33 54L50 22L67 54L88 36L80 82Z" fill={gold} {...INK} />
    <Path d="M20 82L18 68H82L80 82Z" fill={band} {...INK} />
    <Path d="M25 62L22 49L32 58" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    {[12, 50, 88].map((x) => (
      <Circle key={x} cx={x} cy={x === 50 ? 20 : 34} r={6} fill={jewel} {...INK} />
    ))}
  </>
);

const DRAWN: Partial<Record<string, ReactNode>> = {
  King: crown('#FFC23D', '#E0492F', '#1CB0F6'),
  Queen: (
    <>
      {crown('#FF8CC6', '#8E3FC4', '#FFE27A')}
      <Path d="M50 64Q38 54 43 47Q47 43 50 49Q53 43 57 47Q62 54 50 64Z" fill="#E0304A" {...INK} strokeWidth={3} />
    </>
  ),
  Police: (
    <>
      <Path d="M10 42Q16 18 50 16Q84 18 90 42L80 58H20Z" fill="#2B6CB8" {...INK} />
      <Path d="M20 58H80V70H20Z" fill="#1B3E6B" {...INK} />
      <Path d="M20 70H80Q72 88 50 88Q28 88 20 70Z" fill="#2A3742" {...INK} />
      <Path d="M50 26L55 37L67 38L58 46L61 57L50 51L39 57L42 46L33 38L45 37Z" fill="#FFC23D" {...INK} strokeWidth={3} />
      <Path d="M30 77Q38 82 46 83" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
  Thief: (
    <>
      <Path d="M86 46L98 34L96 52L99 64L84 58Z" fill="#5A3C8C" {...INK} />
      <Path d="M8 46Q28 24 50 38Q72 24 92 46Q92 76 68 74Q56 73 50 62Q44 73 32 74Q8 76 8 46Z" fill="#7A55BD" {...INK} />
      {[31, 69].map((x) => (
        <Ellipse key={x} cx={x} cy={54} rx={12} ry={10} fill="#FFFFFF" {...INK} />
      ))}
      {[36, 74].map((x) => (
        <Circle key={x} cx={x} cy={55} r={5} fill="#0E1A1F" />
      ))}
      <Path d="M16 42Q26 33 36 35" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" fill="none" />
    </>
  ),
};

/** What a chit shows beside its word. */
export const RolePicture = memo(function RolePicture({ role, size }: { role: string; size: number }) {
  const drawn = DRAWN[role];
  if (!drawn) {
    return (
      <Text selectable={false} allowFontScaling={false} style={{ fontSize: size * 0.8, lineHeight: size }}>
        {ROLE_META[role]?.emoji ?? '📜'}
      </Text>
    );
  }
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" {...HIDDEN_ART}>
      {drawn}
    </Svg>
  );
});
