/*
 * Drives the Buzz tab by touch and then sends a college request. The first test depends on
 * positions: it remembers where the search field rests, scrolls until the header has moved up, and
 * turns the page until the header is back.
 */
import type { Page } from 'playwright-core';
import { fingerOn } from './support/finger';
import { newTown } from './support/town';

const town = newTown();

/**
 * Matches a tab only while it is selected, so waiting for it means waiting for the switch itself.
 */
const segment = (page: Page, name: string) => page.getByRole('tab', { name, exact: true, selected: true });

test('Buzz turns page under a finger, its header gives way, and a topic leads to its shelf', async () => {
  const page = await town.visit({ as: 'zoya', open: '/buzz', reducedMotion: 'no-preference' });
  const finger = await fingerOn(page);
  const search = page.getByLabel('Search people, Buzz, hashtags and posts');
  await page.getByText('ROAST OF THE DAY').waitFor();
  // Rounded, because a position with a fraction would never equal the whole numbers compared
  // below.
  const top = async () => Math.round((await search.boundingBox())!.y);
  const atRest = await top();

  await finger.drag([180, 450], [180, 60]);
  await finger.lift();
  while ((await top()) !== 8) await page.waitForTimeout(50);
  // A page that still rolls takes the first touch for a stop.
  while (!(await segment(page, 'Trending').isVisible())) {
    // Read again on every try, since the list may have rolled on; the finger must start on this
    // row to swipe sideways.
    const { y } = (await page.getByText('Friends roasted').boundingBox())!;
    await finger.drag([330, y], [60, y + 4]);
    await finger.lift();
    await page.waitForTimeout(500);
  }
  while ((await top()) !== atRest) await page.waitForTimeout(50);

  await page.getByRole('tab', { name: 'Topics', exact: true }).click();
  await page.getByLabel('Browse Food').click();
  await segment(page, 'For you').waitFor();
  await page.getByText('CATEGORY HUB').waitFor();
});

test('whoever misses a college asks for it', async () => {
  const page = await town.visit({ as: 'kabir', open: '/buzz' });
  await page.getByLabel('Colleges', { exact: true }).click();
  await page.getByLabel('Search colleges').fill('Greenfield Law College');
  await page.getByText('No college found').waitFor();
  await page.getByLabel("Can't find your college? Request it").click();
  await page.getByLabel('City', { exact: true }).fill('Pune');
  await page.getByLabel('Law', { exact: true }).click();
  await page.getByText('Send request').click();
  await page.getByText('Request sent').waitFor();
  await page.getByText('Pending').waitFor();
  // Only the city was typed, so the state beside it was filled in by the app.
  await page.getByText('Pune, Maharashtra').waitFor();
});
