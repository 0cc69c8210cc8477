import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { ApiError } from '@/core/rest/ApiError';
import * as request from '@/core/rest/request';
import * as awake from '@/platform/keepAwake';
import * as network from '@/platform/network';
import { roomBegins, roomIsLeft } from './exit/roomEnded';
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

test('whoever reads a chat over their room stays in it; whoever joins another one from there is away until they are back', async () => {
  jest.spyOn(network, 'onNetworkKind').mockReturnValue(() => {});
  const lines: { readyState: number; sent: string[] }[] = [];
  jest.spyOn(request, 'liveSocket').mockImplementation(async () => {
    const sent: string[] = [];
    const line = { readyState: 1, sent, send: (text: string) => sent.push(text), close: () => (line.readyState = 3) };
    lines.push(line);
    return line as unknown as WebSocket;
  });
  const open = () => lines.map(({ readyState }) => readyState === 1);
  let onShow = true;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={onShow}>{children}</IsFocusedContext>;
  const onLeave = (socket: WebSocket) => socket.send('leave');
  const { rerender, unmount } = await renderHook(() => useRoomClient('/live/ludo/ABCDEF', true, { onLeave, toView: (state) => state }), { wrapper });
  await act(async () => {});
  onShow = false;
  await rerender({});
  expect(open()).toEqual([true]);
  await act(async () => roomBegins('/live/xox/GHJKLM'));
  expect(open()).toEqual([false]);
  // Back in the chat.
  await act(async () => roomIsLeft('/live/xox/GHJKLM'));
  expect(open()).toEqual([false, true]);
  await unmount();
  expect(lines.map(({ sent }) => sent)).toEqual([[], ['leave']]);
});
