/*
 * Carries out friendship changes and reports each result with a haptic and a toast.
 * changeFriendship sends 'add' and 'accept' to befriend and the other actions to withdraw. It
 * doesn't ask first, so a caller that wants the question must await confirmsChange before it.
 * Errors are caught here and end in failed, so callers check for null instead of catching.
 */
import { type RelationshipAction, type RelationshipState, addFriend, cancelRequest, removeFriend } from '@/core/people/relationships';
import { failureText } from '@/core/failureText';
import { celebrate } from '@/motion/Confetti';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';

/** What each tap on a friend button does, with its words. Each gives the new state, or null when nothing changed. */

export interface Person {
  userId: string;
  username: string;
}

/**
 * The return type is null itself, so a catch block can report the error and give "nothing changed"
 * in a single statement.
 */
function failed(error: unknown, fallback: string): null {
  haptic.error();
  toast.err(failureText(error, fallback));
  return null;
}

/** Asks before a request is withdrawn or a friendship ends; the rest happens at once. */
export async function confirmsChange({ username }: Person, action: RelationshipAction): Promise<boolean> {
  // False means the reader chose to keep things as they are, and the caller should then leave the
  // change alone.
  if (action === 'cancel') {
    return sheet.confirm({
      title: `Cancel request to @${username}?`,
      message: 'It disappears from their requests. You can send a new one later.',
      confirmLabel: 'Cancel request',
      cancelLabel: 'Keep it',
    });
  }
  if (action === 'unfriend') {
    return sheet.confirm({
      title: `Unfriend @${username}?`,
      message: "You'll stop being friends: no DMs and no friends-only stuff. They won't be told.",
      confirmLabel: 'Unfriend',
      destructive: true,
    });
  }
  // Adding and accepting need no question, so they count as confirmed.
  return true;
}

export function celebrateFriends(username: string): void {
  haptic.party();
  celebrate({ emojis: ['💞', '🤝', '✨'], count: 18 });
  toast.ok(`You're friends with @${username}`, '🤝');
}

async function befriend({ userId, username }: Person, state: RelationshipState): Promise<RelationshipState | null> {
  try {
    // Adding and accepting share this call, and the answer decides the words. An 'add' can come
    // back as 'friends' too, in which case the reader gets the celebration instead of "Request
    // sent".
    const answer = await addFriend(userId, state);
    if (answer === 'friends') {
      celebrateFriends(username);
    } else {
      haptic.success();
      toast.ok(`Request sent to @${username}`, '👋');
    }
    return answer;
  } catch (error) {
    return failed(error, 'Could not send. Try again.');
  }
}

async function withdraw({ userId, username }: Person, state: RelationshipState, action: 'cancel' | 'unfriend') {
  try {
    // The haptic and the toast wait for the server call, so a failed one never claims success.
    if (action === 'cancel') await cancelRequest(userId);
    else await removeFriend(userId, state);
    haptic.tap();
    if (action === 'cancel') toast.ok('Request cancelled', '✋');
    else toast.ok(`Unfriended @${username}`, '👋');
    return 'none';
  } catch (error) {
    return failed(error, 'Could not update. Try again.');
  }
}

/**
 * After 'add' and 'accept' are ruled out, the type checker must find only 'cancel' and 'unfriend'
 * left. A new kind of action would therefore fail to compile here until it is given a branch.
 */
export const changeFriendship = (
  person: Person,
  state: RelationshipState,
  action: RelationshipAction,
): Promise<RelationshipState | null> =>
  action === 'add' || action === 'accept' ? befriend(person, state) : withdraw(person, state, action);

export async function declineRequest({ userId }: Person): Promise<RelationshipState | null> {
  try {
    // The state is fixed to 'incoming' because declining only makes sense for a request the other
    // person sent.
    await removeFriend(userId, 'incoming');
    haptic.tick();
    toast.info("Request removed. They won't be told.", '🤫');
    return 'none';
  } catch (error) {
    return failed(error, 'Could not update. Try again.');
  }
}
