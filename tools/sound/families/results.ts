/*
 * Builds the sounds that end a game, a win and a loss for each kind. A win lays a tune, a chord
 * from home and often drums or claps over each other; a loss is a falling tune, sometimes with a
 * soft voice or flute. The delays are tied to the tunes' steps, so a change of tempo or of the
 * number of notes means new delays too.
 */
import { bell, clap, crowd, dha, dhol, flute, kalimba, mallet, na, reeds, string, voice } from '../instruments';
import { hz, tune } from '../notes';
import { type Family, type Signal, late, mix, roomy, row, soft } from '../signal';

/** Wins rise to the high D with the band behind them; a loss walks home and is patted on the back. */
const home = (chord: string, seconds: number, at: number): Signal => late(at, soft(0.22, tune(reeds(seconds), chord, 0)));
/**
 * Claps start at the given time and follow each other by gap. Each gets another number, from 3 up,
 * so they differ.
 */
const claps = (count: number, gap: number, at: number): Signal => late(at, soft(0.35, row(gap, ...Array.from({ length: count }, (_, i) => clap(i + 3)))));

export const results: Family = {
  // The rest counts as a step, so the last chord falls at 5 * 0.09 = 0.45, where the band and the
  // drum join it.
  win: () => roomy(mix(tune(kalimba(0.7), 'D5 F#5 A5 D6 . F#6+D6', 0.09), home('D4+A4+D5+F#5', 0.9, 0.45), late(0.45, dhol(0.7)))),
  // The flute enters with the fourth note: 3 * 0.15 = 0.45.
  lose: () => roomy(mix(tune(mallet(0.4), 'A5 F#5 E5 D5', 0.15), late(0.45, soft(0.35, flute(0.45)(hz('A4')))))),
  timeUp: () => roomy(mix(tune(bell(0.6), 'A5 A5 D5', 0.13), late(0.26, soft(0.6, dha())))),
  // The claps fall at 0.5, 0.62, 0.74 and 0.86, after the last note of the tune at 0.3.
  new_best: () => roomy(mix(tune(string(0.7), 'A5 B5 D6 E6 F#6', 0.075), home('D4+F#4+A4+D5', 1, 0.32), late(0.32, tune(bell(0.9), 'D6+A5', 0)), claps(4, 0.12, 0.5))),

  arcade_win: () => roomy(mix(tune(mallet(0.4), 'D5 A5 F#5 D6 A5 F#6', 0.075), home('D4+A4+F#5', 0.7, 0.4), late(0.4, dhol(0.8)))),
  arcade_lose: () => roomy(mix(tune(mallet(0.35), 'D5 B4 A4', 0.13), late(0.36, soft(0.5, voice(340, 230, 0.4, ['o', 'u']))))),
  board_win: () => roomy(mix(row(0.11, na(), na(), dha()), late(0.1, tune(string(0.7), 'A4 D5 F#5 A5 D6', 0.09)), home('D4+A4+D5', 0.8, 0.5))),
  board_lose: () => roomy(tune(string(0.6), 'F#5 E5 D5 A4', 0.15)),
  quiz_win: () => roomy(mix(tune(bell(0.8), 'F#5 A5 D6 F#6', 0.1), home('D4+F#4+A4', 0.8, 0.3))),
  quiz_lose: () => roomy(tune(bell(0.6), 'A5 G5 E5 D5', 0.15)),
  cricket_win: () => roomy(mix(soft(0.5, crowd(1.7, 0.2, 1, 31)), row(0.14, dhol(), soft(0.6, dhol()), dhol(), soft(0.6, dhol()), dhol()), tune(string(0.6), 'D5 D5 F#5 A5 . D6', 0.13))),
  cricket_lose: () => roomy(mix(soft(0.35, crowd(1, 0.5, 0.3, 33)), tune(mallet(0.4), 'A4 F#4 D4', 0.18), late(0.1, soft(0.4, voice(310, 220, 0.6, ['o', 'o']))))),
  // The drums end at 0.5 and the claps begin at 0.7, so they answer the band instead of covering
  // it.
  party_win: () => roomy(mix(row(0.125, dhol(), clap(), dhol(0.8), clap(4), dhol()), tune(kalimba(0.5), 'A5 D6 B5 D6 F#6', 0.11), soft(0.3, late(0.45, voice(420, 640, 0.4, ['e', 'a']))), claps(3, 0.13, 0.7))),
  party_lose: () => roomy(mix(tune(kalimba(0.45), 'B5 A5 F#5', 0.14), late(0.4, soft(0.45, voice(420, 300, 0.4, ['a', 'o']))))),
};
