import { Api } from '@/core/rest/Api';
import { serverNow } from '@/core/serverClock';

export interface ShareFriend {
  id: string;
  username: string;
  avatar: string | null;
  /** Of the last direct message between the two; 0 when there was none. */
  recentAt: number;
  /** They wrote last, and just now. */
  active: boolean;
}

const ACTIVE_MS = 10 * 60_000;

/** Whom a card can be sent to, those of the latest chats first. */
export async function loadFriends(): Promise<ShareFriend[]> {
  const inbox = Api.dmInbox().catch(() => ({ conversations: [] }));
  const [{ friends }, { conversations }] = await Promise.all([Api.friends(), inbox]);
  const now = serverNow();
  const lastOf = new Map(
    conversations.flatMap(({ peer, last }) => (last ? [[peer.id, { at: Date.parse(last.at) || 0, theirs: !last.mine }] as const] : [])),
  );
  return friends
    .filter(({ status }) => status === 'accepted')
    .map(({ id, username, avatar_url }): ShareFriend => {
      const last = lastOf.get(id.toLowerCase());
      return { id, username, avatar: avatar_url, recentAt: last?.at ?? 0, active: !!last?.theirs && now - last.at < ACTIVE_MS };
    })
    .toSorted((a, b) => b.recentAt - a.recentAt || a.username.localeCompare(b.username));
}
