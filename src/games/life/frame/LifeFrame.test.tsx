import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { type ReactNode, useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { onPhone } from '@/ui/onPhone';
import { markHowToSeen } from '../lifeSaves';
import type { LifeBoardProps } from './lifeBoard';
import { LifeFrame } from './LifeFrame';

// The guard becomes a hook that returns a do-nothing leave function, so `asking` stays false and
// can't be what pauses the board.
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: () => () => {} }));

let board: LifeBoardProps;
function Board(props: LifeBoardProps) {
  useEffect(() => {
    // There is no dependency list, so this runs after each render and `board` holds the latest
    // props.
    board = props;
  });
  return null;
}

let cover: () => void;
function Stack({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState(true);
  useEffect(() => {
    // Hands the setter out of the component, so the test can take the focus away after mounting.
    cover = () => setShown(false);
  }, []);
  return <IsFocusedContext value={shown}>{children}</IsFocusedContext>;
}

test('the board rests while the app is away or another screen on show, also before the first move', async () => {
  // The spy must be in place before the render, because the listeners are registered while
  // mounting.
  const watching = jest.spyOn(AppState, 'addEventListener');
  // An open how-to pauses the board too, so it has to count as seen or the first expectation of
  // false would fail.
  markHowToSeen('biryani-builder');
  await onPhone(
    <Stack>
      <LifeFrame game="biryani-builder" Board={Board} steps={[]} example={null} />
    </Stack>,
  );
  const pausedWhen = async (phase: AppStateStatus) => {
    // Calls each registered listener with the phase, inside `act` so that the new props have
    // arrived before they are read.
    await act(async () => watching.mock.calls.forEach(([, listener]) => (listener as (state: AppStateStatus) => void)(phase)));
    return board.paused;
  };
  // Array items are evaluated in order, so this reads the start, then the background, then the
  // return. The board never calls `save`, which covers the time before a first move.
  expect([board.paused, await pausedWhen('background'), await pausedWhen('active')]).toEqual([false, true, false]);
  // The app is active again here, so only the lost focus can cause this pause.
  await act(async () => cover());
  expect(board.paused).toBe(true);
});
