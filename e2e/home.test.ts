/*
 * Drives the feed with a simulated finger and measures where things are while it is still down and
 * after it lifts. Two tests ask for motion, because they check that the screen follows the finger
 * and does not merely switch at the end. The third reads on until older posts are requested and
 * then returns to the top by the tab.
 */
import type { Page } from 'playwright-core';
import { fingerOn } from './support/finger';
import { wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const chosen = (page: Page) => page.getByRole('tab', { selected: true }).first().innerText();
/**
 * Gives the left edge of the words in pixels, which changes as a feed is pulled sideways.
 */
const leftOf = async (page: Page, words: string) => (await page.getByText(words).first().boundingBox())!.x;

test('a feed follows the finger to the next one, and on the first the drawer does', async () => {
  const page = await town.visit({ as: 'zoya', reducedMotion: 'no-preference' });
  const finger = await fingerOn(page);
  await wordsOn(page, 'five minutes away').waitFor();
  const atRest = await leftOf(page, 'five minutes away');
  // Past the shelves, which are turned with a finger too.
  const topOf = async () => (await page.getByText('five minutes away').first().boundingBox())!.y;
  // Scrolls until the post starts at 360 or higher, so that the sideways drags at a height of 400
  // do not begin above it.
  while ((await topOf()) > 360) {
    await finger.drag([180, 450], [180, 200]);
    await finger.lift();
    await page.waitForTimeout(400);
  }

  // The finger goes 200 pixels to the left and stays down. The words must have come along by more
  // than 150, while the chosen tab changes only after the lift.
  await finger.drag([330, 400], [130, 404]);
  expect(atRest - (await leftOf(page, 'five minutes away'))).toBeGreaterThan(150);
  expect(await chosen(page)).toBe('For you');
  await finger.lift();
  await page.getByRole('tab', { name: 'Friends', selected: true }).first().waitFor();

  await finger.drag([60, 400], [300, 404]);
  await finger.lift();
  await page.getByRole('tab', { name: 'For you', selected: true }).first().waitFor();
  await page.waitForTimeout(400);
  // The same move that led from Friends to the first feed now opens the drawer, as there is no
  // feed before this one.
  await finger.drag([60, 400], [300, 404]);
  await finger.lift();
  await page.getByText('View profile').waitFor();
});

test('the menu follows a finger from the edge of the screen until it is open', async () => {
  const page = await town.visit({ as: 'zoya', reducedMotion: 'no-preference' });
  const finger = await fingerOn(page);
  await wordsOn(page, 'five minutes away').waitFor();
  // Hidden elements are included so that the panel can be measured whatever its state.
  const menu = page.getByRole('dialog', { name: 'Menu', includeHidden: true });
  const shown = () => menu.evaluate((panel) => panel.getBoundingClientRect().right);

  // Starts 8 pixels from the edge and moves 212. The panel must show more than 170 under the
  // finger, and more than 300 once it has been let go.
  await finger.drag([8, 400], [220, 404]);
  expect(await shown()).toBeGreaterThan(170);
  await finger.lift();
  await page.waitForTimeout(400);
  expect(await shown()).toBeGreaterThan(300);
});

test('reading on loads the next posts ahead, and a tap on the tab leads back to the top', async () => {
  const page = await town.visit({ as: 'zoya' });
  const finger = await fingerOn(page);
  const first = wordsOn(page, 'five minutes away');
  await first.waitFor();
  let asked = 0;
  // Counts requests as they leave, so the loop stops as soon as older posts are asked for, before
  // they have arrived.
  page.on('request', (request) => (asked += Number(/\/feed\?.*before=/.test(request.url()))));
  while (asked === 0) {
    await finger.drag([180, 500], [180, 40], 3);
    await finger.lift();
  }
  // The first post has to be gone from the page, otherwise finding it at the end would not prove
  // the return to the top.
  await first.waitFor({ state: 'detached' });
  // The tab bar comes back with the first move upwards.
  await finger.drag([180, 200], [180, 320], 3);
  await finger.lift();
  await page.getByLabel('Home', { exact: true }).first().click();
  await first.waitFor();
});
