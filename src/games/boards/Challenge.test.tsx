/*
 * Renders the challenge screen for four game ids and checks the name shown and whether the dare
 * can be accepted.
 */
import { useLocalSearchParams } from 'expo-router';
import { screen } from '@testing-library/react-native';
import { setKnownScreens } from '@/nav/knownScreens';
import { onPhone } from '@/ui/onPhone';
import { Challenge } from './Challenge';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: jest.fn() }));
// Every id counts as playable here, so the outcome hangs on finding the game and on the screens
// registered below.
jest.mock('../catalogue/playable', () => ({ isPlayable: () => true }));

test.each([
  ['auto-dash', 'Auto Dash', true],
  ['movie-ta', 'Tamil Movie Guess', true],
  ['together-antakshari', 'Antakshari Night', true],
  ['kabaddi-3000', 'Kabaddi 3000', false],
])('a dare in %s names %s, and can be accepted: %s', async (game, name, here) => {
  setKnownScreens(['minigames/[game]', 'games/[id]', 'together/[game]']);
  jest.mocked(useLocalSearchParams).mockReturnValue({ game, u: 'zoya' });
  await onPhone(<Challenge />);
  screen.getByText(name);
  // queryByText gives null instead of throwing, so absence can be compared too.
  expect(screen.queryByText('Accept challenge ▶') !== null).toBe(here);
  expect(screen.queryByText(/isn't in your version/) === null).toBe(here);
});
