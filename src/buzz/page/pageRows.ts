/*
 * Turns what has been loaded for a Buzz page into the flat row lists its tabs show: takes or
 * roasts, polls, and people. Each builder is a pure function that picks between rows, a note and a
 * placeholder from what it is given. The id prefixes (p:, q:, h:, n:, s:, r:, f:) keep rows of
 * different kinds apart within a list, and keyOf and itemTypeOf read the finished rows.
 */
import type { ReactNode } from 'react';
import type { BuzzIconName } from '@/art/BuzzIcon';
import { postItemType } from '@/core/posts/postCardRules';
import type { Post } from '@/core/records/post';
import { BUZZ_ADDA_LABELS } from '../adda/addaLabels';
import type { AddaPoll } from '../adda/addaPoll';
import type { TakeRow } from '../adda/takeVotes';
import { hotRoasts } from '../buzzHomeRows';
import type { AvatarRef } from '../buzzReaders';
import type { BuzzRoaster } from '../buzzThemes';
import type { RoastListState } from './roastLists';

/** A row of the page's lists. Its id is unique within one of them. */
export type BuzzPageRow =
  | { k: 'post'; id: string; p: Post }
  | TakeRow
  | { k: 'poll'; id: string; p: AddaPoll }
  | ({ k: 'person'; id: string; rank?: number; roasts?: number } & AvatarRef)
  | { k: 'head'; id: string; title: string; icon?: BuzzIconName; seeAll?: boolean }
  | { k: 'note'; id: string; text: string }
  | { k: 'skeleton'; id: string }
  | { k: 'sec'; id: string; el: ReactNode };

export const keyOf = ({ id }: BuzzPageRow): string => id;

/** Cells are reused for the same kind of post, and every section keeps its own. */
export function itemTypeOf(row: BuzzPageRow): string {
  // A post and a take with the same postItemType still get different types, because the row's kind
  // goes in front.
  if (row.k === 'post' || row.k === 'take') return `${row.k}:${postItemType(row.p)}`;
  return row.k === 'sec' ? `sec:${row.id}` : row.k;
}

const SHOWN = 3;

const postRow = (p: Post): BuzzPageRow => ({ k: 'post', id: `p:${p.id}`, p });
const note = (id: string, text: string): BuzzPageRow => ({ k: 'note', id, text });

/** Below the sections of the first tab: hot takes, else the best roasts, or the latest while nobody has reacted. */
export function feedRows(takes: readonly TakeRow[], latest: readonly Post[]): BuzzPageRow[] {
  if (takes.length > 0) return [{ k: 'head', id: 'h:hot', title: 'Hot takes', icon: 'flame' }, ...takes];
  // With five latest roasts and none hot, the first three are shown as "Latest roasts" with a
  // clock. One hot roast is enough to change the title and icon, and then only hot ones are
  // listed.
  const hot = hotRoasts(latest, SHOWN);
  const shown = hot.length > 0 ? hot : latest.slice(0, SHOWN);
  if (shown.length === 0) return [note('n:none', BUZZ_ADDA_LABELS.empty)];
  const title = hot.length > 0 ? 'Top roasts' : 'Latest roasts';
  return [{ k: 'head', id: 'h:top', title, icon: hot.length > 0 ? 'flame' : 'clock', seeAll: true }, ...shown.map(postRow)];
}

const waiting = (...ids: string[]): BuzzPageRow[] => ids.map((id) => ({ k: 'skeleton', id }));

export function pollRows(polls: readonly AddaPoll[] | undefined, failed: boolean): BuzzPageRow[] {
  // Undefined means no answer yet, and an empty array means an answer without polls, so the two
  // must not be merged.
  if (!polls) return failed ? [note('n:err', "Couldn't load polls. Pull to refresh.")] : waiting('s:1');
  if (polls.length === 0) return [note('n:none', 'No polls yet. Join the tribe and start one, or catch the 7 pm evening drop.')];
  return polls.map((p) => ({ k: 'poll', id: `q:${p.id}`, p }));
}

export function roastRows({ posts, failed }: RoastListState, name: string): BuzzPageRow[] {
  // Posts are looked at before the failure flag, so roasts already held stay on screen when failed
  // is set too.
  if (posts && posts.length > 0) return posts.map(postRow);
  if (posts) return [note('n:none', `No roasts yet. Be the first to roast ${name}.`)];
  if (failed) return [note('n:err', "Couldn't load roasts. Pull to refresh.")];
  return waiting('s:1', 's:2');
}

export interface PagePeople {
  roasters: readonly BuzzRoaster[];
  friends: readonly AvatarRef[];
}

export function fanRows(people: PagePeople | undefined, failed: boolean): BuzzPageRow[] {
  // Unlike polls and roasts, people who are still loading get no skeleton, just an empty list.
  if (!people) return failed ? [note('n:err', "Couldn't load people. Pull to refresh.")] : [];
  const { roasters, friends } = people;
  const rows: BuzzPageRow[] = [];
  if (roasters.length > 0) rows.push({ k: 'head', id: 'h:roasters', title: 'Top roasters · 30 days', icon: 'crown' });
  // Ranks follow the order of the array, from 1. Someone who is both a roaster and a friend
  // appears twice, and the r: and f: prefixes keep those two ids unique.
  roasters.forEach((person, i) => rows.push({ k: 'person', id: `r:${person.username}`, rank: i + 1, ...person }));
  if (friends.length > 0) rows.push({ k: 'head', id: 'h:friends', title: 'Friends following' });
  friends.forEach((person) => rows.push({ k: 'person', id: `f:${person.username}`, ...person }));
  return rows;
}
