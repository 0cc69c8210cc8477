import { fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { markHowToSeen } from '../lifeSaves';
import { TrendTimeline } from './TrendTimeline';

jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

test('a double tap on “Lock it in” costs one lock', async () => {
  markHowToSeen('trend-timeline');
  await onPhone(<TrendTimeline />);
  const lock = () => fireEvent.press(screen.getByRole('button', { name: 'Lock it in' }));
  await lock();
  await lock();
  expect(screen.getByText('2 left')).toBeTruthy();
});
