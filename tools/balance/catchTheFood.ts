/*
 * Simulates rounds without a screen and prints typical results for every difficulty and kind of
 * player. A seed fixes both the world and the driver's chance, so a round can be repeated exactly
 * as long as the rules draw on no other chance. The driver acts before each step, and play hands
 * back the finished world, from which the figures are read.
 */
import { rng } from '@/core/chance';
import { prime } from '@/games/catch-the-food/foodCourse';
import { CAREFUL, type DriverSkill, foodDriver } from '@/games/catch-the-food/foodDriver';
import { step } from '@/games/catch-the-food/foodRules';
import { makeWorld } from '@/games/catch-the-food/foodWorld';
import { PH_OVER } from '@/games/frames/run';
import { catchFoodTier } from '@/games/minigames/catchFoodTier';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '@/games/minigames/miniGames';

/** Plays many rounds of Catch the Food with players of three kinds: `npx tsx tools/balance/catchTheFood.ts [rounds]`. */

const PLAYERS: Record<string, DriverSkill> = {
  careful: CAREFUL,
  good: { reaction: 0.28, slip: 0.03 },
  beginner: { reaction: 0.5, slip: 0.18 },
};
const LONGEST_S = 430;

function play(seed: number, level: MiniDifficulty, skill: DriverSkill) {
  const world = makeWorld(seed, level);
  prime(world);
  const drive = foodDriver(world, skill, rng(seed));
  // Three things end a round: the game is over, its clock has run out, or it has lasted LONGEST_S.
  while (world.phase !== PH_OVER && world.clk > 0 && world.runT < LONGEST_S) {
    drive();
    step(world, 1 / 60);
    world.evN = 0;
  }
  return world;
}

/**
 * Sorts a copy and takes the middle; for 100 rounds that is index 50, the upper of the two middle
 * values.
 */
const middle = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1]!;

const rounds = Number(process.argv[2] ?? 100);
for (const { id } of MINI_DIFFICULTIES) {
  for (const [name, skill] of Object.entries(PLAYERS)) {
    const runs = Array.from({ length: rounds }, (_, i) => play(7919 * i + 1, id, skill));
    const of = (what: (run: ReturnType<typeof play>) => number) => Math.round(middle(runs.map(what)));
    // Trips are a total over all rounds, unlike the medians beside them.
    const trips = runs.reduce((sum, run) => sum + run.hits, 0);
    // Kept in a variable because the title is looked up from this median score, not from the
    // titles of single rounds.
    const score = of((run) => run.score);
    console.log(`${id} ${name}: ${of((run) => run.runT)} s, ${score} points (${catchFoodTier(score).title}), combo ${of((run) => run.maxCombo)}, ${of((run) => run.caught)} bites, ${of((run) => run.near)} close calls; ${trips} trips in ${rounds} rounds`);
  }
}
