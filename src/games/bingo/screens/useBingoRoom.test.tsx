/*
 * Checks, with a mocked room and a player who isn't the host, when the toast for a new round
 * appears.
 */
import { renderHook } from '@testing-library/react-native';
import { toast } from '@/ui/layers/toastStore';
import { useBingoRoom } from './useBingoRoom';

let mockRound: number | null = null;
jest.mock('@/games/rooms/page/useGameRoom', () => ({
  useGameRoom: () => ({ room: mockRound && { round: mockRound, games: 0, myMarks: [] }, myId: 'meher', isHost: false, connected: true, ws: { current: null } }),
}));

test('a new round is announced to those who played the last one', async () => {
  const say = jest.spyOn(toast, 'info');
  const { rerender } = await renderHook(() => useBingoRoom());
  // From no room to round 2 is a late arrival and stays silent; only the step from 2 to 3 is
  // announced.
  mockRound = 2;
  await rerender({});
  expect(say).not.toHaveBeenCalled();
  mockRound = 3;
  await rerender({});
  expect(say).toHaveBeenCalledTimes(1);
});
