/*
 * Plays a match between two strangers over two days, up to the moment both names are shown. The
 * first roast is sent, the clock moves on a day, and only then does the other one open the app and
 * roast back. Each then writes one message, and the names have to stay hidden until the second of
 * these. In the end both pages reach a direct chat.
 */
import type { Page } from 'playwright-core';
import { pressBack, tap, type, wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

/** Opens the only match of the day and roasts the first line on their card. */
async function roast(page: Page, comment: string): Promise<void> {
  await page.getByLabel(/^Number 1\. Mystery match/).click();
  await page.getByLabel(/^Roast this: /).first().click();
  await type(page, 'Comment', comment);
  await tap(page, 'Send roast');
}

test('two strangers roast each other, one the day after, and see who they are at the same moment', async () => {
  // The only two of their age in town.
  for (const who of ['zoya', 'samar']) await town.server.ask(who, 'PATCH', '/v1/me', { birthDate: `${new Date().getFullYear() - 15}-01-01` });
  const zoya = await town.visit({ as: 'zoya', open: '/radar' });
  await roast(zoya, 'Objection. Also, why?');
  await wordsOn(zoya, 'Roast sent. They only see a Mystery Roaster.').waitFor();

  await fetch(`${town.server.url}/control`, { method: 'POST', body: JSON.stringify({ days: 1 }) });
  const samar = await town.visit({ as: 'samar', open: '/radar' });
  await samar.getByLabel(/^Roasts\b/).click();
  await wordsOn(samar, 'Objection. Also, why?').waitFor();
  await tap(samar, 'Back');
  await roast(samar, 'Your card needs a lawyer.');
  await samar.waitForURL(/\/roast-thread\//);
  await type(samar, 'Message', 'The defence rests.');
  await tap(samar, 'Send');

  await pressBack(zoya);
  await zoya.getByLabel(/^Roasts\b/).click();
  await zoya.getByLabel(/^Roast thread with .*Your turn$/).click();
  await wordsOn(zoya, 'The defence rests.').waitFor();
  // Looked at while both have the thread open and before the last message, since that one brings
  // the reveal.
  for (const [page, hidden] of [[zoya, 'samar'], [samar, 'zoya']] as const) expect(await wordsOn(page, `@${hidden}`).count()).toBe(0);
  await type(zoya, 'Message', 'The court is asleep.');
  await tap(zoya, 'Send');
  // Both pages are awaited together, and neither is reloaded: the reveal has to reach them on its
  // own.
  await Promise.all(
    ([[zoya, '@samar'], [samar, '@zoya']] as const).map(async ([page, name]) => {
      await page.getByText('Revealed! You roasted each other.', { exact: true }).waitFor();
      await wordsOn(page, name).waitFor();
    }),
  );

  await tap(zoya, 'Say hi');
  await tap(samar, 'Add back');
  // One says hi and the other adds back; the chat has to open for both.
  await Promise.all([zoya, samar].map((page) => page.waitForURL(/\/dm\//)));
});
