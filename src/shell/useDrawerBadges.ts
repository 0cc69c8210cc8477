import { useLoad } from '@/core/cache/responseCache';
import { useDmInbox } from '@/core/chat/dmInbox';
import { Api } from '@/core/rest/Api';

/** What waits for an answer: unread messages and friend requests. */
export function useDrawerBadges(): { unread: number; requests: number } {
  const unread = useDmInbox((inbox) => inbox.total);
  const { data } = useLoad('friends', Api.friends);
  const requests = data?.friends.filter(({ status, outgoing }) => status === 'pending' && !outgoing).length ?? 0;
  return { unread, requests };
}
