/*
 * Joins the list of replies with the draft of a new one. A sent reply goes into the list at once,
 * and a post found to be deleted is marked as gone.
 */
import { useState } from 'react';
import { invalidate } from '@/core/cache/responseCache';
import { updatePost } from '@/core/posts/livePosts';
import { setGone } from '@/feed/controls/feedControls';
import { useReplies } from '@/feed/detail/useReplies';
import { useReplyDraft } from '@/feed/detail/useReplyDraft';

/** The first replies of a post, and writing one. */
export function useSheetReplies(postId: string) {
  const { replies, loading, error, reload, add } = useReplies(postId);
  /** Deleted while somebody wrote. */
  const [gone, setPostGone] = useState(false);
  const { text, setText, sending, send } = useReplyDraft(
    postId,
    (reply) => {
      add(reply);
      // A reply with another status is listed but not counted.
      if (reply.status === 'published') updatePost(postId, (post) => ({ ...post, comment_count: post.comment_count + 1 }));
      invalidate('feed');
    },
    () => {
      // The first mark is shared with the feed, the second makes this sheet render again.
      setGone(postId, true);
      setPostGone(true);
    },
  );
  return { replies, loading, error, reload, gone, text, setText, sending, send: () => send([]) };
}
