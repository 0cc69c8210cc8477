/*
 * Checks the street without drawing it: what the feed makes of packed worlds, how items are laid
 * into layers, how the figures stand and where the camera looks. Most tests change a small world,
 * send it through the feed as a pack and look at the numbers that come out. Time is made up and
 * moves 33 ms with each pack, so results do not hang on a real clock.
 */
import { BARRIER, CHAI, type FoodWorld, makeWorld } from '../foodWorld';
import { fillItems } from './fillItems';
import { FX_FOOD, FX_HIT, FX_LAND, H_D, type FoodFeed, ageOf, applySnap, distNow, heightNow, makeFoodFeed, packScene, popEv } from './foodFeed';
import { makePose, makeUnclePose, skaterPose, uncleFor } from './poses';
import { makeParts } from './streetParts';
import { camFor, curveAt } from './streetPath';
import { SPECS } from './streetSpecs';

type Change = (world: FoodWorld) => void;

/** A world with things of one kind at the given distances, and its feed after the first pack. */
function streetWith(obstacles: readonly number[], foods: readonly number[] = []) {
  const world = makeWorld(3, 'normal');
  // Takes over the first slots of the world, so there can be no more things than slots.
  obstacles.forEach((z, i) => Object.assign(world.ob[i]!, { on: true, kind: BARRIER, lane: 2, z }));
  foods.forEach((z, i) => Object.assign(world.fd[i]!, { on: true, kind: CHAI, lane: 0, z }));
  const feed = makeFoodFeed();
  let now = 1000;
  const send = (change: Change = () => {}) => {
    change(world);
    applySnap(feed, packScene(world), (now += 33));
  };
  send();
  return { world, feed, send, now: () => now };
}

function events(feed: FoodFeed): number[][] {
  const [found, event]: [number[][], Float64Array] = [[], new Float64Array(5)];
  // Each event is copied, because popEv writes them all into the same array.
  while (popEv(feed, event)) found.push([...event]);
  return found;
}

test('what happens between two packs is told once', () => {
  const { feed, send } = streetWith([20], [10]);
  // The flags stay set in the packs that follow, yet each may give only one event.
  send((w) => {
    w.ob[0]!.hit = w.fd[0]!.got = true;
    w.vh = 5;
  });
  // An upward speed that drops to 0 counts as a landing, told in the lane where the runner is by
  // then.
  send((w) => {
    w.vh = 0;
    w.px = 2;
  });
  // Nothing has changed here, so this pack must add no event.
  send();
  expect(events(feed)).toEqual([[FX_HIT, 2, 0.4, 20, -1], [FX_FOOD, 0, 0, 10, CHAI], [FX_LAND, 2, 0, 0, -1]]); // prettier-ignore
});

test('a look too late finds the newest events; broken packs change nothing', () => {
  const { feed, send } = streetWith([], Array.from({ length: 30 }, (_, i) => i));
  send((w) => w.fd.forEach((food) => (food.got = food.on)));
  // Of 30 events 24 are kept; the six oldest, at distances 0 to 5, are gone.
  expect(events(feed).map(([, , , z]) => z)).toEqual(Array.from({ length: 24 }, (_, i) => i + 6));
  const seq = feed.seq;
  // A pack cut short and a missing one: neither may move the sequence number or clear a slot.
  applySnap(feed, packScene(makeWorld(1, 'easy')).slice(0, 28), 5000);
  applySnap(feed, null, 5000);
  expect([feed.seq, feed.fd.on.reduce((sum, on) => sum + on, 0)]).toEqual([seq, 30]);
});

test('things leave their slots when they are out of sight', () => {
  const { feed, send } = streetWith([78, 79, 40]);
  // From distance 0, a thing at 78 is in sight and one at 79 is not yet.
  expect(Array.from(feed.ob.on.slice(0, 3))).toEqual([1, 0, 1]);
  send((w) => {
    w.d = 50;
  });
  // From 50, the thing at 79 is only 29 ahead, while the one at 40 lies 10 behind and has lost its
  // slot.
  expect(Array.from(feed.ob.on.slice(0, 3))).toEqual([1, 1, 0]);
});

test('between packs the runner goes on, for a moment, and never into the ground', () => {
  const { feed, send, now } = streetWith([]);
  send((w) => Object.assign(w, { d: 100, v: 20, h: 0.1, vh: -5 }));
  // 40 ms at a speed of 20 add 0.8.
  expect(distNow(feed, ageOf(feed, now() + 40))).toBeCloseTo(100.8);
  // After 300 ms only 2.4 are added, which is 0.12 s of travel: the guess stops there.
  expect(distNow(feed, ageOf(feed, now() + 300))).toBeCloseTo(102.4);
  expect(heightNow(feed, ageOf(feed, now() + 300))).toBe(0);
});

test('a full layer drops the rest; what was struck flies aside and is gone', () => {
  const { feed, send } = streetWith(Array.from({ length: 11 }, (_, i) => 20 + i));
  const parts = makeParts(SPECS.high);
  expect(fillItems(parts, feed, feed.h[H_D]!, 0, false)).toBe(11);
  // The layer has room for ten barriers, though eleven were counted.
  expect(parts.obstacles[BARRIER]!.n).toBe(10);
  // Two stay on, both struck: the one at 0.3 is still flying, the one at 0.6 is gone.
  send((w) => w.ob.forEach((ob, i) => Object.assign(ob, { on: i < 2, z: 5, hit: true, hitT: i ? 0.6 : 0.3, side: 1 })));
  const after = makeParts(SPECS.high);
  fillItems(after, feed, 0, 0, false);
  const { n, mat } = after.obstacles[BARRIER]!;
  // Entries 12 and 13 of a matrix are x and y of its place. Lane 2 is at x = 1, so the barrier has
  // flown 0.6 aside and 0.3 up.
  expect([n, mat[12], mat[13]]).toEqual([1, expect.closeTo(1.6), expect.closeTo(0.3)]);
});

test('a magnet draws near food toward the runner', () => {
  const { feed, send } = streetWith([], [4.5, 9]);
  send((w) => {
    w.magnetT = 3;
  });
  const parts = makeParts(SPECS.high);
  fillItems(parts, feed, 0, 0, true);
  const { mat } = parts.foods[CHAI]!;
  // Lane 0 is at x = -1. The food at 4.5 has come a quarter of the way to the middle, the one at 9
  // has not moved; its matrix starts at 16.
  expect([mat[12], mat[16 + 12]]).toEqual([-0.75, -1]);
});

// The clock is 1.1 in every case, and 1.1 * 12 rounds down to 13, an odd number, so the blink is
// in its hidden half. A rise of 10 would stretch by 0.16 but stops at 0.12.
test.each<[string, Change, object]>([
  ['slides', (w) => (w.slideT = 0.31), { crouch: 1, sy: expect.closeTo(0.82), sx: 1.12 }],
  ['stretches as it rises', (w) => (w.vh = 10), { sy: 1.12 }],
  ['falls when it is over', (w) => Object.assign(w, { phase: 2, overT: 0.25 }), { tip: expect.closeTo(0.975) }],
  ['blinks after a trip', (w) => Object.assign(w, { phase: 1, invuln: 1 }), { visible: false }],
])('the skater %s', (_, change, pose) => {
  const { feed, send } = streetWith([]);
  send(change);
  expect(skaterPose(makePose(), feed.h, 1, 0, 1.1)).toMatchObject(pose);
});

test('the uncle falls back as his patience ends', () => {
  const { feed, send } = streetWith([]);
  expect(uncleFor(makeUnclePose(), feed.h, 0).on).toBe(false);
  send((w) => {
    w.chaseT = w.chaseMax / 2;
  });
  // Half the chase left puts him at 3.7 + 0.5 * 2; at clock 0 the sway is nothing.
  expect(uncleFor(makeUnclePose(), feed.h, 0)).toMatchObject({ on: true, z: 4.7 });
});

test("the camera shows the flat street's own horizon, feet and lanes; the road begins straight", () => {
  const { y, z, pitch } = camFor(640, 218, 557, 101);
  // Half the height of the picture over the tangent of half the angle of view, here 20 degrees.
  const focal = 320 / Math.tan((20 * Math.PI) / 180);
  /** Where a point of the road is on the screen, from its middle. */
  const screen = (x: number, ahead: number) => {
    const [up, back] = [-y, -(z + ahead)];
    const depth = -(back * Math.cos(pitch) + up * Math.sin(pitch));
    return { x: (focal * x) / depth, y: 320 - (focal * (up * Math.cos(pitch) - back * Math.sin(pitch))) / depth };
  };
  expect(screen(1, 0)).toEqual({ x: expect.closeTo(101, 0), y: expect.closeTo(557, 0) });
  // A point this far off stands for the horizon.
  expect(screen(0, 1e7).y).toBeCloseTo(218, 0);
  // Even with both bends at 1, the road has not left the middle 5 ahead of the runner.
  expect([curveAt(0, 1, 1), curveAt(-5, 1, 1)]).toEqual([0, 0]);
});
