import { router } from 'expo-router';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { ensureCallPermissions } from './callPermissions';
import { CallsApi } from './CallsApi';
import { isInCall } from './callStore';
import { prefetchIce } from './iceServers';
import { callPath } from './rules/callPath';

let starting = false;

/** Calls somebody and opens the call's screen. A second tap while it begins does nothing. */
export async function startCall(peer: { id: string; username: string }, video: boolean): Promise<void> {
  if (starting) return;
  if (isInCall()) return toast.info('You are already on a call.');
  starting = true;
  haptic.tap();
  prefetchIce();
  try {
    if (await ensureCallPermissions(video)) {
      router.push(callPath(await CallsApi.create(peer.id, video), { video, name: peer.username }));
    }
  } catch (error) {
    toast.err(failureText(error, "Couldn't start the call."));
  }
  starting = false;
}
