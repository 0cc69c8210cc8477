/*
 * Decides by plain arithmetic what fits in Home's header, and picks the greeting for an hour.
 */
import { effectiveScale } from '@/ui/fitText';

interface HomeHeaderLayout {
  /** The points chip is left out. */
  compact: boolean;
  textWidth: number;
  shortGreet: boolean;
}

/**
 * At 430 points and scale 1, 220 remain without the points chip and 136 with it, enough for the
 * 128 needed. At 412 only 118 would remain, so the chip goes and the text gets 202.
 */
export function homeHeaderLayout(
  width: number,
  fontScale = 1,
  { pad = 36, avatar = 40, icon = 44, gap = 8, flame = 66, points = 76, minText = 128 } = {},
): HomeHeaderLayout {
  const scale = effectiveScale(fontScale);
  const needed = minText * scale;
  const withoutPoints = width - pad - avatar - icon - flame * scale - 3 * gap;
  const full = withoutPoints - points * scale - gap;
  if (full >= needed) return { compact: false, textWidth: full, shortGreet: false };
  return { compact: true, textWidth: withoutPoints, shortGreet: withoutPoints < needed };
}

/** By the hour at which each begins. */
const GREETINGS = [
  { from: 21, long: 'Night owl mode,', short: 'Night owl,' },
  { from: 17, long: 'Evening chaos,', short: 'Evening,' },
  { from: 12, long: 'Afternoon vibes,', short: 'Afternoon,' },
  { from: 5, long: 'Good morning,', short: 'Morning,' },
  { from: 0, long: 'Up late, legend,', short: 'Up late,' },
] as const;

/**
 * The first entry that has begun wins, so the list must run from late to early: 13 passes 21 and
 * 17 and stops at 12.
 */
export function greetingFor(hour: number, short = false): string {
  const greeting = GREETINGS.find(({ from }) => hour >= from) ?? GREETINGS[4];
  return short ? greeting.short : greeting.long;
}
