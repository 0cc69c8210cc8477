/*
 * Walks through a Buzz page as a visitor, as someone sharing it and as its crew. Actions are made
 * in the browser, and where the screen alone would not prove that something was stored, the server
 * is asked afterwards. Pictures are judged by their real pixel sizes, read with sharp.
 */
import sharp from 'sharp';
import { fingerOn } from './support/finger';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('a page is found, turned and scrolled with a finger, followed, judged and roasted', async () => {
  const page = await town.visit({ as: 'zoya', open: '/search', reducedMotion: 'no-preference' });
  await page.getByRole('textbox').fill('room 214');
  await page.getByLabel(/^Room 214, Series/).click();
  const chosen = (name: string) => page.getByRole('tab', { name, exact: true, selected: true });
  await chosen('For You').waitFor();

  await page.getByLabel(/^Must watch/).last().click();
  await page.getByLabel(/^Must watch.*your pick/).waitFor();

  const finger = await fingerOn(page);
  // From the hero, then from the list below it.
  for (const from of [250, 560]) {
    // Each drag moves 230 pixels up, from 250 to 20 and from 560 to 330, so scrolling has to work
    // wherever the finger lands.
    await finger.drag([180, from], [180, from - 230]);
    await finger.lift();
  }
  await tap(page, 'Follow Room 214');
  await page.getByLabel('Following Room 214. Tap to unfollow').first().waitFor();
  // 270 pixels to the left and only 4 down: sideways enough to turn the page to the next tab
  // instead of scrolling it.
  await finger.drag([330, 400], [60, 404]);
  await finger.lift();
  await chosen('Polls').waitFor();

  await page.getByRole('tab', { name: 'For You' }).click();
  await tap(page, 'Hot take');
  await page.getByLabel('Your post').fill('The cooler has tenure');
  await page.getByRole('button', { name: /^(Roast it|Post)/ }).click();
  await page.getByText('The cooler has tenure').first().waitFor();
  // The labels on screen could change before anything is saved, so the follow and the reaction are
  // read back from the server.
  const { me } = await town.server.ask('zoya', 'GET', '/v1/buzz/e/room-214');
  expect(me).toMatchObject({ following: true, reaction: 'must_watch' });
});

test('a page goes out as a picture of its card', async () => {
  const page = await town.visit({ as: 'zoya', open: '/buzz/room-214' });
  await page.getByLabel('Share Room 214').click();
  // The wait is created before the click and awaited after it, otherwise a quick download could be
  // missed.
  const saving = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Save image' }).click();
  const { width, height } = await sharp(await (await saving).path()).metadata();
  expect([width, height]).toEqual([1080, 1350]);
});

test('the crew of a page changes its cover and its crest; nobody else may', async () => {
  const photo = (width: number, height: number, background: string) =>
    sharp({ create: { width, height, channels: 3, background } }).jpeg().toBuffer().then((buffer) => ({ name: 'a.jpg', mimeType: 'image/jpeg', buffer }));
  const page = await town.visit({ as: 'zoya', open: '/buzz/sahyadri-college' });
  const choose = async (file: Awaited<ReturnType<typeof photo>>) => {
    const choosing = page.waitForEvent('filechooser');
    await page.getByText('Choose from gallery').click();
    await (await choosing).setFiles(file);
  };

  await page.getByLabel('Change crest').click();
  await choose(await photo(900, 700, '#2f7df6'));
  await tap(page, 'Done');
  await page.getByText('Picture updated').waitFor();

  await tap(page, 'More for Sahyadri College');
  await page.getByText('Change campus').click();
  // At 300 by 200 this photo is refused only after Done, so the message is awaited there and the
  // editor is then left with Cancel.
  await choose(await photo(300, 200, '#ffc21a'));
  await tap(page, 'Done');
  await page.getByText('That photo is too small for this. Pick a sharper one.').waitFor();
  await tap(page, 'Cancel');

  const { entity } = await town.server.ask('arjun', 'GET', '/v1/buzz/e/sahyadri-college');
  // The crest came from a 900 by 700 photo and is served 640 pixels wide; the refused cover plays
  // no part in this check.
  expect((await sharp(await (await fetch(entity.dp_url)).arrayBuffer()).metadata()).width).toBe(640);
  expect(await town.server.ask('arjun', 'DELETE', '/v1/buzz/e/sahyadri-college/images/dp')).toMatchObject({ status: 403 });
});
