import { useEffect } from 'react';
import { useDmInbox } from '@/core/chat/dmInbox';
import { useFriendList } from '@/core/people/friendList';

export interface DrawerBadges {
  unread: number;
  requests: number;
}

/** What waits for an answer: unread messages and friend requests, asked anew each time the drawer opens. */
export function useDrawerBadges(open: boolean): DrawerBadges {
  const unread = useDmInbox((inbox) => inbox.total);
  const { data, silent } = useFriendList();
  useEffect(() => {
    if (open) void silent();
  }, [open, silent]);
  const requests = data?.friends.filter(({ status, outgoing }) => status === 'pending' && !outgoing).length ?? 0;
  return { unread, requests };
}
