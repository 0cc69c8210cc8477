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
    await finger.drag([180, from], [180, from - 230]);
    await finger.lift();
  }
  await tap(page, 'Follow Room 214');
  await page.getByLabel('Following Room 214. Tap to unfollow').first().waitFor();
  await finger.drag([330, 400], [60, 404]);
  await finger.lift();
  await chosen('Polls').waitFor();

  await page.getByRole('tab', { name: 'For You' }).click();
  await tap(page, 'Hot take');
  await page.getByLabel('Your post').fill('The cooler has tenure');
  await page.getByRole('button', { name: /^(Roast it|Post)/ }).click();
  await page.getByText('The cooler has tenure').first().waitFor();
  const { me } = await town.server.ask('zoya', 'GET', '/v1/buzz/e/room-214');
  expect(me).toEqual({ following: true, reaction: 'must_watch' });
});

test('a page goes out as a picture of its card', async () => {
  const page = await town.visit({ as: 'zoya', open: '/buzz/room-214' });
  await page.getByLabel('Share Room 214').click();
  const saving = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Save image' }).click();
  const { width, height } = await sharp(await (await saving).path()).metadata();
  expect([width, height]).toEqual([1080, 1350]);
});
