/*
 * Tests the squad screen through the buttons a user taps, with a seeded cache in place of a first
 * load and with spies on the server calls. Promises that the test resolves by hand hold a request
 * open, so that a second tap falls into the time of the first. The last test runs on fake timers
 * to let a poll happen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache, seed } from '@/core/cache/responseCache';
import * as rooms from '@/games/rooms/rematch/createRoom';
import { onPhone } from '@/ui/onPhone';
import { RoastApi } from '../RoastApi';
import { parseSquad } from '../roastSquad';
import { RoastSquad } from './RoastSquad';

// The game night buttons are drawn only when their room's screen is known, so each screen counts
// as known here.
jest.mock('@/nav/knownScreens', () => ({ hasScreen: () => true }));
jest.mock('@/nav/toRoom', () => ({ toRoom: jest.fn() }));

test('a game night has one room, however often its button is tapped', async () => {
  seed('roast:squad', parseSquad({ available: true, squad: { id: 's', members: [] } }));
  let open: (code: string) => void = () => {};
  // The room stays uncreated until open is called, which keeps the first tap in progress during
  // the second one.
  const create = jest.spyOn(rooms, 'createRoom').mockImplementation(() => new Promise((resolve) => (open = resolve)));
  const tell = jest.spyOn(RoastApi, 'squadGame').mockResolvedValue({});
  await onPhone(<RoastSquad />);
  await fireEvent.press(screen.getByLabelText('START GAME NIGHT'));
  await fireEvent.press(screen.getByLabelText('START GAME NIGHT'));
  await act(async () => open('ABCD'));
  expect([create.mock.calls.length, tell.mock.calls]).toEqual([1, [['s', 'party', 'ABCD']]]);
});

test('of two quick votes on keeping the squad the last one reaches the server last', async () => {
  seed('roast:squad', parseSquad({ available: true, squad: { id: 's', members: [{ id: 'm', me: true }] } }));
  const answers: (() => void)[] = [];
  // Each vote waits for its own entry in answers, so the test decides when the server replies.
  const vote = jest.spyOn(RoastApi, 'squadKeep').mockImplementation(() => new Promise((resolve) => answers.push(() => resolve({}))));
  // A load that never ends can't overwrite the cached vote, so the radio checked below shows the
  // local choice.
  const load = jest.spyOn(RoastApi, 'squad').mockReturnValue(new Promise(() => {}));
  await onPhone(<RoastSquad />);
  // Loads from before the votes don't count.
  load.mockClear();
  await fireEvent.press(screen.getByText('Keep'));
  await fireEvent.press(screen.getByText('Let it end'));
  // The second tap sends nothing while the first vote is still out.
  expect(vote.mock.calls).toEqual([['s', true]]);
  await act(async () => answers[0]!());
  // The first reply releases the second vote, and no reload happens yet because that vote is
  // pending.
  expect([vote.mock.calls.at(-1), load.mock.calls.length]).toEqual([['s', false], 0]);
  expect(screen.getByRole('radio', { name: 'Let it end' })).toBeChecked();
  await act(async () => answers[1]!());
  expect(load).toHaveBeenCalledTimes(1);
});

test('whoever looks at the squad sees a friend start the game night', async () => {
  jest.useFakeTimers();
  clearCache();
  const squad = { id: 's', members: [] };
  seed('roast:squad', parseSquad({ available: true, squad }));
  jest.spyOn(RoastApi, 'squad').mockResolvedValue(parseSquad({ available: true, squad: { ...squad, game: { game: 'party', code: 'ABCDEF' } } }));
  await onPhone(<RoastSquad />);
  // Six seconds is longer than the poll period of 5000 ms, so one poll brings the game.
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(screen.getByText('JOIN GAME NIGHT (ABCDEF)')).toBeTruthy();
  jest.useRealTimers();
});
