/*
 * Drives the shared retry queue with fake timers and checks who asks, and when. The queue's pace
 * lives in the module and carries over from one test to the next.
 */
import { ApiError } from './ApiError';
import { setNetHealth } from './netHealth';
import { mayRecover, retryUntilReleased } from './recovery';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test.each([
  [new ApiError(0, ''), true],
  [new ApiError(500, ''), true],
  [new ApiError(404, ''), false],
  [new TypeError(), false],
])('%p may fare better later: %s', (failure, better) => expect(mayRecover(failure)).toBe(better));

test('offline, one at a time asks, ever more seldom; its answer calls the others', () => {
  setNetHealth('offline');
  const asked: string[] = [];
  const release = ['feed', 'me', 'friends'].map((name) => retryUntilReleased(() => void asked.push(name)));
  jest.advanceTimersByTime(5000);
  expect(asked).toEqual(['feed']);
  jest.advanceTimersByTime(10_000);
  expect(asked).toEqual(['feed', 'me']);

  setNetHealth('ok');
  // Feed and me had asked before; the change to 'ok' makes all three ask at once, which gives
  // five.
  expect(asked.splice(0).sort()).toEqual(['feed', 'feed', 'friends', 'me', 'me']);
  for (const stop of release) stop();
  jest.advanceTimersByTime(600_000);
  expect(asked).toEqual([]);
  expect(jest.getTimerCount()).toBe(0);
});

test('a screen that lets go during each retry and fails again asks ever more seldom all the same', async () => {
  // The test before released its last retry 15 s into its own fake clock. Going 100 s on puts that
  // about 85 s back, past the 60 s after which the pace starts over.
  jest.advanceTimersByTime(100_000);
  const asked: number[] = [];
  const began = Date.now();
  const fail = () => {
    const release = retryUntilReleased(() => {
      asked.push(Math.round((Date.now() - began) / 1000));
      // Letting go here empties the queue, and fail joins it again a moment later. The pace must
      // survive that gap, or each wait would be a first one.
      release();
      setTimeout(fail, 0);
    });
  };
  fail();
  jest.advanceTimersByTime(180_000);
  expect(asked.length).toBeLessThan(8);
  const waits = asked.map((at, i) => at - (asked[i - 1] ?? 0));
  expect(waits.at(-1)).toBeGreaterThanOrEqual(30);
  jest.clearAllTimers();
});
