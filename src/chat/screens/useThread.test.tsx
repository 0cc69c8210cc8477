import { act, renderHook } from '@testing-library/react-native';
import { toMessage } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import type { DmThreadPage } from '@/core/rest/apiChats';
import { pendingMessage } from '../messages/messageList';
import { dmOutbox } from './outbox';
import { useThread } from './useThread';

test('what is written before the chat has loaded stays in it, sent or not', async () => {
  const page = Promise.withResolvers<DmThreadPage>();
  jest.spyOn(Api, 'dm').mockReturnValue(page.promise);
  jest.spyOn(Api, 'sendDm').mockRejectedValue(new Error('offline'));
  const { result } = await renderHook(() => useThread('me', 'asha'));
  expect(result.current.msgs).toBeNull();

  const early = pendingMessage('Hi', { id: 'me', username: 'me' });
  await act(async () => {
    result.current.add(early);
    await dmOutbox.deliver('asha', early);
  });
  await act(async () => page.resolve({ messages: [toMessage({ id: '1', created_at: '2026-01-01' })], hasMore: false, hasNewer: false } as unknown as DmThreadPage));
  expect(result.current.msgs?.map(({ id, delivery }) => delivery ?? id)).toEqual(['1', 'failed']);
});
