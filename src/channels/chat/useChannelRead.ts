import { useEffect, useState } from 'react';
import type { ChatMessage } from '@/chat/messages/chatMessage';
import { sameId } from '@/chat/messages/dmRules';
import type { MessageList } from '@/chat/messages/messageList';
import { useForeground } from '@/core/live/appHub';
import { Api } from '@/core/rest/Api';
import { useScreenFocused } from '@/ui/screenHooks';
import { channelWasRead } from '../channelUnread';

const SETTLE_MS = 1200;

/** The messages that came after the marker: not the user's own, and not what merely happened in the group. */
export function unreadAfter(marker: string | null, messages: MessageList, myId: string): ChatMessage[] {
  if (marker === null) return [];
  const since = Date.parse(marker);
  return messages.filter(
    ({ sender_id, media_meta, created_at }) => !sameId(sender_id, myId) && !media_meta?.system && Date.parse(created_at) > since,
  );
}

function markRead(channelId: string): void {
  channelWasRead(channelId);
  Api.markChannelRead(channelId).catch(() => {}); // The next message or visit tells it again.
}

/**
 * Where the user left off, for as long as the screen is there, and the news to the server that they have caught up.
 * `readMarker` is missing until it is known, and null when the group was never read.
 */
export function useChannelRead(
  channelId: string,
  joined: boolean,
  readMarker: string | null | undefined,
  messages: MessageList,
  myId: string,
) {
  const [marker, setMarker] = useState<string | null>();
  if (marker === undefined && joined && readMarker !== undefined) setMarker(readMarker);

  // What arrives below another screen waits to be read.
  const reads = useScreenFocused() && joined;
  const foreground = useForeground();
  const count = messages.length;
  useEffect(() => {
    if (!reads || !foreground) return;
    const timer = setTimeout(() => markRead(channelId), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [channelId, reads, foreground, count]);

  useEffect(() => {
    if (reads) return () => markRead(channelId);
  }, [channelId, reads]);

  const unread = unreadAfter(marker ?? null, messages, myId);
  return { marker: marker ?? null, firstUnreadId: unread[0]?.id ?? null, unread: unread.length, dismiss: () => setMarker(null) };
}
