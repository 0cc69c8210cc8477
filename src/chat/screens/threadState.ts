import type { DmThreadPage } from '@/core/rest/apiChats';
import type { DmPeer } from '@/core/records/conversation';
import type { Message } from '@/core/records/message';
import { shapeLinkPreview } from '@/core/posts/links';
import { isQuietCallLine } from '../messages/callLines';
import type { DmPresence } from '../messages/chatTimes';
import { sameId } from '../messages/dmRules';
import type { ThreadEvent } from '../inbox/inboxStore';
import { asDeleted, type MessageList, patchMessage, withReaction } from '../messages/messageList';
import { addLive, changeMessages, type MessagePages } from '../messages/messagePages';

/** What the screen of a conversation shows. */
export interface ThreadState extends MessagePages {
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

/** Whoever reads or writes is there, whatever the last answer said. One who hides it stays hidden. */
export const withPeerHere = (thread: ThreadState): ThreadState =>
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

export const withLiveMessage = (thread: ThreadState, message: Message): ThreadState =>
  addLive(sameId(message.sender_id, thread.peer?.id) ? withPeerHere(thread) : thread, message);

/** None when nothing stands before it: there is nothing to tell apart. The line of a call that the reader has had is no news. */
function firstUnreadIn({ messages, peer, lastReadAt, hasMore }: DmThreadPage): string | null {
  const isNew = (message: Message) =>
    sameId(message.sender_id, peer?.id) && timeOf(message.created_at) > timeOf(lastReadAt) && !message.deleted_at && !isQuietCallLine(message);
  const at = messages.findIndex(isNew);
  return at > 0 || (at === 0 && hasMore) ? messages[at]!.id : null;
}

/** What a page says besides its messages. */
export const withHead = (thread: ThreadState, page: DmThreadPage): ThreadState => ({
  ...thread,
  peer: page.peer ?? thread.peer,
  canMessage: page.canMessage,
  presence: page.presence,
  seenUpTo: later(thread.seenUpTo, page.peerLastReadAt),
  firstUnread: thread.loaded ? thread.firstUnread : firstUnreadIn(page),
});
