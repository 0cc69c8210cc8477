import type { Page } from 'playwright-core';

type Point = readonly [x: number, y: number];

/** A hand on the page's screen; `lift` ends what `drag` began. */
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
    /** Two fingers on either side of a point, so far from it at first and in the end. */
    async pinch([x, y]: Point, from: number, to: number, steps = 12) {
      const both = (apart: number) => [{ x: x - apart, y, id: 1 }, { x: x + apart, y, id: 2 }];
      await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: both(from) });
      for (let i = 1; i <= steps; i += 1) {
        await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: both(from + ((to - from) * i) / steps) });
        await page.waitForTimeout(16);
      }
      await touch('touchEnd');
    },
    lift: () => touch('touchEnd'),
  };
}
