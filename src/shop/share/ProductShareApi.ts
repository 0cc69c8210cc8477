/*
 * Talks to the server about sharing products: it fetches who can receive one, sends a product to
 * those picked, and reports shares that went through other apps. Answers are read field by field
 * into fixed shapes, with fallbacks for some texts, so screens needn't check raw records. Fetching
 * and sending let a failed request reject to the caller, while the report swallows its failure.
 */
import { list, num, objectOf, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { productSharedPath, productSharePath, shareTargetsPath } from '../shopRoutes';

interface ShareFriend {
  id: string;
  username: string;
  avatarUrl: string | null;
  lastChatAt: string | null;
}

/**
 * The list falls back from photoUrl to icon, and from icon to an emoji chosen by type.
 */
interface ShareChannel {
  id: string;
  name: string;
  type: string;
  icon: string | null;
  photoUrl: string | null;
  communityName: string | null;
  memberCount: number;
}

/**
 * Counts, not ids: a send can succeed for some and skip others, so a result alone doesn't mean
 * that everybody got the product.
 */
export interface ProductShareResult {
  sent: { friends: number; channels: number };
  skipped: { notFriends: number; notMember: number; limited: number };
}

/**
 * The id is both the row's key in the list and what a send posts, so a row with an empty one is of
 * no use.
 */
const hasId = ({ id }: { id: string }) => id !== '';

export const ProductShareApi = {
  // Doesn't use this, so it can be handed to a loader as a bare function.
  async targets(): Promise<{ friends: ShareFriend[]; channels: ShareChannel[] }> {
    const { friends, channels } = await get(shareTargetsPath());
    return {
      friends: list(friends, (raw) => ({
        id: str(raw.id),
        username: str(raw.username, 'roaster'),
        avatarUrl: strOrNull(raw.avatarUrl),
        lastChatAt: strOrNull(raw.lastChatAt),
      })).filter(hasId),
      channels: list(channels, (raw) => ({
        id: str(raw.id),
        name: str(raw.name, 'channel'),
        type: str(raw.type, 'chat'),
        icon: strOrNull(raw.icon),
        photoUrl: strOrNull(raw.photoUrl),
        communityName: strOrNull(raw.communityName),
        memberCount: num(raw.memberCount),
      })).filter(hasId),
    };
  },

  // The ids in to are those of friends. A note of nothing but spaces trims to nothing and is sent
  // as undefined, not as an empty text.
  async send(productId: string, to: readonly string[], channels: readonly string[], note: string): Promise<ProductShareResult> {
    const answer = await post(productSharePath(productId), { to, channels, note: note.trim() || undefined });
    const [sent, skipped] = [objectOf(answer.sent), objectOf(answer.skipped)];
    return {
      sent: { friends: num(sent.friends), channels: num(sent.channels) },
      skipped: { notFriends: num(skipped.notFriends), notMember: num(skipped.notMember), limited: num(skipped.limited) },
    };
  },

  /** Counts a share to another app; nobody waits for it. */
  logExternal(productId: string, via: string): void {
    post(productSharedPath(productId), { via }).catch(() => {});
  },
};
