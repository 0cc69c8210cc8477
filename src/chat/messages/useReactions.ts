/*
 * Connects a user's reactions to createWishes: show patches the list on screen, send carries the
 * choice out, and failed raises a toast. The returned function passes the message's present
 * reaction along with the wanted one.
 */
import { useState } from 'react';
import { createWishes } from '@/core/wishes';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import type { ChatMessage } from './chatMessage';
import { sameId } from './dmRules';
import { type MessageList, patchMessage, withReaction } from './messageList';

export const reactionOf = ({ reactions }: ChatMessage, userId: string): string | null =>
  reactions?.find((reaction) => sameId(reaction.userId, userId))?.emoji ?? null;

/** Reacts to a message; null takes the reaction back. It shows at once, and goes when the server refuses. */
export function useReactions(
  myId: string,
  setMsgs: (change: (msgs: MessageList) => MessageList) => void,
  send: (messageId: string, emoji: string | null) => Promise<void>,
) {
  // Kept in state so that one object lasts across renders; it holds the myId, setMsgs and send of
  // the first render.
  const [reactions] = useState(() =>
    createWishes<string | null>({
      send,
      // When the message has left the list, patchMessage returns the same list.
      show: (id, emoji) => setMsgs((msgs) => patchMessage(msgs, id, (message) => withReaction(message, myId, emoji))),
      failed: (_, failure) => toast.err(failureText(failure, 'Could not react')),
    }),
  );
  return (message: ChatMessage, emoji: string | null): void => reactions.wish(message.id, reactionOf(message, myId), emoji);
}
