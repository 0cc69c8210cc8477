/*
 * Checks that a changed link remounts the game, using a mock game that remembers the first `g` it
 * reads.
 */
import { render, screen } from '@testing-library/react-native';
import { CouplesGame } from './CouplesGame';

let mockParams: Record<string, string> = { screen: 'choose', g: 'a question' };
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => mockParams }));
// Every game reads its link once, as it opens.
jest.mock('react', () => {
  const react = jest.requireActual('react');
  // `useState` keeps the value from the mount, so 'its answer' can appear after the rerender only
  // if `CouplesGame` gave the game's subtree a new key.
  const Game = () => react.createElement(require('react-native').Text, null, react.useState(mockParams.g)[0]);
  return { ...react, lazy: () => Game };
});

test('a partner’s answer opens on the screen that still shows the question', async () => {
  const { rerender } = await render(<CouplesGame />);
  expect(screen.getByText('a question')).toBeTruthy();
  mockParams = { screen: 'choose', g: 'its answer' };
  await rerender(<CouplesGame />);
  expect(screen.getByText('its answer')).toBeTruthy();
});
