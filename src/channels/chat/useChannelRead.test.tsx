import { renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import type { MessageList } from '@/chat/messages/messageList';
import { toMessage } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import { useChannelRead } from './useChannelRead';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what is said while another screen lies over the group stays unread until somebody looks', async () => {
  const tell = jest.spyOn(Api, 'markChannelRead').mockResolvedValue();
  let onShow = true;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={onShow}>{children}</IsFocusedContext>;
  const said = (count: number) => Array.from({ length: count }, (_, id) => toMessage({ id: `${id}` }));
  const { rerender, unmount } = await renderHook((messages: MessageList) => useChannelRead('g', true, null, messages, 'me'), {
    wrapper,
    initialProps: said(1),
  });
  const after = async (shown: boolean, count: number) => {
    onShow = shown;
    await rerender(said(count));
    jest.advanceTimersByTime(1200);
    return tell.mock.calls.length;
  };
  expect(await after(true, 1)).toBe(1);
  expect(await after(false, 1)).toBe(2); // On leaving.
  expect(await after(false, 2)).toBe(2);
  expect(await after(true, 2)).toBe(3);
  await after(false, 3);
  tell.mockClear();
  await unmount();
  expect(tell).not.toHaveBeenCalled();
});
