/*
 * Ties the event numbers of dashWorld to a sound, a volume and, for some, a haptic, and lists
 * sound names in DASH_WARM. EV_FINISH has no row, so a lookup for it gives undefined.
 */
import { haptic } from '@/ui/touch/haptic';
import { EV_BEAT, EV_CHAI, EV_COIN, EV_COMBO, EV_CRASH, EV_FIN, EV_GO, EV_HIT, EV_HOP, EV_JUMP, EV_LANE, EV_MAGNET, EV_NEAR, EV_SMASH, EV_STING } from './dashWorld'; // prettier-ignore

/** What each event sounds like, how loud, and how it feels. */
export const DASH_SFX: Readonly<Record<number, readonly [sound: string, volume: number, feel?: () => void]>> = {
  [EV_COIN]: ['coin', 0.7, haptic.tick],
  [EV_COMBO]: ['streak', 1],
  [EV_LANE]: ['swipe', 0.35, haptic.step],
  [EV_JUMP]: ['flip', 0.6, haptic.tap],
  [EV_NEAR]: ['whoosh', 0.8],
  [EV_HOP]: ['pop', 0.7],
  [EV_SMASH]: ['stamp', 0.7, haptic.thud],
  [EV_CHAI]: ['slurp', 0.85, haptic.success],
  [EV_FIN]: ['slurp', 0.85, haptic.success],
  [EV_MAGNET]: ['reveal', 0.8, haptic.success],
  [EV_HIT]: ['buzz', 1, haptic.boom],
  [EV_CRASH]: ['buzz', 1, haptic.boom],
  [EV_STING]: ['stamp', 1],
  [EV_BEAT]: ['countdown', 1, haptic.tick],
  [EV_GO]: ['whoosh', 1, haptic.thud],
};

/**
 * Holds every sound the table names, plus four it does not. Nothing ties the two lists, so a new
 * sound must go into both.
 */
export const DASH_WARM = ['coin', 'swipe', 'flip', 'streak', 'whoosh', 'pop', 'stamp', 'slurp', 'ladderUp', 'reveal', 'buzz', 'countdown', 'levelUp', 'win', 'timeUp'] as const; // prettier-ignore
