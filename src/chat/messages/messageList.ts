import { keepSame } from '@/core/keepSame';
import type { Message, MessageReaction } from '@/core/records/message';
import { nowText } from '@/core/records/readers';
import type { ChatMessage, ChatSendPayload } from './chatMessage';
import { applyReaction } from './chatReactions';

/**
 * The messages on a chat screen, oldest first, those still on their way last. Nothing here changes a list: it gives
 * a new one, or the very same when nothing has changed.
 */
export type MessageList = readonly ChatMessage[];

export const QUICK_CHAT_EMOJIS = [
  { emoji: '😂', label: 'Laughing' },
  { emoji: '💀', label: 'Dead laughing' },
  { emoji: '🔥', label: 'Fire' },
  { emoji: '😭', label: 'Crying' },
  { emoji: '👀', label: 'Eyes' },
  { emoji: '🫶', label: 'Heart hands' },
] as const;

interface Author {
  id: string;
  username: string;
  avatar_url?: string | null;
}

let made = 0;

/** Shown at once, while the server is still being told. */
export function pendingMessage(sent: string | ChatSendPayload, me: Author): ChatMessage {
  const payload = typeof sent === 'string' ? { content: sent } : sent;
  made += 1;
  return {
    id: `pending:${Date.now()}:${made}`,
    content: payload.content ?? '',
    created_at: nowText(),
    sender_id: me.id,
    username: me.username,
    avatar_url: me.avatar_url ?? null,
    media_url: payload.mediaUrl ?? null,
    media_type: payload.mediaType ?? null,
    media_meta: payload.meta ?? null,
    delivery: 'sending',
    payload,
  };
}

function compare(a: ChatMessage, b: ChatMessage): number {
  if (a.delivery || b.delivery) return Number(!!a.delivery) - Number(!!b.delivery);
  return Date.parse(a.created_at) - Date.parse(b.created_at) || 0;
}

export const orderMessages = (messages: MessageList): ChatMessage[] => [...messages].sort(compare);

/** The server's copy takes the place of the local one, and of a live copy that came first. */
export const confirmMessage = (messages: MessageList, pendingId: string, stored: Message): MessageList =>
  orderMessages([...messages.filter(({ id }) => id !== pendingId && id !== stored.id), stored]);

export function patchMessage(
  messages: MessageList,
  id: string,
  update: (message: ChatMessage) => ChatMessage,
): MessageList {
  const at = messages.findIndex((message) => message.id === id);
  const before = messages[at];
  const after = before && update(before);
  return after && after !== before ? messages.map((message, i) => (i === at ? after : message)) : messages;
}

export const failMessage = (messages: MessageList, pendingId: string): MessageList =>
  patchMessage(messages, pendingId, (message) =>
    message.delivery === 'sending' ? { ...message, delivery: 'failed' } : message,
  );

/** Puts a failed message back on its way, last of all; the caller sends its payload again. */
export function retryMessage(messages: MessageList, id: string): MessageList {
  const failed = messages.find((message) => message.id === id && message.delivery === 'failed');
  if (!failed) return messages;
  const others = messages.filter((message) => message !== failed);
  return orderMessages([...others, { ...failed, delivery: 'sending', created_at: nowText() }]);
}

/** Adds an older page or a live message. */
export function mergeChatMessages(messages: MessageList, incoming: readonly Message[]): MessageList {
  const known = new Set(messages.map(({ id }) => id));
  const added = incoming.filter(({ id }) => id && !known.has(id) && known.add(id));
  return added.length ? orderMessages([...messages, ...added]) : messages;
}

const EMPTIED = { content: '', media_url: null, media_type: null, media_meta: null };

const spell = (reactions: readonly MessageReaction[] = []) => reactions.map(({ userId, emoji }) => `${userId}:${emoji}`).join();

function refreshed(held: ChatMessage, fresh: Message): ChatMessage {
  const delivered = fresh.delivered_at || held.delivered_at;
  const deleted = (fresh.deleted_at === undefined ? held.deleted_at : fresh.deleted_at) ?? null;
  const changed =
    delivered !== held.delivered_at ||
    deleted !== (held.deleted_at ?? null) ||
    (fresh.reactions && spell(fresh.reactions) !== spell(held.reactions));
  if (!changed) return held;
  const next: ChatMessage = {
    ...held,
    delivered_at: delivered,
    deleted_at: deleted,
    reactions: fresh.reactions ?? held.reactions,
  };
  return deleted ? { ...next, ...EMPTIED } : next;
}

/** Brings the list up to date with a fresh copy from the server. */
export function syncChatMessages(messages: MessageList, fresh: readonly Message[]): MessageList {
  const byId = new Map(fresh.map((message) => [message.id, message]));
  let changed = false;
  const updated = messages.map((held) => {
    const twin = held.id ? byId.get(held.id) : undefined;
    const next = twin ? refreshed(held, twin) : held;
    changed ||= next !== held;
    return next;
  });
  return mergeChatMessages(changed ? updated : messages, fresh);
}

export const withReaction = <M extends Message>(message: M, userId: string, emoji: string | null): M => ({
  ...message,
  reactions: applyReaction(message.reactions, userId, emoji),
});

export const asDeleted = <M extends Message>(message: M, deletedAt: string): M => ({
  ...message,
  ...EMPTIED,
  deleted_at: deletedAt,
  reactions: [],
});

/** The rooms that messages call into go on and end meanwhile: the fresh copy tells how they stand. */
export function withRoomsAsTheyAre(messages: MessageList, fresh: readonly Message[]): MessageList {
  const invites = new Map(fresh.map(({ id, media_meta }) => [id, media_meta?.invite]));
  return keepSame(
    messages,
    messages.map((message) => {
      const invite = invites.get(message.id);
      return message.media_meta?.invite && invite ? { ...message, media_meta: { ...message.media_meta, invite } } : message;
    }),
  );
}
