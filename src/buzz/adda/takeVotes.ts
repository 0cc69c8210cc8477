import type { Post } from '@/core/records/post';

/** What readers make of a hot take. */
export interface TakeVote {
  up: number;
  down: number;
  my_vote: 1 | 0 | -1;
}

export interface TakeRow {
  k: 'take';
  id: string;
  p: Post;
  vote: TakeVote;
}

const NO_VOTE: TakeVote = { up: 0, down: 0, my_vote: 0 };

export const netScore = ({ up, down }: TakeVote): number => up - down;

/** A second press on the same arrow takes the vote back. */
export function applyVote<Vote extends TakeVote>(vote: Vote, pressed: 1 | -1): Vote {
  const mine = vote.my_vote === pressed ? 0 : pressed;
  const counted = (count: number, way: 1 | -1) => Math.max(0, count - Number(vote.my_vote === way) + Number(mine === way));
  return { ...vote, up: counted(vote.up, 1), down: counted(vote.down, -1), my_vote: mine };
}

/** Each take once, with the vote that the phone knows better than its list. */
export function takeRows(posts: readonly (Post & { vote?: TakeVote })[], votes: ReadonlyMap<string, TakeVote> = new Map()): TakeRow[] {
  const rows = new Map<string, TakeRow>();
  for (const p of posts) if (!rows.has(p.id)) rows.set(p.id, { k: 'take', id: `t:${p.id}`, p, vote: votes.get(p.id) ?? p.vote ?? NO_VOTE });
  return [...rows.values()];
}

/** Left, right, left … */
export const twoColumns = <Item>(items: readonly Item[]): [Item[], Item[]] => [items.filter((_, i) => i % 2 === 0), items.filter((_, i) => i % 2 === 1)];
