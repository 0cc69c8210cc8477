/*
 * Walks through three account journeys: sign-up by email with a restart halfway through the
 * questions, entry through a Google account, and a deletion that is taken back. The tests share
 * one town, whose server supplies the mailed codes and can be told to fail a request, while each
 * test asks for a page of its own. A step waits for words on the screen, so it checks what the
 * last tap did and also holds back the next one. The order within a test matters, because each
 * screen is reached from the one before.
 */
import type { Page } from 'playwright-core';
import { newestMail, pressBack, signIn, tap, type } from './support/hands';
import { newTown } from './support/town';

const town = newTown();
const step = (page: Page, title: string) => page.getByText(title).first().waitFor();

test('who follows a link makes an account, answers seven questions, also after closing the app on the way, and is there', async () => {
  let page = await town.visit({ open: '/post/1' });
  await tap(page, 'Create your Quipzy account');
  await type(page, 'Email address', 'riya@example.com');
  await type(page, 'Password', 'Spicy samosa 1');
  await tap(page, 'Create account');
  await step(page, 'Confirm your email.');
  await tap(page, 'Enter the code instead');
  await type(page, '6-digit code', (await newestMail(town.server)).code);
  await tap(page, 'Sign me in');

  await step(page, 'Who are you here?');
  await type(page, 'Username', 'riya.roasts');
  await tap(page, "That's me");
  await step(page, 'What cracks you up?');
  // Five cards have to be answered: the first tap leaves 4, the second 3. The app is closed with
  // exactly these two answers given.
  for (const left of [4, 3]) {
    await tap(page, 'So me');
    await step(page, `${left} more and you can go on`);
  }
  // The new page opens in the same context and so finds the storage that the closed one left, as
  // after a restart on a phone. The address must have no query of its own, because one is appended
  // below.
  const context = page.context();
  const address = page.url();
  await page.close();
  page = await context.newPage();
  await page.goto(`${address}?server=${town.server.port}`);
  // The count goes on at 2 and doesn't start over at 4, so both answers outlived the restart.
  // "Nah" counts as an answer just as "So me" does.
  for (const next of ['2 more and you can go on', '1 more and you can go on', 'Continue']) {
    await tap(page, 'Nah');
    await step(page, next);
  }
  await tap(page, 'Continue');

  await page.getByLabel('Roast the 90s').click();
  await tap(page, 'Continue with 1');
  await step(page, 'Pick at least 2');
  await page.getByLabel('Roast cricket fans').click();
  await tap(page, 'Continue with 2');
  await page.getByLabel('Search colleges').fill('cbit');
  await page.getByRole('radio', { name: 'Charminar' }).click();
  await tap(page, 'Continue');
  await page.getByRole('checkbox').first().click();
  await tap(page, 'Follow 1 selected');
  await page.getByLabel('Hindi', { exact: true }).click();
  await tap(page, 'Continue');

  for (const [part, choice] of [['day', '14'], ['month', 'Mar'], ['year', '2004']] as const) {
    const open = page.getByText(choice, { exact: true });
    // count() doesn't wait: a choice already on show is clicked directly, otherwise its picker is
    // opened first.
    if (!(await open.count())) await page.getByLabel(`Pick ${part}`).click();
    await open.last().click();
  }
  await page.getByText('Female', { exact: true }).click();
  await page.getByLabel('City', { exact: true }).pressSequentially('hyd');
  await page.getByText('Hyderabad').first().click();
  // Only the first attempt is refused. The second tap on "Let me in" must succeed with the answers
  // still in place, without any being given again.
  await town.weather({ path: '/v1/me', method: 'PATCH', status: 400, times: 1 });
  await tap(page, 'Let me in');
  await step(page, 'The weather is rough.');
  await tap(page, 'Let me in');
  // The post from the link that was followed at the start is still the destination after all the
  // questions.
  await page.waitForURL('**/post/1*');
  await step(page, 'five minutes away');
  await tap(page, 'Back');
  await step(page, '@riya.roasts');
  await page.getByRole('tab', { name: 'Cricket fans' }).first().waitFor();
});

test('who joins with Google chooses a password first, and may leave instead', async () => {
  const page = await town.visit({ open: '/sign-in?mode=signin' });
  // Listening starts before the tap, or a window that opens quickly would be missed.
  const opening = page.context().waitForEvent('page');
  await tap(page, 'Continue with Google');
  const google = await opening;
  await google.getByPlaceholder('Email').fill('new.riya@example.com');
  await google.getByRole('button').click();

  await step(page, 'No Quipzy account for new.riya@example.com yet.');
  await type(page, 'Password', 'Spicy samosa 1');
  await type(page, 'Confirm password', 'Spicy samosa 1');
  await tap(page, 'Save and continue');
  await step(page, 'Who are you here?');
  await pressBack(page);
  await step(page, 'Finish later?');
  await tap(page, 'Sign out');
  await step(page, 'I already have an account');
});

test('an account that waits for its deletion shows nothing else, until it is taken back', async () => {
  const page = await town.visit({ as: 'dev', open: '/settings/delete-account' });
  await tap(page, 'Email me a code');
  await page.getByLabel('Code from the email').waitFor();
  await type(page, 'Code from the email', (await newestMail(town.server)).code);
  await tap(page, 'Verify code');
  await type(page, 'Type DELETE to confirm', 'DELETE');
  await tap(page, 'Delete my account');
  await tap(page, 'Delete account');

  await tap(page, 'I already have an account');
  await signIn(page, 'dev');
  await step(page, 'Your account is scheduled for deletion');
  // count() looks only once, so the wait above has to come first; on a page still empty, zero tabs
  // would prove nothing.
  expect(await page.getByRole('tab').count()).toBe(0);
  await tap(page, 'Cancel deletion');
  await step(page, '@dev');
});
