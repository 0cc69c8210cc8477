/*
 * Runs the court screen against a faked useCourt, whose view is built from the mock variables at
 * each render, so a test sets them first and then mounts. The player is "zoya", who is also host
 * and judge. Nothing resets the variables between tests, so each one starts from what the last
 * left behind. Results are read from mockSend and mockLeft.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone, unhurried } from '@/ui/onPhone';
import { CourtRoomScreen } from './CourtRoomScreen';

/**
 * Jest lifts the jest.mock calls above the imports and lets their factories use outer variables
 * only if the names begin with "mock".
 */
let mockPeople: string[] = [];
let mockPhase = 'done';
let mockAsked: string[] = [];
const mockSend = jest.fn();
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ code: 'ABCDEF' }), usePreventRemove: () => {} }));
jest.mock('@/games/rooms/entry/withRoomGate', () => ({ withRoomGate: (_game: string, Screen: unknown) => Screen }));
const mockLeft = jest.fn();
// The arrow looks mockLeft up when called; the factory itself can run before that constant is set.
jest.mock('@/games/rooms/entry/exitRoom', () => ({ exitRoom: () => mockLeft() }));
jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));
jest.mock('./useCourt', () => {
  // Loaded inside the factory, which may not reach the file's own imports.
  const { toCourtRoom } = require('../courtRecords') as typeof import('../courtRecords');
  return {
    useCourt() {
      const players = mockPeople.map((id) => ({ id, name: id, seat: true }));
      const view = { ...toCourtRoom({ phase: mockPhase, hostId: 'zoya', players }), faces: players, judge: 'zoya', rematch: mockAsked, games: 1, turn: 9, startsAt: 0 };
      return { view, myId: 'zoya', path: '', offset: 0, connected: true, send: mockSend, throws: [], slams: 0, shaking: {}, burst: { current: null } };
    },
  };
});

// The third case has the host among those who asked, and the button must still be there and send
// start.
test.each([
  ['three hold the next trial', ['zoya', 'kabir', 'meher'], 'start'],
  ['two can call others first', ['zoya', 'kabir'], 'lobby'],
  ['whoever had asked for it and is the host by now begins it', ['zoya', 'kabir', 'meher'], 'start', ['zoya']],
])('%s', async (_, people, type, asked: string[] = []) => {
  mockPeople = people;
  mockAsked = asked;
  mockSend.mockClear();
  await onPhone(<CourtRoomScreen />);
  for (const _ of 'ab') await unhurried();
  await fireEvent.press(screen.getByRole('button', { name: 'Next trial' }));
  expect(mockSend).toHaveBeenLastCalledWith({ type });
});

test('back in the lobby after a trial nobody reads that the host judges first', async () => {
  mockPhase = 'lobby';
  await onPhone(<CourtRoomScreen />);
  expect(screen.getByText('After each trial the gavel moves on.')).toBeOnTheScreen();
});

test('whoever only watches a trial goes without being asked', async () => {
  mockPhase = 'evidence';
  // With "zoya" missing from the players nobody seated is leaving, so the press goes straight to
  // the exit.
  mockPeople = ['kabir', 'meher', 'arjun'];
  await onPhone(<CourtRoomScreen />);
  await fireEvent.press(screen.getByRole('button', { name: 'Leave room' }));
  expect(mockLeft).toHaveBeenCalled();
});
