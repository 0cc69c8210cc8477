/*
 * Checks the rules of the cup feed and the moves at times whose results can be worked out by hand.
 * No scene or camera is needed, since both work on plain numbers and arrays.
 */
import { closeFeed, dealFeed, makeCupFeed, markUsed, openFeed } from './cupFeed';
import { dropK, liftPose, shufflePose } from './cupMoves';

test('a deal is the same for its seed, moves every cup and clears the table', () => {
  // The deal retries a limited number of times for an order that moves every cup, so many seeds
  // are tried.
  for (let seed = 0; seed < 200; seed++) {
    const [one, other] = [makeCupFeed(), makeCupFeed()];
    openFeed(one, 2, 5);
    closeFeed(one, 9);
    expect([one.used[2], one.closedCup, one.open]).toEqual([1, 2, -1]);
    dealFeed(one, seed, 10);
    dealFeed(other, seed, 10);
    expect({ from: one.from, used: [...one.used], closed: one.closedCup }).toEqual({ from: other.from, used: [0, 0, 0, 0, 0, 0], closed: -1 });
    expect(new Set(one.from).size).toBe(6);
    expect(one.from.some((from, i) => from === i)).toBe(false);
  }
});

test('only cups on the table are marked', () => {
  const feed = makeCupFeed();
  // 7 and -1 are no cups and must leave no mark.
  markUsed(feed, [1, 7, -1]);
  expect([...feed.used]).toEqual([0, 1, 0, 0, 0, 0]);
});

test('a shuffled cup hops from its old place to its own; in calm mode it is there at once', () => {
  const [x, z] = [new Float64Array([0, 2]), new Float64Array([0, 0])];
  const at = (t: number, calm = false) => shufflePose(1, t, x, z, Int8Array.of(1, 0), calm, { x: 0, lift: 0, z: 0, roll: 0 });
  expect(at(0)).toMatchObject({ x: 0, lift: 0 });
  // Cup 1 starts 0.06 s late, and 0.525 s is half of its 1.05 s. Over a distance of 2 it swings
  // 0.22 * 2 = 0.44 and rises 0.35 + 0.24 = 0.59.
  expect(at(0.06 + 0.525)).toMatchObject({ x: expect.closeTo(1), z: expect.closeTo(0.44), lift: expect.closeTo(0.59) });
  expect(at(1.35)).toMatchObject({ x: 2, lift: expect.closeTo(0) });
  expect(at(0, true)).toEqual({ x: 2, z: 0, lift: 0, roll: 0 });
  expect([liftPose(0.5, false).up, liftPose(0.075, true).up, dropK(0.16, false), dropK(1, true)]).toEqual([1, 0.5, 0.5, 0]);
});
