/*
 * Renders the result screen as host, player, watcher and latecomer, and checks the words and
 * buttons each one gets. The states come from `toPartyState`, with the seats, watchers and other
 * room fields added by hand. Most outcomes turn on two counts in `Final`: seats plus watchers
 * decide whether a match can start, seats alone whether there is anybody to wait for.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { onPhone, unhurried } from '@/ui/onPhone';
import { DoubleTapGuard } from '@/ui/touch/DoubleTapGuard';
import { toPartyState } from '../partyState';
import { Final } from './Final';

// Draws nothing, which keeps the recording of matches out of these tests.
jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));

// Two seats and no watcher make 2, below the 3 needed; one watcher makes it 3 and the button
// works.
test.each([0, 1])('two who are left of three read why it ended, and are offered a match that needs three only with somebody new (%i)', async (watchers) => {
  const players = ['zoya', 'kabir'].map((id) => ({ id, name: id, score: 0, rank: 1 }));
  const seats = players.map(({ id, name }) => ({ id, name, ready: false, bot: false }));
  const state = toPartyState({ mode: 'imposter', phase: 'final', hostId: 'zoya', players, minPlayers: 3 });
  await onPhone(<Final room={{ ...state, seats, former: [], watchers, rematch: [], placed: [], games: 1, turnSeq: 1 }} me="zoya" path="/live/party/ABCDEF" send={() => true} onLeave={() => {}} />);
  const again = expect(screen.getByRole('button', { name: 'Play again' }));
  if (watchers) return again.toBeEnabled();
  expect(screen.getByText('Too few are left to play on')).toBeOnTheScreen();
  again.toBeDisabled();
});

/**
 * Without `minPlayers` the reader falls back to 2, so two seats and one watcher are enough for
 * another match.
 */
const over = { ...toPartyState({ mode: 'npat', phase: 'final', hostId: 'zoya', players: [{ id: 'zoya', score: 5 }, { id: 'kabir' }] }), former: [], watchers: 1, rematch: [], placed: [], games: 1, turnSeq: 1 };
/**
 * `here` sets only who still has a seat. The players of the match stay the same, so an empty list
 * means that all of them have left.
 */
const result = (me: string, here = ['zoya', 'kabir']) => <Final room={{ ...over, seats: here.map((id) => ({ id, name: id, ready: false })) }} me={me} path="/live/party/ABCDEF" send={() => true} onLeave={() => {}} />;

test('whoever has come to the result asks nobody for a rematch: their wish would reach no one', async () => {
  await onPhone(result('meher'));
  expect(screen.getByText('You play if they go on')).toBeOnTheScreen();
  expect(screen.queryByText('Ask host to play again')).toBeNull();
});

// No seats and one watcher make 1: too few for a match, and alone.
test('where the players have gone, nobody waits for their host', async () => {
  await onPhone(result('meher', []));
  expect(screen.getByText('Everybody else has left')).toBeOnTheScreen();
  expect(screen.queryByText(/Waiting for the host|if they go on/)).toBeNull();
});

// Only `usePathname` is replaced. Jest lifts the call above the imports, so it holds for the tests
// further up too.
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), usePathname: () => '/party/ABCDEF' }));

test('a double tap on another game doesn’t start this one again', async () => {
  await onPhone(<>{result('zoya')}<DoubleTapGuard /></>);
  // The result lets a busy finger pass.
  await unhurried();
  await unhurried();
  // The guard's cover has no text to look for, so it is told by its colour in the rendered tree.
  // The check before the press shows that the cover wasn't up already.
  const covered = () => JSON.stringify(screen.toJSON()).includes('#00000001');
  expect(covered()).toBe(false);
  await userEvent.press(screen.getByText('Change game'));
  expect(covered()).toBe(true);
});

test('whoever came when the last words were out reads no place of theirs, and may ask for the next match', async () => {
  // `placed` leaves out arjun, who still has a seat and a score. With zoya on 200 the match is
  // decided, so 'GAME OVER' can only come from his having no place.
  const players = ['zoya', 'kabir', 'meher', 'arjun'].map((id, i) => ({ id, name: id, score: i ? 0 : 200, rank: i ? 2 : 1 }));
  const placed = players.slice(0, 3);
  const room = { ...over, ...toPartyState({ mode: 'imposter', phase: 'final', hostId: 'zoya', players, minPlayers: 3 }), placed, seats: players.map(({ id, name }) => ({ id, name, ready: false })) };
  await onPhone(<Final room={room} me="arjun" path="/live/party/ABCDEF" send={() => true} onLeave={() => {}} />);
  expect(screen.getByText('GAME OVER')).toBeOnTheScreen();
  expect(screen.getByText('Ask host to play again')).toBeOnTheScreen();
});
