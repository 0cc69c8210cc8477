/*
 * Checks what the live room tells a player, somebody who is out and a watcher, all from the same
 * room. The route, the gate and the room hook are mocked, while the records go through the real
 * parsers.
 */
import { screen } from '@testing-library/react-native';
import { toLiveBase } from '../arcade/live/liveBase';
import { onPhone } from '@/ui/onPhone';
import { BoxesLiveRoom } from './BoxesLiveRoom';
import { toBoxesRoom } from './boxesRoomRecord';

/**
 * Jest lifts its mocks above the imports and lets their factories use outside variables only if
 * the name starts with mock.
 */
let mockMe = '';
const mockView = () => {
  const raw = { phase: 'play', size: 9, hostId: 'a', turnId: 'a', seats: ['a', 'b', 'c'], leaves: [{ seat: 2, at: 0 }], out: [null, null, 'left'], players: ['a', 'b', 'c', 'd'].map((id) => ({ id, name: id, watching: id === 'd' })) };
  return { ...toBoxesRoom(raw), ...toLiveBase(raw), nextSize: 9 };
};
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ code: 'ABCDEF' }), usePreventRemove: () => {} }));
jest.mock('../rooms/entry/withRoomGate', () => ({ withRoomGate: (_game: string, Screen: unknown) => Screen }));
jest.mock('../arcade/live/useBoardRoom', () => ({ useBoardRoom: () => ({ view: mockView(), myId: mockMe, path: '', code: 'ABCDEF', offset: 0, connected: true, pending: null }) }));

test.each([
  ['b', '9 boxes'],
  ['c', 'You missed 3 turns and are out'],
  ['d', 'You are watching this one'],
])('of four friends at a board for three, %s reads “%s”', async (me, line) => {
  // Set before rendering, because the mocked hook reads it on each call.
  mockMe = me;
  await onPhone(<BoxesLiveRoom />);
  expect(screen.getByText(line, { exact: false })).toBeOnTheScreen();
});
