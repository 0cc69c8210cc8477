/*
 * Checks how a press changes a vote, and how posts become rows and columns.
 */
import { toPost } from '@/core/records/post';
import { applyVote, netScore, takeRows, type TakeVote, twoColumns } from './takeVotes';

const vote = (up: number, down: number, my_vote: TakeVote['my_vote']): TakeVote => ({ up, down, my_vote });

// Switching arrows moves both counts: 11 and 2 become 10 and 3. The fourth row takes back a vote
// that its counts don't hold, and down stays at 0.
test.each([
  [vote(10, 2, 0), 1, vote(11, 2, 1)],
  [vote(11, 2, 1), 1, vote(10, 2, 0)],
  [vote(11, 2, 1), -1, vote(10, 3, -1)],
  [vote(0, 0, -1), 1, vote(1, 0, 1)],
  [vote(0, 0, 1), 1, vote(0, 0, 0)],
] as const)('%j, pressed %p, gives %j', (before, pressed, after) => expect(applyVote(before, pressed)).toEqual(after));

test('each take once, with the vote that the phone holds', () => {
  const [a, again, b] = ['a', 'a', 'b'].map((id, i) => ({ ...toPost({ id, content: String(i) }), vote: vote(i, 0, 0) }));
  // The phone's vote for b replaces the one in the list.
  const rows = takeRows([a!, again!, b!], new Map([['b', vote(0, 5, -1)]]));
  expect(rows.map(({ id, p, vote: shown }) => [id, p.content, netScore(shown)])).toEqual([['t:a', '0', 0], ['t:b', '2', -5]]);
  expect(twoColumns([0, 1, 2, 3, 4])).toEqual([[0, 2, 4], [1, 3]]);
});
