/*
 * Takes people into the app by password, mailed code, mailed link and Google, and checks each time
 * whose session the browser holds. Further tests cover links opened while signed out, password
 * resets, and links meant for another account. Mails are read from the test server, newest first,
 * so each one has to be asked for before it is read. The tests share that server and its accounts,
 * and their order matters.
 */
import type { Page } from 'playwright-core';
import { newestMail, signIn, tap, type } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

/**
 * Reads the stored session itself, so a test can tell who is signed in whatever the screen says.
 * It gives null when there is none.
 */
const signedIn = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('sb-localhost-auth-token') ?? 'null')?.user.email ?? null);
const seesHome = (page: Page) => page.getByText('five minutes away').first().waitFor();

/** Opens the link of the newest mail as somebody does who taps it. */
async function openMailedLink(page: Page): Promise<void> {
  const { link } = await newestMail(town.server);
  await page.goto(link);
}

async function askForLink(page: Page, email: string): Promise<void> {
  await type(page, 'Email address', email);
  await tap(page, 'Email me a sign-in link');
  // This notice has to show before the mail is read, or the newest mail could be an earlier one.
  await page.getByText('Check your email.').waitFor();
}

const WAYS: Record<string, (page: Page) => Promise<void>> = {
  async 'a password'(page) {
    await type(page, 'Email address', ' Zoya@Quipzy.test ');
    await type(page, 'Password', 'roastme123');
    await tap(page, 'Sign in');
  },
  async 'a mailed code'(page) {
    await askForLink(page, 'zoya@quipzy.test');
    await tap(page, 'Enter the code instead');
    await type(page, '6-digit code', (await newestMail(town.server)).code);
    await tap(page, 'Sign me in');
  },
  async 'a mailed link'(page) {
    await askForLink(page, 'zoya@quipzy.test');
    await openMailedLink(page);
  },
  async Google(page) {
    // Google's page opens in a window of its own, so the wait for it starts before the tap.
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

test('a link that somebody opens while signed out opens once after they sign in, also after a sign-out', async () => {
  const page = await town.visit({ open: '/post/1' });
  await tap(page, 'I already have an account');
  await signIn(page, 'zoya');
  await page.waitForURL('**/post/1*');
  // Home must now stay home: the link that was kept for after the sign-in has been used up.
  await page.goto(new URL('/', page.url()).href);
  await seesHome(page);
  await page.getByLabel('Open menu').first().click();
  await tap(page, 'Sign out');
  // The question has a button of the same name, and tap takes the last visible one. Without this
  // wait the second tap could hit the first button again.
  await page.getByText('Sign out?').waitFor();
  await tap(page, 'Sign out');
  await page.getByText('I already have an account').waitFor();

  // A second link and another account show that keeping a link still works after a sign-out.
  await page.goto(new URL('/post/2', page.url()).href);
  await tap(page, 'I already have an account');
  await signIn(page, 'kabir');
  await page.waitForURL('**/post/2*');
});

test('a reset link signs nobody in until the new password is saved', async () => {
  const page = await town.visit({ open: '/forgot' });
  await type(page, 'Email address', 'kabir@quipzy.test');
  await tap(page, 'Send reset link');
  await page.getByText('Check your email.').waitFor();
  await openMailedLink(page);
  await page.getByText('Set a new password.').waitFor();
  // The mailed link alone must not leave a session behind; it comes only with the saved password.
  expect(await signedIn(page)).toBeNull();

  // This changes kabir's password on the shared server, so a test that signs him in with the old
  // one has to run earlier, as the one above does.
  await type(page, 'New password', 'Brand new 1');
  await type(page, 'Confirm new password', 'Brand new 1');
  await tap(page, 'Save and sign in');
  await seesHome(page);
  expect(await signedIn(page)).toBe('kabir@quipzy.test');
});

test("somebody else's link asks before it takes over, and a used one says so", async () => {
  const guest = await town.visit({ open: '/sign-in?mode=signin' });
  // The guest asks for meher's link, but it is opened first on zoya's phone, where a session
  // exists already.
  await askForLink(guest, 'meher@quipzy.test');
  const page = await town.visit({ as: 'zoya' });
  await seesHome(page);
  await openMailedLink(page);
  await page.getByText('Switch accounts?').waitFor();
  // While the question is open, zoya's session must be untouched.
  expect(await signedIn(page)).toBe('zoya@quipzy.test');
  await tap(page, 'Switch account');
  await seesHome(page);
  expect(await signedIn(page)).toBe('meher@quipzy.test');

  // No other mail was asked for meanwhile, so this is the same link, used up by the switch.
  await openMailedLink(guest);
  await guest.getByText('Link expired.').waitFor();
});
