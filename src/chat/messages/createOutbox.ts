import { keyedListeners } from '@/core/keyedListeners';
import type { Message } from '@/core/records/message';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import type { ChatMessage, ChatSendPayload } from './chatMessage';
import { chatSounds } from '../chatSounds';
import { failMessage, type MessageList } from './messageList';

/** What became of a message; `stored` is null when it could not be sent. */
interface Outcome {
  id: string;
  stored: Message | null;
}

/** Tells the server. A message sent again under its own key is there once. */
type Send = (chatId: string, payload: ChatSendPayload, key: string) => Promise<Message>;

export type Outbox = ReturnType<typeof createOutbox>;

/**
 * Messages that the server hasn't got yet, by chat. They outlive the screen: whoever leaves a chat
 * on a bad line finds there later what wasn't sent.
 */
export function createOutbox(send: Send) {
  const waiting = new Map<string, MessageList>();
  const outcomes = keyedListeners<Outcome>();
  onSignOutReset(() => waiting.clear());

  const unsentTo = (chatId: string): MessageList => waiting.get(chatId) ?? [];
  const dropUnsent = (chatId: string, id: string): void =>
    void waiting.set(chatId, unsentTo(chatId).filter((message) => message.id !== id));

  return {
    unsentTo,
    dropUnsent,
    onOutcome: (chatId: string, listener: (outcome: Outcome) => void): (() => void) => outcomes.subscribe(chatId, listener),

    /** Whether the server took it. */
    async deliver(chatId: string, message: ChatMessage): Promise<boolean> {
      const stillSigned = sameSession();
      dropUnsent(chatId, message.id);
      waiting.set(chatId, [...unsentTo(chatId), message]);
      const stored = await send(chatId, message.payload ?? {}, message.id).catch(() => null);
      if (!stillSigned()) return false;
      if (stored) dropUnsent(chatId, message.id);
      else waiting.set(chatId, failMessage(unsentTo(chatId), message.id));
      outcomes.emit(chatId, { id: message.id, stored });
      if (stored) chatSounds.sent();
      return stored !== null;
    },
  };
}
