import { isExpired } from '@/core/chat/disappearing';
import type { Conversation } from '@/core/records/conversation';

/** The inbox quotes a message for as long as it is there, and no copy on the phone quotes what will go. */

const quoting = (conversation: Conversation, preview: string, expiresAt?: string): Conversation => {
  if (!conversation.last) return conversation;
  const { expiresAt: _, ...last } = conversation.last;
  return { ...conversation, last: { ...last, preview, ...(expiresAt && { expiresAt }) } };
};

/** The same list when nothing has gone. */
export function withoutExpired(conversations: Conversation[], now: number): Conversation[] {
  const isGone = ({ last }: Conversation) => isExpired({ expires_at: last?.expiresAt }, now);
  return conversations.some(isGone)
    ? conversations.map((conversation) => (isGone(conversation) ? quoting(conversation, 'Message disappeared') : conversation))
    : conversations;
}

export const toStoredInbox = (conversations: Conversation[]): Conversation[] =>
  conversations.map((conversation) =>
    conversation.last?.expiresAt ? quoting(conversation, '⏱ Disappearing message', conversation.last.expiresAt) : conversation,
  );
