/*
 * Checks that the saved state of the button belongs to the cards and not to the number of players,
 * with a save that succeeds at once.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SaveDeckButton } from './SaveDeckButton';

jest.mock('./saveCommunityDeck', () => ({ saveCommunityDeck: () => Promise.resolve({}) }));

test('cards are kept once, also when a friend leaves the result', async () => {
  const result = (players: number, cards = ['Agra', 'Ajmer', 'Ranchi']) => (
    <GestureHandlerRootView>
      <SaveDeckButton kind="atlas" cards={cards} players={players} />
    </GestureHandlerRootView>
  );
  await render(result(3));
  await fireEvent.press(screen.getByLabelText('Save these cards as a community deck'));
  await screen.findByText('Saved! Open My Games 📚');
  // One player fewer, same cards: the button must not offer a second save.
  await screen.rerender(result(2));
  expect(screen.getByText('Saved! Open My Games 📚')).toBeTruthy();
  // Other cards mean another deck, so saving is offered again.
  await screen.rerender(result(2, ['Pune', 'Erode', 'Eluru']));
  expect(screen.getByText('Save as community deck 📚')).toBeTruthy();
});
