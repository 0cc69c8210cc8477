/*
 * Gathers the times, curves, colours and cues that games share. A cue pairs a haptic with a sound
 * in one function, and the juice table names such functions by the moment they belong to, so a
 * game asks for the moment and not for its parts.
 */
import { Easing } from 'react-native-reanimated';
import { type HapticCue, haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { C } from '@/ui/tokens';

/** How games move, and what each of their moments feels and sounds like. */

export { jSpring } from './springs';

/** Milliseconds. */
export const jTime = {
  press: 90,
  micro: 140,
  flip: 420,
  enter: 300,
  exit: 200,
  score: 900,
  combo: 1100,
  burst: 900,
  shake: 320,
  dealStagger: 70,
  popStagger: 60,
  fade: 180,
};

/**
 * Plain functions of progress, which other code can call directly, as the particle views do with
 * decay. The back curve passes 1 before it settles there.
 */
export const jEase = {
  out: Easing.bezierFn(0.05, 0.7, 0.1, 1),
  in: Easing.bezierFn(0.3, 0, 0.8, 0.15),
  inOut: Easing.bezierFn(0.65, 0, 0.35, 1),
  back: Easing.out(Easing.back(1.7)),
  decay: Easing.out(Easing.quad),
};

export const jColors = [C.yellow, C.pink, C.blue, C.green, C.orange, C.purple, '#FFFFFF'] as const;

/**
 * Only builds the cue; nothing is felt or heard until the returned function is called. With null
 * for the feel, just the sound plays.
 */
const cue = (feel: HapticCue | null, sound: string, volume?: number) => () => {
  if (feel) haptic[feel]();
  sfx.play(sound, volume);
};

/**
 * Made outside the table, because the combo entry has to choose between the two by its count.
 */
const combo = cue('thud', 'streak');
const bigCombo = cue('boom', 'levelUp');

export const juice = {
  tap: cue('tap', 'tap'),
  select: cue('tick', 'pop', 0.6),
  deal: cue('tick', 'swipe', 0.7),
  flip: cue('tap', 'flip'),
  pop: cue('tap', 'pop'),
  daub: cue('thud', 'stamp', 0.8),
  success: cue('success', 'correct'),
  // Counts of 2 and 3 get the small cue, 4 and above the big one.
  combo: (count = 2) => (count >= 4 ? bigCombo() : combo()),
  fail: cue('error', 'wrong'),
  tick: cue('tick', 'tick'),
  urgent: cue('warn', 'countdown'),
  reveal: cue('thud', 'reveal'),
  win: cue('party', 'win'),
  lose: cue('warn', 'lose'),
  whoosh: cue(null, 'whoosh'),
  coin: cue('tick', 'coin'),
  go: cue('thud', 'whoosh'),
  nearMiss: cue('tick', 'whoosh', 0.7),
  streak: cue('success', 'streak'),
  newBest: cue('party', 'levelUp'),
  click: cue('tick', 'tap'),
  back: cue('tick', 'tap'),
  toggle: cue('tick', 'tap'),
};

/**
 * Taken from the table, so a new entry widens the type by itself.
 */
export type JuiceCue = keyof typeof juice;

/**
 * Hands out the same object on each render, so it can stand among the dependencies of an effect
 * without setting it off.
 */
export const useJuice = () => juice;
