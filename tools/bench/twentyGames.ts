/*
 * Visits a list of games by links within one page and then reads the heap, so whatever a game
 * leaves behind adds up. The page is loaded once only; another load would throw away what is to be
 * measured.
 */
import type { Page } from 'playwright-core';
import { gameRoute } from '@/games/catalogue/gameRoute';
import { BRAIN_GAME_IDS } from '@/games/catalogue/gameIds';
import { followLink } from '../../e2e/support/hands';
import type { Figure } from './measure';

const GAMES = [
  ...BRAIN_GAME_IDS,
  'xox-ultimate',
  'box-fight',
  'jodi-jodo',
  'queen-me',
  'word-hunt',
  'funny-quiz',
  'biryani-builder',
  'chai-rush',
  'snake-showdown',
  'ludo',
];
/**
 * Takes both kinds of apostrophe. The \b lets "Go" through but not "Google".
 */
const BEGIN = /^(let[’']s |play|start|begin|go\b|drive|fly|take off)/i;
const LEAVE = /^leave/i;
const PLAYED_MS = 4000;

async function follow(page: Page, link: string): Promise<void> {
  await followLink(page, link);
  // A game under way may ask before it lets go. No such button within 1.5 seconds counts as not
  // asked, not as a failure.
  const asked = page.getByRole('button', { name: LEAVE }).click({ timeout: 1500 });
  if (await asked.then(() => true, () => false)) await followLink(page, link); // Leaving leads home first.
}

export async function heapAfterCollection(page: Page): Promise<number> {
  const tools = await page.context().newCDPSession(page);
  // Collects first, so that garbage merely waiting to be cleared doesn't count as held.
  await tools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await tools.send('Runtime.getHeapUsage');
  await tools.detach();
  return usedSize / 2 ** 20;
}

/** Begins one game after another in the same page, as an evening on one phone does. */
export async function twentyGames(page: Page, entry: string): Promise<Figure> {
  await page.goto(entry);
  await page.getByText('five minutes away').first().waitFor();
  for (const game of GAMES) {
    await follow(page, gameRoute(game));
    const begin = page.getByRole('button', { name: BEGIN }).filter({ visible: true }).last();
    await begin.click({ timeout: 10_000 }).catch(() => {}); // Some begin by themselves.
    await page.waitForTimeout(PLAYED_MS);
  }
  // Leaves the last game too, so its open screen is not part of the figure.
  await follow(page, '/');
  await page.waitForTimeout(PLAYED_MS);
  return { name: `heap after ${GAMES.length} games one after another`, value: await heapAfterCollection(page), unit: 'MB', promise: 100 };
}
