/*
 * Tests that the daily rounds go through the whole bank without a repeat, and checks the run count
 * and the shared text.
 */
import SNIPPETS from './content/snippets.json';
import { BUG_ROUNDS, bugRun, bugShare, dailyBugs, practiceBugs } from './bugRules';

test('every snippet is asked before one comes back', () => {
  const ids = Array.from({ length: SNIPPETS.length / BUG_ROUNDS }, (_, day) => dailyBugs(day + 350)).flat().map(({ id }) => id);
  expect(new Set(ids).size).toBe(SNIPPETS.length);
  // Day -3 makes the remainder zero or negative, so this holds through the bank's length being
  // added before the lookup.
  expect(dailyBugs(-3)).toHaveLength(BUG_ROUNDS);
  expect(practiceBugs(5)).toEqual(practiceBugs(5));
});

test('every snippet has a line to tap', () => {
  expect(SNIPPETS.filter(({ lines, bug, fix }) => !lines[bug]?.trim() || lines[bug] === fix)).toEqual([]);
});

test('a run ends with a miss', () => {
  expect([[], [true, true], [true, true, false, true, true], [true, false]].map(bugRun)).toEqual([0, 2, 2, 0]);
  expect(bugShare(351, [true, false, true, true, true])).toBe('Quipzy Bug Hunt #351 4/5\n🐛💥🐛🐛🐛');
});
