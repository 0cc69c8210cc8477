/*
 * Pins the burn curve and the fuse's shape to fixed numbers, so any change to the constants or the
 * Bézier points in fuse.ts shows up here.
 */
import { fuseGeometry, visualBurn } from './fuse';

test('a fuse never looks burnt to its end', () => {
  // At 0.45 of the average time the burn is 0.9 × (1 − e^(−0.45/0.65)) = 0.4496.
  expect([0, 0.45, 1, 2, 50].map((share) => Number(visualBurn(share * 20_000, 20_000).toFixed(4)))).toEqual([0, 0.4496, 0.7068, 0.8585, 0.9]);
  expect([visualBurn(-5, 20_000), visualBurn(5, 0), visualBurn(NaN, 5)]).toEqual([0, 0, 0]);
});

test('the flame runs down the fuse', () => {
  expect(fuseGeometry(0)).toEqual({ x: 207, y: 32, path: 'M140 95 C177 72,164 22,207 32' });
  expect(fuseGeometry(0.5)).toEqual({ x: 171.25, y: 51.125, path: 'M140 95 C158.5 83.5,164.5 65.25,171.25 51.125' });
});
