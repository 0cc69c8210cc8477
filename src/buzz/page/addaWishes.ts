import { invalidate, patchCached } from '@/core/cache/responseCache';
import type { Post } from '@/core/records/post';
import { ApiError } from '@/core/rest/ApiError';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createWishes } from '@/core/wishes';
import { type AddaPoll, votedPoll } from '../adda/addaPoll';
import type { Take } from '../adda/addaRecords';
import { applyVote, type TakeVote } from '../adda/takeVotes';
import { ZereZaz } from '../ZereZaz';
import { wishFailed } from './pageWishes';

/** Votes on a page's hot takes and polls. They show at once, wherever the list is cached. */

export const takesKey = (slug: string): string => `buzz:takes:${slug}`;
export const pollsKey = (slug: string): string => `buzz:polls:${slug}`;

const change = <Item extends { id: string }>(items: readonly Item[], id: string, to: Partial<Item>): Item[] =>
  items.map((item) => (item.id === id ? { ...item, ...to } : item));

const changeTake = (id: string, to: Partial<Take>): void =>
  patchCached([takesKey('')], (takes: { items: Take[] }) => ({ ...takes, items: change(takes.items, id, to) }));

/** An edited take takes its own place. */
export const onTakeChange = (post: Post): void => changeTake(post.id, post);

const takeVotes = createWishes<TakeVote>({
  async send(id, { my_vote }) {
    await ZereZaz.vote(id, my_vote);
  },
  show: (id, vote) => changeTake(id, { vote }),
  failed: wishFailed,
  same: (a, b) => a.my_vote === b.my_vote,
});

/** An arrow beside a hot take; the same one again takes the vote back. */
export const onTakeVote = (id: string, vote: TakeVote, pressed: 1 | -1): void => takeVotes.wish(id, vote, applyVote(vote, pressed));

const polls = createWishes<AddaPoll>({
  async send(id, { my_vote }) {
    if (my_vote !== null) await ZereZaz.votePoll(id, my_vote);
  },
  show: (id, poll) => patchCached([pollsKey('')], (all: AddaPoll[]) => change(all, id, poll)),
  failed(id, error) {
    wishFailed(id, error);
    // It has closed meanwhile, or the user has voted on another phone.
    if (error instanceof ApiError && error.status === 409) invalidate(pollsKey(''));
  },
  same: (a, b) => a.my_vote === b.my_vote,
});

export const onPollVote = (poll: AddaPoll, option: number): void => polls.wish(poll.id, poll, votedPoll(poll, option));

onSignOutReset(() => {
  takeVotes.reset();
  polls.reset();
});
