/*
 * Plays the slang game through its real screen, with fake timers and cleared storage, to pin down
 * two promises about timing. One is that a tap too soon after a new word does nothing; the other
 * is that the day is booked when the last word ends, not when the score is opened.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { storage } from '@/platform/storage';
import { onPhone } from '@/ui/onPhone';
import { loadStats } from '../../puzzles/finishDay';
import { readSnapshot } from '../../saves/saveStore';
import { lifeSaveKey, markHowToSeen } from '../lifeSaves';
import { SLANG_ROUNDS } from './slang';
import { SlangDecoder } from './SlangDecoder';

jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
});
afterEach(() => jest.useRealTimers());

test('a double tap on “Next word” doesn’t give that word up', async () => {
  markHowToSeen('slang-decoder');
  await onPhone(<SlangDecoder />);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  // Lets the touch pause on arrival run out, so that the first press counts.
  await act(() => jest.advanceTimersByTime(1000));
  await press('Show me');
  await press('Next word');
  // No time has passed since the word changed, so this press has to be swallowed.
  await press('Show me');
  expect(screen.queryByText('Now you know')).toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  await press('Show me');
  screen.getByText('Now you know');
});

test('the day counts with its last word, also for somebody who doesn’t look at the score', async () => {
  markHowToSeen('slang-decoder');
  const phone = await onPhone(<SlangDecoder />);
  const press = async (name: string) => {
    await act(() => jest.advanceTimersByTime(1000));
    await fireEvent.press(screen.getByRole('button', { name }));
  };
  // Stops one word short of the full round, so the next check can show that nothing is booked yet.
  for (let word = 1; word < SLANG_ROUNDS; word += 1) {
    await press('Show me');
    await press('Next word');
  }
  expect(loadStats('slang-decoder').played).toBe(0);
  await press('Show me');
  // Leaves without pressing "See my score". The day must be counted by now and the unfinished save
  // gone.
  await phone.unmount();
  expect([loadStats('slang-decoder').played, readSnapshot(lifeSaveKey('slang-decoder'))]).toEqual([1, null]);
});
