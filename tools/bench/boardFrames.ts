import type { Page } from 'playwright-core';
import type { Figure } from './measure';

const WATCHED_MS = 40_000;

/** Runs in the page: the time between frames, while a token walks and while none does. */
function frameTimes(watchedMs: number): Promise<{ walking: number[]; resting: number[] }> {
  const times = { walking: [] as number[], resting: [] as number[] };
  let walks = false;
  const look = () => (walks = document.body.textContent.includes('MOVING'));
  new MutationObserver(look).observe(document.body, { subtree: true, childList: true, characterData: true });
  return new Promise((resolve) => {
    const begun = performance.now();
    let last = begun;
    const frame = (now: number) => {
      times[walks ? 'walking' : 'resting'].push(now - last);
      last = now;
      if (now - begun < watchedMs) requestAnimationFrame(frame);
      else resolve(times);
    };
    requestAnimationFrame(frame);
  });
}

/** All but the slowest twentieth are at least as quick. */
const slow = (times: number[]) => times.toSorted((a, b) => a - b)[Math.floor(0.95 * times.length)] ?? NaN;

/** A table of Ludo with three bots, seen by somebody who has the dice rolled for them. */
export async function boardFrames(page: Page, entry: string): Promise<Figure> {
  await page.addInitScript(() => localStorage.setItem('pref.tabletop', '{"autoRoll":true}'));
  await page.goto(entry);
  await page.getByRole('button', { name: 'Let’s play' }).click();
  await page.getByText('MOVING').first().waitFor({ timeout: 60_000 });
  const { walking, resting } = await page.evaluate(frameTimes, WATCHED_MS);
  return { name: 'frames while a token walks, against those of the resting board', value: (100 * slow(walking)) / slow(resting), unit: '%', promise: 130 };
}
