/*
 * Has two users rate the same film and compares the average and the count that each is shown.
 * Counts are measured against the number found at the start, so the test doesn't depend on how
 * many ratings the film already has. Only the first review has words, and these are the spoiler
 * the second user has to uncover.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const FILM = 'Gravity Garu';
const stars = (page: Page) => page.getByLabel(/^Rated .* out of 5 from \d+ ratings$/).getAttribute('aria-label');

async function rate(page: Page, star: number, text = ''): Promise<void> {
  await page.getByLabel(`Rate ${FILM}`).click();
  const row = page.getByLabel('Star rating');
  const { width, height } = (await row.boundingBox())!;
  // Aims at the middle of a star, taking the row as five equal parts: star 5 is hit at 0.9 of the
  // width, star 1 at 0.1.
  await row.click({ position: { x: ((star - 0.5) * width) / 5, y: height / 2 } });
  await page.getByLabel('Your take, no spoilers unless flagged').fill(text);
  // A rating without words has nothing to cover, so the switch is left alone.
  if (text) await page.getByRole('switch', { name: 'Contains spoilers' }).click();
  await tap(page, 'Post review');
  await page.getByText('Review posted').waitFor();
}

test('two people review a film: the stars are the same for both, and a spoiler stays covered', async () => {
  const visit = (as: string) => town.visit({ as, open: '/buzz/gravity-garu' });
  const zoya = await visit('zoya');
  // The count comes out of the spoken label: "from 12 ratings" gives 12.
  const counted = async (page: Page) => Number(/(\d+) ratings/.exec((await stars(page))!)![1]);
  const before = await counted(zoya);
  await rate(zoya, 5, 'He never lands');
  await zoya.getByLabel(new RegExp(`from ${before + 1} ratings$`)).waitFor();

  const kabir = await visit('kabir');
  await rate(kabir, 1);
  await kabir.getByLabel(new RegExp(`from ${before + 2} ratings$`)).waitFor();
  await zoya.reload();
  await zoya.getByLabel(new RegExp(`from ${before + 2} ratings$`)).waitFor();
  expect(await stars(zoya)).toBe(await stars(kabir));

  // The wheel scrolls whatever lies under the pointer, so it is put over the page first.
  await kabir.mouse.move(180, 560);
  const newest = kabir.getByLabel('Newest', { exact: true });
  while (!(await newest.isVisible())) {
    await kabir.mouse.wheel(0, 300);
    await kabir.waitForTimeout(50);
  }
  await newest.click();
  await kabir.getByLabel('Contains spoilers. Tap to show').first().click();
  await kabir.getByText('He never lands').waitFor();
});
