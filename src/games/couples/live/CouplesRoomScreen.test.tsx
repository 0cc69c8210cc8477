import { fireEvent, screen } from '@testing-library/react-native';
import { confirmCouplesAge, syncAgeGates } from '@/core/people/ageGate';
import { onPhone } from '@/ui/onPhone';
import { CouplesRoomScreen } from './CouplesRoomScreen';

jest.mock('@/games/rooms/entry/withRoomGate', () => ({ withRoomGate: (_game: string, Screen: unknown) => Screen }));
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ me: { id: 'me' } }) }));
jest.mock('./useCoupleRoom', () => {
  const { toCouplesRoom } = require('./toCouplesRoom') as typeof import('./toCouplesRoom');
  const view = toCouplesRoom({ phase: 'lobby', game: 'truth', adult: true, hostId: 'zoya', seats: ['zoya', 'me'], partners: [{ id: 'zoya', name: 'zoya' }, { id: 'me', name: 'kabir' }] });
  return { useCoupleRoom: () => ({ path: '', view, offset: 0, lost: false, closed: false, tx: () => true }) };
});

test('nobody is ready for flirty cards before they have read what they agree to', async () => {
  syncAgeGates('1995-01-01');
  confirmCouplesAge();
  await onPhone(<CouplesRoomScreen />);
  const ready = () => screen.queryByRole('button', { name: 'I’m ready' });
  expect(ready()).toBeNull();
  for (const page of [/^Next$/, /^Next$/, /^We both understand/]) await fireEvent.press(screen.getByRole('button', { name: page }));
  expect(ready()).toBeTruthy();
});
