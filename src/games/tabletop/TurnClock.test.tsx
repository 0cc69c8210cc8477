/*
 * Checks that the turn clock sounds its ticks on the focused screen and stays silent when another
 * screen covers it.
 */
import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { onPhone } from '@/ui/onPhone';
import { setSfxImpl } from '@/ui/sound/sfx';
import { TurnClock } from './TurnClock';

test.each([
  ['ticks through its last seconds', true],
  ['rests under another screen', false],
])('the clock of my turn %s', async (_, shown) => {
  // Must come before Date.now() below, so that the end of the turn and the timers share one faked
  // clock: 4000 ms, less 1100, leaves 2900.
  jest.useFakeTimers();
  const play = jest.fn();
  setSfxImpl({ play });
  await onPhone(<IsFocusedContext value={shown}><TurnClock endsAt={Date.now() + 4000} mine color="#FFFFFF" /></IsFocusedContext>);
  await act(() => jest.advanceTimersByTime(1100));
  expect(play.mock.calls.length > 0).toBe(shown);
  jest.useRealTimers();
});
