/*
 * Plays the end of a game to the hook through a mocked room and checks the one toast that each
 * player reads.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Raw } from '@/core/records/readers';
import { toast } from '@/ui/layers/toastStore';
import { useCricketRoom } from './useCricketRoom';

let mockMe = '';
let mockHear: (frame: Raw) => boolean;
/**
 * b, c and d are level on 50. Only b and c are given an award below, yet d must read the same
 * place; the umpire isn't on the board at all.
 */
const mockLeaderboard = Object.entries({ a: 90, b: 50, c: 50, d: 50, e: 0 }).map(([id, points]) => ({ id, points }));
jest.mock('@/games/rooms/page/useGameRoom', () => ({
  useGameRoom({ onFrame }: { onFrame: typeof mockHear }) {
    // Keeps the hook's own handler, so that the test can send frames as the server would.
    mockHear = onFrame;
    return { myId: mockMe, room: { leaderboard: mockLeaderboard } };
  },
}));

test.each([
  ['c', '#2 on the podium! +25 XP'],
  ['d', '#2 on the podium! +25 XP'],
  ['e', 'All out!'],
  ['umpire', 'All out!'],
])('at the end %s reads "%s"', async (me, words) => {
  mockMe = me;
  const said = [jest.spyOn(toast, 'ok'), jest.spyOn(toast, 'info')];
  for (const spy of said) spy.mockClear();
  await renderHook(useCricketRoom);
  await act(async () => void mockHear({ type: 'ended', awards: [{ id: 'a' }, { id: 'b' }, { id: 'c' }], reason: 'All out!' }));
  expect(said.flatMap(({ mock }) => mock.calls.map(([text]) => text))).toEqual([words]);
});
