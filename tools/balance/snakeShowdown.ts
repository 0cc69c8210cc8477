/*
 * Plays bot matches for every pairing of arena level and player skill and prints how the snake at
 * index 0 fares. The arena level sets the number and the level of the rivals, while the skill
 * applies only to the first snake. Steps are counted across all pairings, so the last line can
 * give the average cost of one.
 */
import { type BotLevel, SS_HZ, ssScore } from '@/games/snake-showdown/arena';
import { ssNew, ssRankOf, ssSeconds, ssStep } from '@/games/snake-showdown/showdownRules';

/** Lets bots play whole matches of Snake Showdown, the first of them in the player's place: `npx tsx tools/balance/snakeShowdown.ts [matches]`. */

const RIVALS: Record<BotLevel, number> = { easy: 5, normal: 7, hard: 9 };
const LEVELS = Object.keys(RIVALS) as BotLevel[];

function play(seed: number, skill: BotLevel, level: BotLevel) {
  const state = ssNew(seed, [{ name: 'me', bot: skill }, ...Array.from({ length: RIVALS[level] }, () => ({ name: '', bot: level }))]);
  let peak = 0;
  while (!state.over) {
    ssStep(state);
    // The highest mass is tracked at each step, since the mass at the end need not be the largest.
    peak = Math.max(peak, state.snakes[0]!.mass);
  }
  return { state, peak };
}

const middle = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1]!;

const matches = Number(process.argv[2] ?? 40);
let ticks = 0;
const begun = performance.now();
for (const level of LEVELS) {
  for (const skill of LEVELS) {
    // The default of 40 matches for 3 arenas and 3 skills makes 360 matches in all.
    const runs = Array.from({ length: matches }, (_, i) => play(7919 * i + 1, skill, level));
    ticks += runs.reduce((sum, { state }) => sum + state.tick, 0);
    const causes: Record<string, number> = {};
    // Counts every snake and not just the player: 40 easy matches with 6 snakes each give 240
    // entries. A snake without a cause counts as alive.
    for (const { state } of runs) for (const { cause } of state.snakes) causes[cause || 'alive'] = (causes[cause || 'alive'] ?? 0) + 1;
    const of = (what: (run: ReturnType<typeof play>) => number) => Math.round(middle(runs.map(what)));
    const wins = runs.filter(({ state }) => state.winner === 0).length;
    console.log(
      `${level} arena, ${skill} player: match ${of(({ state }) => state.tick / SS_HZ)} s, lives ${of(({ state }) => ssSeconds(state, 0))} s, place ${of(({ state }) => ssRankOf(state, 0))}, ` +
        `${wins} of ${matches} won, length ${of(({ peak }) => peak)}, score ${of(({ state, peak }) => ssScore(Math.floor(peak), state.snakes[0]!.kills))}; ${JSON.stringify(causes)}`,
    );
  }
}
// The time spans everything since begun, so building matches and working out figures is included.
console.log(`${((performance.now() - begun) / ticks).toFixed(3)} ms a step`);
