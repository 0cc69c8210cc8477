import { useEffect, useEffectEvent, useState } from 'react';
import { peekCache } from '@/core/cache/responseCache';
import type { ChannelList } from '@/core/records/channel';
import { BOOT_KEYS } from '@/core/session/bootstrapLoad';
import { refreshChannelUnread, useChannelUnread } from '../channelUnread';
import type { useChannelMessages } from './useChannelMessages';
import type { useChannelRead } from './useChannelRead';

type Chat = Pick<ReturnType<typeof useChannelMessages>, 'msgs' | 'more' | 'showAround'>;
type Read = Pick<ReturnType<typeof useChannelRead>, 'marker' | 'unread' | 'firstUnreadId'>;

/** Opened from the list, the group is off the badges before its chat is there; its row still tells. */
const unreadInList = (channelId: string): number =>
  peekCache<ChannelList>(BOOT_KEYS.channels)?.channels.find(({ id }) => id === channelId)?.unread_count ?? 0;

/** The way back to where the user left off, also when that page hasn't been loaded. */
export function useUnreadJump(channelId: string, { msgs, more, showAround }: Chat, { marker, unread, firstUnreadId }: Read, reach: (id: string) => void) {
  /** Forgotten once the chat has been read. */
  const known = useChannelUnread(({ byId }) => byId[channelId] ?? 0);
  useEffect(() => {
    // Opened by a link, the chat is there before the list.
    void refreshChannelUnread();
  }, []);
  const [listed, setListed] = useState(() => unreadInList(channelId));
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
