import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { ApiError } from '@/core/rest/ApiError';
import * as awake from '@/platform/keepAwake';
import { useRoomClient } from './useRoomClient';

jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ me: { id: 'a' } }) }));

test('a room that can’t be entered is left only once it is on show', async () => {
  let onShow = false;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={onShow}>{children}</IsFocusedContext>;
  const onJoinError = jest.fn();
  const join = () => Promise.reject(new ApiError(404, 'Room not found.'));
  const { rerender } = await renderHook(() => useRoomClient('/live/ludo/ABCDEF', true, { join, onJoinError, toView: (state) => state }), { wrapper });
  await act(async () => {});
  expect(onJoinError).not.toHaveBeenCalled();
  onShow = true;
  await rerender({});
  expect(onJoinError.mock.calls).toEqual([['Room not found.']]);
});

test('a phone stays awake in its room, and sleeps again outside', async () => {
  const [wakes, sleeps] = [jest.spyOn(awake, 'keepAwake').mockResolvedValue(true), jest.spyOn(awake, 'letSleep').mockResolvedValue()];
  const { unmount } = await renderHook(() => useRoomClient('/live/ludo/ABCDEF', true, { join: () => new Promise(() => {}), toView: (state) => state }));
  expect([wakes.mock.calls, sleeps.mock.calls]).toEqual([[['/live/ludo/ABCDEF']], []]);
  await unmount();
  expect(sleeps.mock.calls).toEqual([['/live/ludo/ABCDEF']]);
});
