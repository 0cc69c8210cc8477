/*
 * Holds a finger on a message and on a reply until a menu opens, then checks that lifting it
 * presses nothing in that menu. `hold` does the gesture for both tests, and what each expects
 * afterwards differs only in how a wrong press would show.
 */
import type { Locator, Page } from 'playwright-core';
import { fingerOn } from './support/finger';
import { newTown } from './support/town';

const town = newTown();

/** Holds until the menu is there, and lets go. */
async function hold(page: Page, held: Locator, menu: string) {
  const { x, y } = (await held.boundingBox())!;
  const finger = await fingerOn(page);
  // Start and end are the same point, five pixels inside the corner, so the finger rests instead
  // of scrolling.
  await finger.drag([x + 5, y + 5], [x + 5, y + 5], 45);
  await page.getByText(menu, { exact: true }).waitFor();
  await page.waitForTimeout(300);
  await finger.lift();
  // Leaves time for a wrong press to take effect, so that the checks that follow would notice it.
  await page.waitForTimeout(500);
}

test('a finger that held the newest message lifts without pressing what has opened under it', async () => {
  const page = await town.visit({ as: 'zoya', open: '/friends' });
  await page.getByLabel(/^@kabir\. /).click();
  const message = page.getByText('To what? “Kettle”?', { exact: true });
  await hold(page, message, 'Delete for me');

  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  // Cancelling closes the menu, and the message must still be there.
  expect(await message.count()).toBe(1);
});

test('nor does one that held a reply report it', async () => {
  const { post } = await town.server.ask('zoya', 'POST', '/v1/posts', { type: 'text', content: 'Chai first.\n'.repeat(9) });
  await town.server.ask('kabir', 'POST', `/v1/posts/${post.id}/comments`, { content: 'Then more chai' });
  const page = await town.visit({ as: 'zoya', open: `/post/${post.id}` });
  await hold(page, page.getByText('Then more chai', { exact: true }), 'Report reply');

  // The entry is still on view, so the menu is open and was not used by the lifting finger.
  expect(await page.getByText('Report reply', { exact: true }).isVisible()).toBe(true);
});
