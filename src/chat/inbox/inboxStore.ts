import { useEffect, useState } from 'react';
import { appliedMessageIds, type DmInbox, type InboxBanner, useDmInbox } from '@/core/chat/dmInbox';
import { dmKey, takePrefetch } from '@/core/chat/threadCache';
import { keyedListeners } from '@/core/keyedListeners';
import type { Conversation, DmPeer, LastMessage } from '@/core/records/conversation';
import type { Message } from '@/core/records/message';
import { nowText } from '@/core/records/readers';
import type { LinkPreview } from '@/core/posts/links';
import { isQuietCallLine } from '../messages/callLines';
import { dmKind, dmPreview } from '../messages/dmPreview';
import { sameId } from '../messages/dmRules';
import { withoutExpired } from './vanishingPreviews';

/** Everything that changes the inbox: loaded lists, live messages, what is read and opened. */

/** The inbox counts direct messages alone. */
export const GROUPS_IN_INBOX: boolean = false;
const TYPING_TTL_MS = 5000;

const MOST_UNREAD = 100;
const REMEMBERED = 400;
const TYPING_GRACE_MS = 50;

/** News about messages of one thread, for the screen that shows it. */
export type ThreadEvent =
  | { type: 'delivered'; upTo: string }
  | { type: 'seen'; lastReadAt: string }
  | { type: 'deleted'; messageId: string; deletedAt: string }
  | { type: 'react'; messageId: string; userId: string; emoji: string | null }
  | { type: 'patch'; messageId: string; link_preview: LinkPreview | null }
  | { type: 'hidden'; messageId: string };

interface DmEventOutcome {
  /** Not seen before. */
  fresh: boolean;
  incoming: boolean;
  /** Its thread is open. */
  active: boolean;
  /** It raised an unread count. */
  counted: boolean;
  peerId: string;
}

type Unread = Record<string, number>;

const { getState: inbox, setState: change } = useDmInbox;

const newMessages = keyedListeners<Message>();
const threadEvents = keyedListeners<ThreadEvent>();

const withPeers = (peers: Unread): Pick<DmInbox, 'peers' | 'total'> => ({
  peers,
  total: Object.values(peers).reduce((sum, count) => sum + count, 0),
});

function withCount(peers: Unread, peerId: string, count: number): Unread {
  const { [peerId]: _, ...others } = peers;
  return count > 0 ? { ...others, [peerId]: count } : others;
}

function changeConversation(peerId: string, update: (conversation: Conversation) => Conversation): Conversation[] | null {
  const { convs } = inbox();
  const old = convs?.find(({ peer }) => peer.id === peerId);
  const next = old && update(old);
  return convs && next && next !== old ? convs.map((conversation) => (conversation === old ? next : conversation)) : convs;
}

const newestFirst = (a: string, b: string) => (a === b ? 0 : a < b ? 1 : -1);

const byNews = (a: Conversation, b: Conversation): number =>
  Number(!!b.last) - Number(!!a.last) ||
  newestFirst(a.last?.at ?? '', b.last?.at ?? '') ||
  newestFirst(a.since ?? '', b.since ?? '');

// What has loaded

/** Messages and marks so far. */
let news = 0;

/** Asks once more when there was news in the meantime: the answer may have left before it. */
export async function withLatest<T>(ask: () => Promise<T>): Promise<T> {
  const before = news;
  const answer = await ask();
  return news === before ? answer : ask();
}

export function setInbox(conversations: readonly Conversation[]): void {
  const { active } = inbox();
  const convs = conversations
    .map((conversation) => (conversation.peer.id === active ? { ...conversation, unread: 0 } : conversation))
    .sort(byNews);
  const counts = convs.filter(({ unread }) => unread > 0).map(({ peer, unread }) => [peer.id, unread]);
  change({ convs, ...withPeers(Object.fromEntries(counts)) });
}

export function setUnread(counts: Unread): void {
  const { active, convs } = inbox();
  const peers = active ? withCount(counts, active, 0) : counts;
  const recount = (conversation: Conversation) => {
    const unread = peers[conversation.peer.id] ?? 0;
    return conversation.unread === unread ? conversation : { ...conversation, unread };
  };
  change({ ...withPeers(peers), convs: convs?.map(recount) ?? null });
}

// What is read

export function applyReadState(peer: string, { unread, lastReadAt }: Pick<Conversation, 'unread' | 'lastReadAt'>): void {
  const peerId = peer.toLowerCase();
  const count = inbox().active === peerId ? 0 : unread;
  news += 1;
  change({
    ...withPeers(withCount(inbox().peers, peerId, count)),
    convs: changeConversation(peerId, (old) => ({ ...old, unread: count, lastReadAt: lastReadAt ?? old.lastReadAt })),
  });
}

export const markReadLocal = (peerId: string): void => applyReadState(peerId, { unread: 0, lastReadAt: nowText() });

export function markUnreadLocal(peer: string): void {
  const peerId = peer.toLowerCase();
  const unread = Math.max(1, inbox().peers[peerId] ?? 0);
  news += 1;
  change({
    ...withPeers(withCount(inbox().peers, peerId, unread)),
    convs: changeConversation(peerId, (old) => ({ ...old, unread })),
  });
}

export function setActiveThread(peer: string | null): void {
  const active = peer?.toLowerCase() ?? null;
  change({ active });
  if (!active) return;
  if (inbox().banner?.peer.id === active) dismissBanner();
  markReadLocal(active);
}

// A message arrives, or the own one comes back

/** A screen that opens now would miss the news: nobody has followed the thread since it was loaded. */
const forgetLoadedAhead = (peerId: string) => void takePrefetch(dmKey(peerId));

function isFirstTime(messageId: string): boolean {
  if (!messageId || appliedMessageIds.has(messageId)) return false;
  appliedMessageIds.add(messageId);
  const [oldest] = appliedMessageIds;
  if (appliedMessageIds.size > REMEMBERED) appliedMessageIds.delete(oldest!);
  return true;
}

const oneMore = (count = 0) => Math.min(count + 1, MOST_UNREAD);

interface News {
  peerId: string;
  last: LastMessage;
  sender: DmPeer | null;
  counted: boolean;
}

function withNews(convs: Conversation[], { peerId, last, sender, counted }: News): Conversation[] {
  const known = convs.find(({ peer }) => peer.id === peerId);
  const peer = !last.mine && sender ? { ...sender, id: peerId } : known?.peer;
  if (!peer) return convs;
  const old = known ?? { unread: 0, lastReadAt: null, since: last.at };
  const unread = last.mine ? 0 : counted ? oneMore(old.unread) : old.unread;
  return [{ ...old, peer, last, unread }, ...convs.filter((conversation) => conversation !== known)];
}

export function applyDmEvent(message: Message, sender: DmPeer | null, recipientId: string, myId: string): DmEventOutcome {
  const mine = sameId(message.sender_id, myId);
  const peerId = (mine ? recipientId : (sender?.id ?? message.sender_id)).toLowerCase();
  const isOpen = () => inbox().active === peerId;
  if (!isFirstTime(message.id)) return { fresh: false, incoming: !mine, active: isOpen(), counted: false, peerId };

  if (!mine) setTyping(peerId, false);
  const counted = !mine && !isOpen() && !isQuietCallLine(message);
  const last: LastMessage = { id: message.id, preview: dmPreview(message, mine), kind: dmKind(message), mine, at: message.created_at };
  if (message.expires_at) last.expiresAt = message.expires_at;
  const { convs, peers } = inbox();
  const unread = mine ? 0 : counted ? oneMore(peers[peerId]) : (peers[peerId] ?? 0);
  news += 1;
  change({
    ...withPeers(withCount(peers, peerId, unread)),
    convs: convs && withNews(convs, { peerId, last, sender, counted }),
  });
  forgetLoadedAhead(peerId);
  newMessages.emit(peerId, message);
  return { fresh: true, incoming: !mine, active: isOpen(), counted, peerId };
}

/** Whether the message raised an unread count. */
export const applyDm = (...event: Parameters<typeof applyDmEvent>): boolean => applyDmEvent(...event).counted;

/** What has disappeared from a chat is no longer quoted beside it. */
export function hideExpired(now: number): void {
  const { convs } = inbox();
  if (convs) change({ convs: withoutExpired(convs, now) });
}

export function applyDeletedPreview(peer: string, messageId: string): void {
  const deleted = { content: '', media_type: null, media_meta: null, deleted_at: nowText() };
  const convs = changeConversation(peer.toLowerCase(), (old) =>
    old.last?.id === messageId ? { ...old, last: { ...old.last, preview: dmPreview(deleted, old.last.mine) } } : old,
  );
  change({ convs });
}

// For the open thread

export const subscribeThread = (peerId: string, listener: (message: Message) => void): (() => void) =>
  newMessages.subscribe(peerId.toLowerCase(), listener);

export const subscribeThreadEvents = (peerId: string, listener: (event: ThreadEvent) => void): (() => void) =>
  threadEvents.subscribe(peerId.toLowerCase(), listener);

export const emitThreadEvent = (peerId: string, event: ThreadEvent): void => {
  forgetLoadedAhead(peerId);
  threadEvents.emit(peerId.toLowerCase(), event);
};

// Connection, banner, typing

export function setConnected(connected: boolean): void {
  if (inbox().connected !== connected) change({ connected });
}

export const showBanner = (banner: InboxBanner): void => change({ banner });

/** With a key only that banner goes, not a newer one. */
export function dismissBanner(key?: string): void {
  const { banner } = inbox();
  if (banner && (!key || banner.key === key)) change({ banner: null });
}

export function setTyping(peer: string, typing: boolean, now = Date.now()): void {
  const peerId = peer.toLowerCase();
  const { [peerId]: mark, ...others } = inbox().typing;
  if (typing) change({ typing: { ...others, [peerId]: now + TYPING_TTL_MS } });
  else if (mark !== undefined) change({ typing: others });
}

export function usePeerTyping(peerId: string): boolean {
  const until = useDmInbox(({ typing }) => typing[peerId.toLowerCase()] ?? 0);
  const [passed, setPassed] = useState(Date.now);
  useEffect(() => {
    if (!until) return;
    const timer = setTimeout(() => setPassed(until), Math.max(0, until - Date.now()) + TYPING_GRACE_MS);
    return () => clearTimeout(timer);
  }, [until]);
  return until > passed;
}
