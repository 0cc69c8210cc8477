/*
 * Checks the readers for messages, calls, conversations and channel lists against odd input. Most
 * cases leave out or spoil one field and look at what remains: a default, null, or no key at all.
 * The last test reads the shared chat privacy store, which toChannelList fills.
 */
import { useChatPrivacyStore } from '@/core/chat/chatPrivacy';
import { toChannelList } from './channel';
import { toCallLogEntry, toConversation } from './conversation';
import { toMessage, toMeta } from './message';

/**
 * Sound parts that the tests below spread and then spoil one field at a time.
 */
const invite = { id: 'i', code: 'ABC234', game: 'xox' };
const court = { code: 'ABC234', crime: 'Pineapple on pizza' };

test('message meta holds only the parts that are sound', () => {
  expect([toMeta('x'), toMeta(4), toMeta(null)]).toEqual([null, null, null]);
  expect(toMeta({ card: 'other', invite: {}, court: {}, poll: {} })).toEqual({});
  // Zero and empty text are kept, since only the type is checked; the height fails because it is
  // text.
  expect(toMeta({ width: 0, height: '3', title: '' })).toEqual({ width: 0, title: '' });
  expect(toMeta({ system: { event: 'disappearing' } })).toEqual({ system: { event: 'disappearing' } });
});

test('room invites need a room code, and their state a status that rooms have', () => {
  expect(toMeta({ invite: { ...invite, status: 'open', member: true } })?.invite).toMatchObject({
    title: 'Live room',
    status: 'open',
    member: true,
    watchable: false,
  });
  // An unknown status takes the other state fields with it, even member, which was sent as true.
  expect(toMeta({ invite: { ...invite, status: 'paused', member: true } })?.invite).not.toHaveProperty('member');
  // One code is in lower case, one is too short, and one contains 0 and 1, which room codes don't
  // use.
  for (const code of ['abc234', 'ABC23', 'ABC201']) expect(toMeta({ invite: { ...invite, code } })).toEqual({});
});

test('court verdicts read guilty only when sent so', () => {
  // The match is exact, so capitals don't count as guilty.
  expect(toMeta({ court: { ...court, verdict: 'GUILTY' } })?.court).toMatchObject({
    verdict: 'not_guilty',
    accused: 'someone',
  });
  expect(toMeta({ court: { ...court, crime: 7 } })).toEqual({});
});

test('fields that the server did not send stay away from a message', () => {
  // The eight are id, content, created_at, sender_id, avatar_url and the three media fields.
  expect(Object.keys(toMessage({}))).toHaveLength(8);
  expect(toMessage({ delivered_at: null, expires_at: '', disappear_mode: '24h' })).toMatchObject({ delivered_at: null });
  // Without an expiry time the mode is left out, even when one is sent.
  expect(toMessage({ expires_at: '' })).not.toHaveProperty('disappear_mode');
  // '1h' is not a known mode, so it becomes null while the expiry time stays.
  expect(toMessage({ expires_at: '2030-01-01', disappear_mode: '1h' }).disappear_mode).toBeNull();
});

test('media, reactions and polls of a message', () => {
  // A media type without an address means nothing to show, so it is dropped.
  expect(toMessage({ media_type: 'image' }).media_type).toBeNull();
  expect(toMessage({ media_type: 'image', media_url: 'https://x' }).media_type).toBe('image');
  const reactions = [{ userId: 'AbC', emoji: '🔥' }, { userId: 'd', emoji: '' }];
  expect(toMessage({ reactions }).reactions).toEqual([{ userId: 'abc', emoji: '🔥' }]);
  const media_meta = { poll: { question: 'Chai?', options: ['Yes', 4, 'No'] } };
  // Two of the three options are text, so two counts are read and add up to 3. Without the
  // question, as below, there are no options to count for.
  expect(toMessage({ media_meta, poll: { counts: [2, 1] } }).poll).toMatchObject({ counts: [2, 1], total: 3 });
  expect(toMessage({ poll: { counts: [2, 1] } }).poll).toMatchObject({ counts: [], total: 0 });
});

test('calls and conversations', () => {
  expect(['90000', -5, 'x'].map((durationMs) => toCallLogEntry({ durationMs }).durationMs)).toEqual([90_000, 0, 0]);
  expect(toCallLogEntry({ peer: { id: 'AB', displayName: 'Asha' } }).peer).toEqual({
    id: 'ab',
    username: 'roaster',
    avatarUrl: null,
    verified: false,
    displayName: 'Asha',
  });
  // A last message without an id counts as none.
  expect(toConversation({ last: { id: '' }, unread: -3 })).toMatchObject({ last: null, unread: 0 });
  expect(toConversation({ last: { id: 'm', mine: true } }).last).toMatchObject({ preview: 'Message', mine: true });
});

test('the channel list tells the privacy of the joined channels', () => {
  const { channels, ...counts } = toChannelList({
    unreadTotal: '4',
    unreadChannels: 2,
    channels: [
      { id: 'A', joined: true, disappear: '7d', screenshot_protect: true },
      { id: 'B', disappear: '24h' },
      { id: 'C', my_role: 'mod', type: 'voice', member_cap: 0 },
    ],
  });
  // unreadTotal was sent as text, and only real numbers are taken for it.
  expect(counts).toEqual({ voiceProvider: 'livekit', unreadTotal: null, unreadChannels: 2, noticeUnread: 0 });
  // The role alone makes C joined, and its cap of 0 isn't replaced by the default.
  expect(channels[2]).toMatchObject({ joined: true, type: 'chat', member_cap: 0, unread_count: null });
  // The whole map is compared, so B must be absent, and an entry left by another test in this file
  // would fail it.
  expect(useChatPrivacyStore.getState().byKey).toEqual({
    'channel:a': { disappear: '7d', screenshotProtect: true },
    'channel:c': { disappear: 'off', screenshotProtect: false },
  });
});
