/*
 * Runs the same simulation for either of two running games and prints one line for each difficulty
 * and kind of player. What differs between the games is handed to report as a Runner: how to
 * build, prime, drive and step a world, how often the good player slips, and what extra figures to
 * print. The command line picks the Runner at the end, and report does the rest.
 */
import { rng } from '@/core/chance';
import { prime as primeDash } from '@/games/auto-dash/dashCourse';
import { CAREFUL, type DriverSkill, dashDriver } from '@/games/auto-dash/dashDriver';
import { step as stepDash } from '@/games/auto-dash/dashRules';
import { makeWorld as makeDash } from '@/games/auto-dash/dashWorld';
import { prime as primeFood } from '@/games/catch-the-food/foodCourse';
import { foodDriver } from '@/games/catch-the-food/foodDriver';
import { step as stepFood } from '@/games/catch-the-food/foodRules';
import { makeWorld as makeFood } from '@/games/catch-the-food/foodWorld';
import { PH_OVER, type Run } from '@/games/frames/run';
import { catchFoodTier } from '@/games/minigames/catchFoodTier';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '@/games/minigames/miniGames';

/** Plays many rounds of a run with players of three kinds: `npx tsx tools/balance/runs.ts auto-dash|catch-the-food [rounds]`. */

interface Runner<World extends Run> {
  make: (seed: number, level: MiniDifficulty) => World;
  prime: (world: World) => void;
  /**
   * Binds a driver to one world and gives back a function that makes its next decision, so every
   * round needs a new one.
   */
  driver: (world: World, skill: DriverSkill, chance: () => number) => () => void;
  step: (world: World, dt: number) => void;
  /** How often its good player slips. */
  slip: number;
  /** What only this game counts. */
  tell: (middleOf: (what: (run: World) => number) => number) => string;
}

const LONGEST_S = 430;
const middle = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1]!;

function report<World extends Run>({ make, prime, driver, step, slip, tell }: Runner<World>, rounds: number): void {
  // Only the good player's slip depends on the game; the careful and the beginner are alike in
  // both.
  const players: Record<string, DriverSkill> = { careful: CAREFUL, good: { reaction: 0.28, slip }, beginner: { reaction: 0.5, slip: 0.18 } };
  const play = (seed: number, level: MiniDifficulty, skill: DriverSkill) => {
    const world = make(seed, level);
    prime(world);
    const drive = driver(world, skill, rng(seed));
    // The driver decides on the world as it stands, then the step moves it on by a sixtieth of a
    // second.
    while (world.phase !== PH_OVER && world.clk > 0 && world.runT < LONGEST_S) {
      drive();
      step(world, 1 / 60);
      world.evN = 0;
    }
    return world;
  };
  for (const { id } of MINI_DIFFICULTIES) {
    for (const [name, skill] of Object.entries(players)) {
      // Every player and level meets the same seeds 1, 7920, 15839 and so on, which makes the
      // lines comparable.
      const runs = Array.from({ length: rounds }, (_, i) => play(7919 * i + 1, id, skill));
      const of = (what: (run: World) => number) => Math.round(middle(runs.map(what)));
      const trips = runs.reduce((sum, run) => sum + run.hits, 0);
      console.log(`${id} ${name}: ${of((run) => run.runT)} s, ${of((run) => run.score)} points, ${tell(of)}, ${of((run) => run.near)} close calls; ${trips} trips in ${rounds} rounds`);
    }
  }
}

/**
 * The number stays text until Number turns it into a count below; without it 100 rounds are
 * played.
 */
const [game, rounds = '100'] = process.argv.slice(2);
if (game === 'auto-dash') {
  report({ make: makeDash, prime: primeDash, driver: dashDriver, step: stepDash, slip: 0.015, tell: (of) => `${of((run) => run.coins)} coins` }, Number(rounds));
} else {
  // The type is spelled out so that run is known as this game's world, with maxCombo and caught.
  const tell: Runner<ReturnType<typeof makeFood>>['tell'] = (of) =>
    `${catchFoodTier(of((run) => run.score)).title}, combo ${of((run) => run.maxCombo)}, ${of((run) => run.caught)} bites`;
  report({ make: makeFood, prime: primeFood, driver: foodDriver, step: stepFood, slip: 0.03, tell }, Number(rounds));
}
