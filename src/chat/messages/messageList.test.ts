/*
 * Checks how the list functions order, confirm, retry, sync and patch messages, and that they hand
 * back the very same list when nothing has changed. The server's messages come from stored and
 * local ones from pendingMessage. The choice of matcher matters: toBe demands the same object,
 * toEqual only equal content.
 */
import type { Message } from '@/core/records/message';
import {
  asDeleted,
  confirmMessage,
  failMessage,
  mergeChatMessages,
  type MessageList,
  pendingMessage,
  retryMessage,
  syncChatMessages,
  withRoomsAsTheyAre,
} from './messageList';

/**
 * Times are minutes from the epoch, so minute 2 is 00:02 on its first day and a larger number is
 * always a later message. Fields in `more` win over the defaults.
 */
const stored = (id: string, minute: number, more: Partial<Message> = {}): Message => ({
  id,
  content: id,
  created_at: new Date(minute * 60_000).toISOString(),
  sender_id: 'you',
  avatar_url: null,
  media_url: null,
  media_type: null,
  media_meta: null,
  ...more,
});
const me = { id: 'me', username: 'zoya' };
const ids = (list: MessageList) => list.map(({ id }) => id);

test('what is on its way stays last until it is confirmed, fails or is sent again', () => {
  const [one, two] = [pendingMessage('one', me), pendingMessage({ content: 'two', linkPreview: false }, me)];
  // The server's messages arrive out of order and are sorted by time, while the two pending ones
  // compare as equal and keep their order because the sort is stable.
  const list = mergeChatMessages([stored('a', 1), one, two], [stored('c', 3), stored('b', 2)]);
  expect(ids(list)).toEqual(['a', 'b', 'c', one.id, two.id]);

  const failed = failMessage(list, one.id);
  const again = retryMessage(failed, one.id);
  // The retried message is appended before sorting, so it moves behind the other pending one.
  expect(ids(again)).toEqual(['a', 'b', 'c', two.id, one.id]);
  expect(again.at(-1)).toMatchObject({ delivery: 'sending', payload: { content: 'one' } });

  const live = mergeChatMessages(again, [stored('d', 4)]);
  // The live copy of 'd' is already in the list; confirming removes it along with the pending one,
  // so 'd' appears once.
  expect(ids(confirmMessage(live, one.id, stored('d', 4)))).toEqual(['a', 'b', 'c', 'd', two.id]);
});

test('nothing new, the same list', () => {
  const list = [stored('a', 1, { reactions: [{ userId: 'me', emoji: '🔥' }], deleted_at: null }), pendingMessage('x', me)];
  // A known id is skipped even though its time differs, and an empty id is never added.
  expect(mergeChatMessages(list, [stored('a', 9), stored('', 2)])).toBe(list);
  expect(failMessage(list, 'a')).toBe(list);
  expect(retryMessage(list, list[1]!.id)).toBe(list);
  // An empty delivered_at falls back to the held value, a missing deleted_at keeps the held null,
  // and reactions are compared by content, not by array.
  expect(syncChatMessages(list, [stored('a', 1, { delivered_at: '', reactions: [{ userId: 'me', emoji: '🔥' }] })])).toBe(list);
});

test('a fresh copy brings what was missed and leaves the rest as it is', () => {
  const list = [stored('a', 1), stored('b', 2, { media_url: 'u', media_type: 'image' })];
  const synced = syncChatMessages(list, [stored('b', 2, { deleted_at: 'then', reactions: [] }), stored('c', 3), stored('a', 1)]);
  expect(ids(synced)).toEqual(['a', 'b', 'c']);
  expect(synced[0]).toBe(list[0]);
  // The deletion also empties content and media. The undefined delivered_at makes no difference to
  // toEqual.
  expect(synced[1]).toEqual(asDeleted({ ...list[1]!, delivered_at: undefined }, 'then'));
});

test('the card of a room that has ended meanwhile closes', () => {
  const calls = (status: 'open' | 'ended') =>
    stored('a', 1, { media_meta: { invite: { id: 'i', game: 'ludo', code: 'ABCDEF', title: 'Ludo', emoji: '🎲', expiresAt: null, status } } });
  const list = [calls('open')];
  expect(withRoomsAsTheyAre(list, [calls('open')])).toBe(list);
  expect(withRoomsAsTheyAre(list, [calls('ended')])).toEqual([calls('ended')]);
});
