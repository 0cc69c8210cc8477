/*
 * Serves the list of posts linked to Buzz pages that the asker may read and that are not archived.
 * Mode "day" returns a single post and no cursor, while "friends" and the default share one path,
 * paged backwards by created_at. Both shape their rows through record, which hangs the first of
 * the post's entities on it as buzz.
 */
import { buzzRoastsPath } from '@/buzz/buzzRoutes';
import { sql } from '../../database';
import { LAST, page as pageOf } from '../../paging';
import { asker, type Services } from '../../services';
import { ago } from './buzzPages';
import { postRecords, type PostRow, readable } from '../posts/postRecords';

const POSTS = 15;

/** What the town says about any Buzz page: the best of the day, what friends say, and all of it. */
export function buzzRoasts({ app, db }: Services): void {
  app.get(buzzRoastsPath.pattern, (c) => {
    const me = asker(c);
    const { mode, before = LAST } = c.req.query();
    const roasts = sql`select * from posts where id in (select post from post_pages) and ${readable(me)} and archived_at is null`;
    const record = (rows: PostRow[]) => postRecords(c, db, me, rows).map((post) => ({ ...post, buzz: post.entities[0] }));
    if (mode === 'day') {
      // Posts newer than ago(1) sort first whatever their reactions. When none is that new, the
      // most reacted older post is returned.
      const best = sql`order by created_at > ${ago(1)} desc, (select count(*) from reactions where post = posts.id) desc limit 1`;
      return c.json({ posts: record(db.all<PostRow>(sql`${roasts} ${best}`)), next: null });
    }
    const by = mode === 'friends' ? sql`and author in (select friend from friends where person = ${me})` : sql``;
    const rows = db.all<PostRow>(sql`${roasts} ${by} and created_at < ${before} order by created_at desc limit ${POSTS + 1}`);
    const { rows: shown, next } = pageOf(rows, POSTS, (row) => row.created_at);
    return c.json({ posts: record(shown), next });
  });
}
