/*
 * Drives `useCountdownNow` with fake timers that start at 0, so the expected values read directly
 * as milliseconds elapsed. App state changes go through `toApp`, which each test gets anew from
 * the replaced `addEventListener`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { setSkew } from '@/core/serverClock';
import { useCountdownNow } from './screenHooks';

const DAY = 86_400_000;

let toApp: (state: AppStateStatus) => void = () => {};
beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    // The state is set before the listener runs, so code that reads it on being told finds the new
    // one.
    toApp = (state) => {
      AppState.currentState = state;
      (listener as (state: AppStateStatus) => void)(state);
    };
    return { remove: () => {} } as never;
  });
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// The far countdown waits 16 s but shows 15 s, its last tick; the ended and endless ones never
// start a timer.
test.each([
  ['seconds, within a day', DAY, 3000, 3000],
  ['quarter minutes, further away', 2 * DAY, 16_000, 15_000],
  ['never, once it is over', -1, 5000, 0],
  ['never, without an end', NaN, 5000, 0],
])('a countdown ticks in %s', async (_, end, waited, now) => {
  const { result } = await renderHook(() => useCountdownNow(end));
  await wait(waited);
  expect(result.current).toBe(now);
});

test('it stops out of sight and is right at once on return', async () => {
  const { result } = await renderHook(() => useCountdownNow(DAY));
  await act(() => toApp('inactive'));
  await wait(5000);
  expect(result.current).toBe(0);
  // Coming back ticks at once, without waiting out another second.
  await act(() => toApp('active'));
  expect(result.current).toBe(5000);
});

test('on a phone that is two days ahead it counts by the server, as soon as that has answered', async () => {
  jest.setSystemTime(2 * DAY);
  const { result } = await renderHook(() => useCountdownNow(DAY));
  expect(result.current).toBe(2 * DAY);
  // Until now the end seemed a day past and nothing ticked; the correction makes it a day ahead
  // and starts the ticking.
  await act(() => setSkew(-2 * DAY));
  await wait(3000);
  expect(result.current).toBe(3000);
  // Puts the skew back, because it outlasts the rendered hook.
  await act(() => setSkew(0));
});
