/*
 * Checks when a path counts as solved and what its share text says.
 */
import { makePathPuzzle } from '../../grids/pathPuzzle';
import { PATH_SIZE, pathShare, pathSolved } from './speedrunPath';

test('a path is solved once it fills the square with its stops in order', () => {
  const puzzle = makePathPuzzle(1, PATH_SIZE.easy, 'easy');
  // One cell short fails on length; the reversed path is full but meets the stops in the wrong
  // order.
  expect([puzzle.solution, puzzle.solution.slice(0, -1), puzzle.solution.toReversed()].map((path) => pathSolved(puzzle, path))).toEqual([true, false, false]);
});

// A null day stands for practice.
test.each([
  [351, 0, '🛺 Quipzy Speedrun Path #351 · hard\n⏱️ 1:05 · zero rewinds 🎯'],
  [null, 1, '🛺 Quipzy Speedrun Path (practice) · hard\n⏱️ 1:05 · 1 rewinds'],
])('what is shared of day %s', (day, rewinds, text) => expect(pathShare(day, 'hard', '1:05', rewinds)).toBe(text));
