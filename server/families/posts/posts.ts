/*
 * Creates the tables for posts and what hangs on them, and answers the routes that read, edit,
 * delete, react to, reroast, vote on and report a post. Handlers first look the post up with
 * `findPost` or `findOwnPost`, which refuse by throwing, and those that change something then
 * build their answer with `postRecords`, so that it shows the stored state as the asker sees it.
 * Writing new posts is left to `newPosts`.
 */
import type { Context } from 'hono';
import {
  communitiesPath,
  postEditsPath,
  postPath,
  postReactionsPath,
  postReactPath,
  postReportPath,
  postReroastPath,
  postVotePath,
} from '@/core/rest/routes';
import { ALL_REACTION_KINDS, isPostReaction, POST_REACTIONS } from '@/core/records/reactionKinds';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { firstLink } from '@/core/posts/links';
import { REROAST_ERRORS, reroastBlock } from '@/core/posts/reroastFeed';
import { DAY_MS } from '@/core/time';
import { postSharedPath } from '@/feed/feedRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { LAST, page } from '../../paging';
import { reacted } from '../../noticeCopy';
import { badInput, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { previewIn } from './links';
import { checkLinks, fileContent, keepPages, MAX_TEXT, newPosts } from './newPosts';
import { reachable, report } from '../people/people';
import { COMMUNITY, findOwnPost, findPost, type MediaItem, mediaOf, postRecords, type PostRow } from './postRecords';

const EDIT_MS = 7 * DAY_MS;
/** The current one is among them. */
const KEPT_VERSIONS = 10;

/**
 * Deleting a post takes its reactions, votes, versions and tags along by cascade. `quoted` has no
 * such reference, so a quote outlives the post and keeps its id. The primary keys carry rules: one
 * vote and one reroast per person and post, but one reaction per kind.
 */
const TABLES = `
  create table posts (
    id text primary key, author text not null references people on delete cascade, type text not null, content text,
    media text not null default '[]', tags text not null default '[]', options text, ends_at text, link_preview text,
    quoted text, created_at text not null, edited_at text, edit_count integer not null default 0, archived_at text,
    anonymous integer not null default 0, share text
  ) strict;
  create table held_takes (post text primary key references posts on delete cascade) strict;
  create table post_pages (
    post text not null references posts on delete cascade, page text not null references buzz_pages on delete cascade,
    primary key (post, page)
  ) strict;
  create index posts_new on posts (created_at);
  create index posts_of on posts (author, created_at);
  create table hashtags (tag text not null, post text not null references posts on delete cascade, primary key (tag, post)) strict;
  create index hashtags_of on hashtags (post);
  create table reactions (
    post text not null references posts on delete cascade, person text not null references people on delete cascade,
    kind text not null, at text not null, primary key (post, person, kind)
  ) strict;
  create index reactions_of on reactions (person, kind, at);
  create table reroasts (
    post text not null references posts on delete cascade, person text not null references people on delete cascade,
    at text not null, primary key (post, person)
  ) strict;
  create index reroasts_of on reroasts (person, at);
  create table votes (
    post text not null references posts on delete cascade, person text not null references people on delete cascade,
    choice integer not null, primary key (post, person)
  ) strict;
  create table post_versions (
    id integer primary key, post text not null references posts on delete cascade, content text, media text not null, at text not null
  ) strict;
`;

export function posts(services: Services): void {
  const { app, db, notify, now } = services;
  db.tables(TABLES);
  newPosts(services);

  const records = (c: Context<Env>, rows: PostRow[]) => postRecords(c, db, asker(c), rows);

  app.get(postPath.pattern, (c) => c.json({ post: records(c, [findPost(c, db)])[0] }));

  app.patch(postPath.pattern, async (c) => {
    const post = findOwnPost(c, db);
    const input = await readInput(c);
    if (post.type === 'poll' || Date.now() - Date.parse(post.created_at) > EDIT_MS) {
      throw new Refusal(403, 'not_editable', "This post can't be edited any more.");
    }
    // A post already longer than MAX_TEXT may keep its length, up to 2000. Were MAX_TEXT 500, a
    // post of 800 could be edited up to 800, and one of 100 up to 500.
    const max = Math.min(2000, Math.max(MAX_TEXT, post.content?.length ?? 0));
    // A missing `content` keeps the old text, while null or an empty text clears it, which passes
    // only if media remain.
    const content = !input.has('content') ? post.content : input.raw('content') === null ? null : input.text('content', { max }) || null;
    checkLinks(content);
    const before = mediaOf(c, post);
    const kept = input.has('keepMedia') ? input.texts('keepMedia', { max: 10, each: 500 }) : before.map(({ url }) => url);
    // `keepMedia` holds the addresses as `mediaOf` hands them out. The index leads back to the
    // stored item, so `mediaOf` must keep order and length. An unknown address matches nothing: an
    // edit can remove media but not add any.
    const media = (JSON.parse(post.media) as MediaItem[]).filter((_, i) => kept.includes(before[i]!.url));
    if (before.length && !media.length) throw badInput('Keep at least one photo (or delete the post)');
    if (!content && !media.length) throw badInput('Write something first');

    const pages = input.has('entities') ? input.texts('entities', { max: MAX_POST_ENTITIES, each: 40 }) : null;

    // While the first link stays the same, the stored preview does too, so one that was turned off
    // doesn't return with the next edit.
    const sameLink = firstLink(content) === firstLink(post.content);
    const fresh = sameLink ? post.link_preview : JSON.stringify(previewIn(db, content));
    // `JSON.stringify(null)` is the text "null", which has to become a real null before it is
    // stored.
    const preview = input.raw('linkPreview') === false || fresh === 'null' ? null : fresh;
    // Media can only be removed, so comparing the lengths is enough.
    const edited = content !== post.content || media.length !== before.length;
    db.together(() => {
      if (edited) {
        const at = now();
        // The old version must be saved before the update overwrites it. It is dated by when it
        // became current, not by when it was replaced.
        db.run(sql`insert into post_versions (post, content, media, at)
          values (${post.id}, ${post.content}, ${post.media}, ${post.edited_at ?? post.created_at})`);
        db.run(sql`update posts set content = ${content}, media = ${JSON.stringify(media)}, edited_at = ${at},
          edit_count = edit_count + 1 where id = ${post.id}`);
        fileContent(db, { id: post.id, anonymous: post.anonymous === 1 }, content);
      }
      // Preview and pages are stored even if text and media are unchanged; that adds no version
      // and leaves edit_count alone.
      db.run(sql`update posts set link_preview = ${preview} where id = ${post.id}`);
      if (pages) {
        db.run(sql`delete from post_pages where post = ${post.id}`);
        keepPages(db, post.id, pages);
      }
    });
    return c.json({ post: records(c, [findPost(c, db)])[0], edited });
  });

  app.delete(postPath.pattern, (c) => {
    db.run(sql`delete from posts where id = ${findOwnPost(c, db).id}`);
    return c.json({});
  });

  app.get(postEditsPath.pattern, (c) => {
    const post = findPost(c, db);
    // Nine earlier versions and the current one make ten. After 10 edits there have been 11, so
    // `dropped` is 10 + 1 - 10 = 1.
    const earlier = db.all<{ content: string | null; media: string; at: string }>(sql`
      select content, media, at from post_versions where post = ${post.id} order by id desc limit ${KEPT_VERSIONS - 1}`);
    const current = { content: post.content, media: mediaOf(c, post), at: post.edited_at ?? post.created_at, current: true };
    return c.json({
      versions: [current, ...earlier.map((row) => ({ ...row, media: mediaOf(c, row), current: false }))],
      dropped: Math.max(0, post.edit_count + 1 - KEPT_VERSIONS),
    });
  });

  app.post(postReactPath.pattern, async (c) => {
    const [me, post, input] = [asker(c), findPost(c, db), await readInput(c)];
    const type = input.oneOf('type', ALL_REACTION_KINDS);
    const on = input.flag('on');
    const isPublic = isPostReaction(type);
    db.together(() => {
      // One public reaction each: a new one takes the place of the old.
      const before = db.run(sql`delete from reactions where post = ${post.id} and person = ${me}
        and (kind = ${type} or (${on && isPublic} and kind in (${POST_REACTIONS})))`);
      // The delete above has also removed the same kind, so this insert can't clash with the
      // primary key, and repeating a reaction renews its time.
      if (on) db.run(sql`insert into reactions values (${post.id}, ${me}, ${type}, ${now()})`);
      // `before` is the number of rows removed. Changing love to laugh removes one, so the author
      // isn't notified again; a private kind such as save never notifies.
      if (on && isPublic && !before) notify(post.author, me, reacted(post));
    });
    const { reactions, mine } = records(c, [post])[0]!;
    return c.json({ reactions, mine });
  });

  app.get(postReactionsPath.pattern, (c) => {
    const [me, post] = [asker(c), findPost(c, db)];
    const { type, before } = c.req.query();
    // A private or unknown `type` falls back to all public kinds, so nobody's saves are listed.
    const kinds = isPostReaction(type) ? [type] : POST_REACTIONS;
    // One row more than the page of 30 is read, so that `page` can tell whether others follow.
    const rows = db.all<{ id: string; kind: string; at: string; username: string; avatar_url: string | null; verified: number; friend: number }>(sql`
      select people.id, kind, at, username, avatar_url, verified,
        people.id in (select friend from friends where person = ${me}) as friend
      from reactions join people on people.id = person
      where post = ${post.id} and kind in (${kinds}) and at < ${before || LAST} and ${reachable(me, sql`person`)} order by at desc limit 31`);
    const found = page(rows, 30, (row) => row.at);
    const { reactions } = records(c, [post])[0]!;
    // Kinds that nobody used are missing from `reactions`; here they get 0, so every public kind
    // has a number and the sum works.
    const counts = Object.fromEntries(POST_REACTIONS.map((kind) => [kind, (reactions[kind] as number) ?? 0]));
    return c.json({
      users: found.rows.map((row) => ({
        user_id: row.id,
        type: row.kind,
        username: row.username,
        avatar_url: absolute(c, row.avatar_url),
        verified: row.verified === 1,
        me: row.id === me,
        friend: row.friend === 1,
      })),
      counts: { all: Object.values(counts).reduce((sum, count) => sum + count, 0), ...counts },
      next: found.next,
    });
  });

  const reroast = (on: boolean) => (c: Context<Env>) => {
    const [me, post] = [asker(c), findPost(c, db)];
    // With `on` false this is false and both refusals are passed over: a reroast can be taken back
    // even where a new one would be refused.
    const block = on && reroastBlock({ status: records(c, [post])[0]!.status, user_id: post.author }, me);
    if (block) throw new Refusal(403, block, REROAST_ERRORS[block]);
    if (on && post.anonymous) throw new Refusal(403, 'nameless', 'Takes without a name stay on their page.');
    // Repeating a reroast keeps the existing row and its time, so it doesn't count as a newer one.
    if (on) db.run(sql`insert or ignore into reroasts values (${post.id}, ${me}, ${now()})`);
    else db.run(sql`delete from reroasts where post = ${post.id} and person = ${me}`);
    const { reroasted, reroast_count } = records(c, [post])[0]!;
    return c.json({ reroasted, reroast_count });
  };
  app.post(postReroastPath.pattern, reroast(true));
  app.delete(postReroastPath.pattern, reroast(false));

  app.post(postVotePath.pattern, async (c) => {
    const post = findPost(c, db);
    const options = post.options ? (JSON.parse(post.options) as string[]) : [];
    // Without options the upper limit is -1, below the lower one, so no choice on such a post is
    // in range.
    const choice = (await readInput(c)).number('option', { min: 0, max: options.length - 1, whole: true });
    if (post.ends_at && Date.parse(post.ends_at) <= Date.now()) throw new Refusal(409, 'closed', 'This poll has ended.');
    // The primary key decides, not an earlier look: a second vote inserts no row, and the 0 that
    // comes back turns into the refusal.
    if (!db.run(sql`insert or ignore into votes values (${post.id}, ${asker(c)}, ${choice})`)) {
      throw new Refusal(409, 'voted', 'You have already voted.');
    }
    return c.json({ poll: records(c, [post])[0]!.poll });
  });

  app.post(postReportPath.pattern, async (c) => {
    report(db, now(), asker(c), 'post', findPost(c, db).id, (await readInput(c)).text('reason', { min: 1, max: 200 }));
    return c.json({});
  });

  app.get(communitiesPath.pattern, (c) => c.json({ communities: [{ ...COMMUNITY, joined: true }] }));

  app.post(postSharedPath.pattern, async (c) => {
    // Called only for its refusal when the asker can't reach the post; nothing is stored by this
    // route.
    findPost(c, db);
    (await readInput(c)).text('via', { max: 40 });
    return c.json({});
  });
}
