/*
 * Runs `useThread` against a mocked `Api` and checks what the list holds when sending, loading and
 * the live link come in an awkward order. Pages are answered by hand where the order matters. The
 * tests use different peers, so the unsent messages that the first one leaves in the shared
 * `dmOutbox` don't turn up in the opening state of the others.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDmInbox } from '@/core/chat/dmInbox';
import { toMessage } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import type { DmThreadPage } from '@/core/rest/apiChats';
import { pendingMessage } from '../messages/messageList';
import { dmOutbox } from './outbox';
import { useThread } from './useThread';

test('what is written before the chat has loaded stays in it, sent or not', async () => {
  // Held open so that a message can be written, and fail to send, before any page has come.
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
  // The page is merged with what was written and doesn't replace it: the loaded message comes
  // first, the failed one after it.
  await act(async () => page.resolve({ messages: [toMessage({ id: '1', created_at: '2026-01-01' })], hasMore: false, hasNewer: false } as unknown as DmThreadPage));
  expect(result.current.msgs?.map(({ id, delivery }) => delivery ?? id)).toEqual(['1', 'failed']);
  // This one goes straight to the outbox and not through `add`, and still has to show. The first
  // content is empty because message '1' was made without any.
  await act(() => dmOutbox.deliver('asha', pendingMessage('Written elsewhere', { id: 'me', username: 'me' })));
  expect(result.current.msgs?.map(({ content }) => content)).toEqual(['', 'Hi', 'Written elsewhere']);
});

test('a chat that opens before its live link loads once, and then asks only for what it has missed', async () => {
  const page = (id: string) => ({ messages: [toMessage({ id, created_at: `2026-01-0${id}` })], hasMore: true, hasNewer: false }) as unknown as DmThreadPage;
  // The spy may still hold calls from the test before, and `load.mock.calls` is compared whole
  // below, so it is reset first.
  const load = jest.spyOn(Api, 'dm').mockReset().mockResolvedValueOnce(page('1')).mockResolvedValueOnce(page('2'));
  const { result } = await renderHook(() => useThread('me', 'dev'));
  await act(async () => useDmInbox.setState({ connected: true }));
  // The opening load asks with null. When the link comes up, the second call asks only for what is
  // later than message '1', whose `created_at` is 2026-01-01.
  expect(load.mock.calls).toEqual([
    ['dev', null],
    ['dev', { after: '2026-01-01' }],
  ]);
  expect(result.current.msgs?.map(({ id }) => id)).toEqual(['1', '2']);
});

test('of two found messages that load at once, the one asked for last shows', async () => {
  const page = (id: string) => ({ messages: [toMessage({ id, created_at: id })], hasMore: true, hasNewer: true }) as unknown as DmThreadPage;
  const around = { one: Promise.withResolvers<DmThreadPage>(), two: Promise.withResolvers<DmThreadPage>() };
  jest.spyOn(Api, 'dm').mockImplementation(async (_, asked) => {
    const time = asked && typeof asked === 'object' && asked.around;
    // A call without `around`, such as the opening load, gets the page 'newest' at once.
    return time ? around[time as 'one' | 'two'].promise : page('newest');
  });
  const { result } = await renderHook(() => useThread('me', 'kabir'));
  const shown = [result.current.showAround('one'), result.current.showAround('two')];
  // The later request is answered first, so 'one' arrives when 'two' already shows. It must give
  // false and leave the list alone.
  await act(async () => around.two.resolve(page('two')));
  await act(async () => around.one.resolve(page('one')));
  expect([await Promise.all(shown), result.current.msgs?.map(({ id }) => id)]).toEqual([[false, true], ['two']]);
});

test('what was new when the chat opened is so until the user writes', async () => {
  const messages = ['1', '2'].map((id) => toMessage({ id, sender_id: 'tara', created_at: `2026-01-0${id}` }));
  // Read up to 2026-01-01: message '1' has exactly that time and isn't new, while '2' is later. As
  // '1' stands before it, the mark falls on '2'.
  const page = { messages, peer: { id: 'tara' }, lastReadAt: '2026-01-01', canMessage: true, hasMore: false, hasNewer: false };
  jest.spyOn(Api, 'dm').mockResolvedValue(page as unknown as DmThreadPage);
  const { result } = await renderHook(() => useThread('me', 'tara'));
  expect(result.current.firstUnread).toBe('2');
  await act(async () => result.current.add(pendingMessage('Coming', { id: 'me', username: 'me' })));
  expect(result.current.firstUnread).toBeNull();
});
