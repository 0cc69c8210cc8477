/*
 * Checks on a fake clock when `afterSettle` runs its callback and that cancelling stops it.
 */
import { afterSettle } from './afterSettle';

// The two frame functions stay unfaked; the 32 ms expected below are two 16 ms timers used in
// their place.
beforeEach(() => jest.useFakeTimers({ now: 0, doNotFake: ['requestAnimationFrame', 'requestIdleCallback'] }));
afterEach(() => jest.useRealTimers());

test.each([
  [undefined, 299, 300],
  [-5, 31, 32],
  [650, 649, 650],
])('with a floor of %s ms it waits until then, after two frames', (minMs, before, at) => {
  const run = jest.fn();
  afterSettle(run, { minMs });
  jest.advanceTimersByTime(before);
  expect(run).not.toHaveBeenCalled();
  jest.advanceTimersByTime(at - before);
  expect(run).toHaveBeenCalledTimes(1);
});

test('a cancelled call never runs and leaves no timer', () => {
  const run = jest.fn();
  const handle = afterSettle(run);
  // Both frames are over by now, so the timer to cancel is the one for the remaining time.
  jest.advanceTimersByTime(100);
  handle.cancel();
  expect(jest.getTimerCount()).toBe(0);
  jest.runAllTimers();
  expect(run).not.toHaveBeenCalled();
});
