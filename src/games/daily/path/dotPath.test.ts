/*
 * Pins down the rules of the daily path: board size by weekday, what counts as a finished line,
 * how far a hint reaches, and the points and texts of a result. Real dates feed the generator, so
 * a change to seeding or path making can break the expected values here.
 */
import { addDaysKey } from '../../puzzles/dayKeys';
import { isZipSolution, zipHint, zipPuzzle, zipResult, zipShare } from './dotPath';

test('every day has a path, a larger one from Friday to Sunday', () => {
  // 1 January 2026 is a Thursday, so entries 1 to 3 are the larger Friday to Sunday boards.
  const week = Array.from({ length: 7 }, (_, i) => zipPuzzle(addDaysKey('2026-01-01', i)));
  expect(week.map(({ n, last }) => `${n}:${last}`)).toEqual(['5:9', '6:8', '6:8', '6:8', '5:9', '5:9', '5:9']);
  expect(week.every((puzzle) => isZipSolution(puzzle, puzzle.solution))).toBe(true);
});

test('a line wins only when it is whole, joined and in order', () => {
  const puzzle = { n: 2, stops: [1, 0, 3, 2], solution: [0, 1, 3, 2], last: 3 };
  // The failures in turn: ends on stop 1 instead of 3, misses a box, jumps diagonally from 0 to 3,
  // ends on a box without a number.
  expect([[0, 1, 3, 2], [2, 3, 1, 0], [0, 1, 3], [0, 3, 1, 2], [0, 2, 3, 1]].map((path) => isZipSolution(puzzle, path))).toEqual([true, false, false, false, false]);
});

test('a hint goes back to the last right box, then three further', () => {
  const puzzle = zipPuzzle('2026-01-01');
  const { solution } = puzzle;
  // Nothing drawn gives 1 + 3 = 4 boxes, six right ones give 6 + 3 = 9, and 23 + 3 is cut to the
  // 25 that exist.
  const lengths = [[], [...solution.slice(0, 6), -1], solution.slice(0, 23)].map((path) => zipHint(puzzle, path).length);
  expect(lengths).toEqual([4, 9, 25]);
});

// First row: 1000 - 3 × 45 = 865. Exactly 60 seconds is no longer quick, and 4000 seconds lands on
// the floor of 100.
test.each([
  [45, 0, 865, true, 'Under a minute with no hints. Speedy! ⚡'],
  [120, 1, 490, false, 'Path complete. Great job 🙌'],
  [60, 0, 820, false, 'No hints needed. Nice and clean 🎯'],
  [4000, 0, 100, false, 'No hints needed. Nice and clean 🎯'],
])('%i s with %i hints: %i points', (elapsed, hints, score, perfect, line) => {
  expect(zipResult(zipPuzzle('2026-01-01'), { path: [], hints, elapsed })).toMatchObject({ score, perfect, line });
});

test('what is shared', () => expect(zipShare(12, 75, 0, false)).toBe('🟢 Dot Path #12 5×5\n⏱️ 1:15 · no hints 🎯'));
