/*
 * Pins down how groups are filtered, sorted and described. Raw objects go through the same
 * converters as server answers, so the defaults for absent fields are tested along with the rules.
 */
import { type Channel, toChannel } from '@/core/records/channel';
import { groupChannels, itemKey } from './channelList';
import { joinLabel, toChannelInfo, toInviteCard } from '../channelRecords';
import { channelPreview, channelSubline } from '../channelWords';

const group = (id: string, raw: object = {}): Channel => toChannel({ id, name: id, ...raw });

/**
 * The dates work against the expected order on purpose: "quiet" is newer than "loud" but has
 * nothing unread, and "full" is the newest yet comes last in its section.
 */
const ALL = [
  group('quiet', { joined: true, last_at: '2026-03-01' }),
  group('loud', { joined: true, last_at: '2026-01-01', unread_count: 3 }),
  group('full', { member_cap: 5, member_count: 5, last_at: '2026-04-01' }),
  group('big', { member_count: 9 }),
  group('small', { member_count: 2, description: 'Chai talk' }),
  group('mine', { my_role: 'mod', type: 'meme' }),
];

// The "mod" role alone puts "mine" in its own section and makes it count as joined. For " #CHAI"
// the space, the hash and the case are ignored, and the match is in the description of "small".
test.each([
  [{}, 'section:mine mine section:joined loud quiet section:discover big small full'],
  [{ seg: 'joined' }, 'section:mine mine section:joined loud quiet'],
  [{ seg: 'voice' }, ''],
  [{ q: ' #CHAI' }, 'section:discover small'],
] as const)('%j lists %s', (options, keys) => expect(groupChannels(ALL, options).map(itemKey).join(' ')).toBe(keys));

// The cases fix which state wins: membership beats a full group, a pending request beats private,
// and full beats private. A cap of 0 means no limit, so five members don't fill it.
test.each([
  [{ joined: true, member_cap: 1, member_count: 1 }, 'OPEN'],
  [{ pending: true, visibility: 'private' }, 'REQUESTED'],
  [{ member_cap: 5, member_count: 5, visibility: 'private' }, 'FULL'],
  [{ member_cap: 0, member_count: 5, visibility: 'private' }, 'INVITE ONLY'],
  [{ approval_required: true }, 'REQUEST'],
  [{}, 'JOIN'],
])('%j reads %s', (raw, label) => expect(joinLabel(toChannelInfo(raw))).toBe(label));

// An unusable cap falls back to 200, but a real 0 has to survive because it means unlimited.
test('odd answers of a server still read', () => {
  expect(['150', '', 'abc', null, 0].map((member_cap) => toChannelInfo({ member_cap }).member_cap)).toEqual([150, 200, 200, 200, 0]);
  expect(toChannelInfo({ my_role: 'member', type: 'voice' })).toMatchObject({ joined: true, type: 'chat', name: 'channel' });
  expect(toInviteCard({ code: 'abcd2345', name: 'Adda' })).toBeNull();
});

// The sender is matched regardless of case, so "Zoya" reads as "You" for "zoya". A message of
// nothing but spaces counts as none.
test('rows and headers say what is going on', () => {
  expect(channelPreview(group('a', { last_message: ' hi\n there', last_sender: 'Zoya' }), 'zoya')).toEqual({ sender: 'You', text: 'hi there' });
  expect(channelPreview(group('a', { last_message: ' ', joined: true }), 'zoya').text).toBe('No messages yet. Say hi 👋');
  expect(channelPreview(group('a'), null, 'Chat · Pune').text).toBe('Chat · Pune');
  const open = { connected: true, joined: true, online: 0 };
  expect([
    channelSubline({ ...open, memberCount: 1, online: 2 }),
    channelSubline(open),
    channelSubline({ ...open, connected: false, memberCount: 0 }),
    channelSubline({ ...open, joined: false, memberCount: 3 }),
  ]).toEqual(['2 online · 1 member', 'tap for group info', '0 members · connecting…', '3 members · tap for info']);
});
