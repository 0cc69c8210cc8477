/*
 * Drives the hook through its whole schedule of waits on fake timers, then checks that a new
 * address starts from attempt zero.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useImageRetry } from './useImageRetry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a picture is tried four times, ever further apart, and another address starts afresh', async () => {
  const hook = await renderHook(({ url }: { url: string }) => useImageRetry(url), { initialProps: { url: 'a' } });
  const fail = () => act(() => hook.result.current.onError());
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  for (const [attempt, delay] of [800, 1600, 3200].entries()) {
    await fail();
    // After the first failure the key is still a#0 at 799 ms and turns to a#1 at 800.
    await wait(delay - 1);
    expect(hook.result.current).toMatchObject({ key: `a#${attempt}`, failed: false });
    await wait(1);
    expect(hook.result.current.key).toBe(`a#${attempt + 1}`);
  }
  // The fourth failure counts at once, with no timer to wait for.
  await fail();
  expect(hook.result.current.failed).toBe(true);

  await hook.rerender({ url: 'b' });
  await fail();
  await hook.rerender({ url: 'c' });
  await wait(10_000);
  expect(hook.result.current).toMatchObject({ key: 'c#0', failed: false });
});
