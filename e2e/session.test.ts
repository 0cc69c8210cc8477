/*
 * Tests what the app does when the server, its sign-in service or its error reporting is out of
 * reach. The network is taken away per page by intercepting requests, so the test itself can still
 * talk to the server in the meantime. The app's local storage is the other half: it has to be
 * filled before the network goes, and is read to see what was kept or cleared. Waiting for the
 * first post comes before any of this, as it shows the page is up.
 */
import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();
const POST = 'five minutes away';

/** The town's server, or a part of it, is out of reach for this phone. */
const lose = (page: Page, path = '') => page.route(`${town.server.url}${path}/**`, (route) => route.abort('connectionfailed'));
const keys = (page: Page) => page.evaluate(() => Object.keys(localStorage));

test('without a network the last feed is there at once, signing out works, and the next user finds nothing of the first', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  // The feed has to be in storage before the connection goes, or the reload would have nothing to
  // show.
  await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.startsWith('lc1:feed:')));
  await lose(page);
  await page.reload();
  await page.getByText(POST).first().waitFor();

  await page.getByLabel('Open menu').first().click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await page.getByText('Sign out?').waitFor();
  const left = Date.now();
  await page.getByRole('button', { name: 'Sign out' }).last().click();
  await page.getByText('I already have an account').waitFor();
  expect(Date.now() - left).toBeLessThan(4000);
  // Neither the saved feed nor the profile nor the session may stay behind for whoever uses the
  // phone next.
  expect((await keys(page)).filter((key) => /^(lc1:|ct1:|qz:me|sb-)/.test(key))).toEqual([]);

  await page.unrouteAll();
  const kabir = JSON.stringify(await town.server.signIn('kabir'));
  // The next user's session is put straight into storage, on the same page, so anything left from
  // the first would turn up now.
  await page.evaluate((session) => localStorage.setItem('sb-localhost-auth-token', session), kabir);
  await page.goto(new URL('/profile', page.url()).href);
  await page.getByText('@kabir').first().waitFor();
  expect(await page.getByText('@zoya').count()).toBe(0);
});

test('when the network is back, so are the newest posts, by themselves', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  await lose(page);
  await page.getByRole('tab', { name: 'Home', exact: true }).click();
  await page.getByText('Offline · showing saved').waitFor();
  // This goes from the test to the server directly, not through the page, and so works while the
  // page is cut off.
  await town.server.ask('kabir', 'POST', '/v1/posts', { type: 'text', content: 'Out of the tunnel' });
  await page.unrouteAll();
  await page.getByText('Out of the tunnel').waitFor();
  await page.getByText('Offline · showing saved').waitFor({ state: 'detached' });
});

test('an authentication service that never answers keeps nobody waiting', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  // Profile and feed both have to be stored, as the restart below must manage without a fresh
  // session.
  await page.waitForFunction(() => localStorage.getItem('qz:me:v1') && Object.keys(localStorage).some((key) => key.startsWith('lc1:feed:')));
  await page.evaluate(() => {
    const session = JSON.parse(localStorage.getItem('sb-localhost-auth-token')!);
    // A time of 1 is one second into 1970, so the session counts as long expired and needs
    // renewing.
    localStorage.setItem('sb-localhost-auth-token', JSON.stringify({ ...session, expires_at: 1 }));
  });
  // A handler that does nothing leaves the request open for good, unlike abort, which would give
  // the app an error to act on.
  await page.route('**/auth/v1/**', () => {});
  await page.reload();
  await page.getByText(POST).first().waitFor();
});

test('errors made offline outlive a restart: ten at most, and they arrive in order', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  await lose(page, '/telemetry');
  let failed = 0;
  const allFailed = new Promise<void>((resolve) => page.on('requestfailed', () => ++failed === 12 && resolve()));
  await page.evaluate(() => {
    for (let i = 1; i <= 12; i++) {
      // Thrown from a timer, each error goes uncaught to the page instead of ending this call; the
      // growing delay keeps them in order.
      setTimeout(() => {
        throw new Error(`Oops ${i}`);
      }, i * 5);
    }
  });
  await allFailed;
  const home = new URL(`/?server=${town.server.port}`, page.url()).href;
  const phone = page.context();
  await page.close();
  // The block was set on the closed page only, so this one can reach the error reporting again,
  // with the same storage.
  const restarted = await phone.newPage();
  await restarted.goto(home);
  await restarted.waitForFunction(() => localStorage.getItem('crash.pending') === '[]');
  const reported = town.server.complaints.splice(0);
  // Twelve were thrown and ten are kept: the oldest two drop out, which leaves "Oops 3" to "Oops
  // 12".
  expect(reported).toEqual(Array.from({ length: 10 }, (_, i) => `The app reports [global] Oops ${i + 3}`));
});
