import { useState } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import { keepSame } from '@/core/keepSame';
import type { Comment } from '@/core/records/comment';
import { Api } from '@/core/rest/Api';
import { commentsKey } from '@/core/session/warmUp';
import { createWishes } from '@/core/wishes';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { usePages } from '@/ui/usePages';
import { mapReplies, withNextPage, withoutReply, withReply } from './replyRules';

type Like = Pick<Comment, 'liked' | 'like_count'>;
type Change = (replies: readonly Comment[]) => readonly Comment[];

/** The replies of one post, page by page. */
export function useReplies(postId: string) {
  const { data, loading, error, reload, refresh, refreshing, mutate } = useLoad(commentsKey(postId), () => Api.comments(postId));
  // Written on this screen: they show while the first page is still on its way, and outlast an answer older than they are.
  const [written, setWritten] = useState<readonly Comment[]>([]);

  const [edit] = useState(() => (change: Change) => {
    mutate((page) => ({ ...page, comments: [...change(page.comments)] }));
    setWritten(change);
  });
  const [likes] = useState(() =>
    createWishes<Like>({
      send: async (id, { liked }) => ({ liked, ...(await Api.likeComment(id, liked)) }),
      show: (id, like) => edit((replies) => mapReplies(replies, (each) => (each.id === id ? { ...each, ...like } : each))),
      failed: () => toast.err('Like failed'),
      same: (a, b) => a.liked === b.liked,
    }),
  );

  /** An answer that was on its way when a like was given doesn't know it yet. */
  const withLike = (reply: Comment): Comment => {
    const wish = likes.pending(reply.id);
    return wish ? { ...reply, ...wish } : reply;
  };
  const replies = mapReplies(written.reduce(withReply, data?.comments ?? []), withLike);

  const { more, loading: loadingMore } = usePages({
    list: postId,
    next: data?.next,
    load: (cursor) => Api.comments(postId, cursor),
    add: ({ comments, next }) => mutate((page) => ({ comments: [...withNextPage(page.comments, comments)], next })),
  });

  return {
    replies,
    fresh: new Set(written.map(({ id }) => id)) as ReadonlySet<string>,
    next: data?.next ?? null,
    loading,
    loadingMore,
    refreshing,
    error: data ? null : error,
    reload,
    refresh,
    /** Takes in what others have written, liked or deleted since, without a sign of it. */
    async catchUp(): Promise<void> {
      const { comments, next } = await Api.comments(postId);
      // What has changed meanwhile the answer may not know yet: the next one does.
      mutate((page) => (page === data ? keepSame(page, { ...page, comments: next === null ? comments : [...withNextPage(comments, page.comments)] }) : page));
    },
    more,
    like(reply: Comment): void {
      haptic.tick();
      const liked = !reply.liked;
      const like_count = Math.max(0, reply.like_count + (liked ? 1 : -1));
      likes.wish(reply.id, { liked: reply.liked, like_count: reply.like_count }, { liked, like_count });
    },
    add(reply: Comment): void {
      setWritten((others) => [...others, reply]);
      mutate((page) => ({ ...page, comments: [...withReply(page.comments, reply)] }));
    },
    remove: (id: string): void => edit((list) => withoutReply(list, id)),
  };
}
