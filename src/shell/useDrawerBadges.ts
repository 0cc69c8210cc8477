import { useDmInbox } from '@/core/chat/dmInbox';
import { useFriendList } from '@/core/people/friendList';

/** What waits for an answer: unread messages and friend requests. */
export function useDrawerBadges(): { unread: number; requests: number } {
  const unread = useDmInbox((inbox) => inbox.total);
  const { data } = useFriendList();
  const requests = data?.friends.filter(({ status, outgoing }) => status === 'pending' && !outgoing).length ?? 0;
  return { unread, requests };
}
