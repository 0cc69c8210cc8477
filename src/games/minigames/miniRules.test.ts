/*
 * Checks the rules of the quick games by plain calls with fixed numbers, from bests and
 * achievements to the round clock and the time pickups. Nothing is drawn, and the clock is told
 * the time as an argument, so no test has to wait.
 */
import {
  bestKeyFor,
  catchFoodTier,
  comboScore,
  int,
  makeRand,
  MINI_GAMES,
  mvp,
  newAchievements,
  numberChoices,
  reconcileBest,
  recordBest,
} from './miniRules';
import { clockAddTime, clockCheckEnd, clockHold, clockRemainingMs, clockRun, clockSeconds, roundClock } from './roundClock';
import { grantTimeBonus, timeBonus } from './timeBonus';

test('a best is beaten, not tied, and a first score has to be one', () => {
  const outcome = (stored: unknown, score: number) => {
    const { isNew, first, prev, bests } = recordBest({ key: stored }, 'key', score);
    return [isNew, first, prev, bests.key];
  };
  expect(outcome(undefined, 12)).toEqual([false, true, null, 12]);
  expect(outcome(undefined, 0)).toEqual([false, false, null, undefined]);
  // A stored string is no best, so 5 counts as a first score although the text says 12.
  expect(outcome('12', 5)).toEqual([false, true, null, 5]);
  expect(outcome(12, 12)).toEqual([false, false, 12, 12]);
  expect(outcome(12, 13)).toEqual([true, false, 12, 13]);
  // Each plain object inherits a `constructor`, which must not pass for a stored best.
  expect(recordBest({}, 'constructor', 3).first).toBe(true);
  const first = { isNew: false, first: true };
  // The server's 55 beats the 40, its 30 makes the 40 a new best, and null leaves the phone's
  // verdict alone.
  expect([55, 30, null].map((server) => reconcileBest(first, 40, server))).toEqual([
    { isNew: false, first: false },
    { isNew: true, first: false },
    first,
  ]);
});

test('achievements come once a game, new bests each time', () => {
  const run = { game: 'quick-maths', score: 30, difficulty: 'hard' as const, newBest: true };
  const ids = (report: Parameters<typeof newAchievements>[0], known: string[] = []) => newAchievements(report, known).earned.map(({ id }) => id);
  expect(ids(run)).toEqual(['first-game', 'score-25', 'hard-win', 'new-best']);
  expect(ids({ ...run, won: false })).not.toContain('hard-win');
  const { unlocked } = newAchievements(run, []);
  expect(unlocked).not.toContain('quick-maths:new-best');
  expect(ids(run, unlocked)).toEqual(['new-best']);
});

test('the wrong answers are near, different and never negative', () => {
  for (const answer of [0, 3, 120]) {
    // A spread of 1 still reaches 3 away. For the answer 0 that leaves just 1, 2 and 3 beside it,
    // as negatives are thrown out.
    const choices = numberChoices(makeRand(answer + 7), answer, 1);
    expect(choices).toContain(String(answer));
    expect(new Set(choices).size).toBe(4);
    expect(Math.min(...choices.map(Number))).toBeGreaterThanOrEqual(0);
  }
  expect(int(() => 0.999, 2, 2)).toBe(2);
});

test('combos multiply, mistakes cost a point', () => {
  expect([comboScore(0, false, 2, 0), comboScore(10, true, 2, 5), comboScore(10, true, 2, 10)]).toEqual([0, 14, 16]);
  // A shared top score is a tie, a single one gives its position, and no scores give null.
  expect([[3, 7, 7], [3, 7, 5], []].map(mvp)).toEqual(['tie', 1, null]);
  expect([-1, 119, 560, 10_000, NaN].map((score) => catchFoodTier(score).index)).toEqual([0, 1, 5, 5, 0]);
  expect([bestKeyFor('quick-maths', 'hard'), bestKeyFor('quick-maths')]).toEqual(['quick-maths.hard', 'quick-maths']);
});

test('games of a minute go by the names of the catalogue', () => {
  expect(MINI_GAMES.map(({ name }) => name).slice(0, 3)).toEqual(['Word Flight', 'Quick Maths', 'Pattern Pro']);
});

test('a held clock keeps its time, and ends once', () => {
  // Running from 1000 to 11 500 uses 10.5 of the 60 seconds. The 49 500 ms left show as 50,
  // rounded up, and a later time changes nothing while the clock is held.
  const held = clockHold(clockRun(roundClock(60), 1000), 11_500);
  expect([clockRemainingMs(held, 99_999), clockSeconds(held, 99_999)]).toEqual([49_500, 50]);
  expect([59_001, 59_000, 1, 0].map((ms) => clockSeconds({ ...held, bankedMs: ms }, 0))).toEqual([60, 59, 1, 0]);
  const running = clockRun(roundClock(2), 0);
  expect(clockRemainingMs(clockAddTime(running, 5000), 0)).toBe(7000);
  // The order of the three calls counts, as they share one clock: it reports its end at 2000 and
  // not again at 2001. The next check relies on this, since an ended clock takes no more time and
  // comes back as the same object.
  expect([1999, 2000, 2001].map((now) => clockCheckEnd(running, now))).toEqual([false, true, false]);
  expect(clockAddTime(running, 5000)).toBe(running);
  expect(clockCheckEnd(roundClock(-5), 0)).toBe(true);
});

test('a pickup gives its time once, up to the limit', () => {
  const ledger = timeBonus();
  const keys = ['chai-1', 'chai-1', 'fin-1@4000', 'fin-2@0', 'a@b'];
  // A number after the @ replaces the 5000, but 0 or a letter doesn't. The first grants add up to
  // 14 000, so the last key gets only the 2000 left under the limit.
  expect(keys.map((key) => grantTimeBonus(ledger, key, 5000, 16_000))).toEqual([5000, 0, 4000, 5000, 2000]);
});
