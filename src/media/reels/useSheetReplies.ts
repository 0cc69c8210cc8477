import { useEffect, useState } from 'react';
import { invalidate } from '@/core/cache/responseCache';
import { updatePost } from '@/core/posts/livePosts';
import type { Comment } from '@/core/records/comment';
import { Api } from '@/core/rest/Api';
import { commentsKey } from '@/core/session/warmUp';
import { withReply } from '@/feed/detail/replyRules';
import { useReplyDraft } from '@/feed/detail/useReplyDraft';

/** The first replies of a post, and writing one. The list is null while it loads. */
export function useSheetReplies(postId: string) {
  const [replies, setReplies] = useState<readonly Comment[] | null>(null);
  useEffect(() => {
    let current = true;
    // Those written while they loaded stay.
    const show = (comments: readonly Comment[]) => current && setReplies((written) => (written ?? []).reduceRight(withReply, comments));
    Api.comments(postId).then(({ comments }) => show(comments), () => show([]));
    return () => {
      current = false;
    };
  }, [postId]);

  const { text, setText, sending, send } = useReplyDraft(postId, (reply) => {
    setReplies((shown) => [reply, ...(shown ?? [])]);
    if (reply.status === 'published') updatePost(postId, (post) => ({ ...post, comment_count: post.comment_count + 1 }));
    invalidate('feed');
    invalidate(commentsKey(postId));
  });
  return { replies, text, setText, sending, send: () => send([]) };
}
