import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { InvitesApi } from '../InvitesApi';

/** Invites friends and says how many of them; false when nobody could be asked. */
export async function sendInvites(game: string, code: string, to: readonly string[]): Promise<boolean> {
  try {
    const { sent, skipped } = await InvitesApi.send(game, code, to);
    haptic.success();
    const n = sent.length;
    const held = skipped.limited ? ' Some were held back: slow down a bit.' : skipped.notFriends ? ' Only friends can be invited.' : '';
    toast.ok((n > 0 ? `Invited ${n} friend${n === 1 ? '' : 's'} ✉️` : 'Already invited.') + held, '🎮');
    return true;
  } catch (error) {
    haptic.error();
    toast.err(failureText(error, 'Could not send invites'));
    return false;
  }
}
