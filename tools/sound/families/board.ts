/*
 * Maps names to functions that build board game sounds, so nothing is rendered until one is
 * called. Instruments give the raw parts, and the signal helpers layer, delay and soften them.
 * Times are in seconds.
 */
import { bell, bubble, flute, kalimba, mallet, na, slide, strewn, thump, voice, woodblock } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, late, mix, roomy, row, soft } from '../signal';

/** Wood, dice and tokens: a table with friends round it. */
export const board: Family = {
  // One random number sets both pitch and loudness, so higher knocks are also louder: 0.5 gives
  // 930 at 0.75.
  diceRattle: () => strewn(9, 0.42, (random) => soft(0.5 + random / 2, woodblock(620 + 620 * random)), 4),
  diceLand: () => row(0.075, mix(woodblock(600), thump(230, 0.07)), soft(0.7, woodblock(760)), soft(0.4, woodblock(680))),
  diceLandSoft: () => row(0.07, mix(woodblock(480), thump(220, 0.07)), soft(0.5, woodblock(560))),
  // The tune waits 0.04, so its four notes fall at 0.04, 0.095, 0.15 and 0.205, after the drum
  // stroke.
  sixSting: () => roomy(mix(na(), late(0.04, tune(kalimba(0.55), 'D5 F#5 A5 D6', 0.055)))),
  snakeWomp: () => slide(620, 210, 0.55, 0.05),
  captureBonk: () => mix(mallet(0.2)(hz('D4')), thump(260, 0.12), late(0.05, soft(0.5, bubble(900, 420, 0.14)))),
  capturedMe: () => mix(thump(230, 0.12), late(0.04, voice(420, 260, 0.4, ['a', 'u']))),
  tokenHome: () => roomy(tune(bell(0.7), 'A5 D6 F#6', 0.085)),
  safeZone: () => tune(flute(0.2), 'A5 D6', 0.1),
  safeZoneSoft: () => tune(kalimba(0.25), 'A4 D5', 0.08),
  board_clack0: () => mix(woodblock(520), soft(0.5, thump(240, 0.06))),
  board_clack1: () => mix(woodblock(610), soft(0.5, thump(260, 0.06))),
};
