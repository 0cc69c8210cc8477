import type { DmThreadPage } from '@/core/rest/apiChats';
import type { DmPeer, Message } from '@/core/records/message';
import { shapeLinkPreview } from '@/core/posts/links';
import type { DmPresence } from '../chatTimes';
import { sameId } from '../dmRules';
import type { ThreadEvent } from '../inboxStore';
import { asDeleted, mergeChatMessages, type MessageList, orderMessages, patchMessage, syncChatMessages, withReaction } from '../messageList';

/** What the screen of a conversation shows. */
export interface ThreadState {
  /** Null until the first messages are known. */
  msgs: MessageList | null;
  /** The server has been heard; until then the messages are those of the last visit. */
  loaded: boolean;
  /** The server has older ones. */
  more: boolean;
  /** The server has newer ones: the list shows a piece of the past. */
  detached: boolean;
  peer: DmPeer | null;
  canMessage: boolean;
  presence: DmPresence | null;
  /** Up to when the peer has read, and up to when their phone has got, what the user sent. */
  seenUpTo: string | null;
  deliveredUpTo: string | null;
  /** Where the messages begin that were new when the chat was opened. */
  firstUnread: string | null;
}

const timeOf = (text: string | null) => (text && Date.parse(text)) || 0;

const later = (old: string | null, next: string | null) => (next && (!old || timeOf(next) > timeOf(old)) ? next : old);

const changeMessages = (thread: ThreadState, change: (msgs: MessageList) => MessageList): ThreadState => {
  const msgs = thread.msgs && change(thread.msgs);
  return msgs === thread.msgs ? thread : { ...thread, msgs };
};

/** Whoever reads or writes is there, whatever the last answer said. One who hides it stays hidden. */
const withPeerHere = (thread: ThreadState): ThreadState =>
  thread.presence && !thread.presence.online ? { ...thread, presence: { ...thread.presence, online: true } } : thread;

export function applyThreadEvent(thread: ThreadState, event: ThreadEvent): ThreadState {
  switch (event.type) {
    case 'seen': {
      const seenUpTo = later(thread.seenUpTo, event.lastReadAt);
      return withPeerHere(seenUpTo === thread.seenUpTo ? thread : { ...thread, seenUpTo });
    }
    case 'delivered': {
      const deliveredUpTo = later(thread.deliveredUpTo, event.upTo);
      return deliveredUpTo === thread.deliveredUpTo ? thread : { ...thread, deliveredUpTo };
    }
    case 'hidden':
      return changeMessages(thread, (msgs) => withoutMessage(msgs, event.messageId));
    default:
      return changeMessages(thread, (msgs) =>
        patchMessage(msgs, event.messageId, (message) => {
          if (event.type === 'react') return withReaction(message, event.userId, event.emoji);
          if (event.type === 'patch') return { ...message, link_preview: shapeLinkPreview(event.link_preview) };
          return message.deleted_at ? message : asDeleted(message, event.deletedAt);
        }),
      );
  }
}

export const withoutMessage = (msgs: MessageList, id: string): MessageList =>
  msgs.some((message) => message.id === id) ? msgs.filter((message) => message.id !== id) : msgs;

/** A live message leaves no hole: while the list shows the past, it waits for the newer pages. */
export function withLiveMessage(thread: ThreadState, message: Message): ThreadState {
  const heard = sameId(message.sender_id, thread.peer?.id) ? withPeerHere(thread) : thread;
  return thread.detached ? heard : changeMessages(heard, (msgs) => mergeChatMessages(msgs, [message]));
}

const withHead = (thread: ThreadState, page: DmThreadPage): ThreadState => ({
  ...thread,
  peer: page.peer ?? thread.peer,
  canMessage: page.canMessage,
  presence: page.presence,
  seenUpTo: later(thread.seenUpTo, page.peerLastReadAt),
});

/** None when nothing stands before it: there is nothing to tell apart. */
function firstUnreadIn({ messages, peer, lastReadAt, hasMore }: DmThreadPage): string | null {
  const at = messages.findIndex(({ sender_id, created_at }) => sameId(sender_id, peer?.id) && timeOf(created_at) > timeOf(lastReadAt));
  return at > 0 || (at === 0 && hasMore) ? messages[at]!.id : null;
}

/**
 * The page takes the list's place, but for what is still on its way and what came while the page did;
 * `asked` is the list from before.
 */
export function withWindow(thread: ThreadState, page: DmThreadPage, asked: MessageList | null): ThreadState {
  const old = new Set(asked?.map(({ id }) => id));
  const kept = thread.msgs?.filter(({ id, delivery }) => delivery || (!page.hasNewer && !old.has(id))) ?? [];
  return {
    ...withHead(thread, page),
    msgs: mergeChatMessages(orderMessages(page.messages), kept),
    firstUnread: thread.loaded ? thread.firstUnread : firstUnreadIn(page),
    loaded: true,
    more: page.hasMore,
    detached: page.hasNewer,
  };
}

/** The newest page brings the list up to date; after a long silence, when nothing joins the two, it starts anew. */
export function withRefresh(thread: ThreadState, page: DmThreadPage, asked: MessageList | null): ThreadState {
  if (thread.detached) return withHead(thread, page);
  const known = new Set(thread.msgs?.map(({ id }) => id));
  const joins = !page.hasMore || page.messages.some(({ id }) => known.has(id));
  if (!thread.loaded || !joins) return withWindow(thread, page, asked);
  return changeMessages(withHead(thread, page), (msgs) => syncChatMessages(msgs, page.messages));
}

export const withOlder = (thread: ThreadState, { messages, hasMore }: DmThreadPage): ThreadState => ({
  ...changeMessages(thread, (msgs) => mergeChatMessages(msgs, messages)),
  more: hasMore,
});

export const withNewer = (thread: ThreadState, { messages, hasNewer }: DmThreadPage): ThreadState => ({
  ...changeMessages(thread, (msgs) => mergeChatMessages(msgs, messages)),
  detached: hasNewer,
});
