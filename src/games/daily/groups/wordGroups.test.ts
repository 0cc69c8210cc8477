/*
 * Checks the board rules in two ways: a sweep over 200 generated days, and a tiny hand-made puzzle
 * whose words are single letters, so a guess can be written as a string.
 */
import { addDaysKey } from '../../puzzles/dayKeys';
import { dcBankProblems, dcCheck, dcFresh, dcHint, dcPuzzle, dcResult, dcSavedFits, dcShareRows, gcGroupsToPuzzle } from './wordGroups';

test('200 days of boards are whole: four groups, sixteen different words', () => {
  expect(dcBankProblems()).toEqual([]);
  const broken = Array.from({ length: 200 }, (_, i) => dcPuzzle(addDaysKey('2026-06-01', i))).filter(
    ({ groups, tiles }) => groups.length !== 4 || new Set(tiles.map((tile) => tile.toLowerCase())).size !== 16,
  );
  expect(broken).toEqual([]);
});

const group = (tier: number, ...words: string[]) => ({ title: `t${tier}`, emoji: '🙂', tier, words });
/**
 * The tiers are out of order here. After sorting, a group's index equals its tier: A to D is group
 * 0 and M to P is group 3.
 */
const content = {
  groups: [group(3, 'M', 'N', 'O', 'P'), group(0, 'A', 'B', 'C', 'D'), group(2, 'I', 'J', 'K', 'L'), group(1, 'E', 'F', 'G', 'H')],
};
const puzzle = gcGroupsToPuzzle('2026-06-01', content);

// With group 0 solved, ABCE no longer counts A, B and C. The best match is then 1, so the answer
// turns from oneAway into miss.
test.each([
  ['ABCD', [], { kind: 'group', group: 0 }],
  ['ABCE', [], { kind: 'oneAway' }],
  ['ABCE', [0], { kind: 'miss' }],
  ['ABEF', [], { kind: 'miss' }],
  ['AABC', [], { kind: 'invalid' }],
  ['ABC', [], { kind: 'invalid' }],
])('%s with %j solved', (picked, solved, expected) => expect(dcCheck(puzzle, picked.split(''), solved)).toEqual(expected));

test('hints go from easy to hard, and every guess is a row of squares', () => {
  expect([dcHint(puzzle, [0], [1]), dcHint(puzzle, [0, 1], [2, 3])]).toEqual([2, null]);
  expect(dcShareRows(puzzle, ['ABIM'.split('')])).toBe('🟨🟨🟦🟪');
  // 1000 - 3 × 100 for mistakes - 250 for the revealed group = 450.
  const state = { ...dcFresh(puzzle), mistakes: 3, revealed: [3] };
  expect(dcResult(puzzle, state)).toMatchObject({ score: 450, perfect: false });
});

test('a board of another day is not taken up', () => {
  const fresh = dcFresh(puzzle);
  expect(dcSavedFits(puzzle, fresh)).toBe(true);
  expect(dcSavedFits(puzzle, { ...fresh, order: fresh.order.map(() => 'A') })).toBe(false);
  expect(dcSavedFits(puzzle, { ...fresh, solved: [4] })).toBe(false);
});
