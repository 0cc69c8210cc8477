import { keyedListeners } from '@/core/keyedListeners';
import type { Message } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import type { ChatMessage } from '../chatMessage';
import { chatSounds } from '../chatSounds';
import { failMessage, type MessageList } from '../messageList';

/** What became of a message; `stored` is null when it could not be sent. */
interface Outcome {
  id: string;
  stored: Message | null;
}

/**
 * Messages that the server hasn't got yet, by peer. They outlive the screen: whoever leaves a chat
 * on a bad line finds there later what wasn't sent.
 */
const waiting = new Map<string, MessageList>();
const outcomes = keyedListeners<Outcome>();

onSignOutReset(() => waiting.clear());

export const unsentTo = (peerId: string): MessageList => waiting.get(peerId) ?? [];

export const onOutcome = (peerId: string, listener: (outcome: Outcome) => void): (() => void) =>
  outcomes.subscribe(peerId, listener);

export const dropUnsent = (peerId: string, id: string): void =>
  void waiting.set(peerId, unsentTo(peerId).filter((message) => message.id !== id));

/** Whether the server took it. */
export async function deliver(peerId: string, message: ChatMessage): Promise<boolean> {
  const stillSigned = sameSession();
  dropUnsent(peerId, message.id);
  waiting.set(peerId, [...unsentTo(peerId), message]);
  const { poll: _, ...body } = message.payload ?? {};
  const stored = await Api.sendDm(peerId, body, message.id).catch(() => null);
  if (!stillSigned()) return false;
  if (stored) dropUnsent(peerId, message.id);
  else waiting.set(peerId, failMessage(unsentTo(peerId), message.id));
  outcomes.emit(peerId, { id: message.id, stored });
  if (stored) chatSounds.sent();
  return stored !== null;
}
