/*
 * Sends a reply and an edit through a failing connection and checks that nothing typed is lost.
 * Both posts are written straight through the server, and the pages then work on them by id. Each
 * test first cuts the one request it is about, looks at what the screen kept, and then lets the
 * retry through.
 */
import sharp from 'sharp';
import { newTown } from './support/town';

const town = newTown();

const write = async (content: string) => (await town.server.ask('zoya', 'POST', '/v1/posts', { type: 'text', content })).post.id as string;

test('a reply with a photo and a mention outlives a failing server; so do words typed while it is sent', async () => {
  const id = await write('Chai first');
  const page = await town.visit({ as: 'kabir', open: `/post/${id}` });
  const words = page.getByLabel('Reply text');
  const reply = page.getByLabel('Post reply');

  // A real JPEG is drawn, so that its width of 900 can be found again in the stored comment.
  const buffer = await sharp({ create: { width: 900, height: 600, channels: 3, background: '#ffc21a' } }).jpeg().toBuffer();
  await page.getByLabel('Add photos, 0 of 4').click();
  // The chooser is awaited before the tap that opens it, otherwise the event could be over
  // already.
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('Photo library').click();
  await (await choosing).setFiles({ name: 'chai.jpg', mimeType: 'image/jpeg', buffer });
  await words.click();
  await page.keyboard.type('Proof, @zo');
  await page.getByRole('menuitem', { name: 'Mention @zoya' }).click();
  await page.keyboard.type('ji');

  await town.weather({ path: `/v1/posts/${id}`, method: 'POST', cut: true });
  await reply.click();
  await page.getByText('You look offline').waitFor();
  expect(await words.inputValue()).toBe('Proof, @zoya ji');

  // One answer is held back for a second, which leaves time to type on while the reply is under
  // way.
  await town.weather({ path: `/v1/posts/${id}`, method: 'POST', wait: 1000, times: 1 });
  await reply.click();
  await words.click();
  // The click may land in the middle of the text; End puts the new words behind it.
  await page.keyboard.press('End');
  await page.keyboard.type(' Also');
  await page.getByText('1 reply').waitFor();
  expect(await words.inputValue()).toBe('Also');
  const { comments } = await town.server.ask('zoya', 'GET', `/v1/posts/${id}/comments?`);
  // Exactly one comment is expected, so the attempt that was cut may not have left a second.
  expect(comments).toMatchObject([{ username: 'kabir', content: 'Proof, @zoya ji', media: [{ type: 'image', width: 900 }] }]);
});

test('an edit that fails can be gone on with; everybody sees what the post said before', async () => {
  const id = await write('Frist');
  const page = await town.visit({ as: 'zoya', open: `/post/${id}` });
  await page.getByLabel(/^More about/).first().click();
  await page.getByText('Edit post').click();
  await page.getByLabel('Post text').fill('First');
  await town.weather({ path: `/v1/posts/${id}`, method: 'PATCH', cut: true });
  await page.getByText('Save', { exact: true }).click();
  await page.getByText('Edit again').click();
  await town.weather();
  // The failed text has to be back in the field, not the "Frist" that the server still holds.
  expect(await page.getByLabel('Post text').inputValue()).toBe('First');
  await page.getByText('Save', { exact: true }).click();
  await page.getByLabel('Edited. Show the edit history').first().waitFor();

  const reader = await town.visit({ as: 'kabir', open: `/post/${id}` });
  await reader.getByLabel('Edited. Show the edit history').first().click();
  await reader.getByLabel(/^Original, .* Frist$/).waitFor();
});
