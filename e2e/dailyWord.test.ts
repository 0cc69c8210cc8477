/*
 * Makes one wrong guess at the daily word, reloads, and then gives the right one, which is why the
 * result reads 2/6. The answer is taken from what the page itself keeps in localStorage. At the
 * end the day must be marked as done and the streak must stand at one day.
 */
import type { Page } from 'playwright-core';
import { shabdDaily } from '@/games/daily/word/shabdDaily';
import { newTown } from './support/town';

const town = newTown();

async function guess(page: Page, word: string): Promise<void> {
  // For C this fits the labels `C` and `C, …`, but not `C right`.
  for (const letter of word) await page.getByLabel(new RegExp(`^${letter}(,|$)`)).last().click();
  await page.getByLabel('ENTER').click();
}

test("a word left half guessed is there again, and once it is found today's flame burns", async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/puzzles/shabd-daily' });
  await zoya.getByText('Let’s go').click();
  await guess(zoya, 'CHAIN');
  await zoya.reload();
  await zoya.getByLabel(/^C (right|wrong|not)/).waitFor();

  const [key, used] = await zoya.evaluate(() => Object.entries(localStorage).find(([name]) => name.startsWith('gc.used.shabd-daily.'))!);
  const { pin } = JSON.parse(used as string) as { pin: { word: string } | null };
  // A pinned word goes first; without one, the last ten characters of the key are what shabdDaily
  // works from.
  await guess(zoya, pin?.word ?? shabdDaily((key as string).slice(-10)).word);
  await zoya.getByRole('heading', { name: 'Got it in 2/6' }).waitFor();
  await zoya.getByText('Back to Today’s 5').click();
  await zoya.getByLabel(/Daily Word.*Done today/).waitFor();
  await zoya.getByText('1-day puzzle streak').waitFor();
});
