/*
 * Answers each list of posts with one query, then hands the rows to postRecords. The lists differ
 * in which rule they apply: Home, hashtags and films use the strict one that also respects mutes
 * and posts put aside, a person's own pages use readable, and saved posts use openable. Lists run
 * from new to old, and the time of the last row seen serves as the bound for the next request;
 * without one, LAST stands in.
 */
import type { Context } from 'hono';
import { tagValue } from '@/core/posts/richText';
import { feedPath, mediaFeedPath, savedPath, tagsPath, userMediaPath, userPostsPath, userReroastsPath } from '@/core/rest/routes';
import { type Sql, sql } from '../../database';
import { LAST, page } from '../../paging';
import { asker, type Env, type Services } from '../../services';
import { findPerson } from '../people/people';
import { mediaOf, openable, postRecords, type PostRow, readable } from './postRecords';

const PAGE = 20;

/** Every list of posts: Home, hashtags, films, what somebody saved, wrote or reroasted. */
export function feeds({ app, db }: Services): void {
  // postRecords keeps the order of the rows, so the order of each query is the order that the app
  // gets.
  const records = (c: Context<Env>, rows: PostRow[]) => postRecords(c, db, asker(c), rows);

  // Used twice: against authors, and against friends whose reroasts would lift a post.
  const muted = (me: string): Sql => sql`(select muted from mutes where person = ${me})`;
  /** Feeds leave out what the person put aside and whom they muted. */
  const wanted = (me: string): Sql => sql`${readable(me)} and posts.archived_at is null
    and posts.id not in (select post from put_aside where person = ${me})
    and posts.author not in ${muted(me)}`;

  app.get(feedPath.pattern, (c) => {
    const me = asker(c);
    const { filter, topic, hashtag, before } = c.req.query();
    if (hashtag) {
      const rows = db.all<PostRow>(sql`select posts.* from hashtags join posts on posts.id = post
        where tag = ${tagValue(hashtag)} and created_at < ${before || LAST} and ${wanted(me)} order by created_at desc limit ${PAGE}`);
      return c.json({ posts: records(c, rows) });
    }
    // Friends without the muted ones, so a muted friend's reroast neither lifts a post nor brings
    // it into the friends filter.
    const circle = sql`(select friend from friends where person = ${me} and friend not in ${muted(me)})`;
    // Stands in the outer query, since reroaster exists only as a column of the inner one. Say a
    // post was written at 09:00 and two friends reroasted it at 10:00 and 12:00: max(at) gives
    // 12:00, SQLite takes person from that same row, and the post appears once, at 12:00, under
    // the second friend. The asker's own posts are never lifted and stay at the time they were
    // written.
    const narrowed =
      filter === 'friends' ? sql`and (author in ${circle} or author = ${me} or reroaster is not null)` : sql`and true`;
    // Tags are stored as a JSON array, so a topic has to equal a whole entry.
    const themed = topic ? sql`and exists (select 1 from json_each(tags) where value = ${topic})` : sql`and true`;
    // A friend's reroast lifts a post back to the top; it still shows only once.
    const rows = db.all<PostRow>(sql`
      select * from (
        select posts.*, coalesce(lift.at, created_at) as feed_at, lift.person as reroaster
        from posts left join (
          select post, person, max(at) as at from reroasts where person in ${circle} group by post
        ) as lift on lift.post = posts.id and posts.author <> ${me}
        where ${wanted(me)} ${themed}
      ) where feed_at < ${before || LAST} ${narrowed} order by feed_at desc limit ${PAGE}`);
    return c.json({ posts: records(c, rows) });
  });

  app.get(mediaFeedPath.pattern, (c) => {
    const { type, cursor, seed = '' } = c.req.query();
    // Only the first item decides: a picture followed by a film counts as a picture. Another type,
    // or none, lets both through.
    const kind = type === 'image' || type === 'video' ? sql`and json_extract(media, '$[0].type') = ${type}` : sql`and true`;
    // Posts without media hold the text '[]', as JSON.stringify writes an empty array. The seed
    // keeps one post out of the list.
    const rows = db.all<PostRow>(sql`select * from posts where media <> '[]' and id <> ${seed} and created_at < ${cursor || LAST}
      and ${wanted(asker(c))} ${kind} order by created_at desc limit ${PAGE + 1}`);
    const found = page(rows, PAGE, (row) => row.created_at);
    return c.json({ posts: records(c, found.rows), next: found.next });
  });

  app.get(savedPath.pattern, (c) => {
    const me = asker(c);
    // Sorted and paged by the time of saving, not of writing. Posts that were put aside or whose
    // author is muted stay in this list, and so do takes without a name, because openable allows
    // them.
    const rows = db.all<PostRow & { saved_at: string }>(sql`select posts.*, at as saved_at from reactions join posts on posts.id = post
      where person = ${me} and kind = 'save' and at < ${c.req.query('cursor') || LAST} and ${openable(me)} order by at desc limit ${PAGE + 1}`);
    const found = page(rows, PAGE, (row) => row.saved_at);
    return c.json({ posts: records(c, found.rows), next: found.next });
  });

  app.get(userPostsPath.pattern, (c) => {
    const me = asker(c);
    // The check on archived_at matters to the author, whom readable would let see the archive
    // here. Takes without a name are missing even from their author's own page.
    const rows = db.all<PostRow>(sql`select * from posts where author = ${findPerson(db, me, c.req.param('user')!).id}
      and archived_at is null and created_at < ${c.req.query('before') || LAST} and ${readable(me)} order by created_at desc limit ${PAGE}`);
    return c.json({ posts: records(c, rows) });
  });

  app.get(userReroastsPath.pattern, (c) => {
    const me = asker(c);
    const person = findPerson(db, me, c.req.param('user')!).id;
    // Here person is whose page it is, so every record names them as the one who reroasted, and
    // the cursor runs over the time of the reroast.
    const rows = db.all<PostRow & { feed_at: string }>(sql`select posts.*, at as feed_at, person as reroaster
      from reroasts join posts on posts.id = post where person = ${person}
      and at < ${c.req.query('cursor') || LAST} and archived_at is null and ${readable(me)} order by at desc limit ${PAGE + 1}`);
    const found = page(rows, PAGE, (row) => row.feed_at);
    return c.json({ posts: records(c, found.rows), next: found.next });
  });

  app.get(userMediaPath.pattern, (c) => {
    const me = asker(c);
    const person = findPerson(db, me, c.req.param('user')!).id;
    const type = c.req.query('kind') === 'video' ? 'video' : 'image';
    // One matching item anywhere in the post is enough, unlike in the media feed. A page counts 20
    // posts, which may give more than 20 items.
    const rows = db.all<PostRow>(sql`select * from posts where author = ${person} and archived_at is null
      and exists (select 1 from json_each(media) where json_extract(value, '$.type') = ${type})
      and created_at < ${c.req.query('cursor') || LAST} and ${readable(me)} order by created_at desc limit ${PAGE + 1}`);
    const found = page(rows, PAGE, (row) => row.created_at);
    // Items are numbered before the filter, so that index and count describe the whole post. For a
    // picture, a film and a picture, asking for pictures gives index 0 and 2, both with count 3.
    const items = found.rows.flatMap((row) => {
      const media = mediaOf(c, row);
      return media.map((item, index) => ({ postId: row.id, index, count: media.length, created_at: row.created_at, ...item }));
    });
    return c.json({ items: items.filter((item) => item.type === type), next: found.next });
  });

  /** Only those that lead to posts. */
  app.get(tagsPath.pattern, (c) => {
    // The search compares beginnings with substr, so a _ in it is an ordinary character, which it
    // would not be with like. Counting through wanted leaves out tags whose posts this person
    // would not see.
    const start = tagValue((c.req.query('q') ?? '').replace(/^#/, ''));
    const tags = db.all(sql`select tag, count(*) as count from hashtags join posts on posts.id = post
      where substr(tag, 1, ${start.length}) = ${start} and ${wanted(asker(c))} group by tag order by count desc, tag limit 12`);
    return c.json({ tags });
  });
}
