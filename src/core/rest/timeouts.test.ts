/*
 * Runs time limits, retries and request sharing on fake timers, so that seconds pass at once. The
 * waits between retries go through a mocked sleep instead, whose arguments show the delays.
 */
import { backoffDelay, createDedupe, fetchRetry, fetchWithTimeout, settleWithin, TimeoutError, withTimeout } from './timeouts';

const never = () => new Promise<never>(() => {});

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a promise that takes too long is given up, a failed one at once', async () => {
  const late = withTimeout(never(), 100);
  // Attached before the clock moves, so that the rejection already has a handler when it comes.
  const check = expect(late).rejects.toThrow(new TimeoutError('request'));
  await jest.advanceTimersByTimeAsync(100);
  await check;
  await expect(settleWithin(Promise.reject(new Error('no')), 100, 'fallback')).resolves.toBe('fallback');
  expect(jest.getTimerCount()).toBe(0);
});

test('the limit aborts the request, and cuts off one that ignores it', async () => {
  let signal: AbortSignal | null | undefined;
  const deaf = (_url: string, init: RequestInit) => {
    signal = init.signal;
    return never();
  };
  const check = expect(fetchWithTimeout(deaf, '/', {}, 1000)).rejects.toBeInstanceOf(TimeoutError);
  await jest.advanceTimersByTimeAsync(1000);
  expect(signal?.aborted).toBe(true);
  // This send ignores the abort at 1000 ms; only the second limit, 250 ms later, ends the wait.
  await jest.advanceTimersByTimeAsync(250);
  await check;
});

describe('retries', () => {
  const answers = (...statuses: number[]) => jest.fn(async () => ({ status: statuses.shift() ?? 200 }));
  const sleep = jest.fn(async (_ms: number) => {});
  beforeEach(() => void sleep.mockClear());

  // Two retries make three tries, and the last 503 is returned, not thrown. A 500 is not among the
  // retryable statuses, and a POST gets no retry, even written in lower case.
  test.each([
    ['GET', [503, 503, 200], 200, 3],
    ['GET', [503, 503, 503, 200], 503, 3],
    ['GET', [500, 200], 500, 1],
    ['post', [503, 200], 503, 1],
  ])('%s answered %j ends with %i after %i tries', async (method, statuses, status, tries) => {
    const send = answers(...statuses);
    await expect(fetchRetry(send, '/', { method }, { sleep })).resolves.toEqual({ status });
    expect(send).toHaveBeenCalledTimes(tries);
  });

  test('wait longer each time and stop when the caller gives up', async () => {
    await fetchRetry(answers(503, 503, 200), '/', {}, { sleep, rand: () => 0 });
    // With no chance part only the fixed half is left: 500 / 2, then 1000 / 2.
    expect(sleep.mock.calls).toEqual([[250], [500]]);
    // 500 * 2 ** 9 is 256,000, which the cap cuts to 8000.
    expect(backoffDelay(9, 500, 8000, () => 1)).toBe(8000);

    const caller = new AbortController();
    const send = jest.fn(async () => {
      caller.abort();
      throw new Error('aborted');
    });
    await expect(fetchRetry(send, '/', { signal: caller.signal }, { sleep })).rejects.toThrow('aborted');
    expect(send).toHaveBeenCalledTimes(1);
  });
});

test('one request serves all who ask while it is open', async () => {
  const share = createDedupe();
  const start = jest.fn(async () => ({}));
  const first = share('a', start);
  expect(share('a', start)).toBe(first);
  await first;
  // The entry was dropped by a callback registered before this test's own await, so a new request
  // starts.
  expect(share('a', start)).not.toBe(first);
  expect(start).toHaveBeenCalledTimes(2);
});
