/*
 * Takes posts and people out of somebody's feeds and lists them again. Hiding a post, marking it
 * as not interesting and muting a person write rows into the two tables made here, which the
 * queries in feeds.ts read to leave things out. Archiving sets a time on the post itself instead.
 * Adding a row that is already there changes nothing, so a repeated request keeps the first time.
 */
import type { Context } from 'hono';
import { cutAt } from '@/core/cutAt';
import {
  myArchivePath,
  myHiddenPath,
  myMutesPath,
  postArchivePath,
  postHidePath,
  postNotInterestedPath,
  userMutePath,
} from '@/feed/feedRoutes';
import { sql } from '../../database';
import { LAST, page } from '../../paging';
import { badInput } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { findPerson, type Person, toCard } from '../people/people';
import { findOwnPost, findPost, NAMELESS, openable, postRecords, type PostRow } from './postRecords';

const PAGE = 20;

/**
 * The way a post was put aside belongs to the key, so one person can have two rows for one post,
 * and taking back one leaves the other.
 */
const TABLES = `
  create table put_aside (
    post text not null references posts on delete cascade, person text not null references people on delete cascade,
    how text not null, at text not null, primary key (post, person, how)
  ) strict;
  create index put_aside_by on put_aside (person);
  create table mutes (
    person text not null references people on delete cascade, muted text not null references people on delete cascade,
    at text not null, primary key (person, muted)
  ) strict;
`;

/** What people take out of their feeds, and the lists from which they bring it back. */
export function feedControls({ app, db, now }: Services): void {
  db.tables(TABLES);

  for (const [how, { pattern }] of [['hide', postHidePath], ['not-interested', postNotInterestedPath]] as const) {
    app.post(pattern, (c) => {
      // findPost throws before anything is written if the asker may not open the post.
      db.run(sql`insert or ignore into put_aside values (${findPost(c, db).id}, ${asker(c)}, ${how}, ${now()})`);
      return c.json({});
    });
    app.delete(pattern, (c) => {
      // This goes by the path alone, without findPost, so a row can be removed even when the asker
      // may no longer open the post.
      db.run(sql`delete from put_aside where post = ${c.req.param('postId')!} and person = ${asker(c)} and how = ${how}`);
      return c.json({});
    });
  }

  const archive = (on: boolean) => (c: Context<Env>) => {
    // Archiving twice sets a newer time, which moves the post to the top of the archive; null
    // brings it back.
    db.run(sql`update posts set archived_at = ${on ? now() : null} where id = ${findOwnPost(c, db).id}`);
    return c.json({});
  };
  app.post(postArchivePath.pattern, archive(true));
  app.delete(postArchivePath.pattern, archive(false));

  app.post(userMutePath.pattern, (c) => {
    const me = asker(c);
    const other = findPerson(db, me, c.req.param('user')!).id;
    // Compares the id that findPerson returned, not the text of the path.
    if (other === me) throw badInput("You can't mute yourself.");
    db.run(sql`insert or ignore into mutes values (${me}, ${other}, ${now()})`);
    return c.json({});
  });
  app.delete(userMutePath.pattern, (c) => {
    db.run(sql`delete from mutes where person = ${asker(c)} and muted = ${c.req.param('user')!}`);
    return c.json({});
  });

  app.get(myArchivePath.pattern, (c) => {
    const me = asker(c);
    // Posts outside the archive drop out by themselves, because a null archived_at is never less
    // than anything in SQL. The query asks for 21 rows so that page() can tell whether more follow
    // the 20.
    const rows = db.all<PostRow>(sql`select * from posts where author = ${me} and archived_at < ${c.req.query('before') || LAST}
      order by archived_at desc limit ${PAGE + 1}`);
    const found = page(rows, PAGE, (row) => row.archived_at!);
    return c.json({ posts: postRecords(c, db, me, found.rows), next: found.next });
  });

  app.get(myMutesPath.pattern, (c) => {
    const rows = db.all<Person>(sql`select people.* from mutes join people on people.id = muted where person = ${asker(c)} order by at desc`);
    return c.json({ muted: rows.map((row) => toCard(c, row)) });
  });

  app.get(myHiddenPath.pattern, (c) => {
    const me = asker(c);
    // Grouping folds the two ways of putting a post aside into one entry with the later time. In
    // the answer, later spreads win: NAMELESS covers the author's name and picture, and id ends up
    // as the post's.
    const rows = db.all<Person & { post: string; content: string | null; anonymous: number; hidden_at: string }>(sql`
      select people.*, post, content, anonymous, max(at) as hidden_at from put_aside
      join posts on posts.id = post join people on people.id = author
      where person = ${me} and ${openable(me)} group by post order by hidden_at desc`);
    return c.json({
      hidden: rows.map((row) => ({
        ...toCard(c, row),
        ...(row.anonymous && NAMELESS),
        id: row.post,
        hidden_at: row.hidden_at,
        snippet: cutAt(row.content ?? '', 140),
      })),
    });
  });
}
