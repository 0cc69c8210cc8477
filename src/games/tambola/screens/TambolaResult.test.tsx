import { screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { toTambola } from '../tambolaView';
import { TambolaResult } from './TambolaResult';
import type { TambolaLive } from './useTambolaRoom';

jest.mock('@/games/rooms/invites/RecordMatch', () => ({ RecordMatch: () => null }));

test('whoever comes for the result reads nothing of a ticket that they never had', async () => {
  const people = ['zoya', 'kabir'].map((id) => ({ id, name: id, points: id === 'zoya' ? 50 : 0 }));
  const room = { ...toTambola({ phase: 'final', players: people, ticket: null }), seats: people, former: [], placed: [], watchers: 1, rematch: [], games: 1, turnSeq: 1 };
  await onPhone(<TambolaResult live={{ room, myId: 'tina', code: 'ABCDEF', game: 'tambola', isHost: false, send: () => true } as unknown as TambolaLive} onLeave={() => {}} />);
  expect(screen.getByText('Your ticket comes with the next game.')).toBeOnTheScreen();
});
