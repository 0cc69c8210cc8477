/*
 * Builds the sounds that games share, keyed by name and rendered only when called. Most entries
 * are written out by hand, but the combo sounds come from LADDER: number i joins note i with the
 * softer note i + 2, so five of them need a ladder of at least seven notes. A later entry with the
 * same name would silently replace an earlier one.
 */
import { bell, bubble, buzzer, coin, crowd, dha, dhol, kalimba, mallet, na, puff, reeds, slide, strewn, string, thump, voice, whoosh } from '../instruments';
import { LADDER, hz, tune } from '../notes';
import { type Family, late, mix, roomy, row, soft, times } from '../signal';

/** The moments that every game has. Right is a lift, wrong a shrug. */
export const moments: Family = {
  correct: () => tune(kalimba(0.45), 'A5 D6', 0.085),
  wrong: () => mix(tune(mallet(0.22), 'F#4 E4', 0.11), soft(0.3, voice(300, 250, 0.26, ['o', 'u']))),
  buzz: () => row(0.13, buzzer(hz('D4'), 0.1), buzzer(hz('D4'), 0.16)),
  // The key does not shadow the import, so this calls the instrument and not itself.
  coin: () => coin(hz('B5')),
  reveal: () => roomy(mix(tune(string(0.6), 'D5 F#5 A5 B5 D6', 0.05), soft(0.3, whoosh(0.3, 500, 2400)))),
  streak: () => tune(kalimba(0.4), 'D5 F#5 A5', 0.06),
  streak_up: () => mix(tune(kalimba(0.45), 'F#5 A5 D6', 0.06), soft(0.25, whoosh(0.25, 600, 2400))),
  // The reeds come in at 0.28, just as the fifth note of the tune begins: four steps of 0.07.
  levelUp: () => roomy(mix(tune(string(0.6), 'D5 A5 B5 D6 F#6', 0.07), late(0.28, soft(0.25, reeds(0.6)(hz('D5')))))),
  ladderUp: () => tune(mallet(0.25), 'D5 E5 F#5 A5 B5 D6', 0.055),
  countdown: () => mix(na(440), mallet(0.22)(hz('A4'))),
  count_go: () => mix(dhol(), tune(kalimba(0.6), 'D5+A5+D6', 0)),
  yourTurn: () => tune(bell(0.6), 'A5 F#5 A5', 0.1),
  // Each slide starts at the pitch where the one before it ended, 560 to 820 and back, so the wail
  // has no jumps.
  siren: () => row(0.2, slide(560, 820, 0.2), slide(820, 560, 0.2), slide(560, 820, 0.2), slide(820, 560, 0.24)),
  gavel: () => row(0.2, mix(thump(240, 0.15), puff(900, 0.05)), soft(0.75, mix(thump(225, 0.15), puff(850, 0.05)))),
  goldBite: () => mix(puff(1500, 0.06, { sharpness: 1.6 }), late(0.06, roomy(tune(bell(0.5), 'D6 F#6', 0.06)))),
  // Multiplying by 3 modulo 5 scatters the bubbles instead of letting them climb: they start at
  // 900, 1410, 1070, 1580, 1240 and then repeat. The last one comes at 0.03 + 7 * 0.055 = 0.415,
  // while the puff still hisses.
  fizz: () => mix(puff(3600, 0.6, { to: 2600, attack: 0.03 }), ...times(8, (i) => late(0.03 + i * 0.055, soft(0.3, bubble(900 + 170 * ((i * 3) % 5), 1700, 0.04))))),
  tabla_dha: dha,
  tabla_na: () => na(440),
  ball_pop: () => mix(bubble(300, 760, 0.06), soft(0.5, puff(1300, 0.035))),

  ...Object.fromEntries(LADDER.slice(0, 5).map((note, i) => [`combo_${i}`, () => mix(kalimba(0.36)(hz(note)), soft(0.3 + 0.05 * i, kalimba(0.3)(hz(LADDER[i + 2]!))))])),

  quiz_buzz: () => buzzer(hz('A4'), 0.22),
  quiz_lock: () => row(0.06, puff(1500, 0.03), mix(thump(260, 0.08), mallet(0.18)(hz('D5')))),
  quiz_ping: () => bell(0.6)(hz('A5')),

  card_deal: () => mix(whoosh(0.1, 1300, 2500, 11), late(0.075, soft(0.5, puff(1300, 0.03)))),
  card_flip: () => mix(whoosh(0.08, 1000, 2200, 12), late(0.06, puff(1900, 0.035))),
  xox_x: () => row(0.085, puff(1700, 0.08, { to: 2500, attack: 0.015 }), mix(puff(2400, 0.08, { to: 1600 }), soft(0.4, mallet(0.14)(hz('A5'))))),
  xox_o: () => mix(puff(1500, 0.19, { to: 2100, attack: 0.05 }), soft(0.55, slide(hz('D5'), hz('F#5'), 0.17))),
  xox_line: () => mix(whoosh(0.28, 600, 2600, 13), tune(kalimba(0.4), 'D5 A5 D6', 0.08)),
  box_line: () => mix(puff(1800, 0.08, { to: 2300, attack: 0.01 }), soft(0.4, mallet(0.12)(hz('D5')))),
  box_claim: () => mix(thump(250, 0.09), tune(kalimba(0.3), 'F#5 A5', 0.05)),

  cricket_bat: () => mix(thump(300, 0.08), soft(0.9, puff(950, 0.05, { sharpness: 1.6 })), late(0.004, soft(0.5, mallet(0.1)(620)))),
  // Odd and even voices get different vowels, so that the seven shouts don't sound like one
  // person.
  cricket_crowd: () => mix(crowd(1.5, 0.35, 1), strewn(7, 0.6, (random, i) => soft(0.3, voice(290 + 240 * random, 340 + 260 * random, 0.6, i % 2 ? ['e', 'a'] : ['o', 'a'])))),
  // The four knocks fade by 0.15 each: 1, 0.85, 0.7 and 0.55. A seventh would be down to 0.1 and
  // an eighth below zero.
  cricket_stumps: () => row(0.045, ...[700, 930, 820, 1060].map((pitch, i) => soft(1 - 0.15 * i, mallet(0.13)(pitch)))),
};
