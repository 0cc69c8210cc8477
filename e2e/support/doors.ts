import type { Page, Request } from 'playwright-core';
import { followLink } from './hands';

const DEAD_END = /not found|coming soon|no longer|not here any more|something went wrong|glitched|couldn.t load|where are we\?|in your version/i;

/** Something is on show that wasn't there before, and can be used. */
const isOpen = () =>
  [...document.querySelectorAll('[role="button"], [role="link"], button, input')].some((each) => !each.closest('[inert], [data-before]') && each.checkVisibility());

/** Goes through doors of one page and keeps what is wrong behind them. */
export function visitor(page: Page) {
  const faults: string[] = [];
  const asked = new Set<Request>();
  let door = '';
  page.on('request', (request) => new URL(request.url()).pathname.startsWith('/v1/') && asked.add(request));
  page.on('requestfinished', (request) => asked.delete(request));
  page.on('requestfailed', (request) => asked.delete(request));
  page.on('pageerror', ({ message }) => faults.push(`${door}: ${message}`));

  async function follow(link: string): Promise<void> {
    door = link;
    const from = page.url();
    await page.evaluate((to) => {
      // The same screen may stay and show something else.
      const goes = new URL(to, location.href).pathname !== location.pathname;
      if (goes) for (const each of document.querySelectorAll('[role="button"], [role="link"], button, input')) each.setAttribute('data-before', '');
    }, link);
    await followLink(page, link);
    await page.waitForFunction(isOpen).catch(() => faults.push(`${link}: nothing to go on with`));
    // Until the server has said what it knows of it; some of its answers wait for news.
    for (let [calm, left] = [0, 60]; calm < 3 && left > 0; left -= 1) {
      calm = asked.size > 0 ? 0 : calm + 1;
      await page.waitForTimeout(50);
    }
    const words = await page.evaluate(() =>
      [...document.querySelectorAll('[dir="auto"]')].flatMap((each) => (each.closest('[inert]') || !each.checkVisibility() ? [] : each.textContent)).join('\n'),
    );
    const dead = DEAD_END.exec(words);
    if (dead) faults.push(`${link}: ${dead[0]}`);
    if (page.url() === from) faults.push(`${link} leads nowhere`);
  }
  return { faults, follow };
}
