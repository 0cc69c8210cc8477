import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { useRoomEntry } from './useRoomEntry';

const mockReplace = jest.fn();
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), router: { replace: (href: string) => mockReplace(href) } }));

test.each([
  ['waits in the lobby is taken there', 'stay', [['/guess/ABCDEF']]],
  ['has left the lobby is pulled nowhere', 'leave', []],
  ['went on from the lobby stays where they are', 'cover', []],
])('a room opens: whoever %s', async (_, meanwhile, led) => {
  mockReplace.mockClear();
  let focused = true;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: focused }, children);
  const { result, rerender, unmount } = await renderHook(() => useRoomEntry('guess'), { wrapper });
  let opened!: (room: { code: string }) => void;
  await act(async () => void result.current.create(() => new Promise((resolve) => (opened = resolve))));
  if (meanwhile === 'leave') await unmount();
  if (meanwhile === 'cover') {
    focused = false;
    await rerender({});
  }
  await act(async () => opened({ code: 'ABCDEF' }));
  expect(mockReplace.mock.calls).toEqual(led);
});
