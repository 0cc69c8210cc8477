/*
 * Takes one mounted card through the states of the squad store: no squad, a running game, an ended
 * game, a squad without a view, and signed out. The steps build on each other, so their order
 * matters.
 */
import { act, screen } from '@testing-library/react-native';
import { runSignOutResets } from '@/core/session/signOutResets';
import { onPhone } from '@/ui/onPhone';
import { holdSquad, restoreSquad, useSquad } from '../squadStore';
import { parseView } from '../squadView';
import { SquadHeroCard } from './SquadHeroCard';

// The player is bir, while only ana has joined the game, which is why the card offers "Join Ludo".
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ me: { id: 'bir' } }) }));

const CODE = 'CHAISS';
const ludo = { id: 'g', game: 'ludo', code: 'LUDOAB', title: 'Ludo', emoji: '🎲', joined: ['ana'], playing: ['ana'] };
/**
 * Goes through `parseView`, so the card gets a parsed view and not a hand-made one.
 */
const squad = (activity: object | null) => parseView({ code: CODE, name: 'Chai Gang', members: [{ id: 'ana', name: 'ana' }, { id: 'bir', name: 'bir' }], activity });
const button = (name: string) => screen.queryByRole('button', { name });

test('it explains squads to the new, and leads those who have one to their game', async () => {
  await onPhone(<SquadHeroCard />);
  expect(button('Start a squad')).toBeTruthy();
  expect(screen.getByLabelText(/^How it works\. 1: Make a squad/)).toBeTruthy();

  await act(() => holdSquad(CODE, squad(ludo)));
  expect([button('Join Ludo'), button('Open squad')].every(Boolean)).toBe(true);
  await act(() => holdSquad(CODE, squad({ ...ludo, ended: true })));
  expect(button('Join Ludo')).toBeNull();
  expect(button('Pick a game for the squad')).toBeTruthy();

  // While the squad is being read there is nothing to offer.
  await act(() => holdSquad(CODE, null));
  expect(screen.queryAllByRole('button')).toEqual([]);

  await act(() => runSignOutResets());
  expect(button('Start a squad')).toBeTruthy();
  expect(screen.queryByLabelText(/^How it works/)).toBeNull();
  // Set to false in memory first, so that the true expected below has to come from `restoreSquad`.
  await act(() => useSquad.setState({ introSeen: false }));
  await act(restoreSquad);
  expect(useSquad.getState()).toMatchObject({ code: null, introSeen: true });
});
