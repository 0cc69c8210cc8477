import type { ChatMessage, ChatSendPayload } from '@/chat/messages/chatMessage';
import { pendingMessage } from '@/chat/messages/messageList';
import { sendingTo } from '@/chat/messages/sendingTo';
import type { OwnProfile } from '@/core/records/profile';
import { channelOutbox } from './channelOutbox';
import type { useChannelMessages } from './useChannelMessages';

type Shown = Pick<ReturnType<typeof useChannelMessages>, 'setMsgs' | 'add'>;

/** Says something in a group. What didn't go out can be sent again or dropped. */
export function useSending(me: OwnProfile, channelId: string, { setMsgs, add }: Shown) {
  const { send, retry } = sendingTo(channelOutbox, channelId, { add, setMsgs });
  const discard = (message: ChatMessage): void => {
    channelOutbox.dropUnsent(channelId, message.id);
    setMsgs((shown) => shown.filter(({ id }) => id !== message.id));
  };
  /** Its bubble keeps what doesn't get through, so the field need not. */
  const say = (payload: ChatSendPayload): void => void send(pendingMessage(payload, me));
  return { say, retry, discard };
}
