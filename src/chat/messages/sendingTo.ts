import type { ChatMessage } from './chatMessage';
import type { Outbox } from './createOutbox';
import { type MessageList, retryMessage } from './messageList';

interface ShownMessages {
  add: (message: ChatMessage) => void;
  setMsgs: (change: (msgs: MessageList) => MessageList) => void;
}

/** What is sent to a chat shows there at once. Both tell whether the server took it. */
export const sendingTo = (outbox: Outbox, chatId: string, { add, setMsgs }: ShownMessages) => ({
  send(message: ChatMessage): Promise<boolean> {
    add(message);
    return outbox.deliver(chatId, message);
  },
  /** Once more, with all that it carried. */
  retry(message: ChatMessage): Promise<boolean> {
    setMsgs((shown) => retryMessage(shown, message.id));
    return outbox.deliver(chatId, { ...message, delivery: 'sending' });
  },
});
