/*
 * Checks on a fake clock that a feed loads again when its screen regains focus after a long
 * absence, but not after a short one.
 */
import { renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { useFreshFeed } from './useFreshFeed';

test('a feed is new after an hour of games, and as it was after a look at a post', async () => {
  jest.useFakeTimers();
  const load = jest.fn();
  let focused = true;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={focused}>{children}</IsFocusedContext>;
  const { rerender } = await renderHook(() => useFreshFeed(load, () => true), { wrapper });
  // Both absences go through one mounted hook, so the counts are running totals: 2 minutes stay
  // under the five-minute limit, 60 exceed it.
  for (const [minutes, loads] of [[2, 0], [60, 1]] as const) {
    focused = false;
    await rerender(undefined);
    jest.setSystemTime(Date.now() + minutes * 60_000);
    focused = true;
    await rerender(undefined);
    expect(load).toHaveBeenCalledTimes(loads);
  }
});
