/*
 * Starts calls to one person or to several. Both ways pass through one gate that checks for a
 * running call, asks for permissions, creates the call on the server and opens its screen. Errors
 * end there as a toast.
 */
import { failureText } from '@/core/failureText';
import { pushOnce } from '@/nav/pushOnce';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { ensureCallPermissions } from './callPermissions';
import { CallsApi } from './CallsApi';
import { isInCall } from './callStore';
import { prefetchIce } from './iceServers';
import { callPath } from './rules/callPath';

/**
 * Shared by both kinds of call, and held from the tap until the screen is pushed or the attempt
 * fails.
 */
let starting = false;

/** One call begins at a time: a second tap does nothing. */
async function start(video: boolean, begin: () => Promise<void>, fallback: string): Promise<void> {
  if (starting) return;
  if (isInCall()) return toast.info('You are already on a call.');
  starting = true;
  haptic.tap();
  try {
    // Without permission nothing is created.
    if (await ensureCallPermissions(video)) await begin();
  } catch (error) {
    toast.err(failureText(error, fallback));
  }
  // Reached after a caught error too; left set, it would block every later call.
  starting = false;
}

/** Calls somebody and opens the call's screen. */
export function startCall(peer: { id: string; username: string }, video: boolean): Promise<void> {
  // Fetching begins before the permission question, under the same conditions that `start` checks.
  if (!starting && !isInCall()) prefetchIce();
  const begin = async () => pushOnce(callPath(await CallsApi.create(peer.id, video), { video, name: peer.username }));
  return start(video, begin, "Couldn't start the call.");
}

/** Calls several people at once, always with pictures. Only friends are rung. */
export function startGroupCall(groupIds: readonly string[], name: string): Promise<void> {
  const begin = async () => {
    const { code, skipped } = await CallsApi.createGroup(groupIds);
    if (skipped > 0) toast.info(`${skipped} ${skipped === 1 ? "person isn't" : "people aren't"} your friend yet, so they weren't rung.`);
    pushOnce(callPath(code, { video: true, group: true, name }));
  };
  return start(true, begin, "Couldn't start the group call.");
}
