/*
 * Checks that room returns as hits age, and that a crowded map drops stale keys.
 */
import { allowHit } from './allowHit';

test('hits are limited within a sliding window', () => {
  const hits = new Map<string, number[]>();
  // At 1005 the hit at 0 has aged out, leaving 10 and 20.
  expect([0, 10, 20, 30, 1005].map((now) => allowHit(hits, 'a', now, 3, 1000))).toEqual([true, true, true, false, true]);
  for (let n = 0; n < 5001; n++) allowHit(hits, `k${n}`, 9000, 3, 1000);
  expect(hits.has('a')).toBe(false);
});
