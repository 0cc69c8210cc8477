import type { PollTally } from '../records/post';

/** The tally with the user's vote, until the server has counted it. */
export const optimisticVote = (tally: PollTally, option: number): PollTally => ({
  ...tally,
  counts: tally.counts.map((count, i) => (i === option ? count + 1 : count)),
  total: tally.total + 1,
  mine: option,
});
