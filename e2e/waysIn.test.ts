import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();
const PASSWORD = 'roastme123';

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).locator('visible=true').last().click();
const type = (page: Page, name: string, text: string) => page.getByLabel(name, { exact: true }).locator('visible=true').fill(text);
const signedIn = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('sb-localhost-auth-token') ?? 'null')?.user.email ?? null);
const seesHome = (page: Page) => page.getByText('five minutes away').first().waitFor();

async function newestMail(): Promise<{ to: string; code: string; link: string }> {
  const answer = await fetch(`${town.server.url}/mails.json`);
  return (await answer.json()).mails[0];
}

/** Opens the link of the newest mail as somebody does who taps it. */
async function openMailedLink(page: Page): Promise<void> {
  const { link } = await newestMail();
  await page.goto(link);
}

async function askForLink(page: Page, email: string): Promise<void> {
  await type(page, 'Email address', email);
  await tap(page, 'Email me a sign-in link');
  await page.getByText('Check your email.').waitFor();
}

const WAYS: Record<string, (page: Page) => Promise<void>> = {
  async 'a password'(page) {
    await type(page, 'Email address', ' Zoya@Quipzy.test ');
    await type(page, 'Password', PASSWORD);
    await tap(page, 'Sign in');
  },
  async 'a mailed code'(page) {
    await askForLink(page, 'zoya@quipzy.test');
    await tap(page, 'Enter the code instead');
    await type(page, '6-digit code', (await newestMail()).code);
    await tap(page, 'Sign me in');
  },
  async 'a mailed link'(page) {
    await askForLink(page, 'zoya@quipzy.test');
    await openMailedLink(page);
  },
  async Google(page) {
    const opening = page.context().waitForEvent('page');
    await tap(page, 'Continue with Google');
    const google = await opening;
    await google.getByPlaceholder('Email').fill('zoya@quipzy.test');
    await google.getByRole('button').click();
  },
};

test.each(Object.keys(WAYS))('%s leads into the app', async (way) => {
  const page = await town.visit({ open: '/sign-in?mode=signin' });
  await WAYS[way]!(page);
  await seesHome(page);
  expect(await signedIn(page)).toBe('zoya@quipzy.test');
  expect(new URL(page.url()).pathname).toBe('/');
});

test('a link that somebody opens while signed out opens after they sign in', async () => {
  const page = await town.visit({ open: '/post/1' });
  await tap(page, 'I already have an account');
  await WAYS['a password']!(page);
  await page.waitForURL('**/post/1');
  await page.reload();
  await page.waitForURL('**/post/1*');
});

test('a reset link signs nobody in until the new password is saved', async () => {
  const page = await town.visit({ open: '/forgot' });
  await type(page, 'Email address', 'kabir@quipzy.test');
  await tap(page, 'Send reset link');
  await page.getByText('Check your email.').waitFor();
  await openMailedLink(page);
  await page.getByText('Set a new password.').waitFor();
  expect(await signedIn(page)).toBeNull();

  await type(page, 'New password', 'Brand new 1');
  await type(page, 'Confirm new password', 'Brand new 1');
  await tap(page, 'Save and sign in');
  await seesHome(page);
  expect(await signedIn(page)).toBe('kabir@quipzy.test');
});

test("somebody else's link asks before it takes over, and a used one says so", async () => {
  const guest = await town.visit({ open: '/sign-in?mode=signin' });
  await askForLink(guest, 'meher@quipzy.test');
  const page = await town.visit({ as: 'zoya' });
  await seesHome(page);
  await openMailedLink(page);
  await page.getByText('Switch accounts?').waitFor();
  expect(await signedIn(page)).toBe('zoya@quipzy.test');
  await tap(page, 'Switch account');
  await seesHome(page);
  expect(await signedIn(page)).toBe('meher@quipzy.test');

  await openMailedLink(guest);
  await guest.getByText('Link expired.').waitFor();
});
