/*
 * Builds the sounds for reactions, messages and gifts, each rendered when its function is called.
 * Direction carries the meaning in several pairs: what is given or sent rises, and what is taken
 * back or received falls. Keep that when changing a pitch, or the two halves of a pair become hard
 * to tell apart.
 */
import { bell, bubble, flute, kalimba, mallet, na, puff, string, thump, voice, whoosh } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, late, mix, roomy, row, soft } from '../signal';

/** What people do to each other: react, write, nudge. Warm, and never a surprise. */
export const people: Family = {
  likePop: () => mix(bubble(420, 1050, 0.1), late(0.055, tune(kalimba(0.32), 'F#5 D6', 0.05))),
  // The bubble falls from 760 to 380, where likePop climbs from 420 to 1050.
  unlike: () => mix(bubble(760, 380, 0.11), late(0.03, soft(0.3, mallet(0.12)(hz('D5'))))),
  reactPick: () => mix(soft(0.8, bubble(520, 980, 0.07)), late(0.035, tune(kalimba(0.26), 'A5 B5', 0.045))),
  nudge: () => row(0.09, na(392), na(440), mallet(0.2)(hz('A5'))),
  softUp: () => tune(kalimba(0.34), 'D5 A5', 0.08),
  softDown: () => tune(kalimba(0.34), 'A5 E5', 0.08),
  // Two beats 0.15 apart. The second thump is lower and softer, and its note is higher, which
  // makes a heartbeat of them rather than a repeat.
  heart: () => row(0.15, mix(thump(230), soft(0.4, kalimba(0.3)(hz('A4')))), mix(soft(0.7, thump(205)), soft(0.5, kalimba(0.45)(hz('D5'))))),

  // Sent flies up and away; received lands; the banner calls from another room.
  chatSent: () => mix(soft(0.3, whoosh(0.16, 700, 1900)), bubble(460, 900, 0.07), late(0.05, kalimba(0.28)(hz('A5')))),
  // Both the bubble and the two notes fall, against the rising bubble of chatSent.
  chatReceived: () => mix(soft(0.6, bubble(720, 480, 0.06)), late(0.03, tune(kalimba(0.34), 'F#5 D5', 0.07))),
  chatBanner: () => roomy(tune(kalimba(0.5), 'A5 D6 A5', 0.085)),

  // Five stars, each in its own world.
  ticket: () => row(0.1, puff(1900, 0.09, { to: 2600, attack: 0.03 }), mix(soft(0.8, puff(1500, 0.05)), tune(bell(0.45), 'A5 D6', 0.06))),
  yum: () => voice(300, 395, 0.42, ['a', 'm']),
  // The voice waits until 0.36, when the puff of 0.34 is over, so the swallow follows the sip.
  slurp: () => mix(puff(900, 0.34, { to: 2300, attack: 0.2, sharpness: 3 }), soft(0.35, bubble(500, 1250, 0.32)), late(0.36, voice(360, 300, 0.25, ['a', 'a']))),
  // A seed of its own for each bite, 2 to 4, as well as another pitch, keeps the three from
  // sounding like copies.
  munch: () => row(0.13, ...[1300, 1050, 1200].map((pitch, i) => mix(puff(pitch, 0.08, { seed: i + 2, sharpness: 1.6 }), soft(0.3, thump(240, 0.06))))),
  atma: () => roomy(mix(soft(0.45, flute(0.9)(hz('D5'))), late(0.06, tune(bell(1.1), 'A5 D6', 0.2)))),
  bellToll: () => roomy(mix(bell(1.7)(hz('D5')), soft(0.4, bell(1.2)(hz('A4')))), 0.3),
  karma: () => roomy(tune(string(0.8), 'D5 F#5 A5 E6', 0.07)),
  kaching: () => row(0.08, mix(puff(1500, 0.05), thump(260, 0.07)), mix(tune(bell(0.7), 'B5+E6', 0), soft(0.3, puff(3200, 0.12)))),
  stamp: () => mix(thump(215, 0.13), soft(0.6, puff(1000, 0.06)), late(0.012, soft(0.3, puff(2200, 0.05)))),
};
