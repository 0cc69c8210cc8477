import type { Message, MessageMediaKind, MessageMeta } from '@/core/records/message';
import type { ChatPollInput } from './chatPolls';

/** What a composer hands over to be sent. */
export interface ChatSendPayload {
  /** Empty for a bare picture or voice note; may begin with a quote line. */
  content?: string;
  mediaUrl?: string;
  mediaType?: MessageMediaKind;
  meta?: MessageMeta;
  poll?: ChatPollInput;
  /** Sent when the sender took the link's card off. */
  linkPreview?: false;
}

/** A message as a chat screen holds it. One that the server hasn't stored yet says how it is doing. */
export interface ChatMessage extends Message {
  delivery?: 'sending' | 'failed';
  /** What was sent, so that it can be sent again unchanged. */
  payload?: ChatSendPayload;
}
