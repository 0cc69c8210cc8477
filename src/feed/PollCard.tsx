import { memo } from 'react';
import { getPost, updatePost } from '@/core/posts/livePosts';
import { optimisticVote } from '@/core/posts/optimisticVote';
import type { PollTally } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { useKeyedState } from '@/ui/useKeyedState';
import { failureText } from './failureText';
import { PollView } from './PollView';

interface PollCardProps {
  postId: string;
  options: readonly string[];
  /** The live post's own: the vote shows there first. */
  poll: PollTally | null;
  canVote: boolean;
}

const setPoll = (postId: string, poll: PollTally | null) => updatePost(postId, (post) => ({ ...post, poll }));

async function castVote(postId: string, before: PollTally, option: number, optionCount: number): Promise<void> {
  const stillSigned = sameSession();
  setPoll(postId, optimisticVote(before, option));
  try {
    const counted = await Api.votePoll(postId, option, optionCount);
    if (stillSigned()) setPoll(postId, counted);
  } catch (error) {
    if (!stillSigned()) return;
    setPoll(postId, before);
    haptic.error();
    toast.err(failureText(error, 'Vote failed'));
    // The vote may have counted all the same.
    const fresh = await Api.postDetail(postId).catch(() => null);
    if (fresh && stillSigned()) setPoll(postId, fresh.poll);
  }
}

/** The poll of a post. */
export const PollCard = memo(function PollCard({ postId, options, poll, canVote }: PollCardProps) {
  const [busy, setBusy] = useKeyedState(postId, false);
  const vote = async (option: number) => {
    const before = getPost(postId)?.poll ?? poll;
    if (busy || !before || before.mine !== null) return;
    haptic.thud();
    setBusy(true);
    await castVote(postId, before, option, options.length);
    setBusy(false);
  };
  return (
    <PollView id={postId} options={options} poll={poll} canVote={canVote} busy={busy} onVote={(option) => void vote(option)} />
  );
});
