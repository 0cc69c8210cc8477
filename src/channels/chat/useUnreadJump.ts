import { useEffect, useEffectEvent, useState } from 'react';
import { refreshChannelUnread, useChannelUnread } from '../channelUnread';
import type { useChannelMessages } from './useChannelMessages';
import type { useChannelRead } from './useChannelRead';

type Chat = Pick<ReturnType<typeof useChannelMessages>, 'msgs' | 'more' | 'showAround'>;
type Read = Pick<ReturnType<typeof useChannelRead>, 'marker' | 'unread' | 'firstUnreadId'>;

/** The way back to where the user left off, also when that page hasn't been loaded. */
export function useUnreadJump(channelId: string, { msgs, more, showAround }: Chat, { marker, unread, firstUnreadId }: Read, reach: (id: string) => void) {
  /** As the list of groups has it; it forgets the count once the chat has been read. */
  const known = useChannelUnread(({ byId }) => byId[channelId] ?? 0);
  useEffect(() => {
    // Opened by a link, the chat is there before the list.
    void refreshChannelUnread();
  }, []);
  const [listed, setListed] = useState(known);
  if (known > listed) setListed(known);
  const [jumped, setJumped] = useState(false);
  const oldest = msgs?.find(({ delivery }) => !delivery)?.created_at;
  const beyond = more && marker !== null && !!oldest && Date.parse(oldest) > Date.parse(marker);

  const arrive = useEffectEvent(() => {
    if (firstUnreadId) reach(firstUnreadId);
  });
  useEffect(() => {
    if (jumped) arrive();
  }, [jumped]);

  return {
    count: jumped ? 0 : beyond ? Math.max(unread, listed) : unread,
    jump: async () => {
      if (!beyond || (await showAround(marker))) setJumped(true);
    },
  };
}
