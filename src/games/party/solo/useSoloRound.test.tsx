import { act, renderHook } from '@testing-library/react-native';
import { useAboveAll } from '@/ui/layers/overlay';
import { SOLO_ROUND_MS, useSoloRound } from './useSoloRound';

test('the minute waits while somebody calls', async () => {
  jest.useFakeTimers();
  const game = await renderHook(() => useSoloRound({ onHit: () => {}, onMiss: () => {} }));
  await act(() => game.result.current.start(null, false));
  await act(() => jest.advanceTimersByTime(20_000));
  const ring = await renderHook(useAboveAll);
  await act(() => jest.advanceTimersByTime(SOLO_ROUND_MS));
  await ring.unmount();
  await act(() => jest.advanceTimersByTime(39_000));
  expect(game.result.current.round?.open).toBe(false);
  await act(() => jest.advanceTimersByTime(1000));
  expect(game.result.current.round?.open).toBe(true);
  jest.useRealTimers();
});
