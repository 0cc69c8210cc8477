/*
 * Carries the requests for sharing a post and reads the answers field by field, so that callers
 * get typed values whatever the server left out.
 */
import { list, num, objectOf, str, strOrNull } from '@/core/records/readers';
import { orderShareTargets, type PostSendTarget } from '@/core/posts/shareRules';
import { get, post } from '@/core/rest/calls';
import { postSendPath, postSharedPath, sendTargetsPath } from '../feedRoutes';

export interface PostSendResult {
  sent: number;
  skipped: { notFriends: number; unavailable: number; limited: number };
}

export const PostShareApi = {
  async targets(): Promise<PostSendTarget[]> {
    const { friends } = await get(sendTargetsPath());
    const read = list(friends, (friend) => ({
      id: str(friend.id),
      username: str(friend.username, 'roaster'),
      avatarUrl: strOrNull(friend.avatarUrl),
      verified: friend.verified === true,
      lastChatAt: strOrNull(friend.lastChatAt),
    }));
    // A friend without an id could not be sent anything, so the entry goes before the list is
    // ordered.
    return orderShareTargets(read.filter(({ id }) => id !== ''));
  },

  async send(postId: string, to: readonly string[], note: string): Promise<PostSendResult> {
    // A note of blanks becomes undefined, which JSON leaves out, so the body has just `to`.
    const { sent, skipped } = await post(postSendPath(postId), { to, note: note.trim() || undefined });
    const { notFriends, unavailable, limited } = objectOf(skipped);
    return { sent: num(sent), skipped: { notFriends: num(notFriends), unavailable: num(unavailable), limited: num(limited) } };
  },

  /** Only counted: nobody waits for it, and nobody hears when it fails. */
  logExternal(postId: string, via: string): void {
    // Without the empty catch, a failed request would surface as an unhandled rejection.
    post(postSharedPath(postId), { via }).catch(() => {});
  },
};
