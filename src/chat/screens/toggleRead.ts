/*
 * Flips a conversation between read and unread. The inbox changes first and the server is told
 * after; if it refuses, the `unread` and `lastReadAt` that were passed in are put back.
 */
import type { Conversation } from '@/core/records/conversation';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { DmApi } from '../DmApi';
import { applyReadState, markReadLocal, markUnreadLocal } from '../inbox/inboxStore';

/** Puts a conversation aside as read, or marks it to come back to. */
export async function toggleRead({ peer, unread, lastReadAt }: Conversation): Promise<void> {
  const stillSigned = sameSession();
  haptic.tick();
  if (unread > 0) markReadLocal(peer.id);
  else markUnreadLocal(peer.id);
  try {
    await (unread > 0 ? DmApi.read(peer.id) : DmApi.markUnread(peer.id));
  } catch (failure) {
    // A failure that comes back under another session must neither write old counts into the inbox
    // nor show a toast.
    if (!stillSigned()) return;
    applyReadState(peer.id, { unread, lastReadAt });
    toast.err(failureText(failure, 'Could not mark the chat'));
  }
}
