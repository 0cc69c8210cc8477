/*
 * Checks how a result screen's height is shared out, from a tall phone with room to spare down to
 * one where even the smallest sizes overflow, and the helpers that word a score against the best
 * and shorten a leaderboard. The expected sizes follow from the steps, floors and caps in
 * `resultLayout`, so changing one of those moves these numbers too.
 */
import { bestLine, resultLayout, visibleRanks } from './resultLayout';

test.each([
  [0, 0, { first: false, sub: '', progress: 0 }],
  [5, 0, { first: true, sub: 'First score. Now beat it!' }],
  [160, 150, { newBest: true, sub: 'Old best 150 smashed', progress: 1 }],
  [150, 150, { tie: true, sub: 'Tied your best 150', progress: 1 }],
  [120, 150, { newBest: false, sub: '30 short of your best 150', progress: 0.8 }],
])('score %i against best %i', (score, best, line) => {
  expect(bestLine(score, best)).toMatchObject(line);
});

test('the own row stays on a shortened leaderboard', () => {
  // The own row has rank 9: a limit of 5 puts it in place of rank 5, while a limit of 9 already
  // reaches it and changes nothing.
  const rows = Array.from({ length: 10 }, (_, i) => ({ rank: i + 1, me: i === 8 }));
  expect(visibleRanks(rows, 5).map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 9]);
  expect(visibleRanks(rows, 9).map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
});

test('the result screen fills a tall phone', () => {
  const layout = resultLayout(412, 900, 1, { stats: 2 });
  expect(layout).toMatchObject({
    mascot: 200, num: 103, headline: 28, stat: 28, gap: 10, cardPad: 12, padTop: 24,
    zones: { hero: 470, middle: 216, bottom: 188 },
    total: 900,
  });
  expect(layout.heroFill).toBeCloseTo(70.3, 1);
});

test('it gives way, part by part, on a short one', () => {
  expect(resultLayout(390, 700, 1, { stats: 3, tagline: true, board: 5, share: true })).toMatchObject({
    mascot: 74, num: 42, stat: 16, headline: 15, gap: 4, cardPad: 9, boardRows: 4, tagline: true, compact: false, padTop: 2,
    zones: { hero: 178, middle: 332, bottom: 170 },
    total: 700,
  });
  const smallest = resultLayout(320, 300, 1.5, { stats: 4, tagline: true, board: 6 });
  expect(smallest).toMatchObject({
    mascot: 48, num: 40, stat: 16, headline: 15, gap: 4, cardPad: 9, boardRows: 2, tagline: false, compact: true, padTop: 0, heroFill: 0,
  });
  // Nothing is left to shrink here, so `total` reports the overflow instead of being cut to 300.
  expect(smallest.total).toBeGreaterThan(300);
});
