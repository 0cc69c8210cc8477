/*
 * Plays the feed on fake timers, without a single like, to check that the distance scrolled is
 * saved and picked up again. Opening the help stops the movement, which is when the board copies
 * its position into the state that gets saved. The second render then has to offer to go on
 * instead of starting.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { readSnapshot } from '../../saves/saveStore';
import { lifeSaveKey, markHowToSeen } from '../lifeSaves';
import { AlgorithmSays } from './AlgorithmSays';

jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a feed that was only watched goes on from where it stopped', async () => {
  markHowToSeen('algorithm-says');
  const { unmount } = await onPhone(<AlgorithmSays />);
  await fireEvent.press(screen.getByRole('button', { name: 'Start the feed' }));
  // Two posts' worth of time, at 1700 ms each.
  await act(() => jest.advanceTimersByTime(3400));
  await fireEvent.press(screen.getByRole('button', { name: 'How to play' }));
  await unmount();
  const { gone } = readSnapshot(lifeSaveKey('algorithm-says'))!.state as { gone: number };
  // 130 is the distance from one post to the next, so 260 points are expected; rounding allows for
  // a few frames more or less.
  expect(Math.round(gone / 130)).toBe(2);
  await onPhone(<AlgorithmSays />);
  screen.getByRole('button', { name: 'Keep scrolling' });
});
