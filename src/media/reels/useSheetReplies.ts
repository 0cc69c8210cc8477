import { useEffect, useRef, useState } from 'react';
import { invalidate } from '@/core/cache/responseCache';
import { updatePost } from '@/core/posts/livePosts';
import type { Comment } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { commentsKey } from '@/core/session/warmUp';
import { failureText } from '@/feed/failureText';
import { haptic } from '@/ui/haptic';
import { sfx } from '@/ui/sfx';
import { toast } from '@/ui/toast';

/** The first replies of a post, and writing one. The list is null while it loads. */
export function useSheetReplies(postId: string) {
  const [replies, setReplies] = useState<readonly Comment[] | null>(null);
  useEffect(() => {
    let current = true;
    const show = (comments: readonly Comment[]) => current && setReplies(comments);
    Api.comments(postId).then(({ comments }) => show(comments), () => show([]));
    return () => {
      current = false;
    };
  }, [postId]);

  const [text, setText] = useState('');
  const [sending, setSending] = useState(false);
  const open = useRef(false);

  const send = async () => {
    const words = text.trim();
    if (!words || open.current) return;
    const stillSigned = sameSession();
    open.current = true;
    setSending(true);
    try {
      const reply = await Api.addComment(postId, words, null);
      if (!stillSigned()) return;
      haptic.success();
      sfx.play('pop');
      setText('');
      setReplies((shown) => [reply, ...(shown ?? [])]);
      if (reply.status === 'published') updatePost(postId, (post) => ({ ...post, comment_count: post.comment_count + 1 }));
      else toast.ok('Your reply is being reviewed before others can see it.', '🛡️');
      invalidate('feed');
      invalidate(commentsKey(postId));
    } catch (error) {
      if (!stillSigned()) return;
      haptic.error();
      toast.err(failureText(error, 'Could not reply'));
    } finally {
      open.current = false;
      setSending(false);
    }
  };
  return { replies, text, setText, sending, send };
}
