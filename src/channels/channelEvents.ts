/*
 * Keeps the reactions, polls and link previews of held messages current, from two sources. Live
 * frames are first read by toChatLiveEvent and then applied to one message by applyChatEvent,
 * while refreshExtras merges a whole fresh copy. Both end in withExtras, which hands back the same
 * message object when nothing differs. That identity carries up to the list, so callers can
 * compare references to see whether anything changed.
 */
import type { ChatMessage } from '@/chat/messages/chatMessage';
import { applyReaction } from '@/chat/messages/chatReactions';
import { type MessageList, patchMessage } from '@/chat/messages/messageList';
import { deepEqualJson } from '@/core/cache/equality';
import { shapeLinkPreview } from '@/core/posts/links';
import type { Message } from '@/core/records/message';
import { isObject, type Raw, strOrNull } from '@/core/records/readers';

/** What changes on messages that are already on screen. */
export type ChatLiveEvent = { messageId: string } & (
  | { type: 'reaction'; userId: string; emoji: string | null }
  | { type: 'poll'; counts: number[]; total: number }
  | { type: 'message_patch'; patch: Raw }
);

/**
 * NaN, negatives and anything that isn't a number become 0; 3.7 becomes 3.
 */
const toCount = (value: unknown) => (typeof value === 'number' && value > 0 ? Math.floor(value) : 0);

/**
 * Gives null for a frame without a message id, of another type, or lacking what its type needs.
 * Ids are lowercased here, and applyChatEvent relies on that when it compares.
 */
export function toChatLiveEvent(frame: Raw): ChatLiveEvent | null {
  const messageId = strOrNull(frame.messageId)?.toLowerCase();
  if (!messageId) return null;
  if (frame.type === 'reaction' && typeof frame.userId === 'string') {
    return { type: 'reaction', messageId, userId: frame.userId.toLowerCase(), emoji: strOrNull(frame.emoji) };
  }
  if (frame.type === 'poll' && Array.isArray(frame.counts)) {
    // The total is summed from the cleaned counts, so the two agree: [2, -1, 'x', 3.7] gives [2,
    // 0, 0, 3] and 5.
    const counts = frame.counts.map(toCount);
    return { type: 'poll', messageId, counts, total: counts.reduce((sum, count) => sum + count, 0) };
  }
  if (frame.type === 'message_patch' && isObject(frame.patch)) return { type: 'message_patch', messageId, patch: frame.patch };
  return null;
}

/** The same message when the changes say nothing new. */
function withExtras(message: ChatMessage, extras: Partial<Pick<ChatMessage, 'reactions' | 'poll' | 'link_preview'>>): ChatMessage {
  // A key that is absent from extras isn't compared. Missing reactions equal an empty list, and a
  // missing poll equals null, so neither causes a new object.
  const same =
    (!('reactions' in extras) || deepEqualJson(extras.reactions ?? [], message.reactions ?? [])) &&
    (!('poll' in extras) || deepEqualJson(extras.poll ?? null, message.poll ?? null)) &&
    (!('link_preview' in extras) || deepEqualJson(extras.link_preview, message.link_preview));
  return same ? message : { ...message, ...extras };
}

function changed(message: ChatMessage, event: ChatLiveEvent): ChatMessage {
  switch (event.type) {
    case 'reaction':
      return withExtras(message, { reactions: applyReaction(message.reactions, event.userId, event.emoji) });
    case 'poll': {
      const { poll } = message;
      // Counts belong to options by position, so another length can't be matched. A message
      // without a poll gives undefined here and is left alone too.
      if (poll?.counts.length !== event.counts.length) return message;
      return withExtras(message, { poll: { ...poll, counts: event.counts, total: event.total } });
    }
    case 'message_patch':
      // Other keys of a patch are ignored. The test is for the key, not its value, so a null
      // preview still goes through.
      if (!('link_preview' in event.patch)) return message;
      return withExtras(message, { link_preview: shapeLinkPreview(event.patch.link_preview) });
  }
}

export function applyChatEvent(messages: MessageList, event: ChatLiveEvent): MessageList {
  // Event ids are lowercase already, so just the held id is lowered. patchMessage then gets the id
  // as the list spells it.
  const held = messages.find(({ id }) => id.toLowerCase() === event.messageId);
  return held ? patchMessage(messages, held.id, (message) => changed(message, event)) : messages;
}

/** Brings reactions, polls and link cards up to date with a fresh copy from the server. */
export function refreshExtras(messages: MessageList, fresh: readonly Message[]): MessageList {
  // If the fresh copy repeats an id, the later message wins.
  const twins = new Map(fresh.map((message) => [message.id, message]));
  const updated = messages.map((message) => {
    const twin = twins.get(message.id);
    if (!twin) return message;
    const { reactions, poll, link_preview } = message;
    // Null or missing in the fresh copy means "keep what is held", but an empty reactions array
    // does replace the old one.
    return withExtras(message, {
      reactions: twin.reactions ?? reactions,
      poll: twin.poll ?? poll,
      link_preview: twin.link_preview ?? link_preview,
    });
  });
  // map made a new array in any case, so the old one is returned unless some message was replaced.
  return updated.some((message, i) => message !== messages[i]) ? updated : messages;
}
