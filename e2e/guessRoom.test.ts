/*
 * Plays a guessing game of five rounds on three pages and then a rematch. On the way one player
 * reloads in the middle of a round and the host leaves, and the remaining two must still reach the
 * end. `answer` copes with either kind of question, so the test need not know what will be asked.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const sees = (page: Page, words: string | RegExp) => page.getByText(words).locator('visible=true').first().waitFor();

/** Whatever this question asks for; an option where there are some. */
async function answer(page: Page, round: number): Promise<void> {
  // Waiting for the round's number first keeps the answer from going to the question before.
  await sees(page, `${round}/5`);
  const field = page.getByLabel(/^(Estimate|Guess)$/);
  const option = page.getByRole('button', { name: /./ }).and(page.locator('[aria-selected]')).first();
  // Either kind may turn up, so both are waited for. The `count` below does not wait, and without
  // this line it could find 0 too early.
  await field.or(option).first().waitFor();
  if (await field.count()) {
    await field.fill('12');
    await tap(page, 'LOCK IN');
  } else await option.click();
}

test('three phones play to the end and once more, though one reloads and the host leaves', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/guess' });
  await tap(zoya, 'HOST A ROOM');
  await zoya.waitForURL(/\/guess\/[A-Z2-9]{6}/);
  const code = new URL(zoya.url()).pathname.split('/').at(-1)!;

  const kabir = await town.visit({ as: 'kabir', open: '/guess' });
  // The code is typed in small letters and must still open the room.
  await kabir.getByLabel('Room code').fill(code.toLowerCase());
  await tap(kabir, 'JOIN');
  const meera = await town.visit({ as: 'meera', open: `/guess/${code}` });
  for (const guest of [kabir, meera]) await tap(guest, "I'm ready");

  await zoya.getByRole('radio', { name: '5', exact: true }).click();
  await tap(zoya, 'START GAME · 3 PLAYERS');
  await Promise.all([zoya, kabir, meera].map((page) => answer(page, 1)));
  await sees(kabir, 'THE ANSWER');

  await Promise.all([zoya, meera].map((page) => answer(page, 2)));
  // kabir reloads while the others have answered, and has to come back to the same second
  // question.
  await kabir.reload();
  await answer(kabir, 2);

  await sees(zoya, '3/5');
  await tap(zoya, 'Leave room');
  // Asking to leave only opens a choice; staying must keep the host in the room.
  await tap(zoya, 'Stay in the room');
  await tap(zoya, 'Leave room');
  await tap(zoya, 'Leave the room');
  for (const round of [3, 4, 5]) await Promise.all([kabir, meera].map((page) => answer(page, round)));

  // With two players left this is a win, a draw or a place such as `2nd of 2`.
  await sees(meera, /^(YOU WIN|DRAW|\d(st|nd|rd|th) of \d)$/);
  await tap(kabir, 'Rematch with the same players');
  await sees(meera, 'kabir wants one');
  // The new game starts once both have asked for it, and the count is back at round 1.
  await tap(meera, 'Rematch with the same players');
  await Promise.all([kabir, meera].map((page) => sees(page, '1/5')));
});
