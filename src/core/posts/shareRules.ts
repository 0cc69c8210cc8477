import { cleanShareNote, isProductId, PRODUCT_SHARE_LIMITS } from '../records/productShare';
import { isObject, objectOf } from '../records/readers';

const { maxFriends, perHour, noteMax } = PRODUCT_SHARE_LIMITS;

/** Sending a post to friends has the limits of sending a product. */
export const POST_SHARE_LIMITS = { maxFriends, perHour, noteMax } as const;

/** The post that a chat message carries. */
export interface PostShareMeta {
  id: string;
  note: string | null;
}

interface PostShareBody {
  to: string[];
  note: string;
}

type PostShareCheck = { ok: true; value: PostShareBody } | { ok: false; error: string };

/** A friend to whom a post can be sent. */
export interface PostSendTarget {
  id: string;
  username: string;
  avatarUrl: string | null;
  verified: boolean;
  lastChatAt: string | null;
}

export const isPostId = isProductId;

export function readPostShareMeta(meta: unknown): PostShareMeta | null {
  const { post } = objectOf(meta);
  if (!isObject(post) || !isPostId(post.id)) return null;
  return { id: post.id.toLowerCase(), note: cleanShareNote(post.note) || null };
}

export function parsePostShareBody(body: unknown, ownId: string | null | undefined): PostShareCheck {
  const { to, note } = objectOf(body);
  const friends = new Set((Array.isArray(to) ? to : []).filter(isPostId).map((id) => id.toLowerCase()));
  friends.delete(ownId?.toLowerCase() ?? '');
  if (friends.size === 0) return { ok: false, error: 'Pick at least one friend.' };
  if (friends.size > maxFriends) return { ok: false, error: `Send to up to ${maxFriends} friends at a time.` };
  if (typeof note === 'string' && note.trim().length > noteMax) {
    return { ok: false, error: `Keep the message under ${noteMax} characters.` };
  }
  return { ok: true, value: { to: [...friends], note: cleanShareNote(note) } };
}

function timeOf(text: string | null): number {
  const at = Date.parse(text ?? '');
  return Number.isNaN(at) ? -Infinity : at;
}

/** Whom one chatted with last comes first; the others follow by name. */
export function orderShareTargets(targets: readonly PostSendTarget[]): PostSendTarget[] {
  return targets
    .map((target) => ({ target, at: timeOf(target.lastChatAt), name: target.username.toLowerCase() }))
    .sort((a, b) => {
      if (a.at !== b.at) return a.at < b.at ? 1 : -1;
      if (a.name === b.name) return 0;
      return a.name < b.name ? -1 : 1;
    })
    .map(({ target }) => target);
}

/** What a chat shows of a message that carries a post. */
export function postShareLine(username: string | null | undefined): string {
  const name = (username ?? '').replace(/[^\w.]/g, '').slice(0, 30);
  return `📝 Shared a post by @${name || 'roaster'}`;
}
