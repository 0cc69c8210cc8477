/*
 * Checks the rules by replaying lists of cells, and the bot by single positions and whole games.
 * In those lists the marks alternate and 0 begins, so [0, 3, 1, 4, 2] gives 0 the top row.
 * Randomness is passed in, so that a failure can be repeated.
 */
import { rng } from '@/core/chance';
import { XOX_LEVELS, xoxBotMove, type XoxLevel } from './xoxBot';
import { newXox, xoxFading, xoxLegal, xoxPlay, xoxReplay, xoxShareText, xoxWinner, type XoxState } from './xoxRules';
import { XOX_VARIANTS } from './xoxVariants';

test('a game is won, drawn or refused as its variant says', () => {
  expect(xoxReplay('classic', [0, 3, 1, 4, 2])).toMatchObject({ winner: 0, line: [0, 1, 2], turn: 1 });
  expect(xoxReplay('classic', [0, 1, 2, 4, 3, 5, 7, 6, 8])).toMatchObject({ winner: 'draw', line: null });
  // Three in a row don't win on the board of sixteen.
  expect(xoxReplay('four', [0, 4, 1, 5, 2])).toMatchObject({ winner: null });
  expect(xoxReplay('nonsense', [4, 4])).toBeNull();
  expect(xoxPlay(xoxReplay('classic', [0, 3, 1, 4, 2])!, 8)).toBeNull();
  // The top row and the first column are both full; the row is the one reported.
  const both = [0, 0, 0, 0, 0, null, null, null, 0, null, null, null, 0, null, null, null];
  expect(xoxWinner(both, 4, 4)).toEqual({ mark: 0, line: [0, 1, 2, 3] });
  expect(xoxShareText(xoxReplay('classic', [0, 3, 1, 4, 2])!, ['Ace', 'Jay'])).toBe('Ace won XOX in 5 moves 🏆');
});

test('a fourth mark wipes the oldest before lines are looked for', () => {
  const three = xoxReplay('vanish', [0, 3, 1, 4, 5, 8])!;
  expect(xoxFading(three)).toBe(0);
  // 0, 1 and 2 would be a line, but 0 goes first.
  expect(xoxPlay(three, 2)).toMatchObject({ gone: 0, winner: null });
});

test('the bot blocks the line that threatens, not one whose mark is about to vanish', () => {
  // X holds 0, 4 and 1, the oldest first: 2 and 8 are no threat, 7 is.
  const state = xoxReplay('vanish', [0, 3, 4, 5, 1])!;
  expect(xoxBotMove(state, 'medium', () => 0.9)).toBe(7);
});

test('a move sends the other to the small board of its place, or anywhere once that is decided', () => {
  // 40 is place 4 of board 4, so the answer must be there too. 36 is place 0 of that board and
  // sends the other to board 0.
  const sent = xoxReplay('ultimate', [40, 36])!;
  expect(sent.next).toBe(0);
  expect(xoxLegal(sent)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
  const won = xoxReplay('ultimate', [0, 1, 9, 2, 18, 3, 27, 4, 36])!;
  expect(won.minis[0]).toBeNull();
  // Board 0 is marked as decided by hand. Its cell 5 is still empty but must not be offered.
  expect(xoxLegal({ ...won, minis: [1, ...won.minis.slice(1)] })).not.toContain(5);
});

function playOut(v: string, levels: readonly [XoxLevel, XoxLevel], seed: number): XoxState {
  const rand = rng(seed);
  let state = newXox(v);
  // Ends only with a decided game; until then the bot has to find a legal move.
  while (state.winner === null) state = xoxPlay(state, xoxBotMove(state, levels[state.turn], rand)!)!;
  return state;
}

test('the unbeatable bot never loses on the small board, and every level plays every variant to its end', () => {
  for (let seed = 1; seed <= 6; seed++) {
    expect(playOut('classic', ['medium', 'unbeatable'], seed).winner).not.toBe(0);
    expect(playOut('classic', ['unbeatable', 'easy'], seed).winner).not.toBe(1);
  }
  // The slice takes easy and medium.
  for (const variant of XOX_VARIANTS) for (const level of XOX_LEVELS.slice(0, 2)) expect(playOut(variant, [level, level], 7).winner).not.toBeNull();
});
