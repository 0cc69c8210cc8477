/*
 * Checks that a thread takes in events, live messages and loaded pages without losing or repeating
 * anything. Plain functions run on hand-made states, with no rendering and no network. Each
 * numbered message has its minute in its id, so m2, m3 can be read as an order in time. Where a
 * page arrives, the list from the moment of asking is passed too, which is how later arrivals are
 * told from old ones.
 */
import { toMessage } from '@/core/records/message';
import type { DmThreadPage } from '@/core/rest/apiChats';
import type { ThreadEvent } from '../inbox/inboxStore';
import { type MessageList, pendingMessage } from '../messages/messageList';
import { addOlder, refreshPages, showPage, withChanges } from '../messages/messagePages';
import { applyThreadEvent, type ThreadState, withHead, withLiveMessage } from './threadState';

/**
 * Minutes after one fixed noon in UTC, so the results don't depend on the clock or time zone of
 * the machine.
 */
const at = (minute: number) => new Date(Date.UTC(2026, 0, 1, 12, minute)).toISOString();
const message = (minute: number) => toMessage({ id: `m${minute}`, content: 'hi', created_at: at(minute), sender_id: 'peer' });
const page = (minutes: number[], rest: Partial<DmThreadPage> = {}): DmThreadPage => ({
  messages: minutes.map(message),
  hasMore: false,
  hasNewer: false,
  lastReadAt: null,
  peerLastReadAt: null,
  canMessage: true,
  peer: null,
  presence: null,
  ...rest,
});
const EMPTY: ThreadState = {
  msgs: null,
  loaded: false,
  more: false,
  detached: false,
  peer: null,
  canMessage: true,
  presence: null,
  seenUpTo: null,
  deliveredUpTo: null,
  firstUnread: null,
};
/**
 * Takes a page as opening a chat does: the head first, then the messages. `asked` is the list
 * there was when the page was requested, null on a first visit.
 */
const withWindow = (thread: ThreadState, shown: DmThreadPage, asked: MessageList | null) => showPage(withHead(thread, shown), shown, asked);
const opened = (minutes: number[], rest?: Partial<DmThreadPage>) => withWindow(EMPTY, page(minutes, rest), null);
const ids = ({ msgs }: ThreadState) => msgs?.map(({ id }) => id);

test('news of a message changes that message alone; marks only move on', () => {
  const thread = opened([1, 2]);
  const after = (...events: ThreadEvent[]) => events.reduce(applyThreadEvent, thread);
  const react = (emoji: string | null): ThreadEvent => ({ type: 'react', messageId: 'm1', userId: 'ME', emoji });
  const deleted = (deletedAt: string): ThreadEvent => ({ type: 'deleted', messageId: 'm1', deletedAt });
  const seen = (lastReadAt: string): ThreadEvent => ({ type: 'seen', lastReadAt });

  // The same user's second reaction replaces the first, and the id “ME” is stored as “me”.
  expect(after(react('😂'), react('🔥')).msgs?.[0]?.reactions).toEqual([{ userId: 'me', emoji: '🔥' }]);
  expect(after(react('😂'), react(null)).msgs?.[0]?.reactions).toEqual([]);
  // `toBe` asks for the very same object: a message that the event does not concern must not be
  // copied.
  expect(after(react('😂')).msgs?.[1]).toBe(thread.msgs?.[1]);
  // The first deletion counts; a later one does not move its time from minute 5 to 9.
  expect(after(deleted(at(5)), deleted(at(9))).msgs?.[0]).toMatchObject({ content: '', deleted_at: at(5) });
  expect(ids(after({ type: 'hidden', messageId: 'm1' }))).toEqual(['m2']);
  expect(after(deleted(at(5)), { type: 'hidden', messageId: 'gone' }).msgs).toHaveLength(2);
  // Neither the earlier minute 3 nor an empty time takes the mark back from minute 5.
  expect(after(seen(at(5)), seen(at(3)), seen('')).seenUpTo).toBe(at(5));
  // With no messages loaded a reaction changes nothing, not even the object, while the delivered
  // mark below is kept all the same.
  expect(applyThreadEvent(EMPTY, react('😂'))).toBe(EMPTY);
  expect(applyThreadEvent(EMPTY, { type: 'delivered', upTo: at(1) }).deliveredUpTo).toBe(at(1));
});

test('a photo that goes out from this phone shows once, though the server gives it an address', () => {
  const photo = pendingMessage({ mediaUrl: 'file:///photo', mediaType: 'image' }, { id: 'me', username: 'zoya' });
  const sending = { ...EMPTY, msgs: [photo] };
  const live = (type: string) => toMessage({ id: type, sender_id: 'me', media_url: 'https://x/1', media_type: type });
  // The local path and the server's address differ, so the kind of media has to make the match.
  // The image is taken for the one being sent; the gif is another message and goes in before it.
  expect(withLiveMessage(sending, live('image'))).toBe(sending);
  expect(ids(withLiveMessage(sending, live('gif')))).toEqual(['gif', photo.id]);
});

test('a page takes the place of the last visit, but not of what came while it loaded', () => {
  const local = pendingMessage('on its way', { id: 'me', username: 'zoya' });
  const cached = { ...EMPTY, msgs: [message(1), message(2)] };
  const meanwhile = withLiveMessage({ ...cached, msgs: [...cached.msgs, local] }, message(9));
  const unread = { lastReadAt: at(2), peer: { id: 'peer', username: 'kabir', avatarUrl: null, verified: false } };
  const thread = withWindow(meanwhile, page([2, 3, 4], unread), cached.msgs);
  // m1 was in the list when the page was asked for and is not on the page, so it goes. m9 and the
  // unsent message came after that, so they stay, behind the page.
  expect(ids(thread)).toEqual(['m2', 'm3', 'm4', 'm9', local.id]);
  expect(thread.firstUnread).toBe('m3');
  const gone = { ...thread, presence: { online: false, lastSeenAt: at(2) } };
  // A new message from the peer shows that they are there, whatever the presence said before.
  expect(withLiveMessage(gone, message(10)).presence?.online).toBe(true);
  // Read up to minute 2, but the page begins at 3: without a message as old as the mark, no first
  // unread one is named.
  expect(opened([3, 4], unread).firstUnread).toBeNull();
  const talked = { ...message(3), content: '📞 Voice call · 0:42' };
  const firstNewOf = (...messages: DmThreadPage['messages']) => withHead(EMPTY, { ...page([2], unread), messages: [message(2), ...messages] }).firstUnread;
  // A line about a call does not count as unread: alone it gives null, and with m4 after it the
  // mark goes to m4.
  expect([firstNewOf(talked), firstNewOf(talked, message(4))]).toEqual([null, 'm4']);
});

// Runs once for each way of taking a page, a reload and an opening, since both must keep the
// changes.
test.each([refreshPages<ThreadState>, withWindow])('what was deleted or reacted to while a page loaded stays so', (take) => {
  const before = opened([1, 2, 3]);
  const changes: ThreadEvent[] = [{ type: 'hidden', messageId: 'm1' }, { type: 'react', messageId: 'm2', userId: 'me', emoji: '🔥' }];
  const now = changes.reduce(applyThreadEvent, before);
  // The page still holds m1 and an m2 without a reaction. `withChanges` gets the lists from before
  // and after the events, so that what changed between them can be put onto the page.
  const thread = take(now, withChanges(page([1, 2, 3, 4]), now.msgs, before.msgs), before.msgs);
  expect(ids(thread)).toEqual(['m2', 'm3', 'm4']);
  expect(thread.msgs?.[0]?.reactions).toEqual([{ userId: 'me', emoji: '🔥' }]);
});

test('a reload never leaves a hole in the chat', () => {
  const thread = opened([1, 2], { hasMore: true });
  // m2 is in both lists, so the older m1 can stay in front of it.
  expect(ids(refreshPages(thread, page([2, 3], { hasMore: true }), thread.msgs))).toEqual(['m1', 'm2', 'm3']);
  // Nothing overlaps and the page has more before it, so messages may be missing between m2 and
  // m8. The old ones are dropped rather than shown next to the new.
  expect(ids(refreshPages(thread, page([8, 9], { hasMore: true }), thread.msgs))).toEqual(['m8', 'm9']);

  // A window on the past, with newer messages not loaded. Neither a live message nor the newest
  // page may be added, as either would leave a gap after m2.
  const past = opened([1, 2], { hasNewer: true });
  expect(ids(withLiveMessage(past, message(9)))).toEqual(['m1', 'm2']);
  expect(ids(refreshPages(past, page([8, 9], { hasMore: true }), past.msgs))).toEqual(['m1', 'm2']);
  // Reaching the beginning of the chat ends `more`, but the window is still cut off from the
  // newest messages.
  expect(addOlder(past, page([0]))).toMatchObject({ more: false, detached: true });
});
