import { useEffect, useState } from 'react';
import type { ChatMessage } from '@/chat/messages/chatMessage';
import { chatSounds } from '@/chat/chatSounds';
import { sameId } from '@/chat/messages/dmRules';
import { mergeChatMessages } from '@/chat/messages/messageList';
import { addLive, changeMessages, type MessagePages } from '@/chat/messages/messagePages';
import { useCatchUp } from '@/chat/messages/useCatchUp';
import { useMessagePages } from '@/chat/messages/useMessagePages';
import { cachedThread, channelKey, saveThread, takePrefetch } from '@/core/chat/threadCache';
import type { Message } from '@/core/records/message';
import { Api } from '@/core/rest/Api';
import type { ChannelPage } from '@/core/rest/apiChats';
import { applyChatEvent, refreshExtras } from '../channelEvents';
import { type LiveCourt, useLive } from '../useLive';
import { channelOutbox } from './channelOutbox';

interface ChannelPages extends MessagePages {
  /** Up to when the user had read the group; missing until the server has told. */
  readMarker?: string | null;
}

function openingState(owner: string, channelId: string): ChannelPages {
  const cached = cachedThread(owner, channelKey(channelId));
  const unsent = channelOutbox.unsentTo(channelId);
  const msgs = cached || unsent.length ? mergeChatMessages(cached?.messages ?? [], unsent) : null;
  return { msgs, loaded: false, more: false, detached: false };
}

const withHead = (pages: ChannelPages, { messages, lastReadAt }: ChannelPage): ChannelPages => ({
  ...changeMessages(pages, (msgs) => refreshExtras(msgs, messages)),
  readMarker: lastReadAt,
});

interface ChannelMessagesOptions {
  myId: string;
  channelId: string;
  /** Whether the user may listen, as a member or a visitor. */
  allowed: boolean;
  joined: boolean;
  /** Somebody else has said something, or something has happened to the group. */
  onNews: (message: ChatMessage) => void;
}

/** What is said in a group: the last visit's messages at once, then the server's, kept current by the group's own live link. */
export function useChannelMessages({ myId, channelId, allowed, joined, onNews }: ChannelMessagesOptions) {
  const { pages, setPages, refresh, ...messages } = useMessagePages({
    chatId: channelId,
    outbox: channelOutbox,
    begin: () => openingState(myId, channelId),
    ask: (page) => Api.messages(channelId, page ?? undefined),
    begun: () => takePrefetch(channelKey(channelId)),
    withHead,
  });
  const { msgs, loaded, detached } = pages;

  const hear = (message: Message) => {
    setPages((now) => addLive(now, message));
    if (sameId(message.sender_id, myId) && !message.media_meta?.system) return;
    if (!message.media_meta?.system) chatSounds.received(message.id);
    onNews(message);
  };
  const [court, setCourt] = useState<LiveCourt | null>(null);
  const live = useLive(channelId, allowed, hear, setCourt, (event) => messages.setMsgs((list) => applyChatEvent(list, event)));
  // Who was refused and let in since has all of it to catch up on.
  useCatchUp(messages.catchUp, live.connected && (loaded || messages.refused), allowed);

  // Only members keep what was said on their phone.
  useEffect(() => {
    if (msgs && loaded && !detached) saveThread(myId, channelKey(channelId), joined ? msgs : [], null);
  }, [myId, channelId, msgs, loaded, detached, joined]);

  return { ...pages, ...messages, live, court, refresh };
}
