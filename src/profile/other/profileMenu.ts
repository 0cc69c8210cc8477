/*
 * Opens the sheets for reporting, blocking and unblocking somebody. Blocking and unblocking run
 * the same course: ask, send the request, then confirm with haptics and a toast and call
 * `changed`. If the request fails, an error toast ends the course and `changed` isn't called.
 */
import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { blockUser, unblockUser } from '@/feed/controls/blocking';
import { REPORT_REASONS } from '@/feed/reportReasons';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';

interface MenuPerson {
  id: string;
  username: string;
}

/** What else can be done about somebody. `changed` reloads their page. */
export function openProfileMenu(person: MenuPerson, blocked: boolean, changed: () => unknown): void {
  const { username } = person;
  sheet.actions({
    title: `@${username}`,
    options: [
      { label: `Report @${username}`, icon: 'flag', onPress: () => reportPerson(username) },
      blocked
        ? { label: `Unblock @${username}`, icon: 'block', onPress: () => unblock(person, changed) }
        : { label: `Block @${username}`, icon: 'block', destructive: true, onPress: () => blockPerson(person, changed) },
    ],
  });
}

/**
 * Each reason becomes one option, and its text is sent exactly as it is shown. There is no
 * `changed` here, as nothing on the page is reloaded after a report.
 */
export function reportPerson(username: string, reasons: readonly string[] = REPORT_REASONS): void {
  const send = async (reason: string) => {
    try {
      await Api.reportUser(username, reason);
    } catch (error) {
      // Returning here keeps the thanks below from following an error.
      return toast.err(failureText(error, 'Could not report'));
    }
    haptic.success();
    toast.ok('Thanks, we will take a look.', '🛡️');
  };
  sheet.actions({
    title: `Report @${username}`,
    message: 'Our safety team reviews every report. They are not told who reported them.',
    options: reasons.map((reason) => ({ label: reason, onPress: () => send(reason) })),
  });
}

export async function blockPerson(person: MenuPerson, changed: () => unknown): Promise<void> {
  const { username } = person;
  const sure = await sheet.confirm({
    title: `Block @${username}?`,
    message: "They won't be able to message you or find your profile. They aren't told.",
    confirmLabel: 'Block',
    destructive: true,
  });
  // Backing out of the question ends here, before any request or toast.
  if (!sure) return;
  try {
    await blockUser(person);
  } catch (error) {
    return toast.err(failureText(error, 'Could not block'));
  }
  haptic.success();
  toast.ok(`@${username} blocked`, '🚫');
  // Comes last, so the page is reloaded only after the block went through; the result isn't
  // awaited.
  changed();
}

/**
 * The Unblock button on the profile calls this directly, without the menu, so the question has to
 * be asked in here.
 */
export async function unblock({ id, username }: MenuPerson, changed: () => unknown): Promise<void> {
  const sure = await sheet.confirm({
    title: `Unblock @${username}?`,
    message: 'They will be able to find your profile and send you a friend request again. Your old friendship is not restored.',
    confirmLabel: 'Unblock',
  });
  if (!sure) return;
  try {
    await unblockUser(id);
  } catch (error) {
    return toast.err(failureText(error, 'Could not unblock'));
  }
  haptic.success();
  toast.ok(`Unblocked @${username}`, '🕊️');
  changed();
}
