import { orth, touching } from './grid';
import { makePathPuzzle, nextStop, stepPath } from './pathPuzzle';

test('neighbours', () => {
  expect([orth(0, 5, 5), orth(12, 5, 5)]).toEqual([[5, 1], [7, 17, 11, 13]]);
  expect([touching(0, 6, 5), touching(4, 5, 5)]).toEqual([true, false]);
});

test('every phone draws the same path', () => {
  const { solution, stops } = makePathPuzzle(1, 5, 'easy');
  expect(solution).toEqual([16, 17, 18, 13, 8, 7, 2, 3, 4, 9, 14, 19, 24, 23, 22, 21, 20, 15, 10, 5, 0, 1, 6, 11, 12]);
  expect([1, 2, 3, 4, 5, 6, 7, 8, 9].map((stop) => stops.indexOf(stop))).toEqual([16, 13, 2, 4, 9, 23, 22, 11, 12]);
});

test('a line starts on 1, takes the stops in order and is cut back to where the finger returns', () => {
  const puzzle = { n: 3, stops: [1, 0, 2, 0, 0, 0, 3, 0, 0] };
  const path = [0, 1, 2, 5];
  const draw = (cell: number, from: readonly number[] = path) => stepPath(puzzle, from, cell);
  expect([draw(1, []), draw(0, [])]).toEqual([[], [0]]);
  expect([draw(8), draw(1), draw(6)]).toEqual([[0, 1, 2, 5, 8], [0, 1], path]);
  expect(draw(6, [0, 3])).toEqual([0, 3]);
  expect([nextStop(puzzle, []), nextStop(puzzle, path)]).toEqual([1, 3]);
});
