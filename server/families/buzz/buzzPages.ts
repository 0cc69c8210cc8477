/*
 * Holds the tables of Buzz pages and the queries that other Buzz code builds on. findPages is the
 * base: it adds the follower count and whether the asker follows, and pageBySlug narrows it to one
 * page or refuses. toCard puts a page's posts, friends, opinions, picture and rank together for
 * one reader. Ranks are worked out from recent posts on demand and aren't stored. answersTo
 * matches a search against a page's names in memory, not in SQL.
 */
import type { Context } from 'hono';
import { wordForm } from '@/buzz/buzzDetection';
import { shapeOpinions } from '@/buzz/buzzReactions';
import { shapeCardStats } from '@/buzz/buzzRecords';
import { cityKey } from '@/buzz/colleges/collegeWords';
import { type BuzzMeta, pickEntityMeta } from '@/buzz/styles/entityMeta';
import { clipLine } from '@/core/clipLine';
import { searchForm } from '@/core/searchForm';
import { DAY_MS } from '@/core/time';
import { type Database, type Sql, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound, Refusal } from '../../refusal';
import { readable } from '../posts/postRecords';

/** `fans` are followers from outside the town; `cover` is a picture of its own media. */
export const BUZZ_TABLES = `
  create table buzz_pages (
    id text primary key, slug text not null unique, name text not null, type text not null, emoji text, description text not null,
    city text, code text, topics text not null, aliases text not null, cover text, fans integer not null,
    maker text references people on delete set null, created_at text not null
  ) strict;
  create table buzz_follows (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    primary key (page, person)
  ) strict;
  create table buzz_reactions (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    reaction text not null, primary key (page, person)
  ) strict;
  create table buzz_photos (page text primary key references buzz_pages on delete cascade, url text not null) strict;
  create table buzz_facts (page text primary key references buzz_pages on delete cascade, facts text not null) strict;
`;

/** Places on the list come from the posts of these days, moves from those of as many days before. */
const RANKED_DAYS = 7;
const SNIPPET_MAX = 140;

/**
 * A row of buzz_pages with two computed columns. `topics` and `aliases` are JSON text and must be
 * parsed before use; `following` is 0 or 1, not a boolean; `followers` is `fans` plus the rows in
 * buzz_follows.
 */
export interface PageRow {
  id: string;
  slug: string;
  name: string;
  type: string;
  emoji: string | null;
  description: string;
  city: string | null;
  code: string | null;
  topics: string;
  aliases: string;
  cover: string | null;
  created_at: string;
  followers: number;
  following: number;
}

export const ago = (days: number): string => new Date(Date.now() - days * DAY_MS).toISOString();

/** The pages that fit, the best known first. */
export const findPages = (db: Database, me: string, where: Sql, rest = sql``): PageRow[] =>
  db.all<PageRow>(sql`select *, fans + (select count(*) from buzz_follows where page = id) as followers,
    exists (select 1 from buzz_follows where page = id and person = ${me}) as following
    from buzz_pages where ${where} order by followers desc, name ${rest}`);

/**
 * Gives a page or throws, so callers need no check for a missing one. A slug that so far exists
 * just as a proposal gets 403 buzz_pending, which a phone can tell apart from a page that doesn't
 * exist. The slug is unique, so the first row is the sole one.
 */
export function pageBySlug(db: Database, me: string, slug: string): PageRow {
  const [page] = findPages(db, me, sql`slug = ${slug}`);
  if (page) return page;
  if (db.get(sql`select 1 from buzz_proposals where slug = ${slug}`)) throw new Refusal(403, 'buzz_pending', 'A moderator is looking at this page.');
  throw notFound('That page');
}

/** The picture that stands for a page, where it has one of its own. */
export const photoOf = (db: Database, page: string): string | null =>
  db.get<{ url: string }>(sql`select url from buzz_photos where page = ${page}`)?.url ?? null;

/** What is known about a page: a film's year, a dish's spice. */
export function factsOf(db: Database, { id, city, code, topics }: PageRow): BuzzMeta {
  const row = db.get<{ facts: string }>(sql`select facts from buzz_facts where page = ${id}`);
  // A page without a row of facts is treated as having an empty object.
  const facts = JSON.parse(row?.facts ?? '{}') as BuzzMeta;
  // The topics serve as tags unless the stored facts have tags of their own: the facts are spread
  // later and replace them.
  return pickEntityMeta({ tags: JSON.parse(topics) as string[], ...facts }, { city, college_code: code });
}

/** The posts about a page that this person may read, for the end of a query. */
export const postsAbout = (me: string, page: string): Sql =>
  sql`post_pages join posts on posts.id = post_pages.post where post_pages.page = ${page} and ${readable(me)} and posts.archived_at is null`;

/**
 * Reactions that nobody gave have no row here; shapeOpinions gets the page's type along with the
 * counts.
 */
export function opinionsOf(db: Database, { id, type }: Pick<PageRow, 'id' | 'type'>) {
  const rows = db.all<{ reaction: string; n: number }>(sql`select reaction, count(*) as n from buzz_reactions where page = ${id} group by reaction`);
  return shapeOpinions(rows, type);
}

export function friendsOn(c: Context, db: Database, me: string, page: string) {
  const rows = db.all<{ username: string; avatar_url: string | null }>(sql`select username, avatar_url from buzz_follows
    join people on people.id = person where page = ${page} and person in (select friend from friends where person = ${me}) order by username`);
  return rows.map(({ username, avatar_url }) => ({ username, avatar_url: absolute(c, avatar_url) }));
}

/** The pages that the town is writing about, and how far each has climbed. */
export function rankedPages(db: Database): Map<string, { rank: number; move: number | 'new' }> {
  // One pass over twice RANKED_DAYS. A comparison is 1 or 0 in SQLite, so each sum counts the
  // posts of one half: a post from 3 days ago adds to `now`, one from 10 days ago to `before`.
  // Anonymous and archived posts are left out.
  const rows = db.all<{ page: string; now: number; before: number }>(sql`
    select page, sum(created_at > ${ago(RANKED_DAYS)}) as now, sum(created_at <= ${ago(RANKED_DAYS)}) as before
    from post_pages join posts on posts.id = post where created_at > ${ago(2 * RANKED_DAYS)} and anonymous = 0 and archived_at is null group by page order by page`);
  // The sort is stable and the rows arrive ordered by page, so pages with equal counts keep the
  // same order from call to call. Without that, ties could show moves that didn't happen.
  const ranking = (by: 'now' | 'before') => rows.filter((row) => row[by] > 0).sort((a, b) => b[by] - a[by]).map(({ page }) => page);
  const earlier = ranking('before');
  // A page that was fifth (index 4) and is now second (i = 1) gets rank 2 and move 3; a fall gives
  // a negative move. Pages with posts in the earlier days alone get no entry.
  return new Map(ranking('now').map((page, i) => [page, { rank: i + 1, move: earlier.includes(page) ? earlier.indexOf(page) - i : 'new' }]));
}

/**
 * The default for `ranks` runs the ranking query anew at each call that leaves it out. Whoever
 * makes many cards should pass one map for them all.
 */
export function toCard(c: Context, db: Database, me: string, page: PageRow, ranks = rankedPages(db)) {
  const { id, slug, name, type, emoji, description, city, cover, followers, following } = page;
  // r24 counts the last 24 hours, r48 the 24 hours before those, not the whole two days. Without
  // posts the count is 0 but both sums are null, hence their types.
  const { conversations, r24, r48 } = db.get<{ conversations: number; r24: number | null; r48: number | null }>(sql`
    select count(*) as conversations, sum(created_at > ${ago(1)}) as r24, sum(created_at between ${ago(2)} and ${ago(1)}) as r48
    from ${postsAbout(me, id)}`)!;
  // The inner query picks the newest post with text before people is joined. Posts without text
  // are passed over here though they count as conversations. It is named `posts` again so that
  // posts.id still works outside.
  const latest = db.get<{ post_id: string; content: string; username: string; created_at: string }>(sql`
    select posts.id as post_id, content, username, created_at
    from (select posts.* from ${postsAbout(me, id)} and content is not null order by created_at desc limit 1) as posts join people on people.id = author`);
  const friends = friendsOn(c, db, me, id);
  const { total, positive_pct } = opinionsOf(db, page);
  // rank and move must stand before the spread: a ranked page overwrites the nulls, and for others
  // ranks.get gives undefined, which spreads to nothing.
  return {
    id,
    slug,
    name,
    type,
    emoji,
    description,
    region: city,
    cover_url: absolute(c, cover),
    dp_url: absolute(c, photoOf(db, id)),
    blurb: description,
    followers,
    following: following === 1,
    conversations,
    reactions: total,
    positive_pct,
    rank: null,
    move: null,
    ...ranks.get(id),
    latest: latest && { ...latest, snippet: clipLine(latest.content, SNIPPET_MAX) },
    stats: shapeCardStats({ roasts: conversations, r24, r48, friends: friends.length, friend_avatars: friends }),
  };
}

/** Marks don't count: "C.B.I.T." is CBIT, and a mess may be Maushi's or Maushis. */
const wordsOf = (text: string) => wordForm(searchForm(text).replace(/['.]/g, '')).split(' ').filter(Boolean);

/** Whether every word of the search begins a word of the page's names. Old names of cities count. */
export function answersTo({ name, code, city, aliases }: PageRow, asked: string): boolean {
  // The space in front lets the first word be found like the rest, as a space followed by its
  // beginning. If the words are "gravity garu", then " gar" is found and " ravity" isn't. A null
  // code or city joins as empty text, and wordsOf drops the gap.
  const text = ` ${wordsOf([name, code, city, ...(JSON.parse(aliases) as string[])].join(' ')).join(' ')}`;
  const words = wordsOf(asked);
  // A blank search fits every page, but one of marks alone, such as "...", fits none.
  if (words.length === 0) return asked.trim() === '';
  // A word may match as typed or in the form that cityKey gives. An empty form has to be skipped:
  // it would look for a single space, which the text always holds, and so match every page.
  return words.every((word) => [word, cityKey(word)].some((form) => form !== '' && text.includes(` ${form}`)));
}
