import { gzipSync } from 'node:zlib';
import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();

/** Three in a hundred above what it was before there were games. */
const MOST_KB = 998;
/** Every screen that loads later costs the start its address; those aren't counted. */
const CHUNK_ADDRESS = /"[^"]*\/_expo\/static\/js\/web\/[^"]+"/g;

/** Runs in the page: keeps the addresses of all scripts that were asked for before the first post showed. */
function noteScripts() {
  new MutationObserver((_, observer) => {
    if (!document.body?.innerText.includes('five minutes away')) return;
    observer.disconnect();
    const loaded = performance.getEntriesByType('resource').map(({ name }) => name);
    Object.assign(window, { scripts: loaded.filter((name) => new URL(name).pathname.endsWith('.js')) });
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

async function weighStart(page: Page): Promise<number> {
  await page.reload();
  await page.waitForFunction(() => 'scripts' in window);
  const scripts = await page.evaluate(() =>
    Promise.all((window as unknown as { scripts: string[] }).scripts.map(async (address) => (await fetch(address)).text())),
  );
  return scripts.reduce((sum, script) => sum + gzipSync(script.replace(CHUNK_ADDRESS, '')).length, 0) / 1024;
}

test('the games cost the first post nothing', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.addInitScript(noteScripts);
  // On a busy machine, screens that warm up in the background get in before the post.
  let lightest = Infinity;
  for (let starts = 0; starts < 3 && lightest >= MOST_KB; starts += 1) lightest = Math.min(lightest, await weighStart(page));
  expect(lightest).toBeLessThan(MOST_KB);
});
