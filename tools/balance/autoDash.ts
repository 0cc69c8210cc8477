/*
 * Simulates rounds of the game without a screen and prints typical results for every difficulty
 * and kind of player. Each round builds a world from a seed, primes it, and then alternates
 * between the driver's decision and one step of a sixtieth of a second. The printed figures are
 * medians over the rounds, except for the bumps, which are added up.
 */
import { rng } from '@/core/chance';
import { prime } from '@/games/auto-dash/dashCourse';
import { CAREFUL, type DriverSkill, dashDriver } from '@/games/auto-dash/dashDriver';
import { step } from '@/games/auto-dash/dashRules';
import { makeWorld } from '@/games/auto-dash/dashWorld';
import { PH_OVER } from '@/games/frames/run';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '@/games/minigames/miniGames';

/** Plays many rounds of Auto Dash with players of three kinds: `npx tsx tools/balance/autoDash.ts [rounds]`. */

const PLAYERS: Record<string, DriverSkill> = {
  careful: CAREFUL,
  good: { reaction: 0.28, slip: 0.015 },
  beginner: { reaction: 0.5, slip: 0.18 },
};
/**
 * Ends a round whose player would otherwise go on for long, so a skilful driver cannot hold up the
 * run.
 */
const LONGEST_S = 430;

function play(seed: number, level: MiniDifficulty, skill: DriverSkill) {
  const world = makeWorld(seed, level);
  prime(world);
  const drive = dashDriver(world, skill, rng(seed));
  while (world.phase !== PH_OVER && world.clk > 0 && world.runT < LONGEST_S) {
    drive();
    step(world, 1 / 60);
    // Nothing here reads what evN counts, so it goes back to 0 after every step.
    world.evN = 0;
  }
  return world;
}

/**
 * With an even number of values this takes the upper of the middle two: index 2 of 4.
 */
const middle = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1]!;

const rounds = Number(process.argv[2] ?? 100);
for (const { id } of MINI_DIFFICULTIES) {
  for (const [name, skill] of Object.entries(PLAYERS)) {
    // Seeds run 1, 7920, 15839 and are the same for every player and level, so differences come
    // from skill and difficulty and not from other courses.
    const runs = Array.from({ length: rounds }, (_, i) => play(7919 * i + 1, id, skill));
    const of = (what: (run: ReturnType<typeof play>) => number) => Math.round(middle(runs.map(what)));
    const bumps = runs.reduce((sum, run) => sum + run.hits, 0);
    console.log(`${id} ${name}: ${of((run) => run.runT)} s, ${of((run) => run.score)} points, ${of((run) => run.coins)} coins, ${of((run) => run.near)} close calls; ${bumps} bumps in ${rounds} rounds`);
  }
}
