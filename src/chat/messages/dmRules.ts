import type { Message } from '@/core/records/message';
import { serverNow } from '@/core/serverClock';
import { HOUR_MS } from '@/core/time';
import type { ChatMessage } from './chatMessage';

/** What may be done with a one-to-one message, and how far it has got. */

const DM_DELETE_WINDOW_MS = HOUR_MS;
export const DM_DELETED_TEXT = '🚫 This message was deleted';
export const DM_REACTIONS = ['❤️', '😂', '😮', '😢', '🔥', '👍'] as const;

export type DmStatus = 'sending' | 'failed' | 'sent' | 'delivered' | 'seen';
type DeleteRefusal = 'not_yours' | 'already_deleted' | 'too_old';

export const DM_STATUS_LABEL: Record<DmStatus, string> = {
  sending: 'Sending',
  failed: 'Not sent',
  sent: 'Sent',
  delivered: 'Delivered',
  seen: 'Seen',
};

export const sameId = (a?: string | null, b?: string | null): boolean => (a ?? '').toLowerCase() === (b ?? '').toLowerCase();

export const isDmReaction = (value: unknown): value is string => (DM_REACTIONS as readonly unknown[]).includes(value);

type Deletable = Pick<Message, 'sender_id' | 'created_at' | 'deleted_at'>;

/** Why the message can't be deleted for everyone; null when it can. */
export function deleteForEveryoneDenied(message: Deletable, myId: string, now = serverNow()): DeleteRefusal | null {
  if (!sameId(message.sender_id, myId)) return 'not_yours';
  if (message.deleted_at) return 'already_deleted';
  return now - Date.parse(message.created_at) <= DM_DELETE_WINDOW_MS ? null : 'too_old';
}

export const canDeleteForEveryone = (message: Deletable, myId: string, now = serverNow()): boolean =>
  deleteForEveryoneDenied(message, myId, now) === null;

const reaches = (upTo: string | null | undefined, createdAt: string) => !!upTo && Date.parse(upTo) >= Date.parse(createdAt);

/** `seenUpTo` and `deliveredUpTo`: how far the peer has read this chat, and how far it has reached their phone. */
export function dmStatus(
  message: Pick<ChatMessage, 'created_at' | 'delivered_at' | 'delivery'>,
  seenUpTo?: string | null,
  deliveredUpTo?: string | null,
): DmStatus {
  if (message.delivery) return message.delivery;
  if (reaches(seenUpTo, message.created_at)) return 'seen';
  return message.delivered_at || reaches(deliveredUpTo, message.created_at) ? 'delivered' : 'sent';
}
