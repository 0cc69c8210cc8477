/*
 * Holds the reply while it is written and sends it. The text is kept as a draft under the post's
 * id, and a send takes the words, the tags and the reply being answered as they were at the press.
 * Only success clears them and hands the new reply to onSent.
 */
import { useRef, useState } from 'react';
import { useComposerBuzz } from '@/compose/buzzTags/useComposerBuzz';
import type { Comment, CommentMedia } from '@/core/records/comment';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { sameSession } from '@/core/session/epoch';
import { useDraft } from '@/core/useDraft';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toast';
import { failureText } from '@/core/failureText';

/** The reply being written, to the post or to one of its replies. `onMissing` hears when what it answers is gone. */
export function useReplyDraft(postId: string, onSent: (reply: Comment) => void, onMissing?: () => void) {
  const [text, setText] = useDraft(`post:${postId}`);
  const [caret, setCaret] = useState(0);
  const buzz = useComposerBuzz(text);
  const [answering, setAnswering] = useState<Comment | null>(null);
  const [sending, setSending] = useState(false);
  // The sending state changes only with the next render, so a quick second press would still read
  // false. The ref is set at once and stops it.
  const open = useRef(false);

  /** Whether it has gone out; if not, everything stays as it was written. */
  const send = async (media: CommentMedia[]): Promise<boolean> => {
    const words = text.trim();
    if (open.current || (!words && media.length === 0)) return false;
    const stillSigned = sameSession();
    open.current = true;
    setSending(true);
    const reply = await Api.addComment(postId, words, answering?.id ?? null, buzz.ids, media).catch((error: unknown) => {
      // If the session has changed meanwhile, the failure is dropped without a word.
      if (!stillSigned()) return null;
      haptic.error();
      toast.err(failureText(error, 'Could not reply'));
      if (error instanceof ApiError && error.status === 404) {
        // After a 404 the words remain but go to the post from now on, and the caller looks up
        // what is still there.
        setAnswering(null);
        onMissing?.();
      }
      return null;
    });
    open.current = false;
    setSending(false);
    if (!reply || !stillSigned()) return false;
    haptic.success();
    sfx.play('pop');
    // Whoever has typed on meanwhile keeps that.
    setText((now) => (now.startsWith(text) ? now.slice(text.length).trimStart() : now));
    for (const { id } of buzz.attached) buzz.remove(id);
    // Somebody may have picked another reply while this one was on its way; that choice is kept.
    setAnswering((now) => (now === answering ? null : now));
    if (reply.status !== 'published') toast.ok('Your reply is being reviewed before others can see it.', '🛡️');
    onSent(reply);
    return true;
  };
  return { text, setText, caret, setCaret, buzz, answering, setAnswering, sending, send };
}

export type ReplyDraft = ReturnType<typeof useReplyDraft>;
