/*
 * Joins two sources for a profile page: the loaded profile and the relationship store shared with
 * other screens. The store decides the friendship, except that a profile marked 'blocked' wins. hi
 * changes the profile only once the server has answered, while dropFriendship changes it first and
 * reloads if the call fails. Both also adjust the friend count and the rights that depend on
 * friendship, so the page stays consistent without waiting for a new load.
 */
import { authFx } from '@/auth/authFx';
import type { LoadResult } from '@/core/cache/useLoad';
import { addFriend, cancelRequest, fromFriendship, removeFriend, toFriendship, useRelationship } from '@/core/people/relationships';
import type { Friendship, Profile } from '@/core/records/profile';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { type ConfirmData, sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toast';
import { useAlone } from '@/ui/useAlone';
import { usePoll } from '@/ui/usePoll';
import { celebrateFriends } from './friendActions';

/**
 * 'pending_in' has no entry, and that alone is what makes declining a request happen without a
 * question.
 */
const QUESTIONS: Partial<Record<Friendship, (username: string) => ConfirmData>> = {
  friends: (username) => ({
    title: `Unfriend @${username}?`,
    message:
      "You'll stop being friends: no DMs and no friends-only stuff. They won't be told. You can send a new request any time.",
    confirmLabel: 'Unfriend',
    destructive: true,
  }),
  pending_out: (username) => ({
    title: `Cancel your request to @${username}?`,
    message: 'You can send a new one any time.',
    confirmLabel: 'Cancel request',
    cancelLabel: 'Keep it',
  }),
};

/**
 * Each entry gives the two arguments of toast.ok, which is why dropFriendship can spread it.
 */
const ENDED: Partial<Record<Friendship, (username: string) => [text: string, emoji: string]>> = {
  friends: (username) => [`Unfriended @${username}`, '👋'],
  pending_in: () => ['Request declined', '✋'],
  pending_out: () => ['Request cancelled', '✋'],
};

/** They may answer a request while its sender looks at them. */
const ANSWER_MS = 10_000;

/** Where the reader stands with the person of a profile page, and what they can do about it. */
export function useFriendship({ data: profile, mutate, silent, reload }: LoadResult<Profile>) {
  const state = useRelationship(profile?.id, fromFriendship(profile?.friendship));
  const { busy, alone } = useAlone();
  // Other screens may have changed it since the profile came.
  const friendship = profile?.friendship === 'blocked' ? 'blocked' : toFriendship(state);
  // Polling runs only while the reader's own request is waiting, and stops once the friendship
  // reads as anything else.
  usePoll(silent, ANSWER_MS, friendship === 'pending_out');

  const hi = async () => {
    if (!profile) return;
    const { id, username } = profile;
    try {
      // The answer, not the tap, decides the outcome: if they had already asked, it is 'friends'
      // straight away.
      const accepted = (await addFriend(id, state)) === 'friends';
      // A request that is merely sent leaves the rights and the count as they were. Only an
      // accepted one opens messages and the friends list and adds 1.
      mutate((shown) => ({
        ...shown,
        friendship: accepted ? 'friends' : 'pending_out',
        canSeeFriends: accepted || shown.canSeeFriends,
        canMessage: accepted || shown.canMessage,
        counts: { ...shown.counts, friends: shown.counts.friends + (accepted ? 1 : 0) },
      }));
      if (accepted) {
        celebrateFriends(username);
      } else {
        authFx.success();
        toast.ok(`Friend request sent to @${username}`, '👋');
      }
    } catch (error) {
      toast.err(failureText(error, 'Could not send the request'));
    }
  };

  const dropFriendship = async () => {
    if (!profile || friendship === 'none' || friendship === 'blocked') return;
    const { id, username } = profile;
    const question = QUESTIONS[friendship];
    // Nothing has changed yet at this point, so refusing the question needs no undoing.
    if (question && !(await sheet.confirm(question(username)))) return;
    // Only a real friendship lowers the count. With 3 friends shown, unfriending gives 2, while
    // declining or cancelling leaves 3.
    const lost = friendship === 'friends' ? 1 : 0;
    mutate((shown) => ({
      ...shown,
      friendship: 'none',
      canMessage: false,
      canSeeFriends: false,
      counts: { ...shown.counts, friends: Math.max(0, shown.counts.friends - lost) },
    }));
    // friendship and state are still the values from the render in which the tap happened, so the
    // mutate above doesn't affect which call is made or which words follow.
    try {
      // They may say yes in the same moment: that ends no friendship.
      await (friendship === 'pending_out' ? cancelRequest(id) : removeFriend(id, state));
      haptic.tap();
      toast.ok(...ENDED[friendship]!(username));
      void silent();
    } catch (error) {
      // Reloading replaces the early change with what the server holds, which may be newer than
      // what was shown before the tap.
      void reload();
      toast.err(failureText(error, 'Could not update friendship'));
    }
  };

  return {
    friendship,
    /** They have blocked the reader, or are leaving; only what the phone remembers of them is left. */
    outOfReach: state === 'hidden' && friendship !== 'blocked',
    busy,
    // Going through alone keeps a second tap from sending another request while the first is
    // running.
    hi: () => alone(hi),
    dropFriendship,
  };
}
