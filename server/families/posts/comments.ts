/*
 * Keeps the comments under posts, with their likes, pages and reports. Reads go through one query,
 * `select`, which hides what the asker may not see, and `toRecord` shapes its rows for the phone.
 * `findComment` builds on it and stands before each change to an existing comment, so a comment
 * that is hidden from somebody can't be liked, answered, deleted or reported by them. Threads are
 * one level deep: a comment on the post, and replies beneath it.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { commentLikePath, commentPath, commentReportPath, postCommentsPath } from '@/core/rest/routes';
import { type Sql, sql } from '../../database';
import { type Input, readInput } from '../../input';
import { absolute, ownPath } from '../../media/media';
import { LAST, page } from '../../paging';
import { answered } from '../../noticeCopy';
import { badInput, notFound, notYours } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { type Person, reachable, report } from '../people/people';
import { findPost, type MediaItem, mediaOf, openable } from './postRecords';
import { isGifAddress } from './gifs';
import { readMedia } from './newPosts';
import { held } from './review';

const PAGE = 20;
const MAX_ENTITIES = 5;

/**
 * The cascades carry the cleaning up: with a comment go its replies, likes and pages, and with a
 * post or a person go their comments.
 */
const TABLES = `
  create table comments (
    id text primary key, post text not null references posts on delete cascade, parent text references comments on delete cascade,
    author text not null references people on delete cascade, content text not null, media text not null default '[]', created_at text not null
  ) strict;
  create index comments_of on comments (post, created_at);
  create index comments_under on comments (parent);
  create table comment_likes (
    comment text not null references comments on delete cascade, person text not null references people on delete cascade,
    primary key (comment, person)
  ) strict;
  create table comment_pages (
    comment text not null references comments on delete cascade, page text not null references buzz_pages on delete cascade,
    primary key (comment, page)
  ) strict;
`;

/**
 * `likes`, `liked`, `held` and `pages` are no columns of the table but worked out by the query.
 * The flags come as 0 or 1, and `media` and `pages` as JSON text.
 */
type CommentRow = Pick<Person, 'username' | 'display_name' | 'avatar_url' | 'verified'> & {
  id: string;
  post: string;
  parent: string | null;
  author: string;
  content: string;
  media: string;
  created_at: string;
  likes: number;
  liked: number;
  held: number;
  pages: string;
};

/**
 * Null means that no GIF was sent, and the caller then tries the media as ordinary uploads.
 */
function readGif(c: Context, input: Input): MediaItem[] | null {
  // Takes a single object as well as a list, and looks at the first entry alone.
  const [sent] = [input.raw('media')].flat() as (Partial<MediaItem> | undefined)[];
  const url = sent?.type === 'gif' && typeof sent.url === 'string' ? ownPath(c, sent.url) : '';
  if (!isGifAddress(url)) return null;
  // Width and height go in together or not at all, since one without the other gives no shape.
  const sized = Number.isFinite(sent!.width) && Number.isFinite(sent!.height);
  return [{ type: 'gif', url, ...(sized && { width: sent!.width, height: sent!.height }) }];
}

export function comments({ app, db, notify, now }: Services): void {
  db.tables(TABLES);

  // `where` stands last in the statement, so callers may let an order and a limit follow their
  // condition. A held comment is shown to its author and to nobody else.
  const select = (me: string, where: Sql) =>
    db.all<CommentRow>(sql`select comments.*, username, display_name, avatar_url, verified,
      (select count(*) from comment_likes where comment = comments.id) as likes,
      exists (select 1 from comment_likes where comment = comments.id and person = ${me}) as liked, ${held()} as held,
      (select json_group_array(json_object('id', id, 'slug', slug, 'name', name, 'type', type, 'emoji', emoji))
        from comment_pages join buzz_pages on id = page where comment = comments.id) as pages
      from comments join people on people.id = author where ${reachable(me, sql`author`)} and (not ${held()} or author = ${me}) and ${where}`);

  const toRecord = (c: Context<Env>, row: CommentRow) => ({
    id: row.id,
    post_id: row.post,
    parent_id: row.parent,
    content: row.content,
    status: row.held ? 'held' : 'published',
    created_at: row.created_at,
    like_count: row.likes,
    liked: row.liked === 1,
    mine: row.author === asker(c),
    user_id: row.author,
    username: row.username,
    display_name: row.display_name,
    avatar_url: absolute(c, row.avatar_url),
    verified: row.verified === 1,
    media: mediaOf(c, row),
    entities: JSON.parse(row.pages) as object[],
  });

  // Missing, held, written by somebody out of reach, or under a post that the asker can't open:
  // all give the same refusal, so the answer doesn't tell which it was.
  function findComment(c: Context<Env>, id = c.req.param('commentId')!): CommentRow {
    const me = asker(c);
    const [found] = select(me, sql`comments.id = ${id} and post in (select id from posts where ${openable(me)})`);
    if (!found) throw notFound('That reply');
    return found;
  }

  app.get(postCommentsPath.pattern, (c) => {
    const [me, post] = [asker(c), findPost(c, db).id];
    // Asks for 21 rows to fill a page of 20, so that the extra one shows whether more follow. The
    // cursor is the time of a comment, and without one LAST starts at the newest.
    const found = page(
      select(me, sql`post = ${post} and parent is null and created_at < ${c.req.query('cursor') || LAST}
        order by created_at desc limit ${PAGE + 1}`),
      PAGE,
      (row) => row.created_at,
    );
    // One query fetches the replies for the whole page, oldest first, and they are handed to their
    // parents below. They aren't paged.
    const replies = select(me, sql`parent in (${found.rows.map(({ id }) => id)}) order by created_at`);
    return c.json({
      comments: found.rows.map((row) => ({
        ...toRecord(c, row),
        replies: replies.filter(({ parent }) => parent === row.id).map((reply) => toRecord(c, reply)),
      })),
      next: found.next,
    });
  });

  app.post(postCommentsPath.pattern, async (c) => {
    // The post is looked up first, so a post that can't be found is refused before the body is
    // read.
    const [{ id: post, author }, input] = [findPost(c, db), await readInput(c)];
    const content = input.text('content', { max: 500 });
    const media = readGif(c, input) ?? readMedia(c, input, 4);
    // Either words or media are enough; a picture may stand without text.
    if (!content && !media.length) throw badInput('Write something first.');
    const pages = input.texts('entities', { max: MAX_ENTITIES, each: 40 });
    // The comment that is answered has to be visible to the writer, or this refuses.
    const above = input.raw('parentId') ? findComment(c, input.id('parentId')) : null;
    // Otherwise a reply could hang under a comment of another post, and neither list would show it
    // properly.
    if (above && above.post !== post) throw notFound('That reply');
    const id = randomUUID();
    // An answer to a reply is stored under that reply's own parent. If B stands under A, an answer
    // to B gets A as its parent, which keeps threads one level deep. Without `above` the parent is
    // null.
    db.run(sql`insert into comments values
      (${id}, ${post}, ${above && (above.parent ?? above.id)}, ${asker(c)}, ${content}, ${JSON.stringify(media)}, ${now()})`);
    // The page is selected by its id, so an unknown one inserts nothing instead of failing, and
    // one named twice is kept once.
    for (const page of pages) db.run(sql`insert or ignore into comment_pages select ${id}, id from buzz_pages where id = ${page.toLowerCase()}`);
    // Read back through the common query, which also tells whether the new comment is held. Its
    // author can see it even then.
    const comment = findComment(c, id);
    // While a comment is held nobody is notified, as they couldn't open it.
    if (!comment.held) {
      if (above) notify(above.author, comment.author, answered('reply', post, content));
      // If the post's author is also the one who was answered, the notice above is enough and no
      // second one is sent.
      if (author !== above?.author) notify(author, comment.author, answered('post', post, content));
    }
    return c.json({ comment: { ...toRecord(c, comment), replies: [] } }, 201);
  });

  app.delete(commentPath.pattern, (c) => {
    const comment = findComment(c);
    // Somebody who can see the comment but didn't write it gets here, so this refusal differs from
    // "not found".
    if (comment.author !== asker(c)) throw notYours();
    db.run(sql`delete from comments where id = ${comment.id}`);
    return c.json({});
  });

  // Makes the handler for both directions. Repeating either changes nothing: a second like meets
  // the primary key and is ignored, and a second removal finds no row.
  const like = (on: boolean) => (c: Context<Env>) => {
    const { id } = findComment(c);
    if (on) db.run(sql`insert or ignore into comment_likes values (${id}, ${asker(c)})`);
    else db.run(sql`delete from comment_likes where comment = ${id} and person = ${asker(c)}`);
    // Counted again after the change, so the phone gets the number as it now stands.
    return c.json({ like_count: findComment(c).likes });
  };
  app.post(commentLikePath.pattern, like(true));
  app.delete(commentLikePath.pattern, like(false));

  app.post(commentReportPath.pattern, async (c) => {
    // The comment is looked up before the reason is read, so what the reporter can't see can't be
    // reported.
    report(db, now(), asker(c), 'comment', findComment(c).id, (await readInput(c)).text('reason', { min: 1, max: 200 }));
    return c.json({});
  });
}
