import { memo } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { BADGE_CHECK, BADGE_TONES, type BadgeTone, checkStroke, rosettePath } from './badgeShape';

const PLAIN = rosettePath();
const RINGED = rosettePath(12, 12, 9.4, 0.8);

type VerifiedBadgeProps = { size?: number; tone?: BadgeTone; ring?: boolean; ringColor?: string };

export const VerifiedBadge = memo(function VerifiedBadge({
  size = 16,
  tone = 'blue',
  ring = false,
  ringColor = '#FFFFFF',
}: VerifiedBadgeProps) {
  const drawn = Math.max(10, Math.round(size));
  // Tones come from the server, which may learn new ones before the app does.
  const known = Object.hasOwn(BADGE_TONES, tone);
  const { fill, deep, label } = BADGE_TONES[known ? tone : 'blue'];
  const gradient = `vb-${tone}`;
  return (
    <Svg width={drawn} height={drawn} viewBox="0 0 24 24" role="img" aria-label={known ? label : undefined}>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={fill} />
          <Stop offset="1" stopColor={deep} />
        </LinearGradient>
      </Defs>
      {ring && <Path d={RINGED} fill="none" stroke={ringColor} strokeWidth={2.4} strokeLinejoin="round" />}
      <Path d={ring ? RINGED : PLAIN} fill={`url(#${gradient})`} />
      <Path
        d={BADGE_CHECK}
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={checkStroke(drawn)}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
});
