export const BADGE_LOBES = 12;

export const BADGE_TONES = {
  blue: { fill: '#1D9BF0', deep: '#1585D6', label: 'Verified' },
  gold: { fill: '#F5B400', deep: '#D99A00', label: 'Official' },
  gray: { fill: '#7D8A96', deep: '#65717C', label: 'Staff' },
  green: { fill: '#58CC02', deep: '#46A302', label: 'Verified' },
};
export type BadgeTone = keyof typeof BADGE_TONES;

export const BADGE_CHECK = 'M7.6 12.4L10.7 15.5L16.5 9';

/** A circle whose radius swells into lobes; the first tip points up and the points run clockwise. */
export function rosettePath(cx = 12, cy = 12, r = 10.1, amp = 0.85, lobes = BADGE_LOBES, steps = 144): string {
  const points = Array.from({ length: steps }, (_, i) => {
    const t = (i / steps) * 2 * Math.PI;
    const radius = r + amp * Math.cos(lobes * t);
    return `${(cx + radius * Math.sin(t)).toFixed(2)} ${(cy - radius * Math.cos(t)).toFixed(2)}`;
  });
  return `M${points.join('L')}Z`;
}

/** In grid units: about 1.6 points on screen, whatever the badge's size. */
export const checkStroke = (size: number): number => Math.min(2.8, Math.max(2.3, 38.4 / Math.max(size, 1)));
