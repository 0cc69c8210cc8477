/*
 * Checks how bodies are thinned to fit a layer, and that culling and the leading head work on a
 * real snapshot.
 */
import { makeLayer } from '../../stage3d/kit/layers';
import { makeFeed } from '../blend';
import { ssNew } from '../showdownRules';
import { buildSnap, fxQueue } from '../snap';
import { fillBodies, fillHeads, makePlan, planStride } from './fillArena';

test.each([
  ['all fit', [300, 300, 300, 300], 10, 1300, 1200, 1],
  ['every second piece', [300, 300, 300, 300], 10, 640, 600, 2],
  ['as far apart as they may stand', Array.from({ length: 12 }, () => 320), 10, 640, 640, 6],
])('%s', (_, counts, radius, cap, pieces, step) => {
  // In the last case twelve bodies of 320 points still need 12 × 54 = 648 pieces at the widest
  // step of 6, so the answer is cut to the cap of 640.
  const stride = new Uint16Array(counts.length);
  expect(planStride(counts, counts.map(() => radius), cap, stride)).toBe(pieces); // prettier-ignore
  expect([...new Set(stride)]).toEqual([step]);
});

test('only what is in view is drawn, and the own head leads where the finger points', () => {
  const { snakes, food } = ssNew(3, [{ name: 'A' }, { name: 'B' }]);
  const feed = { ...makeFeed(), b: buildSnap(snakes, food, 1400, 0, ['A', 'B'], 50, fxQueue()) };
  const [me] = snakes;
  const view = { x: me!.x, y: me!.y, r: 300 };
  const [bodies, shade, heads, crown] = [makeLayer(100), makeLayer(4), makeLayer(12), makeLayer(1)];
  fillBodies(bodies, shade, makePlan(), feed, 1, view, 0);
  // Point 0 belongs to the head, so 16 points make 15 pieces. The full shade layer doesn't stop
  // the body.
  expect([bodies.n, shade.n]).toEqual([15, 4]);
  fillHeads(heads, crown, feed, 1, view, { has: 1, a: me!.a + 1, ta: 0, lat: 0.1 }, 0.4);
  // Elements 12 and 14 of a copy's matrix are its x and z. The expected shift is 2 × 15 × sin(0.5)
  // ≈ 14.
  expect([heads.n, Math.hypot(heads.mat[12]! - me!.x, heads.mat[14]! - me!.y) > 5]).toEqual([1, true]);
});
