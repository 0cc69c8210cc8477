/*
 * Builds the invite text and sends it through the system's share sheet or WhatsApp, with the share
 * sheet as fallback for the latter.
 */
import { shareText } from '@/platform/share';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { inviteUrl } from '../../rooms/roomLinks';
import { openWhatsApp } from '../../rooms/share/openWhatsApp';
import type { SquadView } from '../squadView';

const message = ({ name, code }: SquadView): string =>
  [
    `🛋️ Join my squad “${name}” on Quipzy!`,
    'We hop between party games together: Bomb Pass, Imposter, Tambola and more.',
    `Tap to join: ${inviteUrl('squad', code)}`,
    `Or enter code ${code}`,
  ].join('\n');

async function openShareSheet(view: SquadView): Promise<void> {
  // A rejected share becomes null and stays silent. The toast appears just for 'copied', where the
  // member would otherwise see no sign of what happened.
  if ((await shareText(message(view)).catch(() => null)) === 'copied') toast.ok('Invite copied', '📋');
}

/** Hands the squad's link to another app. */
export async function shareSquad(view: SquadView): Promise<void> {
  haptic.tap();
  await openShareSheet(view);
}

export async function shareSquadOnWhatsApp(view: SquadView): Promise<void> {
  haptic.tap();
  // Goes to `openShareSheet` and not to `shareSquad`, which would give a second haptic tap.
  if (!(await openWhatsApp(message(view)))) await openShareSheet(view);
}
