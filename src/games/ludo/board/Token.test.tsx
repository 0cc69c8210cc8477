/*
 * Checks that a walking token makes a sound when its screen has the focus and none when it has
 * not, using fake timers and a replaced sound player.
 */
import { act } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { useState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { onPhone } from '@/ui/onPhone';
import { setSfxImpl } from '@/ui/sound/sfx';
import { Token } from './Token';

test.each([
  ['is heard', true],
  ['keeps quiet under another screen', false],
])('a token that walks %s', async (_, shown) => {
  jest.useFakeTimers();
  const play = jest.fn();
  setSfxImpl({ play });
  const still = { color: 0, token: 0, size: 300, rot: 0, offset: 0, fast: false, calm: false, legal: false, dim: false, skin: 'classic', mascot: '01-cheeky', n: 1, i: 0, isMe: true, victimIsMe: false } as const;
  const pulse = makeMutable(0);
  let walk!: () => void;
  function Board() {
    const [at, setAt] = useState<number | null>(null);
    walk = () => setAt(Date.now());
    // The token is first mounted without a move, because its first placement is silent. The move
    // is then stamped with the current time, so with offset 0 its walk is only just starting.
    const move = at === null ? null : { key: 1, color: 0, token: 0, from: 3, path: [4, 5], captured: [], at };
    return <Token {...still} progress={move ? 5 : 3} move={move} onPick={() => {}} pulse={pulse} />;
  }
  await onPhone(<IsFocusedContext value={shown}><Board /></IsFocusedContext>);
  await act(async () => walk());
  // Runs the fake clock on, so that the cues scheduled for the walk come due.
  await act(() => jest.advanceTimersByTime(2000));
  expect(play.mock.calls.length > 0).toBe(shown);
  jest.useRealTimers();
});
