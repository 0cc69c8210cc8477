import { render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { TogetherGame } from './TogetherGame';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ game: 'together-charades' }), usePreventRemove: () => {} }));
jest.mock('expo-sensors', () => ({}));

test('a team game opens at its teams', async () => {
  await render(<TogetherGame />, { wrapper: GestureHandlerRootView });
  expect(screen.getByDisplayValue('Team A')).toBeTruthy();
});
