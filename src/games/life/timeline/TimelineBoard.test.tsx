/*
 * Renders the timeline game as a player sees it and works it through its buttons. One test presses
 * the same button twice; the other stores a finished daily round and lets a fake clock run past
 * midnight.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { msUntilIstMidnight } from '@/games/puzzles/dayKeys';
import { onPhone } from '@/ui/onPhone';
import { trendDay } from '../lifeDay';
import { markHowToSeen, saveDaily } from '../lifeSaves';
import { tlRound } from './timeline';
import { TrendTimeline } from './TrendTimeline';

// No navigator gives the screen focus here, so the focus effect runs as a plain React effect.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect }));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

test('a double tap on “Lock it in” costs one lock', async () => {
  markHowToSeen('trend-timeline');
  await onPhone(<TrendTimeline />);
  const lock = () => fireEvent.press(screen.getByRole('button', { name: 'Lock it in' }));
  await lock();
  // The first press has been awaited, so the board is drawn again with the button disabled for the
  // unchanged order, and 3 − 1 locks remain.
  await lock();
  expect(screen.getByText('2 left')).toBeTruthy();
});

test('a result that is still open after midnight leads on to the new round', async () => {
  // 17:30 UTC is 23:00 in India, so midnight there is one hour away.
  jest.useFakeTimers({ now: Date.parse('2026-03-12T17:30:00Z') });
  markHowToSeen('trend-timeline');
  const day = trendDay();
  // The all-true row alone makes the board open on its result; the saved order is just the dealt
  // one.
  saveDaily('trend-timeline', day, { day, order: tlRound(day).map(({ id }) => id), rows: [[true, true, true, true, true]], hints: [] });
  await onPhone(<TrendTimeline />);
  screen.getByRole('button', { name: 'Play a practice round' });
  await act(() => jest.advanceTimersByTime(msUntilIstMidnight() + 3000));
  await fireEvent.press(screen.getByRole('button', { name: 'Play today’s new one' }));
  expect(screen.getByText(`Daily #${day + 1} · same for everyone today`)).toBeTruthy();
  jest.useRealTimers();
});
