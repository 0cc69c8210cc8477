/*
 * Checks how the squad bar announces a game started by someone else: as a toast while a chat is
 * open, as a card elsewhere. The path is mocked and the squad's store is set by hand, so each step
 * is one store update.
 */
import { act, screen } from '@testing-library/react-native';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { useSquad } from '../squadStore';
import { parseView } from '../squadView';
import { SquadBar } from './SquadBar';

/**
 * Jest moves mock calls above the imports and lets their factories use outer variables whose names
 * begin with mock. It is read on each call, so a new value counts from the next render.
 */
let mockPath = '/dm/zoya';
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), usePathname: () => mockPath }));
// The phone belongs to kabir, so zoya's game is someone else's call.
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ session: {}, me: { id: 'kabir' } }) }));

const view = (id: string) =>
  parseView({
    code: 'ABCDEF',
    members: [{ id: 'zoya', name: 'zoya' }, { id: 'kabir', name: 'kabir' }],
    activity: { id, game: 'ludo', code: 'GHJKLM', title: 'Ludo', startedBy: { id: 'zoya', name: 'zoya' }, proposal: true },
  });
const told = () => useToasts.getState().list.map(({ text }) => text);

test('whoever reads a chat hears once that the squad has started a game; the card waits for another screen', async () => {
  useSquad.setState({ code: 'ABCDEF', view: view('one') });
  await onPhone(<SquadBar />);
  // A new view object with the same activity id, as a repeated state would bring, must not add a
  // second toast.
  await act(async () => useSquad.setState({ view: view('one') }));
  expect(told()).toEqual(['@zoya started Ludo']);
  expect(screen.queryByText('Not now')).toBeNull();

  // Changing the variable renders nothing by itself; the store update below does.
  mockPath = '/friends';
  await act(async () => useSquad.setState({ view: view('two') }));
  screen.getByText('Not now');
  // The second game came as a card, so the count of toasts stays at one.
  expect(told()).toHaveLength(1);
});
