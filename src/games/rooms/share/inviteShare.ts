import { WEB_URL } from '@/core/rest/request';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { type InviteShare, shareLink, shareMessage } from '../roomLinks';
import { openWhatsApp } from './openWhatsApp';

export { shareLink, shareMessage } from '../roomLinks';

export type RoomToShare = Omit<InviteShare, 'base'>;

const ours = (share: RoomToShare): InviteShare => ({ ...share, base: WEB_URL });

/** The user sees what the share sheet does, and may close it. */
async function openShareSheet(message: string): Promise<void> {
  const outcome = await shareText(message).catch(() => null);
  if (outcome === 'copied') toast.ok('Invite copied', '🔗');
}

/** In the app, else on its site, else wherever the user wants. */
export async function shareToWhatsApp(share: RoomToShare): Promise<void> {
  haptic.tap();
  const message = shareMessage(ours(share));
  if (!(await openWhatsApp(message))) await openShareSheet(message);
}

export async function copyInviteLink(share: RoomToShare): Promise<void> {
  haptic.tap();
  if (await copyText(shareLink(ours(share)))) {
    haptic.success();
    toast.ok('Invite link copied', '🔗');
  } else toast.err('Could not copy the link');
}

export async function shareInviteSheet(share: RoomToShare): Promise<void> {
  haptic.tap();
  await openShareSheet(shareMessage(ours(share)));
}
