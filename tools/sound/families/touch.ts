/*
 * Builds the sounds of buttons, gestures, clocks and typing, in two families of functions that
 * render when called. Lengths stay mostly below a fifth of a second, since these sounds follow the
 * finger closely and may overlap. The typing sounds share one helper and differ by pitch and seed.
 */
import { bubble, kalimba, mallet, puff, whoosh, woodblock } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, late, mix, row, soft } from '../signal';

/** Under the thumb, hundreds of times a day: dry, round and over at once. */
export const touch: Family = {
  tap: () => mix(mallet(0.09)(hz('D5')), soft(0.25, bubble(900, 600, 0.025))),
  pop: () => mix(bubble(380, 880, 0.085), late(0.03, soft(0.25, kalimba(0.12)(hz('D6'))))),
  ui_click: () => mallet(0.07)(hz('A5')),
  ui_back: () => tune(mallet(0.09), 'A5 D5', 0.045),
  ui_toggle: () => row(0.05, soft(0.6, woodblock(760)), mallet(0.1)(hz('F#5'))),
  choose: () => tune(mallet(0.13), 'D5 A5', 0.055),
  cp_tap: () => kalimba(0.11)(hz('F#5')),
  swipe: () => whoosh(0.17, 700, 2100, 7),
  // Inside the function the name still means the imported instrument, not this entry.
  whoosh: () => whoosh(0.34, 420, 2000, 5),
  swoosh_pass: () => whoosh(0.3, 1900, 600, 6),
  near_whoosh: () => mix(whoosh(0.26, 600, 2600, 8), soft(0.25, bubble(500, 1100, 0.16))),
  flip: () => mix(whoosh(0.09, 900, 2000, 9), late(0.07, soft(0.7, puff(1700, 0.035)))),
  step: () => mallet(0.1)(hz('A4')),
  step2: () => mallet(0.1)(hz('B4')),
  // Up from 2300 to 3000 and back from 2900 to 2100, like a stroke and its return.
  pen_scratch: () => row(0.085, puff(2300, 0.1, { attack: 0.02, to: 3000, seed: 3 }), puff(2900, 0.12, { attack: 0.03, to: 2100, seed: 4 })),
};

/** Clocks and keys. */
export const ticks: Family = {
  tick: () => woodblock(820),
  tickUrgent: () => row(0.075, woodblock(1000), woodblock(1230)),
  count_tick: () => mix(woodblock(740), soft(0.5, mallet(0.14)(hz('D5')))),
  ctf_tick: () => woodblock(690),
  sq_tick: () => mix(woodblock(880), soft(0.4, mallet(0.1)(hz('A4')))),
  cp_tick: () => mallet(0.07)(hz('B4')),
  // Four variants close in pitch, so that fast typing doesn't repeat one identical click.
  typeKey0: () => key(1500, 1),
  typeKey1: () => key(1620, 2),
  typeKey2: () => key(1400, 3),
  typeKey3: () => key(1720, 4),
  typeSpace: () => mix(key(950, 5), soft(0.5, woodblock(430))),
  typeReturn: () => row(0.09, key(1300, 6), mix(puff(1900, 0.05), soft(0.6, mallet(0.25)(hz('D6'))))),
  typeMiss: () => mix(soft(0.6, key(700, 7)), mallet(0.1)(hz('C4'))),
};

/**
 * A press and, 0.028 later, a softer and higher release: key(1500, 1) puffs at 1500 and then at
 * 1950, over a knock at 750. The release adds 9 to the seed, so seeds 1 to 7 give 10 to 16 and no
 * two puffs share one; a key with seed 10 would.
 */
function key(pitch: number, seed: number) {
  return mix(puff(pitch, 0.03, { seed, sharpness: 1.5 }), soft(0.35, woodblock(pitch / 2)), late(0.028, soft(0.3, puff(pitch * 1.3, 0.02, { seed: seed + 9 }))));
}
