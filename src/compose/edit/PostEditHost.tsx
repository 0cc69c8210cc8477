/*
 * Shows the edit sheet or the edit history, whichever the postEdits store has open, and saves a
 * finished edit in the background. If saving fails, the author may reopen the sheet with the same
 * edit as a draft.
 */
import { getPost } from '@/core/posts/livePosts';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { OverScreen } from '@/nav/OverScreen';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { EditHistorySheet } from './EditHistorySheet';
import { closePostEdits, type EditedPost, openPostEdit, type PostEdit, usePostEdits } from './postEdits';
import { PostEditSheet } from './PostEditSheet';
import { savePostEdit } from './savePostEdit';

/** Saves while its author reads on. What can't be saved is theirs to try again. */
async function save({ post, onChange }: EditedPost, edit: PostEdit): Promise<void> {
  // Remembers the session before anything is awaited. After a failure, neither the question nor
  // the reopened draft may reach somebody who signed in meanwhile.
  const stillSigned = sameSession();
  const { text, keep, noCard, entities } = edit;
  try {
    // Likes have come in while it was written.
    await savePostEdit(getPost(post.id) ?? post, text, keep, !noCard, onChange, entities);
  } catch (error) {
    if (!stillSigned()) return;
    haptic.error();
    const again = await sheet.confirm({
      title: "Your edit wasn't saved",
      message: failureText(error, 'Something went wrong'),
      confirmLabel: 'Edit again',
      cancelLabel: 'Drop it',
    });
    if (again && stillSigned()) openPostEdit({ post, draft: edit, onChange });
  }
}

export function PostEditHost() {
  const edits = usePostEdits();
  const { editing, historyOf } = edits;
  const finish = (edit: PostEdit) => {
    // Closing comes first, so the sheet doesn't wait for the network. The editing value of this
    // render stays usable after the store is cleared.
    closePostEdits();
    if (editing) void save(editing, edit);
  };
  return (
    <OverScreen opened={edits}>
      {editing && <PostEditSheet {...editing} onClose={closePostEdits} onSave={finish} />}
      {historyOf && <EditHistorySheet postId={historyOf} onClose={closePostEdits} />}
    </OverScreen>
  );
}
