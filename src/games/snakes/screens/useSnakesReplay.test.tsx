/*
 * Checks on fake timers that the news of a ride waits for the token. One hook plays a ladder event
 * and then a game start, which has to wipe stamp, moods and feed.
 */
import { act, renderHook } from '@testing-library/react-native';
import { toBase } from '@/games/rooms/tabletopView';
import { useSnakesReplay } from './useSnakesReplay';

test('a ride is told when the token gets there, and the next match begins without it', async () => {
  jest.useFakeTimers();
  // The walk ends 2000 ms after `serverNow`: nothing may show at 1900, and everything has to at
  // 2100.
  const view = toBase({ serverNow: 1000, players: [{ id: 'bir', name: 'Bir' }], settings: {}, seats: ['ana', 'bir'], pos: [0, 14], last: { walkEnd: 3000, landAt: 3900 } });
  const { result } = await renderHook(() => useSnakesReplay('ana', false));
  await act(async () => result.current.replaySnakesEvents([{ type: 'LADDER_TRIGGERED', id: 'bir', from: 4, to: 14 }], view));
  await act(() => jest.advanceTimersByTimeAsync(1900));
  expect(result.current.stamp).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(result.current).toMatchObject({ stamp: { text: 'LADDER!' }, moods: { bir: { k: 1 } }, feed: [{ text: expect.stringContaining('Bir climbed 4 → 14') }] });

  await act(async () => result.current.replaySnakesEvents([{ type: 'GAME_START' }], view));
  expect(result.current).toMatchObject({ stamp: null, moods: {}, feed: [] });
  jest.useRealTimers();
});
