/*
 * Measures the jar game in two ways: how matches go for three kinds of players, and how well a jar
 * comes to rest. play throws with pauses until the jar is finished, timing every physics step in
 * the shared list frames. settle fills a jar carelessly, stops throwing and examines what lies
 * there. The player lines come first, and the last two lines report rest and frame cost.
 */
import { rng } from '@/core/chance';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '@/games/minigames/miniGames';
import { RADII, SP_BOMB, SP_NONE, SP_WILD } from '@/games/squish-masti/snacks';
import { AIM_MAX, trace } from '@/games/squish-masti/squishAim';
import { SLEEP_T } from '@/games/squish-masti/squishPhysics';
import { aimedThrow, carelessThrow } from '@/games/squish-masti/squishPlayer';
import { arm, drop, popSmallest, shakeJar, tiltJar } from '@/games/squish-masti/squishRules';
import { step } from '@/games/squish-masti/squishStep';
import { CMAX, SETTLE_AGE, type SquishWorld, makeWorld } from '@/games/squish-masti/squishWorld';

/**
 * Plays many jars of Squish Masti with three kinds of players: `npx tsx tools/balance/squishMasti.ts [rounds]`.
 * With `--jitless` it tells what a frame costs where nothing is compiled, as on a phone's frame thread.
 */

/** From here on a jar looks dangerous. */
const HIGH = 0.5;

/** Saves its boosts for a jar that fills up, bombs the small ones and lifts the largest. */
function keenThrow(w: SquishWorld): void {
  if (w.cool > 0) return;
  let isHigh = false;
  // Small y is up, so y minus the radius is a snack's top edge. Only those older than SETTLE_AGE
  // count, or a snack still falling in would make any jar look high.
  for (let i = 0; i < w.n; i++) isHigh ||= w.age[i]! > SETTLE_AGE && w.y[i]! - RADII[w.tier[i]!]! < HIGH;
  if (isHigh) popSmallest(w);
  // Tilting is tried only when shaking did not work, and either one uses up this turn.
  if (isHigh && (shakeJar(w) || tiltJar(w))) return;
  // A wild is thrown as soon as there is one, while a bomb waits for a high jar.
  const kind = w.wilds > 0 ? SP_WILD : isHigh && w.bombs > 0 ? SP_BOMB : SP_NONE;
  if (kind === SP_NONE) return aimedThrow(w);
  arm(w, kind);
  let best = 0;
  let most = -1;
  // Tries up to 25 angles from one side to the other. aimA is overwritten for each trace, so the
  // best angle has to be put back before the drop.
  for (let angle = -AIM_MAX; angle <= AIM_MAX; angle += AIM_MAX / 12) {
    w.aimA = angle;
    trace(w);
    const met = w.trHit < 0 ? -1 : w.tier[w.trHit]!;
    // A wild wants the largest snack and a bomb the smallest: hitting tier 5 is worth 6 to a wild
    // and 7 to a bomb, tier 2 is worth 10 to a bomb. A miss is worth 0, and on a tie the earlier
    // angle stays.
    const worth = met < 0 ? 0 : kind === SP_WILD ? 1 + met : 12 - met;
    if (worth <= most) continue;
    most = worth;
    best = angle;
  }
  w.aimA = best;
  drop(w);
}

const PLAYERS: Record<string, (w: SquishWorld, chance: () => number) => void> = {
  careless: (w, chance) => carelessThrow(w, chance()),
  aimed: (w) => aimedThrow(w),
  keen: (w) => keenThrow(w),
};
const LONGEST_S = 900;
/** Between two throws, for somebody who looks first. */
const THINKS_S = [0.7, 1.5] as const;

const frames: number[] = [];

function play(seed: number, level: MiniDifficulty, player: keyof typeof PLAYERS): SquishWorld & { crowd: number } {
  const w = makeWorld(seed, level);
  const chance = rng(seed);
  let wait = 0;
  let crowd = 0;
  while (!w.finished && w.t < LONGEST_S) {
    // Starts at 0, so the first throw comes in the first frame.
    wait -= 1 / 60;
    if (wait <= 0) {
      PLAYERS[player]!(w, chance);
      // The pause lies between 0.7 and 1.5 seconds; a chance of 0.5 gives 1.1.
      wait = THINKS_S[0] + chance() * (THINKS_S[1] - THINKS_S[0]);
    }
    const before = performance.now();
    step(w, 1 / 60);
    // Only the step is timed, not the player's search for an angle.
    frames.push(performance.now() - before);
    w.evN = 0;
    crowd = Math.max(crowd, w.n);
  }
  return Object.assign(w, { crowd });
}

/** Seconds until a jar without further throws lies still, and who then hangs in the air. */
function settle(seed: number): { seconds: number; hanging: number; sink: number } {
  const w = makeWorld(seed);
  const chance = rng(seed);
  // Fills for at most 35 seconds, with a throw every 50 frames, and stops early once dangerT
  // reaches 1.
  for (let frame = 0; frame < 60 * 35 && w.dangerT < 1; frame++) {
    if (frame % 50 === 0) carelessThrow(w, chance());
    step(w, 1 / 60);
    w.evN = 0;
  }
  const from = w.t;
  // The wait ends after 20 seconds even if something still moves, so a restless jar reports about
  // 20.
  while (w.awake > 0 && w.t < from + 20) step(w, 1 / 60);
  let hanging = 0;
  let sink = 0;
  for (let i = 0; i < w.n; i++) {
    if (w.sl[i]! < SLEEP_T) continue;
    let held = false;
    // Each snack owns CMAX slots in cY, of which the first cN are in use; one contact above 0.05
    // is enough to count as held.
    for (let k = 0; k < w.cN[i]!; k++) held ||= w.cY[i * CMAX + k]! > 0.05;
    if (!held) hanging++;
    for (let j = i + 1; j < w.n; j++) {
      const R = RADII[w.tier[i]!]! + RADII[w.tier[j]!]!;
      // Overlap as a share of both radii: radii 1 and 1 at a distance of 1.9 give 0.05. Snacks
      // apart give a negative share, which the maximum drops.
      sink = Math.max(sink, (R - Math.hypot(w.x[i]! - w.x[j]!, w.y[i]! - w.y[j]!)) / R);
    }
  }
  return { seconds: w.t - from, hanging, sink };
}

const sorted = (numbers: readonly number[]) => numbers.toSorted((a, b) => a - b);
/**
 * Picks by rank without interpolating: of 40 values, shares 0.1, 0.5 and 0.9 take indexes 3, 19
 * and 35.
 */
const at = (numbers: readonly number[], share: number) => sorted(numbers)[Math.floor(share * (numbers.length - 1))]!;

const rounds = Number(process.argv[2] ?? 40);
for (const { id } of MINI_DIFFICULTIES) {
  for (const player of Object.keys(PLAYERS)) {
    const runs = Array.from({ length: rounds }, (_, i) => play(7919 * i + 1, id, player));
    const of = (what: (run: (typeof runs)[number]) => number) => [0.1, 0.5, 0.9].map((share) => Math.round(at(runs.map(what), share))).join('/');
    console.log(`${id} ${player}: ${of((run) => run.t)} s, ${of((run) => run.score)} points, ${of((run) => run.drops)} throws, combo ${of((run) => run.maxCombo)}, top ${of((run) => run.topTier)}, crowd ${of((run) => run.crowd)}, powers ${of((run) => run.meterN)}`);
  }
}
const rests = Array.from({ length: rounds }, (_, i) => settle(104729 * i + 3));
console.log(`lies still after ${at(rests.map(({ seconds }) => seconds), 0.5).toFixed(1)} s, at most ${Math.max(...rests.map(({ seconds }) => seconds)).toFixed(1)}; ${rests.reduce((sum, { hanging }) => sum + hanging, 0)} hang in the air; ${(100 * Math.max(...rests.map(({ sink }) => sink))).toFixed(0)} % sunk at most`);
// Spreading passes every number as an argument, and engines limit how many fit, so the maximum
// covers only the last 100,000 frames. The other two figures use all of them.
console.log(`a frame: ${at(frames, 0.5).toFixed(2)} ms, 99 % below ${at(frames, 0.99).toFixed(2)}, at most ${Math.max(0, ...frames.slice(-100_000)).toFixed(1)}`);
