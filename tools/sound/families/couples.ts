/*
 * Builds the sounds of the couples' games, each on demand by a function under its name. Most are a
 * short noise or thump with one or two plucked notes laid over it, and the parts are kept apart by
 * small delays and lower levels.
 */
import { bell, bubble, flute, kalimba, mallet, puff, strewn, string, thump, voice, whoosh } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, late, mix, roomy, row, soft } from '../signal';

/** Two people and a candle: the same band, playing close and low. */
export const couples: Family = {
  cp_flip: () => mix(whoosh(0.12, 700, 1600, 24), late(0.08, soft(0.6, kalimba(0.2)(hz('A4'))))),
  cp_scratch: () => row(0.06, puff(1900, 0.07, { attack: 0.02, seed: 5 }), puff(2200, 0.08, { attack: 0.02, seed: 6 })),
  cp_reveal: () => roomy(tune(string(0.7), 'D5 A5 D6', 0.09)),
  cp_match: () => roomy(tune(kalimba(0.6), 'F#5+A5 A5+D6', 0.13)),
  cp_neutral: () => tune(kalimba(0.3), 'E5 E5', 0.09),
  // The same random number raises loudness and pitch together: 0.5 gives 0.8 and 1750. The seed i
  // + 1 differs for each of the seven puffs.
  cp_shuffle: () => strewn(7, 0.34, (random, i) => soft(0.6 + 0.4 * random, puff(1500 + 500 * random, 0.04, { seed: i + 1, attack: 0.006 })), 6),
  // A delay of 12 ms is too short for two notes, so it is heard as one clink.
  cp_clink: () => mix(bell(0.7)(hz('B5')), late(0.012, soft(0.8, bell(0.8)(hz('D6'))))),
  cp_lift: () => flute(0.4, 1.5)(hz('D5')),
  cp_thumpA: () => mix(thump(225, 0.17), soft(0.3, kalimba(0.2)(hz('D4')))),
  // Half the frequency of A4 is the A an octave below it.
  cp_thumpB: () => mix(thump(200, 0.2), soft(0.25, kalimba(0.2)(hz('A4') / 2))),
  // With a step of 0 and plus signs the three bells sound as one chord, together with the thump.
  cp_sync: () => roomy(mix(thump(225, 0.15), tune(bell(0.8), 'D5+A5+F#5', 0))),
  cp_dare: () => voice(330, 520, 0.45, ['u', 'a']),
  cp_sip: () => mix(puff(900, 0.2, { to: 1800, attack: 0.1, sharpness: 3 }), late(0.2, voice(300, 270, 0.25, ['a', 'm']))),
  cp_levelup: () => roomy(tune(kalimba(0.6), 'D5 F#5 A5 B5 D6', 0.08)),
  cp_go: () => tune(kalimba(0.5), 'A4+D5 D5+A5', 0.12),
  cp_lock: () => row(0.055, puff(1500, 0.03), mix(thump(250, 0.07), mallet(0.15)(hz('A4')))),
  cp_pass: () => whoosh(0.26, 600, 1500, 25),
  cp_heart: () => mix(bubble(420, 760, 0.08), late(0.04, kalimba(0.4)(hz('F#5')))),
  cp_send: () => mix(soft(0.5, whoosh(0.2, 600, 1700, 26)), late(0.04, tune(kalimba(0.3), 'D5 F#5', 0.07))),
};
