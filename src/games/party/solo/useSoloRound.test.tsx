/*
 * Checks that a solo round loses no time while it is held. Fake timers drive both the clock and
 * the timeout, so each test can stop one second short of the expected end and then step over it.
 * The holds tried are a layer above the screen, the app in the background and the question whether
 * to leave.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useAboveAll } from '@/ui/layers/overlay';
import { appSwitcher } from '@/ui/onPhone';
import { SOLO_ROUND_MS, useSoloRound } from './useSoloRound';

test('the minute waits while somebody calls', async () => {
  jest.useFakeTimers();
  const game = await renderHook(() => useSoloRound({ asking: false, onHit: () => {}, onMiss: () => {} }));
  await act(() => game.result.current.start(null, false));
  await act(() => jest.advanceTimersByTime(20_000));
  const ring = await renderHook(useAboveAll);
  await act(() => jest.advanceTimersByTime(SOLO_ROUND_MS));
  await ring.unmount();
  // 20 s ran before the call and the 60 s under it do not count, so 39 s more make 59 s and the
  // board must still be closed.
  await act(() => jest.advanceTimersByTime(39_000));
  expect(game.result.current.round?.open).toBe(false);
  await act(() => jest.advanceTimersByTime(1000));
  expect(game.result.current.round?.open).toBe(true);
  jest.useRealTimers();
});

test('the minute waits for somebody who has left the app, or is asked whether to leave', async () => {
  jest.useFakeTimers();
  const toApp = appSwitcher();
  const game = await renderHook(({ asking }: { asking: boolean }) => useSoloRound({ asking, onHit: () => {}, onMiss: () => {} }), { initialProps: { asking: false } });
  await act(() => game.result.current.start(null, false));
  await toApp('background');
  await act(() => jest.advanceTimersByTime(SOLO_ROUND_MS));
  await toApp('active');
  await game.rerender({ asking: true });
  await act(() => jest.advanceTimersByTime(SOLO_ROUND_MS));
  await game.rerender({ asking: false });
  // Two holds of 60 s each have pushed the end back by 120 s. Nothing had run before them, so the
  // full minute is still due here.
  await act(() => jest.advanceTimersByTime(SOLO_ROUND_MS - 1000));
  expect(game.result.current.round?.open).toBe(false);
  await act(() => jest.advanceTimersByTime(1000));
  expect(game.result.current.round?.open).toBe(true);
  jest.useRealTimers();
});
