/*
 * Carries out leaving, archiving and restoring a group. Leaving and archiving ask first and send
 * nothing if declined; restoring goes straight ahead. Failures end in a toast and do not reach the
 * caller. Archive and restore finish by reloading the group, leave by taking the user off its
 * screens.
 */
import { failureText } from '@/core/failureText';
import { sameScreen } from '@/nav/sameScreen';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import type { ChannelInfo } from '../channelRecords';
import { leaveForGood } from '../channelScreens';
import { ChannelsApi } from '../ChannelsApi';

const ADMIN_LEAVES =
  'You are the admin. The longest-standing co-admin (or oldest member) becomes admin. If nobody is left, the group is archived.';

export async function leave({ id, name, my_role }: ChannelInfo): Promise<void> {
  // Taken before the first await, so that it remembers the screen on which leaving began.
  const stillHere = sameScreen();
  const message = my_role === 'owner' ? ADMIN_LEAVES : 'You can join again later if the group allows it.';
  if (!(await sheet.confirm({ title: `Leave #${name}?`, message, confirmLabel: 'Leave', destructive: true }))) return;
  try {
    await ChannelsApi.leave(id);
    haptic.tap();
    // The user may have moved on while the sheet or the call was open, and is then not pulled away
    // from the new screen.
    if (stillHere()) leaveForGood(id);
  } catch (error) {
    toast.err(failureText(error, 'Could not leave'));
  }
}

export async function archive({ id, name }: ChannelInfo, reload: () => Promise<void>): Promise<void> {
  const sure = await sheet.confirm({
    title: `Archive #${name}?`,
    message: 'It disappears from the group list and nobody can join. You can restore it from here.',
    confirmLabel: 'Archive',
    destructive: true,
  });
  if (!sure) return;
  try {
    await ChannelsApi.archive(id);
    toast.ok('Group archived', '🗄️');
    // Not awaited: the archiving is done and announced, whether or not the refresh is quick.
    void reload();
  } catch (error) {
    toast.err(failureText(error, 'Could not archive'));
  }
}

export async function restore({ id }: ChannelInfo, reload: () => Promise<void>): Promise<void> {
  try {
    await ChannelsApi.restore(id);
    toast.ok('Group restored', '✅');
    void reload();
  } catch (error) {
    toast.err(failureText(error, 'Could not restore'));
  }
}
