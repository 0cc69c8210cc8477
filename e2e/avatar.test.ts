/*
 * Proves that the avatar sent to the server is the part of the photo the crop frame showed, and
 * that a second attempt after a failure carries the same bytes. A generated colour chart goes in
 * through the file chooser, is zoomed and moved by a simulated finger, and the frame is
 * photographed before the upload. That screenshot is then compared with the picture in the request
 * body, and this in turn with the one the server hands out.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { fingerOn } from './support/finger';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const [WIDTH, HEIGHT] = [1600, 1200];
/** Every place in it has a colour of its own. */
const chart = () => {
  // Three bytes a pixel, row by row: red grows with x and green with y, so a wrong shift or zoom
  // shows up as a colour difference. The pixel at (800, 600) starts at byte 2882400 and holds 127,
  // 127, 90.
  const pixels = Buffer.alloc(3 * WIDTH * HEIGHT);
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) pixels.set([(255 * x) / WIDTH, (255 * y) / HEIGHT, 90], 3 * (y * WIDTH + x));
  }
  return sharp(pixels, { raw: { width: WIDTH, height: HEIGHT, channels: 3 } }).png().toBuffer();
};

/** How far apart two pictures are, in steps of a colour. */
async function difference(one: Buffer, other: Buffer): Promise<number> {
  // Both pictures shrink to 40 by 40 without alpha, so each gives 4800 bytes and can be compared
  // byte by byte whatever its original size.
  const small = (picture: Buffer) => sharp(picture).resize(40, 40, { fit: 'fill' }).removeAlpha().raw().toBuffer();
  const [a, b] = [await small(one), await small(other)];
  return a.reduce((sum, value, i) => sum + Math.abs(value - b[i]!), 0) / a.length;
}

async function choose(page: Page, photo: Buffer): Promise<void> {
  await page.getByLabel('Change profile photo').click();
  const [files] = await Promise.all([page.waitForEvent('filechooser'), tap(page, 'Choose from gallery')]);
  await files.setFiles({ name: 'me.png', mimeType: 'image/png', buffer: photo });
}

test('the new avatar is what the frame showed; a failed upload outlives its screen and is sent again as it was', async () => {
  const page = await town.visit({ as: 'zoya', open: '/profile' });
  const sent: string[] = [];
  // Must listen before the upload starts, because both attempts are read from this list later.
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().endsWith('/v1/me/avatar')) sent.push(request.postDataJSON().data);
  });
  await choose(page, await chart());

  const frame = page.getByRole('img', { name: 'Move and scale' });
  const { x, y, width } = (await frame.boundingBox())!;
  const finger = await fingerOn(page);
  const middle = [x + width / 2, y + width / 2] as const;
  await finger.pinch(middle, 60, 110);
  for (const to of [[x + 90, y + 200], [x + 150, y + 250]] as const) {
    await finger.drag(middle, to, 4);
    await finger.lift();
  }
  await page.waitForTimeout(600);
  const shown = await frame.screenshot();

  await town.weather({ path: '/v1/me/avatar', wait: 1000, status: 503, times: 1 });
  await tap(page, 'Done');
  await page.getByLabel(/^Uploading photo/).waitFor();
  await page.getByRole('tab', { name: 'Home', exact: true }).click();
  // Longer than the 1000 ms delay set above, so the first upload fails while another tab is open.
  await page.waitForTimeout(1200);
  await page.getByRole('tab', { name: 'You', exact: true }).click();
  await page.getByLabel(/^Upload failed/).click();
  await page.getByText('New DP who dis').waitFor();

  expect(sent).toHaveLength(2);
  expect(sent[1]).toBe(sent[0]);
  const picture = Buffer.from(sent[0]!, 'base64');
  const { format, width: side, height } = await sharp(picture).metadata();
  expect([format, height]).toEqual(['webp', side]);
  // Zoomed in as far as the fingers went: the two quick drags were no double tap.
  expect(side).toBeGreaterThan(600);
  expect(side).toBeLessThan(1080);
  expect(await difference(shown, picture)).toBeLessThan(3);
  const { profile } = await town.server.ask('kabir', 'GET', '/v1/users/zoya');
  expect(await difference(picture, Buffer.from(await (await fetch(profile.avatar_url)).arrayBuffer()))).toBeLessThan(1);
});
