import { useState } from 'react';
import { createWishes } from '@/core/wishes';
import { nowText } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/feed/failureText';
import { toast } from '@/ui/toast';
import type { ChatMessage } from '../chatMessage';
import { DmApi } from '../DmApi';
import { sameId } from '../dmRules';
import { asDeleted, type MessageList, mergeChatMessages, patchMessage, withReaction } from '../messageList';
import { dmOutbox } from './outbox';
import { withoutMessage } from './threadState';

interface MessageActionsOptions {
  peerId: string;
  myId: string;
  setMsgs: (change: (msgs: MessageList) => MessageList) => void;
}

export const reactionOf = ({ reactions }: ChatMessage, userId: string): string | null =>
  reactions?.find((reaction) => sameId(reaction.userId, userId))?.emoji ?? null;

/** What can be done to a message. It shows at once, and is taken back when the server refuses. */
export function useMessageActions({ peerId, myId, setMsgs }: MessageActionsOptions) {
  const [reactions] = useState(() =>
    createWishes<string | null>({
      send: (id, emoji) => DmApi.react(peerId, id, emoji),
      show: (id, emoji) => setMsgs((msgs) => patchMessage(msgs, id, (message) => withReaction(message, myId, emoji))),
      failed: (_, failure) => toast.err(failureText(failure, 'Could not react')),
    }),
  );

  const attempt = async (request: Promise<void>, undo: (msgs: MessageList) => MessageList) => {
    const stillSigned = sameSession();
    try {
      await request;
    } catch (failure) {
      if (!stillSigned()) return;
      setMsgs(undo);
      toast.err(failureText(failure, 'Could not delete'));
    }
  };

  return {
    react: (message: ChatMessage, emoji: string | null) => reactions.wish(message.id, reactionOf(message, myId), emoji),

    deleteForMe(message: ChatMessage): void {
      setMsgs((msgs) => withoutMessage(msgs, message.id));
      if (message.delivery) dmOutbox.dropUnsent(peerId, message.id);
      else void attempt(DmApi.deleteForMe(peerId, message.id), (msgs) => mergeChatMessages(msgs, [message]));
    },

    deleteForEveryone(message: ChatMessage): void {
      setMsgs((msgs) => patchMessage(msgs, message.id, (held) => asDeleted(held, nowText())));
      void attempt(DmApi.deleteForEveryone(peerId, message.id), (msgs) => patchMessage(msgs, message.id, () => message));
    },
  };
}
