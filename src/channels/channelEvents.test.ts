/*
 * Pins down how live frames and fresh server copies change a message list. Most checks send a raw
 * frame through toChatLiveEvent and applyChatEvent against one shared list, which works because a
 * change makes a new list. Where nothing changes, toBe demands the very same array, not just an
 * equal one.
 */
import { toMessage } from '@/core/records/message';
import { applyChatEvent, refreshExtras, toChatLiveEvent } from './channelEvents';

const message = (raw: object) => toMessage({ id: 'M1', created_at: '2026-01-01', ...raw });
const meta = { poll: { question: 'Chai?', options: ['Yes', 'Also yes'] } };
const list = [message({ media_meta: meta, poll: { counts: [1, 0], mine: 0 }, reactions: [{ userId: 'me', emoji: '🔥' }] })];
const apply = (frame: object) => applyChatEvent(list, toChatLiveEvent({ messageId: 'm1', ...frame })!);

test('what happens to a message changes it, and nothing else does', () => {
  expect(apply({ type: 'reaction', userId: 'ME', emoji: '' })[0]!.reactions).toEqual([]);
  // 2.7 is floored to 2, so the total is 1 + 2 = 3, and mine survives although the frame doesn't
  // carry it.
  expect(apply({ type: 'poll', counts: [1, 2.7] })[0]!.poll).toMatchObject({ counts: [1, 2], total: 3, mine: 0 });
  // In turn: a reaction already held, one count for a poll of two options, a patch without a link
  // preview, and a message that isn't in the list.
  const same = [
    { type: 'reaction', userId: 'me', emoji: '🔥' },
    { type: 'poll', counts: [1] },
    { type: 'message_patch', patch: { content: 'x' } },
    { type: 'reaction', userId: 'me', emoji: '🔥', messageId: 'other' },
  ];
  for (const frame of same) expect(apply(frame)).toBe(list);
  expect(apply({ type: 'message_patch', patch: { link_preview: null } })[0]).toHaveProperty('link_preview', null);
});

test.each([
  [{ type: 'poll', messageId: 'A', counts: [2, -1, 'x', 3.7] }, { type: 'poll', messageId: 'a', counts: [2, 0, 0, 3], total: 5 }],
  [{ type: 'reaction', messageId: 'a', emoji: '🔥' }, null],
  [{ type: 'message_patch', messageId: '', patch: {} }, null],
])('%j is read as %j', (frame, event) => expect(toChatLiveEvent(frame)).toEqual(event));

test('a fresh copy brings what the live link missed, and leaves the rest', () => {
  // The fresh message "new" isn't added: a refresh updates what is held and doesn't extend the
  // list.
  expect(refreshExtras(list, [message({}), message({ id: 'new' })])).toBe(list);
  expect(refreshExtras(list, [message({ poll: { counts: [1, 1], mine: 0 }, media_meta: meta })])[0]).toMatchObject({ poll: { total: 2 }, reactions: [{ emoji: '🔥' }] });
});
