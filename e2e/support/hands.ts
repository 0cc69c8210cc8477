import type { Page } from 'playwright-core';

/** What people do on a page, by the names that they see there. */

export const tap = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last().click();
export const type = (page: Page, name: string, text: string) =>
  page.getByLabel(name, { exact: true }).locator('visible=true').fill(text);

/** These words where somebody can read them, not on a tab that waits beside the one on show. */
export const wordsOn = (page: Page, words: string) => page.getByText(words).and(page.locator(':not([inert] *)')).first();

/** The post with these words, as the list on show has it. */
export const postWith = (page: Page, words: string) =>
  page.locator('div:not([inert] *)', { hasText: words, has: page.getByLabel(/^Saved? /) }).last();

/** As a link does that is tapped while the app is open. */
export const followLink = (page: Page, link: string) =>
  page.evaluate((to) => {
    history.pushState({ id: `${to} ${performance.now()}` }, '', to);
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }));
  }, link);

/** The phone's back key, which a browser lacks. */
export const pressBack = (page: Page) => page.evaluate(() => void window.dispatchEvent(new Event('hardwareBackPress')));

export async function signIn(page: Page, name: string): Promise<void> {
  await type(page, 'Email address', `${name}@quipzy.test`);
  await type(page, 'Password', 'roastme123');
  await tap(page, 'Sign in');
}

interface Mail {
  to: string;
  code: string;
  link: string;
}

export async function newestMail(server: { url: string }): Promise<Mail> {
  const answer = await fetch(`${server.url}/mails.json`);
  return (await answer.json()).mails[0];
}
