/*
 * Checks the app as assistive technology meets it. The first test opens the main screens in turn,
 * reads the browser's accessibility tree and fails on a control without a name. The second follows
 * the keyboard focus into the menu and back to the button that opened it.
 */
import type { Page } from 'playwright-core';
import { pressBack } from './support/hands';
import { newTown } from './support/town';

const town = newTown();
const CONTROLS = new Set(['button', 'checkbox', 'combobox', 'link', 'radio', 'searchbox', 'slider', 'switch', 'tab', 'textbox']);

/** What a screen reader finds to use on the page, by role and name. */
async function controls(page: Page): Promise<string[]> {
  // The full tree comes over Chromium's debugging protocol, so this needs a Chromium browser.
  const session = await page.context().newCDPSession(page);
  const { nodes } = await session.send('Accessibility.getFullAXTree');
  await session.detach();
  return nodes
    .filter(({ ignored, role }) => !ignored && CONTROLS.has(role?.value))
    .map(({ role, name }) => `${role?.value} "${String(name?.value ?? '').trim()}"`);
}

test('every control of the main screens has a name', async () => {
  const guest = await town.visit({ open: '/sign-in' });
  const zoya = await town.visit({ as: 'zoya' });
  // Each row has a label that shows the screen has loaded; without that wait the tree could be
  // read too early.
  const screens: [Page, string, string][] = [
    [guest, '/sign-in', 'Show password'],
    [zoya, '/', 'More about'],
    [zoya, '/post/1', 'Post reply'],
    [zoya, '/compose', 'Your post'],
    [zoya, '/search', 'Search'],
    [zoya, '/requests', 'Accept @'],
    [zoya, '/profile', 'Edit interests'],
    [zoya, '/u/kabir', 'More about'],
    [zoya, '/settings', 'Search settings'],
    [zoya, '/settings/profile', 'Username'],
  ];
  for (const [page, path, sign] of screens) {
    const address = new URL(path, page.url());
    // Resolving a path against the current address drops its query, so the server's port has to be
    // put back.
    address.searchParams.set('server', String(town.server.port));
    await page.goto(address.href, { waitUntil: 'commit' });
    await page.getByLabel(sign).locator('visible=true').first().waitFor();
    const found = await controls(page);
    // More than two controls guards against passing on an almost empty screen. The path is
    // compared too, so that a failure names its screen.
    expect([path, found.length > 2]).toEqual([path, true]);
    // A nameless button reads as: button "". Its entry would then stand beside the path in the
    // failure.
    expect([path, ...found.filter((control) => control.endsWith(' ""'))]).toEqual([path]);
  }
});

test('an open menu holds the focus, hides what it covers, and gives the focus back', async () => {
  const page = await town.visit({ as: 'zoya' });
  const opener = page.getByRole('button', { name: 'Open menu' });
  const focused = (name: string) => page.locator(`[aria-label="${name}"]:focus`).waitFor();
  await opener.click();
  await focused('Menu');
  // Roles are looked up among what is exposed to assistive technology, so a button that is merely
  // hidden from it counts as detached.
  await opener.waitFor({ state: 'detached' });
  await pressBack(page);
  await focused('Open menu');
});
