/*
 * Runs the feed on a made-up clock and checks that a snake moves smoothly although its snapshots
 * arrive unevenly.
 */
import { blendAt, headX, makeFeed, pushSnap, stepFeed } from './blend';
import { emptySnap } from './snap';

/** One snake that is 10 units further with each snapshot. */
const moment = (i: number, t: number) => ({ ...emptySnap(), t, dur: 100, n: 1, sx: Float64Array.of(10 * i), sal: Uint8Array.of(1) });

test.each([
  ['steady', [0, 100, 200, 300, 400, 500, 600]],
  ['restless', [0, 130, 190, 310, 360, 540, 600]],
  ['a little too quick', [0, 95, 190, 285, 380, 475, 570]],
])('on a %s line a snake glides', (_, arrivals) => {
  const feed = makeFeed();
  let last = 0;
  let quickest = 0;
  for (let now = 0; now < 760; now += 10) {
    // An arrival between two steps is handed in at the earlier one: 95 comes at 90.
    for (const [i, at] of arrivals.entries()) if (at === now || (at > now && at < now + 10)) feed.next.push(moment(i, now));
    stepFeed(feed, now);
    const x = headX(feed, 0, blendAt(feed, now));
    quickest = Math.max(quickest, x - last);
    expect(x).toBeGreaterThanOrEqual(last);
    last = x;
  }
  expect(last).toBe(60);
  // The steady pace is 1 unit a step; hurrying at 0.8 makes it 1.25.
  expect(quickest).toBeLessThan(1.7);
});

test('while nobody looks only the newest moments wait', () => {
  const feed = makeFeed();
  for (let i = 0; i < 50; i++) pushSnap(feed, moment(i, 100 * i), 100 * i);
  // Each push first moves on, so 48 is shown while 49 waits.
  expect([feed.next.length, headX(feed, 0, 1)]).toEqual([1, 480]);
});
