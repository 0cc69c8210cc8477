import type { Page } from 'playwright-core';

type Point = readonly [x: number, y: number];

/** One finger on the page's screen; `lift` ends what `drag` began. */
export async function fingerOn(page: Page) {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: Point) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: at ? [{ x: at[0], y: at[1] }] : [] });
  return {
    async drag([fromX, fromY]: Point, [toX, toY]: Point, steps = 12) {
      await touch('touchStart', [fromX, fromY]);
      for (let i = 1; i <= steps; i += 1) {
        await touch('touchMove', [fromX + ((toX - fromX) * i) / steps, fromY + ((toY - fromY) * i) / steps]);
        await page.waitForTimeout(16);
      }
    },
    lift: () => touch('touchEnd'),
  };
}
