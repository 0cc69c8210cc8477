import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { markHowToSeen } from '../lifeSaves';
import { SlangDecoder } from './SlangDecoder';

jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a double tap on “Next word” doesn’t give that word up', async () => {
  markHowToSeen('slang-decoder');
  await onPhone(<SlangDecoder />);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  await act(() => jest.advanceTimersByTime(1000));
  await press('Show me');
  await press('Next word');
  await press('Show me');
  expect(screen.queryByText('Now you know')).toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  await press('Show me');
  screen.getByText('Now you know');
});
