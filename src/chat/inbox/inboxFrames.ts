import { invalidate } from '@/core/cache/responseCache';
import { emitExpiry, setChatPrivacy, toChatPrivacy } from '@/core/chat/chatPrivacy';
import { shapeLinkPreview } from '@/core/posts/links';
import { isObject, nowText, num, type Raw, str, strOrNull } from '@/core/records/readers';
import { sameId } from '../messages/dmRules';
import { applyDeletedPreview, applyReadState, emitThreadEvent, setTyping } from './inboxStore';

/** What comes over the inbox's connection, by its type. */
type InboxFrameHandler = (frame: Raw, myId: string) => void;

const id = (value: unknown) => str(value).toLowerCase();

/** The other side of the thread that a frame is about. */
const peerOf = ({ sender, to }: Raw, myId: string) => id(sameId(str(sender), myId) ? to : sender);

const handlers = new Map<string, InboxFrameHandler>(
  Object.entries<InboxFrameHandler>({
    dm_read: ({ peerId, unread, lastReadAt }) =>
      applyReadState(id(peerId), { unread: num(unread), lastReadAt: strOrNull(lastReadAt) }),

    dm_typing({ from, stop }, myId) {
      if (str(from) && !sameId(str(from), myId)) setTyping(id(from), stop !== true);
    },

    dm_delivered({ peerId, upTo }) {
      if (str(peerId) && str(upTo)) emitThreadEvent(id(peerId), { type: 'delivered', upTo: str(upTo) });
    },

    dm_seen({ peerId, lastReadAt }) {
      if (str(peerId) && str(lastReadAt)) emitThreadEvent(id(peerId), { type: 'seen', lastReadAt: str(lastReadAt) });
    },

    dm_deleted(frame, myId) {
      const [peerId, messageId] = [peerOf(frame, myId), str(frame.messageId)];
      if (!messageId) return;
      emitThreadEvent(peerId, { type: 'deleted', messageId, deletedAt: str(frame.deletedAt) || nowText() });
      applyDeletedPreview(peerId, messageId);
    },

    dm_react(frame, myId) {
      const { messageId, userId, emoji } = frame;
      if (!str(messageId)) return;
      emitThreadEvent(peerOf(frame, myId), {
        type: 'react',
        messageId: str(messageId),
        userId: id(userId),
        emoji: strOrNull(emoji),
      });
    },

    dm_patch(frame, myId) {
      const { messageId, patch } = frame;
      if (!str(messageId) || !isObject(patch)) return;
      const link_preview = shapeLinkPreview(patch.link_preview);
      emitThreadEvent(peerOf(frame, myId), { type: 'patch', messageId: str(messageId), link_preview });
    },

    dm_hidden({ peerId, messageId }) {
      if (!str(messageId)) return;
      emitThreadEvent(id(peerId), { type: 'hidden', messageId: str(messageId) });
      // Only the server knows what is the last one now.
      invalidate('dm:inbox');
    },

    dm_privacy: (frame, myId) => setChatPrivacy('dm', peerOf(frame, myId), toChatPrivacy(frame)),

    dm_expiry(frame, myId) {
      const [upTo, expiresAt] = [str(frame.upTo), str(frame.expiresAt)];
      if (upTo && expiresAt) emitExpiry(peerOf(frame, myId), { sender: id(frame.sender), upTo, expiresAt });
    },
  }),
);

/** Other areas have news on the same connection: calls that ring, notices of groups. */
export function plugInboxFrames(more: Readonly<Record<string, InboxFrameHandler>>): void {
  for (const [type, handler] of Object.entries(more)) handlers.set(type, handler);
}

export const applyInboxFrame: InboxFrameHandler = (frame, myId) => handlers.get(str(frame.type))?.(frame, myId);
