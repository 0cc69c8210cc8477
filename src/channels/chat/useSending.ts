import type { ChatMessage, ChatSendPayload } from '@/chat/messages/chatMessage';
import { pendingMessage } from '@/chat/messages/messageList';
import { sendingTo } from '@/chat/messages/sendingTo';
import { deepEqualJson } from '@/core/cache/equality';
import type { OwnProfile } from '@/core/records/profile';
import { channelOutbox } from './channelOutbox';
import type { useChannelMessages } from './useChannelMessages';

type Shown = Pick<ReturnType<typeof useChannelMessages>, 'msgs' | 'setMsgs' | 'add'>;

/** Says something in a group. What didn't go out can be sent again or dropped. */
export function useSending(me: OwnProfile, channelId: string, { msgs, setMsgs, add }: Shown) {
  const { send, retry } = sendingTo(channelOutbox, channelId, { add, setMsgs });
  const discard = (message: ChatMessage): void => {
    channelOutbox.dropUnsent(channelId, message.id);
    setMsgs((shown) => shown.filter(({ id }) => id !== message.id));
  };
  const say = (payload: ChatSendPayload): Promise<boolean> => {
    // What failed is back in the field: sent again from there, it is the same message.
    const failed = msgs?.find((message) => message.delivery === 'failed' && deepEqualJson(message.payload, payload));
    return failed ? retry(failed) : send(pendingMessage(payload, me));
  };
  return { say, retry, discard };
}
