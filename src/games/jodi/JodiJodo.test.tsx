/*
 * Plays the daily board through the real screen, from the introduction to the result, with the API
 * call mocked and the clock faked. It checks what a wrong guess costs, what is stored and sent at
 * the end, and that opening the game again repeats neither.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { onPhone } from '@/ui/onPhone';
import { arcadeDay, arcadeParseStats } from '../arcade/dayRecords';
import { store } from '../minigames/progress';
import { JodiJodo } from './JodiJodo';
import { jodiForDay } from './jodiRules';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory use outer variables whose names
 * begin with `mock`, so the prefix has to stay.
 */
const mockComplete = jest.fn((..._sent: unknown[]) => Promise.resolve({ award: 0 }));
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useFocusEffect: jest.requireActual<typeof import('react')>('react').useEffect }));
jest.mock('@/core/rest/Api', () => ({
  ...jest.requireActual('@/core/rest/Api'),
  Api: { gameComplete: (...sent: unknown[]) => mockComplete(...sent) },
}));

// Noon is far from midnight, so the day can't change while the test moves the clock.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 23, 12) }));
afterEach(() => jest.useRealTimers());

const press = (label: string | RegExp) => fireEvent.press(screen.getByLabelText(label));
async function submit(words: readonly string[]) {
  for (const word of words) await press(word);
  await press('Submit 4/4');
}

test('the board of the day is played to its end, and counts once', async () => {
  const { groups } = jodiForDay(arcadeDay());
  const phone = await onPhone(<JodiJodo />);
  await press("Let's go");
  const [first, second] = groups;
  // Three words of one group and one of another can't be a solution, so this guess costs a life.
  const mixed = [...first!.words.slice(0, 3), second!.words[0]!];
  await submit(mixed);
  expect(screen.getByLabelText('3 lives left')).toBeTruthy();
  // The picks stay after a wrong guess; sending the same four again costs nothing.
  await press('Submit 4/4');
  expect(screen.getByLabelText('3 lives left')).toBeTruthy();
  await press('Clear');
  for (const { words } of groups) await submit(words);
  // The result comes after a delay, which the faked clock has to be moved past.
  await act(() => jest.advanceTimersByTimeAsync(1200));

  expect(screen.getByText('Solved!')).toBeTruthy();
  expect(mockComplete.mock.calls).toEqual([['jodi-jodo', 4, { players: 1 }]]);
  expect(arcadeParseStats(store.get('arcade.jodi.stats'))).toMatchObject({ played: 1, won: 1, streak: 1 });

  // The second mount finds the finished day in the store and goes straight to the result.
  await phone.unmount();
  await onPhone(<JodiJodo />);
  expect(screen.getByText('Solved!')).toBeTruthy();
  expect(mockComplete).toHaveBeenCalledTimes(1);
});
