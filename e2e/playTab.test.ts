/*
 * Goes through the game categories one by one, opens each tile not seen before, and comes back to
 * the list. A game passes when its own buttons are up and its text has none of the phrases of a
 * dead end. Labels already opened are kept in a set across categories, and failures are gathered
 * to be compared at the end.
 */
import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();

/** Games on show, apart from those on tabs and screens that wait behind. */
const tiles = (page: Page) => page.locator('[role="button"]:not([inert] *)', { hasText: 'Play now' });
/** The game's own buttons are there, and the tiles are out of reach. */
function isOpen(): boolean {
  const buttons = [...document.querySelectorAll('[role="button"], button')].filter((each) => !each.closest('[inert]') && each.checkVisibility());
  return buttons.length > 0 && !buttons.some(({ textContent }) => textContent.includes('Play now'));
}
const DEAD_END = /not found|coming soon|no longer available|went wrong/i;

test('every game that has a tile opens', async () => {
  // High enough for a list to draw all its rows.
  const page = await town.visit({ as: 'zoya', open: '/play', viewport: { width: 412, height: 9000 } });
  const categories = page.getByLabel('Game categories').getByRole('button');
  await categories.first().waitFor();
  const opened = new Set<string>();
  const dead: string[] = [];
  for (let chip = 0; chip < (await categories.count()); chip++) {
    // Such a chip leads away from the list instead of filtering it.
    if ((await categories.nth(chip).getAttribute('aria-label'))!.endsWith('opens a new screen')) continue;
    await categories.nth(chip).click();
    await page.waitForTimeout(300);
    // The labels are read out as plain text first, because each game opened leaves the list, and
    // its tiles are looked up anew afterwards.
    for (const label of await tiles(page).evaluateAll((found) => found.map((tile) => tile.getAttribute('aria-label')!))) {
      if (opened.has(label)) continue;
      opened.add(label);
      await page.getByLabel(label, { exact: true }).and(tiles(page)).last().click();
      await page.waitForURL(({ pathname }) => pathname !== '/play');
      await page.waitForFunction(isOpen);
      const words = await page.locator('body').innerText();
      // Noted rather than thrown, so that one run names all the dead games it meets.
      if (DEAD_END.test(words)) dead.push(`${label} → ${page.url()}`);
      await page.goBack();
      await page.waitForURL('**/play*');
    }
  }
  // Without this, a list that showed no tiles would pass.
  expect(opened.size).toBeGreaterThan(0);
  expect(dead).toEqual([]);
}, 300_000);
