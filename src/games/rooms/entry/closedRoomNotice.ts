import { settleWithin } from '@/core/rest/timeouts';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { InvitesApi } from '../InvitesApi';
import { roomGateClosed } from '../roomState';

const PATIENCE_MS = 2500;

/** Whether the room is closed; the user has then been told. Without an answer nobody is kept from trying. */
export async function closedRoomNotice(game: string, code: string): Promise<boolean> {
  const info = await settleWithin(InvitesApi.room(game, code), PATIENCE_MS, null);
  if (!info || !roomGateClosed(info)) return false;
  haptic.warn();
  const won = info.winner ? ` · ${info.winner} won` : '';
  toast.info(info.status === 'ended' ? `That game has ended${won}. Start a new room.` : 'That room has closed or the code is wrong.', '🔒');
  return true;
}
