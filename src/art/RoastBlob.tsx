/*
 * Draws the blob mascot in one of four moods, and the small glyphs built on it. RoastBlob stacks
 * the flame, body, highlight and face in that order, since later shapes cover earlier ones. The
 * faces and default colours are built once at load, so a render only picks among them. TierIcon
 * stands apart: it maps a tier to a line icon.
 */
import { memo } from 'react';
import Svg, { Ellipse, G, Path } from 'react-native-svg';
import { C } from '@/ui/tokens';
import { Icon, type IconName } from './Icon';
import { HIDDEN_ART } from './hiddenArt';

export const CONFETTI_MOODS = ['laugh', 'fire', 'wink', 'calm'] as const;
/**
 * Derived from the list, so a mood added there fails to compile until FACES has a face for it.
 */
export type BlobMood = (typeof CONFETTI_MOODS)[number];

/**
 * Moods left out here get the green body.
 */
const BODY_COLOR: Partial<Record<BlobMood, string>> = { fire: C.orange, laugh: C.yellow };

/**
 * Its lower edge reaches y 40 while the body starts at y 14, so the body hides the base.
 */
const FLAME = 'M36 32C34 12 57 14 57 -4.5C76 -1 90 16 80 40Z';
const BODY = 'M50 14C75 14 88 35 88 58C88 85 72 100 50 100C28 100 12 85 12 58C12 35 25 14 50 14Z';

const line = (d: string, strokeWidth: number) => (
  <Path d={d} fill="none" stroke={C.ink} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" />
);
const openEye = (cx: number) => <Ellipse cx={cx} cy={51} rx={5.5} ry={8} fill={C.ink} />;

const FACES: Record<BlobMood, React.ReactNode> = {
  laugh: (
    <>
      {line('M26 53Q34 41 42 53M58 53Q66 41 74 53', 5.5)}
      <Path d="M31 64Q50 69 69 64Q68 87 50 87Q32 87 31 64Z" fill={C.ink} />
      <Path d="M40 80Q50 71 60 80Q56 84 50 84Q44 84 40 80Z" fill={C.pink} />
    </>
  ),
  fire: (
    <>
      {line('M25 38L42 44M75 38L58 44', 5)}
      {openEye(36)}
      {openEye(64)}
      {line('M36 71Q50 83 64 71', 5.5)}
    </>
  ),
  wink: (
    <>
      {openEye(36)}
      {line('M57 53Q65 42 73 53', 5)}
      {line('M37 70Q50 82 63 70', 5)}
    </>
  ),
  calm: (
    <>
      {openEye(36)}
      {openEye(64)}
      {line('M40 71Q50 79 60 71', 5)}
    </>
  ),
};

type RoastBlobProps = { size?: number; mood?: BlobMood; body?: string };

export const RoastBlob = memo(function RoastBlob({ size = 24, mood = 'calm', body }: RoastBlobProps) {
  // The box runs from y -8 to 104 to hold the flame's tip at -4.5 and the body's foot at 100, each
  // with half its outline. It is taller than wide, so in a square of 24 the drawing is about 21
  // wide and centred.
  return (
    <Svg width={size} height={size} viewBox="0 -8 100 112" {...HIDDEN_ART}>
      {mood === 'fire' && <Path d={FLAME} fill={C.red} stroke={C.ink} strokeWidth={5} strokeLinejoin="round" />}
      <Path d={BODY} fill={body ?? BODY_COLOR[mood] ?? C.green} stroke={C.ink} strokeWidth={6} />
      <G transform="rotate(-25 31 37)">
        <Ellipse cx={31} cy={37} rx={9} ry={5} fill={C.white} opacity={0.4} />
      </G>
      {FACES[mood] ?? FACES.calm}
    </Svg>
  );
});

export const LaughGlyph = memo(function LaughGlyph({ size = 22 }: { size?: number }) {
  return <RoastBlob size={size} mood="laugh" />;
});

export const FireGlyph = memo(function FireGlyph({ size = 22 }: { size?: number }) {
  return <RoastBlob size={size} mood="fire" />;
});

const TIER_ICON: Record<string, IconName> = {
  warming_up: 'sun',
  hot_match: 'flame',
  very_hot: 'zap',
  on_fire: 'rocket',
  twin_flame: 'mascot',
};

export const TierIcon = memo(function TierIcon({ tier, size = 14, color }: { tier: string; size?: number; color?: string }) {
  // An unlisted tier gets the flame, the same icon as hot_match.
  return <Icon name={TIER_ICON[tier] ?? 'flame'} size={size} color={color} weight="fill" />;
});
