/*
 * Handles reactions to a Buzz page, the posts about it and the people who post most about it. Each
 * route first resolves the slug for the asker through pageBySlug and then works with the page it
 * found. Reactions are written to buzz_reactions and answered with the page's opinions, read after
 * the write. Posts are paged either by weight with an offset or by time with a created_at cursor.
 */
import { buzzPeoplePath, buzzPostsPath, buzzReactionPath } from '@/buzz/buzzRoutes';
import { reactionsFor } from '@/buzz/buzzReactions';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { LAST, offsetOf, page as pageOf } from '../../paging';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { ago, friendsOn, opinionsOf, pageBySlug, postsAbout } from './buzzPages';
import { postRecords, type PostRow } from '../posts/postRecords';

const POSTS = 20;
const PEOPLE = 20;

/** What people have to say about a Buzz page: with a tap, in posts, and who says the most. */
export function buzzVoices({ app, db }: Services): void {
  app.put(buzzReactionPath.pattern, async (c) => {
    const me = asker(c);
    const page = pageBySlug(db, me, c.req.param('slug')!);
    const reaction = (await readInput(c)).raw('reaction');
    // Only null takes a reaction back. Any other value must equal an id offered for this type of
    // page, or it is refused.
    if (reaction === null) db.run(sql`delete from buzz_reactions where page = ${page.id} and person = ${me}`);
    else {
      const offered = reactionsFor(page.type).find(({ id }) => id === reaction);
      if (!offered) throw badInput('There is no such reaction here.');
      db.run(sql`insert or replace into buzz_reactions values (${page.id}, ${me}, ${offered.id})`);
    }
    return c.json({ reaction, opinions: opinionsOf(db, page).opinions });
  });

  app.get(buzzPostsPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    const { sort, before = LAST, offset: asked } = c.req.query();
    if (sort === 'top') {
      const offset = offsetOf(asked);
      // A reaction weighs 2 and a comment 3. A post with 4 reactions and 2 comments has 14 and
      // stands before one with 6 reactions and no comments, which has 12.
      const rows = db.all<PostRow>(sql`select posts.* from ${postsAbout(me, id)}
        order by 2 * (select count(*) from reactions where reactions.post = posts.id) + 3 * (select count(*) from comments where comments.post = posts.id) desc,
          created_at desc limit ${POSTS + 1} offset ${offset}`);
      // Weights are no cursor, so next is a position: from offset 20 it is "40".
      const { rows: shown, next } = pageOf(rows, POSTS, () => String(offset + POSTS));
      return c.json({ posts: postRecords(c, db, me, shown), next });
    }
    // postsAbout has to end inside a where clause, because the "and" here continues it.
    const rows = db.all<PostRow>(sql`select posts.* from ${postsAbout(me, id)} and created_at < ${before} order by created_at desc limit ${POSTS + 1}`);
    const { rows: shown, next } = pageOf(rows, POSTS, (row) => row.created_at);
    return c.json({ posts: postRecords(c, db, me, shown), next });
  });

  app.get(buzzPeoplePath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    // The time limit sits in the inner select, so older posts do not count. Equal counts are
    // ordered by username.
    const roasters = db.all<{ username: string; avatar_url: string | null; roasts: number }>(sql`
      select username, avatar_url, count(*) as roasts from (select posts.* from ${postsAbout(me, id)} and created_at > ${ago(30)}) as posts
      join people on people.id = author group by author order by roasts desc, username limit ${PEOPLE}`);
    return c.json({ roasters: roasters.map((person) => ({ ...person, avatar_url: absolute(c, person.avatar_url) })), friends: friendsOn(c, db, me, id) });
  });
}
