/*
 * Turns the event numbers of a run into sounds with volumes and into haptics. Most events have an
 * entry of their own in a table. Landings and merges are ranges instead, a base number plus a
 * landing class or a tier, so their entries are spread from arrays whose order must match.
 */
import type { HapticCue } from '@/ui/touch/haptic';
import { TIER_N } from './snacks';
import {
  EV_BEST,
  EV_BOMB,
  EV_BOUNCE,
  EV_COMBO,
  EV_DANGER,
  EV_DROP,
  EV_EARN,
  EV_LAND,
  EV_MEGA,
  EV_MERGE,
  EV_METER,
  EV_OVER,
  EV_POPPED,
  EV_SHAKE,
  EV_STING,
  EV_SWAP,
  EV_TICK,
  EV_TILT,
  EV_WILD,
} from './squishWorld';

type Cue = readonly [sound: string, volume: number];

/** The larger the snack that is made, the deeper and louder. */
export const MERGE_CUES: readonly Cue[] = [
  ['sq_m1', 0.7],
  ['sq_m1', 0.7],
  ['sq_m2', 0.72],
  ['sq_m3', 0.75],
  ['sq_m4', 0.78],
  ['sq_m5', 0.8],
  ['sq_m6', 0.85],
  ['sq_m7', 0.9],
  ['sq_big', 0.8],
  ['sq_big', 0.9],
  ['sq_big', 1],
  ['sq_big', 1],
];
/**
 * The place in this list is the landing class from LAND_CLASS, which is added to EV_LAND.
 */
const LAND_CUES: readonly Cue[] = [['sq_land0', 0.55], ['sq_land1', 0.65], ['sq_land2', 0.8]]; // prettier-ignore

export const SQUISH_SFX: ReadonlyMap<number, Cue> = new Map<number, Cue>([
  [EV_DROP, ['sq_drop', 0.6]],
  [EV_SWAP, ['whoosh', 0.45]],
  [EV_BOUNCE, ['sq_land0', 0.4]],
  [EV_COMBO, ['sq_combo', 0.75]],
  [EV_MEGA, ['levelUp', 0.9]],
  [EV_METER, ['sq_earn', 0.9]],
  [EV_EARN, ['sq_earn', 0.85]],
  [EV_BEST, ['levelUp', 0.7]],
  [EV_BOMB, ['sq_big', 1]],
  [EV_POPPED, ['sq_pop', 0.9]],
  [EV_SHAKE, ['diceRattle', 0.9]],
  [EV_TILT, ['whoosh', 0.8]],
  [EV_DANGER, ['sq_warn', 0.85]],
  [EV_TICK, ['sq_tick', 1]],
  [EV_OVER, ['sq_over', 0.9]],
  [EV_STING, ['lose', 0.7]],
  ...LAND_CUES.map((cue, kind) => [EV_LAND + kind, cue] as const),
  ...MERGE_CUES.slice(1).map((cue, k) => [EV_MERGE + 1 + k, cue] as const),
]);

/**
 * The third merge in a row takes the first name, the seventh and all later ones the last.
 */
const CHAIN = ['combo_0', 'combo_1', 'combo_2', 'combo_3', 'combo_4'] as const;

/** From the third merge in a row each sounds higher than the one before. */
export const chainCue = (combo: number): Cue | undefined => (combo < 3 ? undefined : [CHAIN[Math.min(combo - 3, CHAIN.length - 1)]!, 0.8]);

/** In the order in which a run needs them. */
export const SQUISH_WARM = ['sq_drop', 'sq_land0', 'sq_m1', 'sq_land1', 'sq_m2', 'sq_m3', 'sq_land2', 'sq_m4', 'sq_m5', 'sq_combo', 'sq_m6', 'sq_m7', 'sq_big', 'sq_tick', 'sq_warn', 'sq_earn', 'sq_pop', 'diceRattle', 'whoosh', 'levelUp', 'sq_over', 'lose', 'win', ...CHAIN] as const; // prettier-ignore

const HAPTICS: ReadonlyMap<number, HapticCue> = new Map([
  [EV_DROP, 'tick'],
  [EV_COMBO, 'success'],
  [EV_MEGA, 'party'],
  [EV_DANGER, 'warn'],
  [EV_TICK, 'thud'],
  [EV_OVER, 'hit'],
  [EV_EARN, 'knock'],
  [EV_POPPED, 'thud'],
  [EV_SHAKE, 'rumble'],
  [EV_TILT, 'rumble'],
  [EV_BEST, 'success'],
  [EV_BOMB, 'boom'],
  [EV_WILD, 'success'],
  [EV_SWAP, 'tick'],
  [EV_BOUNCE, 'tick'],
  [EV_METER, 'knock'],
  [EV_LAND + 2, 'tap'],
]);

/**
 * What a merge made decides how hard it is felt: 1 to 3 tap, 4 to 6 thud, 7 to 9 boom, and 10 or
 * 11 party, where 11 stands for two of the largest meeting.
 */
export function hapticFor(event: number): HapticCue | undefined {
  const made = event - EV_MERGE;
  // Other events must keep their numbers out of this range, or they would feel like merges.
  if (made < 1 || made > TIER_N) return HAPTICS.get(event);
  if (made >= TIER_N - 1) return 'party';
  return made >= 7 ? 'boom' : made >= 4 ? 'thud' : 'tap';
}
