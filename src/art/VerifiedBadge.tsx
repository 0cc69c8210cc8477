/*
 * Draws a rosette with a check mark, in the colours of a tone and with an optional ring around it.
 * Both outlines are computed once at load; each render picks one and paints ring, rosette and
 * check in that order.
 */
import { memo, useId } from 'react';
import Svg, { Path } from 'react-native-svg';
import { BADGE_CHECK, BADGE_TONES, type BadgeTone, checkStroke, rosettePath } from './drawings/badgeShape';
import { Fade } from './drawings/Fade';

const PLAIN = rosettePath();
/** A long name beside it gives way first. */
const FIRM = { flexShrink: 0 };
/**
 * Smaller than the plain one to leave room for the ring: the tips reach 9.4 + 0.8 = 10.2, and half
 * the 2.4 stroke takes that to 11.4 of the 12 available.
 */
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
  // An unknown tone is drawn in blue but gets no label, so it isn't announced as verified.
  const { fill, deep, label } = BADGE_TONES[known ? tone : 'blue'];
  const gradient = `vb-${tone}${useId()}`;
  return (
    <Svg width={drawn} height={drawn} viewBox="0 0 24 24" style={FIRM} role="img" aria-label={known ? label : undefined}>
      <Fade id={gradient} colors={[fill, deep]} />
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
