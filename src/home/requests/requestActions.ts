/*
 * Carries out the answers to a friend request: accept, decline and withdraw. Each action passes
 * its network promise to `attempt`, which reports a failure and says whether to go on. Only after
 * a yes does the row leave the cached list and the success feedback play, so a failed request
 * leaves everything as it was. A change of session during the wait ends the action silently.
 */
import { patchCached } from '@/core/cache/responseCache';
import { noteRelationship } from '@/core/people/relationships';
import { Leaderboard, type LeaderboardRequest } from '@/core/play/leaderboard';
import { Api } from '@/core/rest/Api';
import type { FriendListItem } from '@/core/rest/apiPeople';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { withoutPerson } from './requestRules';

/** The row goes at once; the server's list follows. */
function settle({ id }: FriendListItem, state: 'friends' | 'none'): void {
  // Only the entry whose key is exactly `friends`, and which holds an array, is changed; any other
  // value goes back as it came. The person is removed even when accepted, so they are absent from
  // this entry until a fresh list brings them back with their new status.
  patchCached(['friends'], (value, key) =>
    key === 'friends' && Array.isArray(value?.friends) ? { ...value, friends: withoutPerson(value.friends, id) } : value,
  );
  noteRelationship(id, state);
}

/** Whether the request went through, for the person who made it. They hear of a failure here. */
async function attempt(request: Promise<void>, fallback: string): Promise<boolean> {
  // Must be taken before the await: it remembers the session the request was made in, to be
  // compared once the answer is there.
  const stillSigned = sameSession();
  try {
    await request;
    // A request can succeed and still give false here when the session has changed. The caller
    // then stops, and the new session's cache is not patched with the old one's result.
    return stillSigned();
  } catch (failure) {
    // After a change of session the failure belongs to somebody who is no longer here, so there is
    // no buzz and no toast.
    if (!stillSigned()) return false;
    haptic.error();
    toast.err(failureText(failure, fallback));
    return false;
  }
}

function softly(): void {
  haptic.tap();
  sfx.play('softDown');
}

/**
 * The row is settled before the sound and toast, so the list already agrees with the message when
 * it appears.
 */
export async function acceptRequest(friend: FriendListItem): Promise<void> {
  if (!(await attempt(Api.accept(friend.id), 'Could not accept. Try again.'))) return;
  settle(friend, 'friends');
  haptic.success();
  sfx.play('pop');
  toast.ok(`You and @${friend.username} are friends`, '🤝');
}

/**
 * Only asks. `declineRequest` does not ask by itself, so whoever offers the button has to await
 * this first and stop on false.
 */
export const confirmsDecline = ({ username }: FriendListItem): Promise<boolean> =>
  sheet.confirm({
    title: `Decline @${username}?`,
    message: 'They are not told. They can send another request later.',
    confirmLabel: 'Decline',
    cancelLabel: 'Keep it',
  });

/**
 * A pending request is declined through the same call that ends a friendship, and the relationship
 * is noted as `none`.
 */
export async function declineRequest(friend: FriendListItem): Promise<void> {
  if (!(await attempt(Api.unfriend(friend.id), 'Could not decline. Try again.'))) return;
  settle(friend, 'none');
  softly();
}

export const confirmsCancel = (): Promise<boolean> =>
  sheet.confirm({
    title: 'Cancel your request?',
    message: 'It disappears from their requests. They are not told.',
    confirmLabel: 'Cancel request',
    cancelLabel: 'Keep it',
  });

/**
 * The two kinds of request are kept in different places, so the caller passes in `gone` to remove
 * the row. It runs only after success, before the feedback.
 */
async function withdraw(request: Promise<void>, gone: () => void): Promise<void> {
  if (!(await attempt(request, 'Could not cancel. Try again.'))) return;
  gone();
  softly();
  toast.ok('Request cancelled', '✋');
}

/**
 * Sends at once, without a question; `confirmsCancel` has to come before it. `withdrawAnonymous`
 * differs in asking by itself.
 */
export const withdrawRequest = (friend: FriendListItem): Promise<void> =>
  withdraw(Api.cancelRequest(friend.id), () => settle(friend, 'none'));

/** To a player of the leaderboard; `gone` takes the row away. */
export async function withdrawAnonymous(request: LeaderboardRequest, gone: (handle: string) => void): Promise<void> {
  // The cancel call stands after the question on purpose: evaluating that argument already sends
  // the request, so creating the promise earlier would cancel before the user had agreed.
  if (await confirmsCancel()) await withdraw(Leaderboard.cancel(request.handle), () => gone(request.handle));
}
