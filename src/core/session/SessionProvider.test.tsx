/*
 * Renders two readers of the session under one provider and changes the profile in the store
 * behind them, to see which of them is drawn again.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createStore } from 'zustand/vanilla';
import { SessionProvider, useMeLite, useSession } from './SessionProvider';

/**
 * Jest lifts `jest.mock` above this line and lets its factory name outer variables only if they
 * begin with `mock`. The store is read later, when the provider creates its control.
 */
const mockStore = createStore(() => ({
  ready: true,
  session: null,
  me: { id: 'u1', username: 'roaster_7', bio: 'old', meme_vibe: [1] },
  meState: 'ready',
  meError: null,
}));
jest.mock('./sessionControl', () => ({
  createSessionControl: () => ({ store: mockStore, start: () => () => {} }),
}));
jest.mock('./googleSignup', () => ({ needsPasswordSetup: () => false }));

const drawn = jest.fn();

function Name() {
  const me = useMeLite();
  drawn();
  return <Text>{`${me?.username}`}</Text>;
}

function Bio() {
  const { me, needsOnboarding } = useSession();
  return <Text>{`${me?.bio} ${needsOnboarding}`}</Text>;
}

test('who needs only the name is not drawn again when the rest of the profile changes', async () => {
  await render(<SessionProvider><Name /><Bio /></SessionProvider>);
  screen.getByText('roaster_7');
  screen.getByText('old true');
  // Forgets the first draw, so that only redraws count.
  drawn.mockClear();
  await act(() => mockStore.setState({ me: { ...mockStore.getState().me, bio: 'new' } }));
  screen.getByText('new true');
  expect(drawn).not.toHaveBeenCalled();
});
