/*
 * Opens the actions for a reply, by whether it is the reader's own. Deleting asks first, then
 * calls the server, and tells the caller only after that worked; reporting asks for a reason and
 * changes nothing in the list.
 */
import type { Comment } from '@/core/records/comment';
import { Api } from '@/core/rest/Api';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import { failureText } from '@/core/failureText';
import { chooseReportReason } from '../reportReasons';

/** What can be done with a reply: one's own goes, another's is reported. */
export function openReplyMenu(reply: Comment, onDeleted: (reply: Comment) => void): void {
  if (!reply.mine) return report(reply);
  sheet.actions({
    title: 'Your reply',
    options: [{ label: 'Delete reply', icon: 'trash', destructive: true, onPress: () => deleteReply(reply, onDeleted) }],
  });
}

async function deleteReply(reply: Comment, onDeleted: (reply: Comment) => void): Promise<void> {
  const sure = await sheet.confirm({
    title: 'Delete this reply?',
    message: 'It disappears for everyone.',
    confirmLabel: 'Delete',
    destructive: true,
  });
  // Backing out ends here, before anything has been sent or removed.
  if (!sure) return;
  try {
    await Api.deleteComment(reply.id);
  } catch (error) {
    // On failure onDeleted isn't called, so the reply stays in the list and in the post's count.
    return toast.err(failureText(error, 'Could not delete'));
  }
  haptic.thud();
  onDeleted(reply);
}

function report(reply: Comment): void {
  chooseReportReason('Report reply', async (reason) => {
    try {
      await Api.reportComment(reply.id, reason);
    } catch (error) {
      return toast.err(failureText(error, 'Failed'));
    }
    toast.ok('Reported. Our moderators will review it.', '🛡️');
  });
}
