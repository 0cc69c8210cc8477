/*
 * Plays the line puzzle on a rendered screen with fake timers. Each test first writes a saved
 * board for today, so that it starts from a known line and clock. One follows the seconds through
 * pauses up to the saved snapshot; the other draws through accessibility actions alone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { type ReactNode, useEffect, useState } from 'react';
import { writeJson } from '@/core/storedJson';
import { readSnapshot, writeSnapshot } from '@/games/saves/saveStore';
import { onPhone } from '@/ui/onPhone';
import { dailyToday } from '../dailyMarks';
import { DotPath } from './DotPath';
import { zipPuzzle } from './dotPath';

jest.mock('@/games/catalogue/favourites/HeaderHeart', () => ({ HeaderHeart: () => null }));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

/**
 * Set by Stack once it is mounted, so the test can put the screen behind another one without a
 * real navigator.
 */
let show: (inFront: boolean) => void;
function Stack({ children }: { children: ReactNode }) {
  const [inFront, setInFront] = useState(true);
  useEffect(() => {
    show = setInFront;
  }, []);
  return <IsFocusedContext value={inFront}>{children}</IsFocusedContext>;
}

test('the clock stands still while the rules are read or another screen is in front, and what it counted is kept', async () => {
  jest.useFakeTimers();
  const { key } = dailyToday();
  // Three boxes of the true solution: the clock needs a line that has been started but isn't
  // solved.
  const path = zipPuzzle(key).solution.slice(0, 3);
  writeJson('qz.daily.howto.dot-path', true);
  writeSnapshot('daily:dot-path', { route: '/puzzles/dot-path', title: 'Dot Path' }, { date: key, state: { path, hints: 0, elapsed: 5 } });
  const phone = await onPhone(
    <Stack>
      <DotPath />
    </Stack>,
  );
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  // Saved at 5 seconds, plus 2 counted here, makes 0:07. The two waits of 30 seconds below must
  // add nothing.
  await wait(2000);
  screen.getByText('0:07');
  await act(async () => show(false));
  await wait(30_000);
  await act(async () => show(true));
  await fireEvent.press(screen.getByLabelText('How to play'));
  await wait(30_000);
  // Ticks don't start the delayed save, so it is the unmount that writes the 7 seconds.
  await phone.unmount();
  expect(readSnapshot('daily:dot-path')?.state).toMatchObject({ state: { elapsed: 7 } });
  jest.useRealTimers();
});

test('the line can be drawn without seeing the board', async () => {
  jest.useFakeTimers();
  const { n, solution } = zipPuzzle(dailyToday().key);
  writeJson('qz.daily.howto.dot-path', true);
  writeSnapshot('daily:dot-path', { route: '/puzzles/dot-path', title: 'Dot Path' }, { date: dailyToday().key, state: { path: [], hints: 0, elapsed: 0 } });
  const phone = await onPhone(<DotPath />);
  // Turns the difference between neighbouring cells into a direction. Cells are numbered row by
  // row, so with n = 6 going from 8 to 14 is +6, which is Down.
  const ways: Record<number, string> = { [-1]: 'Left', 1: 'Right', [-n]: 'Up', [n]: 'Down' };
  for (const [i, cell] of solution.slice(0, 6).entries()) {
    // On an empty line any direction places the first box on number 1, so Right is an arbitrary
    // choice.
    const actionName = i === 0 ? 'Right' : ways[cell - solution[i - 1]!];
    await fireEvent(screen.getByLabelText(/^Dot Path board/), 'accessibilityAction', { nativeEvent: { actionName } });
  }
  // Six actions fill six boxes, as the first one already counts.
  screen.getByText(`6/${n * n} boxes`);
  await phone.unmount();
  jest.useRealTimers();
});
