/*
 * Shows a vote at once and sends it afterwards. A press reads the vote as shown, makes the
 * opposite one and hands both to the wishes of that kind, which report back through `show` and
 * `failed`. What they show is kept by kind and review id, and wins over the review's own fields.
 */
import { useState } from 'react';
import { createWishes } from '@/core/wishes';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toast';
import { type BuzzReview, ReviewsApi } from './ReviewsApi';
import type { ReviewVote } from './reviewRules';

interface Vote {
  on: boolean;
  /** How many have voted so. */
  n: number;
}

const CHEERS: Record<ReviewVote, string> = { helpful: 'likePop', funny: 'reactPick' };

/** The votes on reviews as the user wants them, laid over what the lists hold. */
export function useReviewVotes() {
  const [shown, setShown] = useState<Readonly<Record<string, Vote>>>({});
  // Made once in a state initialiser, so votes under way outlast a render.
  const [votes] = useState(() => {
    const votesOf = (kind: ReviewVote) =>
      createWishes<Vote>({
        send: async (id, { on }) => ({ on, n: (await ReviewsApi.vote(id, kind, on))[kind] }),
        show: (id, vote) => setShown((old) => ({ ...old, [`${kind}:${id}`]: vote })),
        failed: (_id, error) => toast.err(failureText(error, 'Could not vote')),
        // Counts are left out, as the server's may differ from the guess.
        same: (a, b) => a.on === b.on,
      });
    return { helpful: votesOf('helpful'), funny: votesOf('funny') };
  });

  const voteOn = (review: BuzzReview, kind: ReviewVote): Vote => shown[`${kind}:${review.id}`] ?? { on: review.my_votes[kind], n: review[kind] };
  const vote = (review: BuzzReview, kind: ReviewVote) => {
    const { on, n } = voteOn(review, kind);
    haptic.tap();
    sfx.play(on ? 'unlike' : CHEERS[kind]);
    votes[kind].wish(review.id, { on, n }, { on: !on, n: Math.max(0, n + (on ? -1 : 1)) });
  };
  return { voteOn, vote };
}
