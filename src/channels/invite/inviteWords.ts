/*
 * Chooses the button label and the note for an invite preview from the user's state, whether the
 * group is full, and its approval rule.
 */
import type { InvitePreview } from '../channelRecords';

/** What somebody with an invite can do with it. */
export function inviteAction({ state, full }: InvitePreview): string {
  if (state === 'member') return 'OPEN CHANNEL';
  if (state === 'pending') return 'REQUEST SENT';
  // Comes after member and pending, which a full group does not change.
  if (full) return 'CHANNEL IS FULL';
  return state === 'can_join' ? 'JOIN CHANNEL' : 'REQUEST TO JOIN';
}

export function inviteNote({ state, skipApproval, channel }: InvitePreview): string | null {
  if (state === 'member' || state === 'pending') return null;
  if (state === 'can_request') return 'An admin approves new members. You will get a notice when they decide.';
  // Skipping is worth a mention only where approval is required.
  return skipApproval && channel.approval_required ? 'This link lets you skip approval.' : 'Anyone with this link can join.';
}
