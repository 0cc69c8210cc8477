/*
 * Decides who may read a post and turns rows into the records that the app gets. The two rules on
 * reading are pieces of SQL that other queries build into their conditions. postRecords takes rows
 * that have already passed such a rule, gathers everything around them in one query per subject,
 * and puts each record together from memory. It checks no permission for the posts themselves, so
 * its callers must; quoted posts are checked here.
 */
import type { Context } from 'hono';
import { shapeQuoted } from '@/core/posts/reroastFeed';
import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { type Database, type Sql, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound, notYours } from '../../refusal';
import { asker, type Env } from '../../services';
import { type Person, reachable } from '../people/people';
import { held } from './review';

/**
 * Also the shape of the JSON in the media column. Addresses are stored as paths and become
 * absolute only on the way out.
 */
export interface MediaItem {
  type: 'image' | 'video' | 'gif';
  url: string;
  thumb?: string;
  [detail: string]: unknown;
}

/**
 * A row as the database holds it: media, tags, options, link_preview and share are JSON text that
 * must be parsed before use, and anonymous is a number, not a boolean.
 */
export interface PostRow {
  id: string;
  author: string;
  type: string;
  content: string | null;
  media: string;
  tags: string;
  options: string | null;
  ends_at: string | null;
  link_preview: string | null;
  quoted: string | null;
  created_at: string;
  edited_at: string | null;
  edit_count: number;
  archived_at: string | null;
  /** 1 for a take on a Buzz page whose author stays hidden. */
  anonymous: number;
  /** An invitation to a group. */
  share: string | null;
  /** In feeds: when the post came in, and the friend who brought it. */
  feed_at?: string;
  reroaster?: string | null;
}

/** In place of an id, a short number means a post of the demo town: `/post/1`. */
function idOf(c: Context): string {
  const id = c.req.param('postId')!.toLowerCase();
  // Fills the number up to the last 12 digits, so 42 becomes 00000000-0000-4000-8000-000000000042.
  // With seven digits or more it is taken as an id.
  return /^\d{1,6}$/.test(id) ? `00000000-0000-4000-8000-${id.padStart(12, '0')}` : id;
}

/** The post that the path names, if the asker may read it. */
export function findPost(c: Context<Env>, db: Database, id = idOf(c)): PostRow {
  // A post that doesn't exist and one that the asker may not open give the same answer, so the
  // refusal doesn't tell which it was.
  const post = db.get<PostRow>(sql`select * from posts where id = ${id} and ${openable(asker(c))}`);
  if (!post) throw notFound('That post');
  return post;
}

export function findOwnPost(c: Context<Env>, db: Database): PostRow {
  // The order decides the refusal: a post that the asker can't open isn't found, and one they can
  // open but didn't write isn't theirs.
  const post = findPost(c, db);
  if (post.author !== asker(c)) throw notYours();
  return post;
}

/**
 * Each record names this one community, whatever the post.
 */
export const COMMUNITY = { id: '0c0ffee0-0000-4000-8000-000000000001', name: 'Quipzy India' };

/** Posts that this person may read: nobody else's archive, nobody behind a wall. Takes without a name are for their Buzz page alone. */
export const readable = (asker: string): Sql =>
  sql`posts.anonymous = 0 and (posts.archived_at is null or posts.author = ${asker}) and ${reachable(asker, sql`posts.author`)}`;

/**
 * The same, and takes without a name: for who comes from their Buzz page. A wall hides none of these, or blocking people one by
 * one would show who wrote it. One that waits for a moderator is its author's alone.
 */
export const openable = (asker: string): Sql =>
  sql`(posts.archived_at is null or posts.author = ${asker}) and ${reachable(asker, sql`iif(posts.anonymous, '', posts.author)`)}
    and (posts.author = ${asker} or posts.id not in (select post from held_takes))`;

/**
 * Needs the request because absolute builds the address from it. Details such as width pass
 * through unchanged.
 */
export const mediaOf = (c: Context, row: Pick<PostRow, 'media'>) =>
  (JSON.parse(row.media) as MediaItem[]).map((item) => ({
    ...item,
    url: absolute(c, item.url),
    ...(item.thumb && { thumb: absolute(c, item.thumb) }),
  }));

/** In place of who wrote a take without a name. */
export const NAMELESS = { username: 'Anonymous', avatar_url: null, verified: false };

/**
 * Sorts the rows of one query by post and returns a lookup. Within a post the order of the query
 * stays, and a post without rows gives an empty list, so callers need no check.
 */
const grouped = <Row extends { post: string }>(rows: Row[]) => {
  const groups = new Map<string, Row[]>();
  for (const row of rows) groups.set(row.post, [...(groups.get(row.post) ?? []), row]);
  return (post: string) => groups.get(post) ?? [];
};

type Author = Pick<Person, 'id' | 'username' | 'display_name' | 'avatar_url' | 'verified'>;

/**
 * Passes all ids as one JSON parameter, so the query stays the same however many there are. Null
 * and undefined drop out, and repeated ids do no harm inside "in".
 */
const among = (ids: (string | null | undefined)[]) => sql`(select value from json_each(${JSON.stringify(ids.filter(Boolean))}))`;

/** Posts inside something else: of another post, of a message. Who may not read one only hears that it isn't there. */
export function quotedPosts(c: Context, db: Database, me: string, ids: (string | null | undefined)[]) {
  // Loads all quotes at once. A post that is gone and one that this person may not open are both
  // missing from the result, and shapeQuoted then gets no row for the id.
  const rows = db.all<PostRow & Pick<Person, 'username' | 'avatar_url' | 'verified'>>(sql`select posts.*, username, avatar_url, verified
    from posts join people on people.id = author where posts.id in ${among(ids)} and ${openable(me)}`);
  const found = new Map(rows.map((row) => [row.id, row]));
  // NAMELESS has to come after the author's name and picture, or these would show on a take
  // without a name.
  return (id: string) => {
    const row = found.get(id);
    return shapeQuoted(
      id,
      row && {
        ...row,
        avatar_url: absolute(c, row.avatar_url),
        verified: row.verified === 1,
        ...(row.anonymous && NAMELESS),
        media: mediaOf(c, row),
      },
    );
  };
}

/** Turns rows into the records that the app reads, with a handful of queries for the whole page. */
export function postRecords(c: Context, db: Database, me: string, rows: PostRow[]) {
  // Nearly all the queries below are limited to this list, which keeps their number the same for 1
  // row or 20.
  const posts = among(rows.map(({ id }) => id));
  const quote = quotedPosts(c, db, me, rows.map((row) => row.quoted));
  // Whoever reroasted is loaded along with the authors, as author() below expects to find both in
  // the map.
  const names = rows.flatMap((row) => [row.author, row.reroaster]);
  const people = new Map(
    db.all<Author>(sql`select id, username, display_name, avatar_url, verified from people where id in ${among(names)}`).map((row) => [row.id, row]),
  );
  // One row for each post and kind. The sum over person = me is 1 if the asker reacted that way
  // and 0 if not.
  const reactions = grouped(
    db.all<{ post: string; kind: string; count: number; mine: number }>(sql`
      select post, kind, count(*) as count, sum(person = ${me}) as mine from reactions where post in ${posts} group by post, kind`),
  );
  // Up to three people per post, friends first and then the latest. The numbering restarts for
  // each post, which a plain limit over the whole page could not do. The asker and people behind a
  // wall are left out before the numbering, so they take up no place.
  const reactors = grouped(
    db.all<{ post: string; username: string; avatar_url: string | null }>(sql`
      select post, username, avatar_url from (
        select post, username, avatar_url, row_number() over (
          partition by post order by person in (select friend from friends where person = ${me}) desc, at desc
        ) as place
        from reactions join people on people.id = person
        where post in ${posts} and kind in (${POST_REACTIONS}) and person <> ${me} and ${reachable(me, sql`person`)}
      ) where place <= 3 order by place`),
  );
  // Starts from posts, so a post without comments or reroasts still has a row with zeros, on which
  // the lookups below rely. Not counted are held comments, those by people behind a wall, and
  // replies to a comment by such a person; coalesce covers comments that answer no other.
  const counts = new Map(
    db
      .all<{ id: string; comments: number; reroasts: number; reroasted: number }>(sql`
        select id, (
            select count(*) from comments left join comments as above on above.id = comments.parent
            where comments.post = posts.id and not ${held()}
              and ${reachable(me, sql`comments.author`)} and ${reachable(me, sql`coalesce(above.author, '')`)}
          ) as comments,
          (select count(*) from reroasts where post = posts.id) as reroasts,
          exists (select 1 from reroasts where post = posts.id and person = ${me}) as reroasted
        from posts where id in ${posts}`)
      .map((row) => [row.id, row]),
  );
  // The rowid follows the order in which the pages were added to the post.
  const pages = grouped(
    db.all<{ post: string; id: string; slug: string; name: string; type: string; emoji: string | null }>(sql`
      select post, id, slug, name, type, emoji from post_pages join buzz_pages on id = page where post in ${posts} order by post_pages.rowid`),
  );
  // choice is the position of an option in the stored list, counted from 0.
  const votes = grouped(
    db.all<{ post: string; choice: number; count: number; mine: number }>(sql`
      select post, choice, count(*) as count, sum(person = ${me}) as mine from votes where post in ${posts} group by post, choice`),
  );

  // Matters mostly to authors, since openable lets nobody else see a take that waits.
  const waiting = new Set(db.all<{ post: string }>(sql`select post from held_takes where post in ${posts}`).map(({ post }) => post));

  // Throws if the id wasn't among the names loaded above.
  const author = (id: string) => {
    const { username, avatar_url, verified } = people.get(id)!;
    return { username, avatar_url: absolute(c, avatar_url), verified: verified === 1 };
  };

  return rows.map((row) => {
    const options = row.options ? (JSON.parse(row.options) as string[]) : null;
    // Options without votes have no row and must become 0: with three options, 4 votes for choice
    // 0 and 1 for choice 2, the counts are 4, 0, 1. For the asker's own vote, ?? keeps choice 0,
    // which || would turn into null.
    const tally = votes(row.id);
    // The order of the fields matters: the author's data come first and the spread for a take
    // without a name then overwrites them, user_id included. Moved further up, it would let the
    // author through. feed_at is sent only when a reroast gave the post another time than its own.
    return {
      id: row.id,
      status: waiting.has(row.id) ? 'pending_review' : 'published',
      type: row.type,
      content: row.content,
      media: mediaOf(c, row),
      tags: JSON.parse(row.tags) as string[],
      created_at: row.created_at,
      community_id: COMMUNITY.id,
      community_name: COMMUNITY.name,
      user_id: row.author,
      ...author(row.author),
      display_name: people.get(row.author)!.display_name,
      ...(row.anonymous && { ...NAMELESS, anonymous: true, user_id: '', display_name: null }),
      reactions: Object.fromEntries(reactions(row.id).map(({ kind, count }) => [kind, count])),
      mine: reactions(row.id).filter(({ mine }) => mine).map(({ kind }) => kind),
      reactors_preview: reactors(row.id).map(({ username, avatar_url }) => ({ username, avatar_url: absolute(c, avatar_url) })),
      comment_count: counts.get(row.id)!.comments,
      reroast_count: counts.get(row.id)!.reroasts,
      reroasted: counts.get(row.id)!.reroasted === 1,
      poll_options: options,
      poll: options && {
        counts: options.map((_, choice) => tally.find((vote) => vote.choice === choice)?.count ?? 0),
        mine: tally.find(({ mine }) => mine)?.choice ?? null,
        ends_at: row.ends_at ?? '',
        closed: !!row.ends_at && Date.parse(row.ends_at) <= Date.now(),
      },
      entities: pages(row.id).map(({ id, slug, name, type, emoji }) => ({ id, slug, name, type, emoji })),
      link_preview: row.link_preview ? (JSON.parse(row.link_preview) as object) : null,
      quoted: row.quoted ? quote(row.quoted) : null,
      share: row.share ? (JSON.parse(row.share) as object) : null,
      edited_at: row.edited_at,
      edit_count: row.edit_count,
      ...(row.feed_at && row.feed_at !== row.created_at && { feed_at: row.feed_at }),
      reroast_by: row.reroaster ? author(row.reroaster) : null,
    };
  });
}
