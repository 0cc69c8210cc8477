/*
 * Checks where the cup goes, how long it waits and what a catch or a miss does to the score.
 */
import { makeRand } from '../minigames/miniChance';
import { chaiWindow, nextChaiCell, reflexScore } from './reflexRules';

test('the cup goes to every other spot, and never stays', () => {
  const rand = makeRand(7);
  for (const prev of [0, 4, 8]) {
    // 400 draws are plenty to meet all eight other cells, and the fixed seed makes the result
    // repeatable.
    const cells = new Set(Array.from({ length: 400 }, () => nextChaiCell(rand, prev)));
    expect(cells).toEqual(new Set([0, 1, 2, 3, 4, 5, 6, 7, 8].filter((cell) => cell !== prev)));
  }
  // The extremes of the generator: close to 1 stays inside the nine cells, and 0 steps over the
  // current cell 0 to 1.
  expect([nextChaiCell(() => 0.9999999999), nextChaiCell(() => 0.9999999999, 8), nextChaiCell(() => 0, 0)]).toEqual([8, 7, 1]);
});

test('it waits a little less after each catch, but never too little', () => {
  // Each catch takes 12 ms: after 46 hard would be at 648 and is held at 650.
  const levels = (difficulty: 'easy' | 'normal' | 'hard') => [0, 10, 46, 96].map((level) => chaiWindow(difficulty, level));
  expect(levels('easy')).toEqual([2000, 1880, 1448, 850]);
  expect(levels('normal')).toEqual([1600, 1480, 1048, 850]);
  expect(levels('hard')).toEqual([1200, 1080, 650, 650]);
});

test('a miss costs one point, and none that isn’t there', () => {
  // The three points count once at a combo of 4, twice at 5 and three times at 10.
  expect([reflexScore(0, -1, 0), reflexScore(9, -1, 0), reflexScore(9, 3, 4), reflexScore(9, 3, 5), reflexScore(9, 3, 10)]).toEqual([0, 8, 12, 15, 18]);
});
