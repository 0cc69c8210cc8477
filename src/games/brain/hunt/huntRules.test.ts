/*
 * Checks the theme list, the laying of words, the swipe rules and the share text, without
 * rendering anything.
 */
import { touching } from '../../grids/grid';
import { HUNT_THEMES, huntShare, makeHuntBoard, matchSwipe, spelled, stepSwipe, WH_COLS } from './huntRules';

// With 26 to 30 letters on 48 cells, at least 18 stay free for filler. No word may appear twice,
// not even in two themes.
test('themes fit the grid', () => {
  const broken = HUNT_THEMES.filter(({ words }) => {
    const letters = words.join('').length;
    return !(words.length === 5 || words.length === 6) || letters < 26 || letters > 30 || words.some((word) => !/^[A-Z]{3,8}$/.test(word));
  });
  expect(broken).toEqual([]);
  expect(HUNT_THEMES).toHaveLength(20);
  expect(new Set(HUNT_THEMES.flatMap(({ words }) => words)).size).toBe(HUNT_THEMES.flatMap(({ words }) => words).length);
});

// Many seeds are tried because the laying is random. The same seed must give the same board.
test('every word lies on touching cells, and nobody shares one', () => {
  for (let seed = 1; seed <= 300; seed += 1) {
    const board = makeHuntBoard(seed);
    const cells = board.paths.flat();
    expect(new Set(cells).size).toBe(cells.length);
    expect(board.paths.map((path) => spelled(board, path))).toEqual(board.theme.words);
    expect(board.paths.every((path) => path.every((cell, i) => i === 0 || touching(cell, path[i - 1]!, WH_COLS)))).toBe(true);
  }
  expect(makeHuntBoard(7)).toEqual(makeHuntBoard(7));
});

// Six columns put cell 8 in row 1, column 2, and 15 diagonally below it. The refused cells are the
// last one itself, one already used and one too far off; toBe asks for the same list, not an equal
// copy.
test('a swipe goes on to neighbours and back by a step', () => {
  const swipe = [0, 1, 8];
  expect(stepSwipe([], 5)).toEqual([5]);
  expect(stepSwipe(swipe, 1)).toEqual([0, 1]);
  expect(stepSwipe(swipe, 15)).toEqual([0, 1, 8, 15]);
  for (const cell of [8, 0, 20]) expect(stepSwipe(swipe, cell)).toBe(swipe);
});

// A found word and a reversed path both give -1.
test('a word counts once, and only forwards', () => {
  const board = makeHuntBoard(3);
  const [path] = board.paths;
  expect([matchSwipe(board, path!, []), matchSwipe(board, path!, [0]), matchSwipe(board, path!.toReversed(), [])]).toEqual([0, -1, -1]);
  expect(huntShare(351, 'Holi hai!', 5, 5, 125, 0)).toBe('🔎 Quipzy Word Hunt #351 · Holi hai!\n🟦🟦🟦🟦🟦\n⏱️ 2:05 · no hints 🧠');
});
