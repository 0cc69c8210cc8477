/*
 * Plays a whole zen page of TakRound on faked timers and checks what it tells the shell, and when.
 * The story is swapped for a tiny one, and the helpers read the expected letter from the active
 * line's accessibility label, so the loop types whatever the page asks for next until the label
 * says done.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { onPhone } from '@/ui/onPhone';
import type { MiniRoundProps } from '../minigames/miniRound';
import { useDeskPrefs } from './deskPrefs';
import { TakRound } from './TakRound';
import { TAK_ZEN_LINES } from './takRules';
import { takLifetimeLines } from './takStore';

jest.mock('./content/stories', () => ({ STORIES: [{ name: 'Short', lines: ['A', 'b!', 'c', 'd e', 'f', 'g.'] }] }));

const shell = { onScore: jest.fn(), onStats: jest.fn(), onTime: jest.fn(), onDuration: jest.fn(), onWarm: jest.fn(), onPause: jest.fn(), onFinish: jest.fn() };
const round = (paused: boolean) => {
  const props: MiniRoundProps = { seed: 4, difficulty: 'normal', paused, initialScore: 0, best: 0, secondsLeft: 60, ...shell };
  return (
    <GestureHandlerRootView>
      <TakRound {...props} zen ink="#000000" />
    </GestureHandlerRootView>
  );
};

const strike = async (label: string) => {
  // Fake time has to move on between strikes: onKey compares Date.now() with the last strike and
  // puts a key that comes too early off with a timer.
  await act(() => jest.advanceTimersByTimeAsync(60));
  await fireEvent(screen.getByLabelText(label), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
};
const next = () => screen.getByLabelText(/ Next: /).props.accessibilityLabel.split(' Next: ').pop() as string;
const keyOf = (letter: string) => (letter === 'space' ? 'Space bar' : `Key ${letter.toUpperCase()}`);

beforeEach(() => {
  jest.useFakeTimers();
  useDeskPrefs.setState({ keys3d: false });
});
afterEach(() => jest.useRealTimers());

test('a page without a clock ends with its last letter; a held round hears no key', async () => {
  const { rerender } = await onPhone(round(true));
  await strike(keyOf(next()));
  // onKey returns at once while paused, so report, which calls onScore, is not reached.
  expect(shell.onScore).not.toHaveBeenCalled();
  await rerender(round(false));
  for (let letter = next(); letter !== 'done'; letter = next()) await strike(keyOf(letter));
  expect(shell.onDuration).toHaveBeenCalledTimes(1);
  expect(shell.onFinish).not.toHaveBeenCalled();
  // endPage gives the duration at once but holds onFinish back for 900 ms, hence a check on each
  // side of this step.
  await act(() => jest.advanceTimersByTimeAsync(900));
  expect(shell.onFinish).toHaveBeenCalledTimes(1);
  expect(takLifetimeLines()).toBe(TAK_ZEN_LINES);
  expect(shell.onStats.mock.lastCall![0]).toContainEqual({ label: 'Accuracy', value: '100%' });
});
