/*
 * Pins down the rules on the real boards: the outcome of a roll, the zigzag of the cells and the
 * caption packs. It also checks properties of the data that the code relies on, such as rides that
 * don't chain and captions that differ.
 */
import { jumpAt, SNAKES_BOARDS, SNAKES_RULES, SNAKES_TILE_PACKS, snakesCellXY, snakesStep, snakesTile } from './snakesRules';

const { classic, party } = SNAKES_BOARDS;
const R = SNAKES_RULES;

// The numbers are the starting cell, the dice and the sixes already rolled. The bounce goes 97 + 5
// = 102, two past the end and so back to 98, where a snake leads to 79.
test.each([
  ['a ladder', classic, R.classic, 0, 4, 0, { path: [1, 2, 3, 4], jump: { kind: 'ladder', from: 4, to: 14 }, final: 14, again: false }],
  ['past the end', classic, R.classic, 97, 5, 0, { void: true, final: 97, again: false }],
  ['past the end with a six', classic, R.classic, 96, 6, 0, { void: true, final: 96, again: true, sixes: 1 }],
  ['a bounce onto a snake', classic, R.bounce, 97, 5, 0, { path: [98, 99, 100, 99, 98], jump: { kind: 'snake', from: 98, to: 79 }, final: 79, again: false }],
  ['a quick end', classic, R.quick, 95, 6, 0, { path: [96, 97, 98, 99, 100], final: 100, won: true, again: false }],
  ['the third six', classic, R.classic, 20, 6, 2, { burnt: true, void: true, final: 20, sixes: 0, again: false }],
  ['a ladder to the last cell but one', party, R.classic, 77, 3, 0, { final: 99, won: false }],
])('%s', (_, board, rules, from, dice, sixes, outcome) => {
  expect(snakesStep(board, rules, from, dice, sixes)).toMatchObject(outcome);
});

test('rows turn at their ends', () => {
  expect([0, 1, 10, 11, 20, 21, 91, 100, 101].map((n) => Object.values(snakesCellXY(n)).join())).toEqual(
    ['0,0', '0,0', '0,9', '1,9', '1,0', '2,0', '9,9', '9,0', '9,0'], // prettier-ignore
  );
});

test('no ride ends where another begins', () => {
  // `snakesStep` follows one ride per roll, so a token would stop at the start of a second one.
  for (const board of [classic, party]) for (const [, to] of [...board.ladders, ...board.snakes]) expect(jumpAt(board, to)).toBeNull();
});

test('each ride has a caption in the chosen pack, which fits its stamp', () => {
  const ride = { kind: 'ladder', from: 63, to: 81 } as const;
  // 63 is the seventh foot, index 6, which wraps round to the first office caption. The sign of a
  // salt makes no difference.
  expect(snakesTile('office', ride, classic)).toBe(SNAKES_TILE_PACKS.office.ladders[0]);
  expect(snakesTile('office', ride, classic, -1)).toBe(SNAKES_TILE_PACKS.office.ladders[1]);
  expect(snakesTile('toString', ride, classic)).toBe(SNAKES_TILE_PACKS.quipzy.ladders[6]);
  const all = Object.values(SNAKES_TILE_PACKS).flatMap(({ ladders, snakes }) => [...ladders, ...snakes].map(({ t }) => t));
  expect(all.filter((t) => t.length > 33 || !t.includes(' '))).toEqual([]);
  expect(new Set(all).size).toBe(all.length);
});
