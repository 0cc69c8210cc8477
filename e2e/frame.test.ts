/*
 * Tests what surrounds the screens: the tabs and their fade, the menu, the way back, changing
 * accounts, and a profile that fails to load. The tests share a town but open pages of their own.
 * The one about going back is a single chain, in which every press starts from where the one
 * before it ended.
 */
import type { Page } from 'playwright-core';
import { pressBack, signIn, tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();
const POST = 'five minutes away';
/**
 * Several tabs can bear the same name, so hidden ones are left out and the last of the rest is
 * taken.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).locator('visible=true').last();
const chosen = (page: Page, name: string) => page.getByRole('tab', { name, exact: true, selected: true }).last().waitFor();

test('a tapped tab is there at once, and a fade that was cut short ends whole', async () => {
  const page = await town.visit({ as: 'zoya', reducedMotion: 'no-preference' });
  await page.getByText(POST).first().waitFor();
  // Runs as one function inside the page, because the fade could be over before separate calls
  // from the test arrive.
  const opacities = await tab(page, 'You').evaluate(async (you) => {
    // The row is known by an inline width greater than the window. A div without one gives NaN,
    // which is never greater.
    const row = [...document.querySelectorAll<HTMLElement>('div')].find(({ style }) => parseFloat(style.width) > innerWidth)!;
    const opacity = () => Number(row.style.opacity || 1);
    const frame = () => new Promise(requestAnimationFrame);
    (you as HTMLElement).click();
    // The loop ends on the first frame in which the fade has begun, so `seen` holds a value from
    // the middle of it.
    while (opacity() === 1) await frame();
    const seen = [opacity()];
    // The app goes to the back and returns while the row still fades.
    document.dispatchEvent(new Event('visibilitychange'));
    await frame();
    await frame();
    return [...seen, opacity()];
  });
  // The first value proves that the fade was caught under way, the second that it was completed
  // and not left half transparent.
  expect(opacities[0]).toBeLessThan(1);
  expect(opacities[1]).toBe(1);
  await chosen(page, 'You');
  expect(new URL(page.url()).pathname).toBe('/profile');
});

test('back closes the menu, leaves a screen, returns to the first feed and Home, and then asks once more', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  await tab(page, 'Friends').click();
  await chosen(page, 'Friends');
  await page.getByLabel('Open menu').first().click();
  await page.getByRole('link', { name: 'Search', exact: true }).click();
  await page.waitForURL('**/search*');
  await page.goBack();
  await page.getByLabel('Open menu').first().click();
  await page.getByLabel('Close menu').last().waitFor();
  // With the menu open, back only closes it, so Friends is still chosen. The next press leads from
  // Friends to the first feed.
  await pressBack(page);
  await chosen(page, 'Friends');
  await pressBack(page);
  await chosen(page, 'For you');
  await tab(page, 'You').click();
  await chosen(page, 'You');
  await pressBack(page);
  await chosen(page, 'Home');
  // On Home with the first feed there is nowhere left to go back to, so a notice appears instead.
  await pressBack(page);
  await page.getByText('Press back again to exit').waitFor();
});

test('one signs out and another takes the phone, while a third stays where they are', async () => {
  const [phone, kabir] = [await town.visit({ as: 'zoya' }), await town.visit({ as: 'kabir' })];
  await phone.getByText('@zoya').first().waitFor();
  await phone.getByLabel('Open menu').first().click();
  await tap(phone, 'Sign out');
  await phone.getByText('Sign out?').waitFor();
  // The same words now stand on the button that confirms.
  await tap(phone, 'Sign out');
  await tap(phone, 'I already have an account');
  await signIn(phone, 'meher');
  await phone.getByText('@meher').first().waitFor();
  // The reload makes kabir's page start anew, which shows that signing out on the other page has
  // not ended this session.
  await kabir.reload();
  await kabir.getByText('@kabir').first().waitFor();
});

test('a profile that will not load can be asked for again, or left', async () => {
  const page = await town.visit({ as: 'arjun', open: '/sign-in' });
  await page.getByText('@arjun').first().waitFor();
  const lost = /\/v1\/(me|bootstrap)/;
  await page.route(lost, (route) => route.abort('connectionfailed'));
  // The stored entry goes as well, or the reload could do without the requests that are being cut
  // off.
  await page.evaluate(() => localStorage.removeItem('qz:me:v1'));
  await page.reload();
  await page.getByText('SIGN OUT').waitFor();
  // Requests must get through again before the retry, which would otherwise fail like the first
  // attempt.
  await page.unroute(lost);
  await tap(page, 'TRY AGAIN');
  await page.getByText('@arjun').first().waitFor();
});
