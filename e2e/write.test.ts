/*
 * Takes one post through two failures, an upload that is cut and a request whose answer is lost,
 * and then asks the server how many posts came of it.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { newTown } from './support/town';

const town = newTown();

async function addPhoto(page: Page): Promise<void> {
  const buffer = await sharp({ create: { width: 900, height: 600, channels: 3, background: '#ffc21a' } }).jpeg().toBuffer();
  // Waited for before the click, since an event that comes before anybody listens is gone.
  const choosing = page.waitForEvent('filechooser');
  await page.getByLabel('Add photos or a video').click();
  await (await choosing).setFiles({ name: 'chai.jpg', mimeType: 'image/jpeg', buffer });
}

test('a post outlives a broken upload and a lost answer, and is there once', async () => {
  const page = await town.visit({ as: 'zoya', open: '/compose' });
  const words = page.getByLabel('Your post');
  await words.fill('Chai first');
  await town.weather({ path: '/v1/media/post', cut: true });
  await addPhoto(page);
  const retry = page.getByRole('button', { name: /Try photo 1 again/ });
  await retry.waitFor();
  await town.weather();
  await retry.click();
  await page.getByLabel('Uploading photo 1').waitFor({ state: 'detached' });

  await town.weather({ path: '/v1/posts', method: 'POST', lost: true });
  const send = page.getByRole('button', { name: 'Roast it' });
  await send.click();
  await page.getByText('You look offline').waitFor();
  // The second click sends what the form still holds, so the words must have outlived the failure.
  expect(await words.inputValue()).toBe('Chai first');
  await town.weather();
  await send.click();
  await page.getByText('Posted!').waitFor();

  // Asked as somebody else, so what counts is what the feed shows to others.
  const { posts } = await town.server.ask('kabir', 'GET', '/v1/feed?');
  const mine = posts.filter((post: { content: string }) => post.content === 'Chai first');
  // Two sends, one post: the repeat must not add a second.
  expect(mine).toHaveLength(1);
  expect(mine[0].media).toEqual([expect.objectContaining({ width: 900, height: 600, thumb: expect.any(String), th: expect.any(String) })]);
});
