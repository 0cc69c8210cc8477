/*
 * Checks the feed without a renderer: which strikes are queued, and the curves for press, flash
 * and glow at chosen times.
 */
import { comboGlow, deckState, deckStrike, makeDeckFeed, missFlash, popDeckEv, pressDepth } from './deckFeed';

test('the deck hears of the newest strikes, a finished line twice', () => {
  const feed = makeDeckFeed();
  const untouched = structuredClone(feed);
  deckStrike(feed, '5', 'hit', 1);
  deckStrike(feed, 'a', 'ignored', 1);
  expect(feed).toEqual(untouched);
  for (let t = 1; t <= 16; t++) deckStrike(feed, 'a', 'hit', t);
  // Eighteen events for a ring of 16: sixteen hits, then a hit and a line for the space. The two
  // oldest drop out, so the first one heard is from t 3, with A at index 10.
  deckStrike(feed, ' ', 'line', 17);
  const heard: string[] = [];
  const out = [0, 0, 0];
  while (popDeckEv(feed, out)) heard.push(out.join());
  expect([heard.length, heard[0], ...heard.slice(-2)]).toEqual([16, '1,10,3', '1,26,17', '3,26,17']);
});

test('keys sink and bounce, and the combo glows', () => {
  expect([20, 40, 601].map((t) => pressDepth(t, false))).toEqual([0.5, 1, 0]);
  expect(pressDepth(80, false)).toBeCloseTo(0.28, 2);
  expect([pressDepth(40, true), missFlash(110), missFlash(220)]).toEqual([0, 0.5, 0]);
  const feed = makeDeckFeed();
  deckState(feed, 'A', 2, 1000);
  expect(comboGlow(feed, 1100)).toBeCloseTo(1 / 3 + 0.375);
  expect(comboGlow(feed, 1500)).toBeCloseTo(1 / 3);
});
