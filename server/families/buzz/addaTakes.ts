/*
 * Lists the takes on a page by age and votes, records those votes, and lists the posts whose first
 * medium is an image. A vote is one row per post and person, 1 or -1, and moves the take the next
 * time the list is read. Both lists fetch one row more than they show, which tells whether another
 * page follows.
 */
import { forYouPath, memesPath, takeVotePath } from '@/buzz/adda/addaRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { offsetOf } from '../../paging';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { findPost, openable, postRecords, type PostRow } from '../posts/postRecords';
import { pageBySlug, postsAbout } from './buzzPages';
import { earnKarma } from './karma';

const TABLES = `
  create table take_votes (
    post text not null references posts on delete cascade, person text not null references people on delete cascade,
    value integer not null, primary key (post, person)
  ) strict;
`;

const TAKES = 20;
const MEMES = 30;
/** A vote lifts a take as if it were half an hour younger: new ones get their turn. */
const DAYS_A_VOTE = 1 / 48;

/** What people dare to say about a page, what others make of it, and the pictures that go with it. */
export function addaTakes({ app, db }: Services): void {
  db.tables(TABLES);

  app.get(forYouPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    const offset = offsetOf(c.req.query('offset'));
    // The score is the time of posting in days plus 1/48 for each net vote, so a post that is
    // three hours older draws level with six more votes. Without coalesce a post nobody voted on
    // would score null and sink to the end.
    const rows = db.all<PostRow>(sql`select posts.* from post_pages join posts on posts.id = post_pages.post
      where post_pages.page = ${id} and (posts.anonymous = 1 or posts.type = 'text') and posts.archived_at is null and ${openable(me)}
      and posts.id not in (select post from put_aside where person = ${me})
      order by julianday(created_at) + ${DAYS_A_VOTE} * (select coalesce(sum(value), 0) from take_votes where post = posts.id) desc
      limit ${TAKES + 1} offset ${offset}`);
    const posts = postRecords(c, db, me, rows.slice(0, TAKES)).map((post) => ({
      ...post,
      vote: db.get(sql`select coalesce(sum(value = 1), 0) as up, coalesce(sum(value = -1), 0) as down,
        coalesce(sum(case when person = ${me} then value end), 0) as my_vote from take_votes where post = ${post.id}`),
    }));
    return c.json({ posts, next: rows.length > TAKES ? offset + TAKES : null });
  });

  app.put(takeVotePath.pattern, async (c) => {
    const me = asker(c);
    const post = findPost(c, db).id;
    const value = (await readInput(c)).number('value', { min: -1, max: 1, whole: true });
    const about = db.all<{ page: string }>(sql`select page from post_pages where post = ${post}`);
    // Votes count for the pages that a post is about, so a post without a page has nothing to be
    // voted on for.
    if (about.length === 0) throw badInput('That post is no hot take.');
    db.together(() => {
      // Zero takes the vote back by removing its row. A change from 1 to -1 replaces the row, so a
      // person counts once.
      if (value === 0) db.run(sql`delete from take_votes where post = ${post} and person = ${me}`);
      else db.run(sql`insert or replace into take_votes values (${post}, ${me}, ${value})`);
      if (value !== 0) for (const { page } of about) earnKarma(db, page, me, 'vote', post);
    });
    return c.json({});
  });

  app.get(memesPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    const offset = offsetOf(c.req.query('offset'));
    // The fragment from postsAbout already has its conditions, hence the leading `and`. A post
    // without media yields null for the type and drops out.
    const rows = db.all<PostRow>(sql`select posts.* from ${postsAbout(me, id)} and json_extract(media, '$[0].type') = 'image'
      order by created_at desc limit ${MEMES + 1} offset ${offset}`);
    return c.json({ posts: postRecords(c, db, me, rows.slice(0, MEMES)), next: rows.length > MEMES ? offset + MEMES : null });
  });
}
