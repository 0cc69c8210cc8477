/*
 * Checks both release rules on plain numbers; their ranges overlap, so at rest 0.45 opens under
 * one and 0.55 closes under the other.
 */
import { closesOnRelease, opensOnRelease } from './drawerRelease';

test('a release opens past 40 %, closes below 60 %, and a flick decides from anywhere', () => {
  expect([opensOnRelease(0.45, 0), opensOnRelease(0.35, 0), opensOnRelease(0.05, 600), opensOnRelease(0.9, -300)]).toEqual([
    true, false, true, false,
  ]); // prettier-ignore
  expect([closesOnRelease(0.65, 0), closesOnRelease(0.55, 0), closesOnRelease(0.95, -600)]).toEqual([false, true, true]);
});
