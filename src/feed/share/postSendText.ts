/*
 * Turns counts into the send button's label and the closing toast.
 */
import type { PostSendResult } from './PostShareApi';

export function postSendLabel(count: number): string {
  if (count === 0) return 'PICK FRIENDS';
  return count === 1 ? 'SEND' : `SEND SEPARATELY TO ${count}`;
}

export function postSentToast({ sent, skipped }: PostSendResult): string {
  const done = sent > 0 ? `Sent to ${sent} friend${sent === 1 ? '' : 's'}` : 'Nothing sent';
  // The limit is named first: sent 2, limited 1, notFriends 1 gives "Sent to 2 friends. Some were
  // held back: hourly limit."
  if (skipped.limited > 0) return `${done}. Some were held back: hourly limit.`;
  return skipped.notFriends + skipped.unavailable > 0 ? `${done}. Some could not receive it.` : done;
}
