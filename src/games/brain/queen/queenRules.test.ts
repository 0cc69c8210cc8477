/*
 * Pins down the Queen Me rules: the board a seed gives, its single solution, the conflicts, the
 * hint and the share text.
 */
import { dailySeed } from '../frame/brainSeeds';
import { checkQueens, countQueenSolutions, makeQueenPuzzle, queenHint, queenShare } from './queenRules';

/**
 * Turns rows parted by slashes into one flat list, the shape of `regions`.
 */
const rows = (text: string) => text.split('/').flatMap((row) => row.trim().split(' ').map(Number));

test('every phone makes the same board', () => {
  expect(makeQueenPuzzle(1, 5)).toEqual({ n: 5, solution: [4, 2, 0, 3, 1], regions: rows('1 0 0 0 0 / 1 1 1 0 0 / 2 1 1 0 3 / 4 4 3 3 3 / 4 4 3 3 3') });
});

test('even the hardest boards have one solution', () => {
  // Sixty seeds at size 7. The filter keeps the boards that fail, so a failure prints them whole.
  const boards = Array.from({ length: 60 }, (_, day) => makeQueenPuzzle(dailySeed(day + 300, 'queen-me', 'hard'), 7)!);
  expect(boards.filter(({ regions }) => countQueenSolutions(7, regions) !== 1)).toEqual([]);
});

/**
 * Its crowns belong on cells 4, 7, 10, 18 and 21, which the cases below rely on.
 */
const puzzle = makeQueenPuzzle(1, 5)!;
const crowns = (...cells: number[]) => Array.from({ length: 25 }, (_, cell) => cells.includes(cell));

test.each([
  ['the solution', [4, 7, 10, 18, 21], [], true],
  ['two that touch at a corner', [0, 6], [0, 6], false],
  ['two of one row beside a good one', [10, 14, 21], [10, 14], false],
  ['two of one zone', [1, 9], [1, 9], false],
])('%s', (_, cells, conflicts, solved) => {
  expect(checkQueens(puzzle, crowns(...cells))).toEqual({ conflicts: new Set(conflicts), solved, placed: cells.length });
});

test('a hint shows the first crown that is missing', () => {
  // With 4 and 10 placed, row two's crown at 7 is missing. The stray crown at 0 doesn't matter to
  // a hint.
  expect([queenHint(puzzle, crowns()), queenHint(puzzle, crowns(4, 10)), queenHint(puzzle, crowns(4, 7, 10, 18, 21, 0))]).toEqual([4, 7, -1]);
  expect(queenShare(351, 'hard', 65, 2)).toBe('👑 Quipzy Queen Me #351 · hard\n⏱️ 1:05 · 💡2');
  expect(queenShare(null, 'easy', 59, 0)).toBe('👑 Quipzy Queen Me (practice) · easy\n⏱️ 0:59 · no hints 💅');
});
