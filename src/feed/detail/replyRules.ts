import type { Comment } from '@/core/records/comment';

/** Changes to the replies of a post, with their own replies inside. A list that stays the same is given back. */

type Replies = readonly Comment[];

const isThere = (replies: Replies, id: string): boolean =>
  replies.some((reply) => reply.id === id || reply.replies.some((nested) => nested.id === id));

/** Puts a new reply where it belongs: under the one that it answers, or on top. */
export function withReply(replies: Replies, reply: Comment): Replies {
  if (isThere(replies, reply.id)) return replies;
  if (!reply.parent_id) return [reply, ...replies];
  return replies.map((each) => (each.id === reply.parent_id ? { ...each, replies: [...each.replies, reply] } : each));
}

export function withoutReply(replies: Replies, id: string): Replies {
  if (!isThere(replies, id)) return replies;
  return replies
    .filter((reply) => reply.id !== id)
    .map((reply) =>
      reply.replies.some((nested) => nested.id === id)
        ? { ...reply, replies: reply.replies.filter((nested) => nested.id !== id) }
        : reply,
    );
}

export function withNextPage(replies: Replies, page: Replies): Replies {
  const known = new Set(replies.map(({ id }) => id));
  return [...replies, ...page.filter(({ id }) => !known.has(id))];
}

export function mapReplies(replies: Replies, change: (reply: Comment) => Comment): Replies {
  return replies.map((reply) => {
    const changed = change(reply);
    const nested = changed.replies.map(change);
    return nested.some((each, i) => each !== changed.replies[i]) ? { ...changed, replies: nested } : changed;
  });
}

/** How much a reply and what hangs on it add to the post's count: those under review don't. */
export function publishedIn({ status, replies }: Comment): number {
  if (status !== 'published') return 0;
  return 1 + replies.filter((nested) => nested.status === 'published').length;
}
