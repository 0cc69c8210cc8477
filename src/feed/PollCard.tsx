/*
 * Joins a poll's view to the live post and sends the vote. A press takes the newest tally and
 * gives it to `castVote` with two callbacks, one that writes a tally to the live post and one that
 * asks the server. What is written comes back to the card through its `poll` prop.
 */
import { memo } from 'react';
import { getPost, updatePost } from '@/core/posts/livePosts';
import type { PollTally } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { useKeyedState } from '@/ui/useKeyedState';
import { castVote } from './castVote';
import { PollView } from './PollView';

interface PollCardProps {
  postId: string;
  options: readonly string[];
  /** The live post's own: the vote shows there first. */
  poll: PollTally | null;
  canVote: boolean;
}

const setPoll = (postId: string, poll: PollTally | null) => updatePost(postId, (post) => ({ ...post, poll }));

async function vote(postId: string, before: PollTally, option: number, optionCount: number): Promise<void> {
  // Made before the first wait, so that an answer which comes after a change of session writes
  // nothing.
  const stillSigned = sameSession();
  const counted = await castVote(
    before,
    option,
    (tally) => setPoll(postId, tally),
    () => Api.votePoll(postId, option, optionCount),
  );
  if (counted || !stillSigned()) return;
  // It may have counted all the same.
  const fresh = await Api.postDetail(postId).catch(() => null);
  // Loading the post was another wait, so the session is checked again. If the load failed, the
  // tally stays as `castVote` left it.
  if (fresh && stillSigned()) setPoll(postId, fresh.poll);
}

/** The poll of a post. */
export const PollCard = memo(function PollCard({ postId, options, poll, canVote }: PollCardProps) {
  const [busy, setBusy] = useKeyedState(postId, false);
  const choose = async (option: number) => {
    // The store may be newer than the prop of the last render. The test is against null because
    // option 0 is a vote too.
    const before = getPost(postId)?.poll ?? poll;
    if (busy || !before || before.mine !== null) return;
    setBusy(true);
    await vote(postId, before, option, options.length);
    setBusy(false);
  };
  return (
    <PollView id={postId} options={options} poll={poll} canVote={canVote} busy={busy} onVote={(option) => void choose(option)} />
  );
});
