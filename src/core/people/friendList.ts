import { useLoad } from '../cache/useLoad';
import { Api } from '../rest/Api';
import type { FriendListItem } from '../rest/apiPeople';
import { useRelStore } from './relationships';

/**
 * What was settled here while the list was on its way stands: somebody who answers one request after the
 * other must not see the first come back.
 */
async function loadFriends(): Promise<{ friends: FriendListItem[] }> {
  const asked = Date.now();
  const { friends } = await Api.friends();
  const { map, touched } = useRelStore.getState();
  return {
    friends: friends.flatMap((friend): FriendListItem[] => {
      const id = friend.id.toLowerCase();
      if (friend.status === 'accepted' || (touched[id] ?? 0) < asked) return [friend];
      if (map[id] === 'friends') return [{ ...friend, status: 'accepted', outgoing: false }];
      return map[id] === 'none' ? [] : [friend];
    }),
  };
}

/** Friends, and whoever is asked or asking. */
export const useFriendList = () => useLoad('friends', loadFriends);
