/*
 * Changes the message list first and sends the request after, so the user sees the result at once.
 * Both ways of deleting hand `attempt` a running request and an undo; reactions go through
 * `useReactions` with the same `setMsgs`.
 */
import { nowText } from '@/core/records/readers';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import type { ChatMessage } from '../messages/chatMessage';
import { DmApi } from '../DmApi';
import { asDeleted, type MessageList, mergeChatMessages, patchMessage } from '../messages/messageList';
import { useReactions } from '../messages/useReactions';
import { dmOutbox } from './outbox';
import { withoutMessage } from './threadState';

interface MessageActionsOptions {
  peerId: string;
  myId: string;
  setMsgs: (change: (msgs: MessageList) => MessageList) => void;
}

/** What can be done to a message. It shows at once, and is taken back when the server refuses. */
export function useMessageActions({ peerId, myId, setMsgs }: MessageActionsOptions) {
  const react = useReactions(myId, setMsgs, (id, emoji) => DmApi.react(peerId, id, emoji));

  // `undo` gets the list as it is when the request fails, not as it was at the tap, so messages
  // that came in meanwhile stay.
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
    react,

    deleteForMe(message: ChatMessage): void {
      setMsgs((msgs) => withoutMessage(msgs, message.id));
      // A message with a `delivery` is still the outbox's: it is dropped there, and no request
      // goes out.
      if (message.delivery) dmOutbox.dropUnsent(peerId, message.id);
      else void attempt(DmApi.deleteForMe(peerId, message.id), (msgs) => mergeChatMessages(msgs, [message]));
    },

    deleteForEveryone(message: ChatMessage): void {
      setMsgs((msgs) => patchMessage(msgs, message.id, (held) => asDeleted(held, nowText())));
      // The row stayed in the list in its deleted form, so the undo swaps the message back in by
      // id and needs no merge.
      void attempt(DmApi.deleteForEveryone(peerId, message.id), (msgs) => patchMessage(msgs, message.id, () => message));
    },
  };
}
