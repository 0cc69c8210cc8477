import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toPartyState } from '../partyState';
import { Final } from './Final';

jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));

test.each([0, 1])('two who are left of three read why it ended, and are offered a match that needs three only with somebody new (%i)', async (watchers) => {
  const players = ['zoya', 'kabir'].map((id) => ({ id, name: id, score: 0, rank: 1 }));
  const seats = players.map(({ id, name }) => ({ id, name, ready: false, bot: false }));
  const state = toPartyState({ mode: 'imposter', phase: 'final', hostId: 'zoya', players, minPlayers: 3 });
  await onPhone(<Final room={{ ...state, seats, former: [], watchers, rematch: [], games: 1, turnSeq: 1 }} me="zoya" path="/live/party/ABCDEF" send={() => true} onLeave={() => {}} />);
  const again = expect(screen.getByRole('button', { name: 'Play again' }));
  if (watchers) return again.toBeEnabled();
  expect(screen.getByText('Too few are left to play on')).toBeOnTheScreen();
  again.toBeDisabled();
});
