/*
 * Builds the web app, serves it beside a test server and measures it in one Chromium context. An
 * init script fills window.seen in each document, and the Node side reads that to learn when the
 * first post showed and which tasks ran long. The order of the starts counts: the first gives the
 * cold figures, the second lets the browser keep its compiled code, and the third gives the warm
 * ones and is then scrolled. The Ludo board and the run of games follow in pages of their own, and
 * every result leaves as a Figure.
 */
import { execFileSync } from 'node:child_process';
import { gzipSync } from 'node:zlib';
import { chromium, type Page, type Response } from 'playwright-core';
import { serveApp } from '../../e2e/support/site';
import { startTown } from '../../server/testing';
import { env, installBrowser, root } from '../house/install.mjs';
import { boardFrames } from './boardFrames';
import type { Figure } from './measure';
import { heapAfterCollection, twentyGames } from './twentyGames';

const FIRST_POST = 'five minutes away';
const POSTS = 300;
const BUILD = 'dist-bench';

/** Runs in the page: notes when the first post shows, and every task that held up the screen. */
function watch(firstPost: string) {
  const seen = { firstPostAt: 0, longTasks: [] as number[] };
  Object.assign(window, { seen });
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) seen.longTasks.push(duration);
  }).observe({ type: 'longtask', buffered: true });
  new MutationObserver((_, observer) => {
    // The observer starts on the bare document, before there is a body, hence the question mark.
    // Every change reads the whole text again until the words turn up, so it disconnects at once
    // and adds no work to the scrolling measured later.
    if (!document.body?.innerText.includes(firstPost)) return;
    observer.disconnect();
    // Taken in the next frame's callback, counted from the start of the navigation. It stays 0
    // until then, which is what open() waits on.
    requestAnimationFrame(() => (seen.firstPostAt = performance.now()));
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

const seen = (page: Page) => page.evaluate(() => (window as any).seen as { firstPostAt: number; longTasks: number[] });

/** Scrolls until the feed has brought as many posts as it ever holds, or brings no more. */
async function scrollThrough(page: Page, posts: () => number): Promise<void> {
  await page.mouse.move(180, 400);
  // Ends at POSTS, or after 40 rounds in a row without a new post: at 60 ms each, some 2.4 seconds
  // of silence. One late answer sets the count back to 0.
  for (let still = 0, last = 0; posts() < POSTS && still < 40; ) {
    await page.mouse.wheel(0, 900);
    await page.waitForTimeout(60);
    still = posts() === last ? still + 1 : 0;
    last = posts();
  }
}

/** The built app on a small phone's screen, as its users meet it. */
export async function appInBrowser(): Promise<Figure[]> {
  // Expo writes EXPO_PUBLIC_ variables into the scripts while it builds, so the switch has to be
  // set here and not when the site is served. A failed build throws before any server has started.
  execFileSync('expo', ['export', '-p', 'web', '--output-dir', BUILD], {
    cwd: root,
    env: { ...env, EXPO_PUBLIC_SERVER_SWITCH: '1' },
    stdio: 'ignore',
  });
  const [town, site] = [await startTown(), await serveApp(BUILD)];
  const context = await chromium.launchPersistentContext('', {
    executablePath: installBrowser(),
    viewport: { width: 360, height: 640 },
    hasTouch: true,
  });
  try {
    const session = JSON.stringify(await town.signIn('zoya'));
    await context.addInitScript((stored) => localStorage.setItem('sb-localhost-auth-token', stored), session);
    await context.addInitScript('globalThis.__name = (named) => named'); // The compiler wraps functions in it.
    // The function travels to the page as text and sees nothing of this module, so the words it
    // looks for go along as an argument.
    await context.addInitScript(watch, FIRST_POST);

    const open = async () => {
      const page = await context.newPage();
      const scripts: Response[] = [];
      let posts = 0;
      page.on('response', async (answer) => {
        const { pathname } = new URL(answer.url());
        if (pathname.endsWith('.js')) scripts.push(answer);
        if (pathname.startsWith('/v1/feed')) posts += (await answer.json()).posts?.length ?? 0;
      });
      await page.goto(`${site.url}/?server=${town.port}`);
      await page.waitForFunction(() => (window as any).seen.firstPostAt > 0);
      // Counts the scripts that have arrived by the first post; later ones are left out. They are
      // zipped here, so the figure doesn't depend on how the site sends them.
      const sizes = await Promise.all([...scripts].map(async (script) => gzipSync(await script.body()).length));
      const scriptsKb = sizes.reduce((sum, size) => sum + size, 0) / 1024;
      return { page, posts: () => posts, scriptsKb, firstPostMs: (await seen(page)).firstPostAt };
    };

    const cold = await open();
    await cold.page.waitForTimeout(1500);
    await cold.page.close();
    // From the second start on a browser keeps compiled code, as the app on a phone has it from the first.
    const second = await open();
    await second.page.waitForTimeout(1500);
    await second.page.close();
    const warm = await open();
    await warm.page.waitForTimeout(1500);
    // Long tasks of the start itself are not the scroll's: with 6 noted here and 9 afterwards, the
    // slice below keeps the last 3.
    const before = (await seen(warm.page)).longTasks.length;
    await scrollThrough(warm.page, warm.posts);
    const tasks = (await seen(warm.page)).longTasks.slice(before);
    const heap = await heapAfterCollection(warm.page);
    await warm.page.close();
    const board = await boardFrames(await context.newPage(), `${site.url}/ludo?bots=1&server=${town.port}`);
    const games = await twentyGames(await context.newPage(), `${site.url}/?server=${town.port}`);
    return [
      { name: 'first post after a warm start', value: warm.firstPostMs, unit: 'ms', promise: 1000 },
      { name: 'first post after a cold start', value: cold.firstPostMs, unit: 'ms' },
      { name: 'scripts before the first post, gzipped', value: cold.scriptsKb, unit: 'KB' },
      { name: 'posts scrolled through', value: warm.posts(), unit: '' },
      { name: 'long tasks meanwhile', value: tasks.length, unit: '' },
      { name: 'the longest of them', value: Math.max(0, ...tasks), unit: 'ms' },
      { name: 'heap after it', value: heap, unit: 'MB', promise: 100 },
      board,
      games,
    ];
  } finally {
    // Runs after a failed step too. The browser goes first, so that no page is still asking when
    // the servers close.
    await context.close();
    site.close();
    await town.close();
  }
}
