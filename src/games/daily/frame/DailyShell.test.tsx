/*
 * Plays one daily puzzle to its last move on a fake clock, leaves without opening the result, and
 * checks that the day counted anyway. Then it opens the puzzle again and moves the clock over
 * midnight to see the wording change.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { writeJson } from '@/core/storedJson';
import { readSnapshot } from '@/games/saves/saveStore';
import { onPhone } from '@/ui/onPhone';
import { msUntilIstMidnight } from '../../puzzles/dayKeys';
import { dailyDoneToday, dailyStreakNow, dailyToday } from '../dailyMarks';
import { PriceGuess } from '../price/PriceGuess';
import { dailyResultOf } from './dailyResult';

// Focus becomes a plain mount effect, so the countdown ticks here without a navigator.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect }));
jest.mock('@/games/catalogue/favourites/HeaderHeart', () => ({ HeaderHeart: () => null }));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

// The evening before a new day begins in India.
beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-03-12T17:30:00Z') }));
afterEach(() => jest.useRealTimers());

test('a puzzle counts with its last move, also without a look at its result, which tells of the next one until and after midnight', async () => {
  // 17:30 UTC is 23:00 in India, so an hour of this day is left.
  const { key, day } = dailyToday();
  // With the rules marked as read they do not open over the board and pause it.
  writeJson('qz.daily.howto.price-guess', true);
  writeJson(`gc.pins.${key}`, {});
  const phone = await onPhone(<PriceGuess />);
  // Lets 300 ms of timers run before each press, inside act, so that their updates are rendered
  // when the label is looked up.
  const press = async (name: string | RegExp) => {
    await act(() => jest.advanceTimersByTime(300));
    await fireEvent.press(screen.getByLabelText(name));
  };
  for (let round = 1; round <= 5; round += 1) {
    // Checked before each of the five locks: nothing may count before the last one.
    expect(dailyStreakNow(day)).toBe(0);
    await press(/^Lock ₹/);
    if (round < 5) await press('Next item');
  }
  await phone.unmount();
  // The saved board must be gone too, as the stored result has taken its place.
  expect([dailyDoneToday(day), dailyStreakNow(day), readSnapshot('daily:price-guess')]).toEqual([{ 'price-guess': true }, 1, null]);
  expect(dailyResultOf('price-guess', day)).toMatchObject({ date: key });

  await onPhone(<PriceGuess />);
  expect(screen.getByText('Next puzzle in')).toBeTruthy();
  // Stops three seconds into the new day.
  await act(() => jest.advanceTimersByTime(msUntilIstMidnight() + 3000));
  expect(screen.getByText('Today’s new puzzles are here')).toBeTruthy();
});
