/*
 * Turns the events of a round into what is heard and felt. An event number is first tried as a
 * catch or a power-up, whose kind is added to a base number, then as gold, and last looked up in a
 * table. The answer holds a sound, its volume and a touch, and playing it is left to the caller.
 */
import { haptic } from '@/ui/touch/haptic';
import {
  BIRYANI,
  CHAI,
  EV_BEAT,
  EV_BUMP,
  EV_CATCH,
  EV_CAUGHT,
  EV_COMBO,
  EV_ESCAPE,
  EV_FIN,
  EV_GO,
  EV_GOLD,
  EV_JUMP,
  EV_LAND,
  EV_LANE,
  EV_NEAR,
  EV_POWER,
  EV_SHIELD,
  EV_SLIDE,
  EV_STING,
  EV_STUMBLE,
  FOOD_KINDS,
  GOLD_TICKET,
  PU_KINDS,
  TICKET,
} from './foodWorld';

/** A ticket is torn off. */
const tear = () => {
  // Two touches 70 ms apart feel like a rip.
  haptic.tap();
  setTimeout(haptic.tick, 70);
};

/**
 * With null for a sound the event is only felt; without `feel` it is only heard.
 */
export type Cue = readonly [sound: string | null, volume: number, feel?: () => void];

/** By the kind of food. */
const CATCH_SFX = [
  ['ctf_sip', 0.75],
  ['ctf_crunch', 0.85],
  ['ctf_fizz', 0.75],
  ['ctf_sip', 0.65],
  ['ctf_crunch', 0.75],
  ['ctf_sweet', 0.7],
  ['ctf_gold', 0.95],
  ['ctf_ticket', 0.8],
  ['ctf_ticket', 1],
  ['ctf_crunch', 0.7],
] as const;

/**
 * In the order of the power-up kinds, as the index is the event less EV_POWER.
 */
const POWER_SFX = [['ctf_magnet', 0.85], ['ctf_shield', 0.85], ['ctf_turbo', 0.85]] as const; // prettier-ignore

/** What each event sounds like, how loud, and how it feels. */
const FOOD_SFX: Readonly<Record<number, Cue>> = {
  [EV_SHIELD]: ['ctf_shield', 0.6, haptic.thud],
  [EV_COMBO]: ['ctf_combo', 0.8, haptic.success],
  [EV_LANE]: ['ctf_carve', 0.55, haptic.step],
  [EV_BUMP]: [null, 0, haptic.tick],
  [EV_LAND]: [null, 0, haptic.step],
  [EV_JUMP]: ['ctf_ollie', 0.7, haptic.tap],
  [EV_SLIDE]: ['ctf_slide', 0.7, haptic.tap],
  [EV_NEAR]: ['ctf_near', 0.7, haptic.tick],
  [EV_STUMBLE]: ['ctf_bonk', 0.9, haptic.boom],
  [EV_ESCAPE]: ['ctf_escape', 0.7, haptic.success],
  [EV_CAUGHT]: ['ctf_caught', 0.9, haptic.boom],
  [EV_STING]: ['lose', 0.7],
  [EV_BEAT]: ['ctf_tick', 0.9, haptic.tick],
  [EV_GO]: ['ctf_go', 0.75, haptic.thud],
  [EV_FIN]: [...CATCH_SFX[CHAI], haptic.success],
};

/** `caught` is the last food before this event. Golden biryani has a sound of its own, golden tickets borrow one. */
export function cueOf(event: number, caught: number): Cue | undefined {
  if (event >= EV_CATCH && event < EV_CATCH + FOOD_KINDS) {
    const kind = event - EV_CATCH;
    // Golden food gets no touch here, because the rules send EV_GOLD right after the catch, and
    // that brings its own.
    const feel = kind === TICKET ? tear : kind === BIRYANI || kind === GOLD_TICKET ? undefined : haptic.tick;
    return [...CATCH_SFX[kind]!, feel];
  }
  if (event >= EV_POWER && event < EV_POWER + PU_KINDS) return [...POWER_SFX[event - EV_POWER]!, haptic.success];
  // Biryani stays silent here, as its catch has already played the golden sound.
  if (event === EV_GOLD) return [caught === BIRYANI ? null : 'levelUp', 0.55, haptic.success];
  // Events without a row, such as EV_TIME and EV_FINISH, give undefined.
  return FOOD_SFX[event];
}

/**
 * Holds each sound that a cue above can name and some that none does, such as 'whoosh' and 'win'.
 * A new sound in the tables has to be added by hand.
 */
export const FOOD_WARM = ['ctf_crunch', 'ctf_sip', 'ctf_carve', 'ctf_ollie', 'ctf_near', 'ctf_fizz', 'ctf_sweet', 'ctf_ticket', 'ctf_gold', 'ctf_slide', 'ctf_combo', 'levelUp', 'ctf_magnet', 'ctf_shield', 'ctf_turbo', 'ctf_bonk', 'ctf_escape', 'ctf_tick', 'ctf_go', 'whoosh', 'countdown', 'ctf_caught', 'lose', 'win', 'timeUp'] as const; // prettier-ignore
