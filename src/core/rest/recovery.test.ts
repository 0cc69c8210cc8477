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
  expect(asked.splice(0).sort()).toEqual(['feed', 'feed', 'friends', 'me', 'me']);
  for (const stop of release) stop();
  jest.advanceTimersByTime(600_000);
  expect(asked).toEqual([]);
  expect(jest.getTimerCount()).toBe(0);
});
