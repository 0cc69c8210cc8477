/*
 * Checks the state, order and wording of the claim chips, then the arithmetic of their columns.
 * One set of prizes is judged at different call counts: jodi was won at call 37, so it can be tied
 * at 37 and is gone at 38.
 */
import { claimChips, claimChipWidth, claimColumns } from './claimChips';
import { toTambola } from './tambolaView';

const won = (id: string, atCall: number) => ({ winners: [id], winnerIds: [id], atCall });
const { prizes } = toTambola({
  prizes: [{ id: 'early5', points: 50, ...won('me', 20) }, { id: 'jodi', points: 60, ...won('kabir', 37) }, { id: 'top', points: 100 }, { id: 'full', points: 300 }],
});
const at = { me: 'me', blocked: false };

test.each([
  ['a prize may be shared until the next number', { ...at, calledCount: 37, complete: (id: string) => id !== 'full' }, ['top ready Claim · 100', 'jodi tie Tie now!', 'full open 300 pts', 'early5 mine yours']],
  ['it needs the pattern', { ...at, calledCount: 37, complete: () => false }, ['jodi open 60 pts', 'top open 100 pts', 'full open 300 pts', 'early5 mine yours']],
  ['then it is gone', { ...at, calledCount: 38, complete: () => true }, ['top ready Claim · 100', 'full ready Claim · 300', 'early5 mine yours', 'jodi gone @kabir']],
])('%s', (_, context, chips) => {
  expect(claimChips(prizes, context).map(({ id, state, sub }) => `${id} ${state} ${sub}`)).toEqual(chips);
  // Blocking must disable even the chips that are ready or tied.
  expect(claimChips(prizes, { ...context, blocked: true }).every(({ disabled }) => disabled)).toBe(true);
});

// 377 and 378 straddle the step to four columns: (353 + 6) / 90 stays below 4, while (354 + 6) /
// 90 is exactly 4.
test.each([[360, 3, 108], [377, 3, 113], [378, 4, 84], [412, 4, 92]])('%d points hold %d chips of %d', (width, columns, chip) => {
  expect([claimColumns(width), claimChipWidth(width, columns)]).toEqual([columns, chip]);
});
