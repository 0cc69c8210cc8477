import { runSignOutResets } from '@/core/session/signOutResets';
import { useSheetQueue } from '@/ui/layers/sheetQueue';
import { leaveEndedRoom, roomBegins, roomEnds, useRoomEnded } from './roomEnded';

const mockBack = jest.fn();
jest.mock('expo-router', () => ({ router: { canGoBack: () => true, back: () => mockBack() } }));

test.each([
  ['whoever reads it in the room leaves the room', () => {}, 1],
  ['whoever left before reading it stays where they are', (gone: () => void) => gone(), 0],
  ['signing out leads nowhere else', () => runSignOutResets(), 0],
])('%s', async (_, meanwhile, times) => {
  mockBack.mockClear();
  const gone = leaveEndedRoom('kicked');
  const question = useSheetQueue.getState().requests[0]!;
  meanwhile(gone);
  if (question.kind === 'confirm') question.resolve(true);
  await new Promise(process.nextTick);
  expect(mockBack).toHaveBeenCalledTimes(times);
  useSheetQueue.setState({ requests: [] });
});

test('a room that ends under another one says nothing about that one', () => {
  const isOver = (room: string) => {
    roomEnds(room);
    return useRoomEnded.getState().ended;
  };
  for (const room of ['/live/ludo/ABCDEF', '/live/xox/GHJKLM']) roomBegins(room);
  expect([isOver('/live/ludo/ABCDEF'), isOver('/live/xox/GHJKLM')]).toEqual([false, true]);
});
