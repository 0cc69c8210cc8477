import { optimisticVote } from '@/core/posts/optimisticVote';
import type { PollTally } from '@/core/records/post';
import { sameSession } from '@/core/session/epoch';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { failureText } from '@/core/failureText';

/** Counts a vote at once, and takes it back when the server doesn't. Tells whether it did. */
export async function castVote(
  before: PollTally,
  option: number,
  show: (tally: PollTally) => void,
  send: () => Promise<PollTally>,
): Promise<boolean> {
  const stillSigned = sameSession();
  haptic.thud();
  show(optimisticVote(before, option));
  try {
    const counted = await send();
    if (stillSigned()) show(counted);
    return true;
  } catch (error) {
    if (!stillSigned()) return false;
    show(before);
    haptic.error();
    toast.err(failureText(error, 'Vote failed'));
    return false;
  }
}
