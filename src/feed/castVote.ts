import { failureText } from '@/core/failureText';
import { optimisticVote } from '@/core/posts/optimisticVote';
import type { PollTally } from '@/core/records/post';
import { createWishes } from '@/core/wishes';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';

/** Counts a vote at once, and takes it back when the server doesn't. Tells whether it did. */
export function castVote(
  before: PollTally,
  option: number,
  show: (tally: PollTally) => void,
  send: () => Promise<PollTally>,
): Promise<boolean> {
  haptic.thud();
  const vote = createWishes<PollTally>({
    send,
    show: (_poll, tally) => show(tally),
    failed(_poll, error) {
      haptic.error();
      toast.err(failureText(error, 'Vote failed'));
    },
  });
  return vote.ask('', before, optimisticVote(before, option)).then(
    () => true,
    () => false,
  );
}
