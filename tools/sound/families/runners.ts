/*
 * Builds the sounds of the fast games and of the fruit game, each on demand by its name. Sounds
 * that climb with a streak come from steps, which takes the first notes of LADDER and numbers the
 * names from 0, so dash_coin runs from dash_coin0 to dash_coin4. A ladder shorter than the count
 * would quietly leave names out. The fruit sounds share squish instead, where one size sets pitch,
 * length and noise together.
 */
import { bell, bubble, coin, crowd, dhol, kalimba, mallet, puff, slide, strewn, string, thump, voice, whoosh } from '../instruments';
import { LADDER, hz, tune } from '../notes';
import { type Family, type Signal, late, mix, roomy, row, soft } from '../signal';

/** One sound in steps, each a note higher. */
const steps = (prefix: string, count: number, make: (pitch: number, i: number) => Signal): Family =>
  Object.fromEntries(LADDER.slice(0, count).map((note, i) => [`${prefix}${i}`, () => make(hz(note), i)]));

/**
 * Five puffs scattered over 0.09, each between 0.8 and 1.3 times the pitch, so 1700 spreads from
 * 1360 to 2210. Adding i to the seed gives each puff its own noise.
 */
const crunch = (pitch: number, seed: number): Signal => strewn(5, 0.09, (random, i) => puff(pitch * (0.8 + 0.5 * random), 0.035, { seed: seed + i, sharpness: 1.5 }), seed);

/** Fast games: much at once, so every sound is short and has its own place. */
export const runners: Family = {
  arcade_jump: () => mix(slide(330, 780, 0.17), soft(0.5, thump(240, 0.06))),
  arcade_land: () => mix(thump(230, 0.1), soft(0.4, puff(800, 0.05))),
  arcade_dash: () => mix(whoosh(0.22, 700, 2600, 14), soft(0.3, slide(420, 640, 0.16))),
  arcade_steer: () => whoosh(0.12, 900, 1500, 15),
  arcade_crash: () => mix(thump(250, 0.2), puff(700, 0.22, { to: 420 }), strewn(5, 0.25, (random) => soft(0.35, mallet(0.12)(500 + 700 * random)))),
  arcade_nearmiss: () => mix(whoosh(0.2, 2400, 700, 16), soft(0.25, kalimba(0.2)(hz('B5')))),
  arcade_powerup: () => mix(tune(mallet(0.25), 'D5 A5 D6 F#6', 0.05), soft(0.3, slide(420, 1000, 0.25))),
  arcade_combo: () => tune(mallet(0.25), 'A5 D6 A5', 0.05),
  arcade_levelup: () => roomy(tune(mallet(0.3), 'D5 F#5 A5 D6 E6 F#6', 0.06)),
  ...steps('arcade_collect', 3, (pitch) => mix(bubble(pitch * 0.7, pitch * 1.4, 0.06), late(0.03, soft(0.7, kalimba(0.2)(pitch))))),

  ...steps('dash_coin', 5, (pitch) => coin(pitch, 0.28)),
  ...steps('food_pop', 5, (pitch) => mix(bubble(pitch * 0.6, pitch * 1.25, 0.07), soft(0.5, kalimba(0.16)(pitch)))),
  food_bonus: () => mix(bubble(400, 1000, 0.08), late(0.05, tune(kalimba(0.35), 'A5 B5 D6', 0.05))),

  // Two bites, the second lower. The seeds 2 and 5 also make the scatter differ.
  ctf_crunch: () => row(0.09, crunch(1700, 2), crunch(1400, 5)),
  ctf_sip: () => mix(puff(1000, 0.2, { to: 2100, attack: 0.1, sharpness: 3 }), soft(0.5, bubble(480, 1100, 0.2))),
  ctf_fizz: () => mix(puff(3300, 0.28, { attack: 0.01 }), strewn(6, 0.24, (random) => soft(0.4, bubble(900 + 700 * random, 1800, 0.035)))),
  ctf_sweet: () => tune(kalimba(0.3), 'F#5 B5', 0.05),
  ctf_ticket: () => mix(puff(2000, 0.07, { to: 2800, attack: 0.02 }), late(0.06, tune(bell(0.45), 'A5 D6', 0.055))),
  ctf_gold: () => roomy(tune(bell(0.6), 'D6 F#6 A6', 0.055)),
  ctf_carve: () => whoosh(0.13, 1500, 900, 17),
  ctf_ollie: () => mix(thump(260, 0.05), slide(360, 700, 0.15)),
  ctf_slide: () => puff(1100, 0.3, { to: 700, attack: 0.02, sharpness: 1.3 }),
  ctf_near: () => whoosh(0.2, 2300, 750, 18),
  ctf_combo: () => tune(kalimba(0.3), 'D5 A5 B5', 0.05),
  ctf_bonk: () => mix(thump(280, 0.1), mallet(0.18)(hz('E4')), late(0.05, soft(0.4, voice(400, 300, 0.16, ['a', 'o'])))),
  // The tune's last note starts at 0.24, so the sigh at 0.3 comes after the fall and not into it.
  ctf_caught: () => mix(thump(220, 0.16), tune(mallet(0.3), 'D5 B4 A4', 0.12), late(0.3, soft(0.4, voice(360, 250, 0.35, ['o', 'u'])))),
  ctf_magnet: () => slide(360, 620, 0.32, 0.05),
  ctf_shield: () => roomy(tune(bell(0.6), 'D5+A5', 0)),
  ctf_turbo: () => mix(whoosh(0.5, 400, 2600, 19), soft(0.45, slide(220, 760, 0.45, 0.02))),
  ctf_escape: () => mix(whoosh(0.3, 600, 2300, 20), tune(string(0.5), 'A5 D6 F#6', 0.07)),
  ctf_go: () => mix(dhol(), tune(string(0.5), 'D5+A5+D6', 0)),

  ssBoost: () => mix(whoosh(0.35, 500, 2200, 22), soft(0.35, slide(300, 560, 0.3, 0.03))),
  // The bubble starts at 0.32, before the slide of 0.4 has ended, so there is no gap between them.
  ssDeath: () => mix(slide(560, 230, 0.4, 0.06), late(0.32, bubble(400, 240, 0.12))),
  ...steps('ssEat', 4, (pitch) => mix(bubble(pitch * 0.55, pitch * 1.1, 0.06), soft(0.4, mallet(0.12)(pitch)))),
  ssKill: () => mix(thump(260, 0.1), late(0.03, tune(mallet(0.3), 'A5 D6 F#6', 0.06))),
  ssNearMiss: () => mix(whoosh(0.18, 2200, 800, 23), soft(0.2, bubble(700, 1200, 0.1))),
  ssZone: () => mix(soft(0.2, crowd(0.5)), tune(bell(0.6), 'E5 A5', 0.13)),
};

/** Soft fruit in a jar: the bigger the fruit, the deeper its squish and the fuller its chord. */
const squish = (size: number): Signal => mix(bubble(620 - 55 * size, 300 - 12 * size, 0.09 + 0.012 * size), soft(0.3, puff(900 - 60 * size, 0.05 + 0.01 * size, { sharpness: 1.4 })));
/**
 * The place in the list is the fruit's size: the first chord belongs to sq_m1 with size 0, the
 * last to sq_m7 with size 6. At size 6 the bubble falls from 290 to 228. From size 8 on it would
 * rise, 180 to 204, so a longer list needs other factors in squish.
 */
const MERGES = ['D5', 'E5', 'F#5', 'A5', 'B5+F#5', 'D6+A5', 'F#6+D6+A5'];

/**
 * The landings take sizes 1, 3 and 5 but are named sq_land0 to sq_land2. Their thump is scaled by
 * 0, 0.25 and 0.5, so the smallest fruit lands without one.
 */
export const squishes: Family = {
  sq_drop: () => bubble(700, 380, 0.09),
  ...Object.fromEntries([1, 3, 5].map((size, i) => [`sq_land${i}`, () => mix(squish(size), soft(0.25 * i, thump(270 - 25 * i, 0.09)))])),
  ...Object.fromEntries(MERGES.map((chord, i) => [`sq_m${i + 1}`, () => mix(squish(i), late(0.035, tune(kalimba(0.28 + 0.05 * i), chord, 0)))])),
  // The size is that of sq_m7, the largest merge, with a drum and a run of notes added to set it
  // apart.
  sq_big: () => roomy(mix(squish(6), dhol(0.7), late(0.05, tune(kalimba(0.7), 'D5 A5 D6+F#6', 0.06)))),
  sq_combo: () => tune(kalimba(0.32), 'A5 B5 D6', 0.045),
  // The same note twice, the second ringing a little longer, so it warns without sounding like a
  // tune.
  sq_warn: () => row(0.14, mallet(0.16)(hz('A4')), mallet(0.2)(hz('A4'))),
  sq_over: () => roomy(mix(tune(mallet(0.4), 'A5 F#5 D5', 0.14), late(0.3, soft(0.5, bubble(420, 220, 0.25))))),
  sq_pop: () => mix(bubble(340, 1000, 0.07), soft(0.5, puff(1500, 0.03))),
  sq_earn: () => roomy(tune(bell(0.5), 'D6 A5 D6', 0.06)),
};
