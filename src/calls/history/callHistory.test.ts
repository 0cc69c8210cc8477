/*
 * Checks how calls are read out of inbox previews, and how the other person is named.
 */
import type { Conversation } from '@/core/records/conversation';
import { callPeerName, callsFromInbox } from './callHistory';

/**
 * The date serves as id as well, and the cast allows for leaving out the rest of a conversation.
 */
const talk = (username: string, at: string, preview: string, mine = false, kind = 'text') =>
  ({ peer: { id: username, username, avatarUrl: null, verified: false }, last: { id: at, at, preview, mine, kind }, unread: 0 }) as unknown as Conversation;

// Kabir's text isn't a call line and Riya's message isn't of kind "text", so both drop out. "2:05"
// is 125 seconds, hence 125_000.
test('a history is found in the inbox, the newest call first', () => {
  const calls = callsFromInbox([
    talk('meher', '2026-01-01', 'You: 📞 Missed voice call', true),
    talk('arjun', '2026-01-03', '🎥 Video call · 2:05'),
    talk('kabir', '2026-01-02', 'call me'),
    talk('riya', '2026-01-02', '📞 Missed voice call', false, 'image'),
  ]);
  expect(calls.map(({ peer, outgoing, outcome, durationMs }) => [peer.username, outgoing, outcome, durationMs])).toEqual([
    ['arjun', false, 'completed', 125_000],
    ['meher', true, 'missed', 0],
  ]);
  expect(callsFromInbox(null)).toEqual([]);
});

test('people are called by their name, where they have one', () => {
  // Without a display name the username is used, with an "@" before it.
  const peer = { id: 'm', username: 'meher', avatarUrl: null, verified: false };
  expect([null, 'Meher Kapoor'].map((displayName) => callPeerName({ peer: { ...peer, displayName } }))).toEqual(['@meher', 'Meher Kapoor']);
});
