/*
 * Checks and stores new posts, along with their hashtags, Buzz pages and poll options. Both routes
 * read their input into a draft and pass it to one function, which makes the last checks and does
 * all the writing. A post in the feed comes back as a full record; a take without a name gets an
 * empty answer. The checks on media and links and the filing of content also stand by themselves,
 * for use outside these routes.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { namesPrivateIndividual } from '@/buzz/adda/privatePeople';
import { anonymousTakePath } from '@/buzz/buzzRoutes';
import { HOT_TAKE_MAX } from '@/buzz/hotTake';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { blockedLinkIn } from '@/core/posts/links';
import { extractHashtags } from '@/core/posts/richText';
import { postsPath } from '@/core/rest/routes';
import { DAY_MS } from '@/core/time';
import { type Database, sql } from '../../database';
import { type Input, readInput } from '../../input';
import { isUpload, ownPath } from '../../media/media';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { isCampus } from '../buzz/tribes';
import { previewIn } from './links';
import { findPost, type MediaItem, postRecords } from './postRecords';

export const MAX_TEXT = 500;
const POLL_MS = DAY_MS;
/**
 * Copied only when they are finite numbers; other fields that the app sends are dropped.
 */
const DETAILS = ['width', 'height', 'durationMs', 'trimStartMs', 'trimEndMs'];

/** Only what was uploaded here can be posted, with the details that the app knows. */
export function readMedia(c: Context, input: Input, max: number): MediaItem[] {
  // Leaving media out means an empty list; anything else that isn't a list is refused.
  const items = input.raw('media') ?? [];
  if (!Array.isArray(items) || items.length > max) throw badInput(`A post holds up to ${max} pictures.`);
  return items.map((item: Record<string, unknown>) => {
    const url = typeof item?.url === 'string' ? ownPath(c, item.url) : '';
    if (!isUpload(url) || (item.type !== 'image' && item.type !== 'video')) throw badInput('Upload the picture first.');
    // A bad thumbnail is left out without a word, while a bad url above refuses the whole post.
    // The item is built anew, field by field, so nothing unexpected gets into the stored JSON.
    const thumb = typeof item.thumb === 'string' ? ownPath(c, item.thumb) : '';
    return {
      type: item.type,
      url,
      ...Object.fromEntries(DETAILS.filter((name) => Number.isFinite(item[name])).map((name) => [name, item[name]])),
      ...(isUpload(thumb) && { thumb }),
      ...(typeof item.th === 'string' && item.th.length <= 64 && { th: item.th }),
    };
  });
}

/** The address of a file says who uploaded it. */
const withoutOwner = (address: string) => address.replace(/^(\/media\/\w+)\/[^/]+/, '$1/anonymous');
/**
 * Turns /media/posts/u1/a.webp into /media/posts/anonymous/a.webp. It has to happen before
 * storing, since mediaOf later sends the path as it stands in the row.
 */
const nameless = (media: MediaItem[]): MediaItem[] =>
  media.map((item) => ({ ...item, url: withoutOwner(item.url), ...(item.thumb && { thumb: withoutOwner(item.thumb) }) }));

/**
 * Throws on a blocked host and otherwise returns nothing, so it has to run before the text is
 * written.
 */
export function checkLinks(content: string | null): void {
  const host = blockedLinkIn(content ?? '');
  if (host) throw new Refusal(400, 'blocked_link', `Links to ${host} can't be posted.`);
}

/** Those that can be tapped. */
export const hashtagsIn = (text: string) => extractHashtags(text, Infinity);

/**
 * Clears the old tags first, so calling it again with changed text leaves only the tags of the new
 * text.
 */
export function keepHashtags(db: Database, post: string, content: string | null): void {
  db.run(sql`delete from hashtags where post = ${post}`);
  for (const tag of hashtagsIn(content ?? '')) db.run(sql`insert into hashtags values (${tag}, ${post})`);
}

/** A take without a name stands under no hashtag, and waits for a moderator once it names somebody. */
export function fileContent(db: Database, { id, anonymous }: { id: string; anonymous: boolean }, content: string | null): void {
  // A row in held_takes makes openable hide the take from everybody but its author, and
  // postRecords report it as pending. Filing it again with other words adds no second row and
  // doesn't take the first away.
  if (!anonymous) keepHashtags(db, id, content);
  else if (namesPrivateIndividual(content)) db.run(sql`insert or ignore into held_takes values (${id})`);
}

/** The Buzz pages that a post is about; unknown ones are left out. */
export function keepPages(db: Database, post: string, pages: readonly string[]): void {
  // Selecting from buzz_pages inserts no row when the id is unknown, so no check is needed
  // beforehand.
  for (const page of pages) db.run(sql`insert or ignore into post_pages select ${post}, id from buzz_pages where id = ${page.toLowerCase()}`);
}

/**
 * Trims first, so that spaces alone count as empty. "Tea" and "tea " make 1 different option where
 * 2 are needed, and "A", "B", "b" make 2 where 3 were given; both are refused.
 */
function readPoll(input: Input): string[] {
  const options = input.texts('pollOptions', { max: 6, each: 80 }).map((option) => option.trim());
  const different = new Set(options.map((option) => option.toLowerCase())).size;
  if (different < Math.max(2, options.length) || options.includes('')) throw badInput('A poll needs at least 2 different options.');
  return options;
}

/**
 * What both routes hand to write, already read from the input but not yet checked for links or
 * length.
 */
interface Draft {
  type: string;
  content: string | null;
  media: MediaItem[];
  tags?: string[];
  options?: string[] | null;
  quoted?: string | null;
  preview?: object | null;
  /** Ids of the Buzz pages that it is about. */
  pages: string[];
  anonymous?: boolean;
}

/** Writing a post: into the feed, or onto a Buzz page without a name. */
export function newPosts({ app, db, now }: Services): void {
  // Stores the asker as author even for a take without a name; hiding it is left to whatever reads
  // the row.
  function write(c: Context<Env>, { type, content, media, tags = [], options, quoted, preview, pages, anonymous = false }: Draft): string {
    checkLinks(content);
    // Without media, "ok" is refused and "lol" passes. With media, the text may be short or
    // missing.
    if (!media.length && (content?.length ?? 0) < 3) throw badInput('Write at least a few words.');
    const id = randomUUID();
    // The post goes in first, because the rows that follow carry its id. They are written as one
    // group, so that a failure doesn't leave a post without its pages or its hold.
    db.together(() => {
      // Without options the poll columns stay empty. A poll ends one day after Date.now(), the
      // same clock by which postRecords decides whether it is closed.
      db.run(sql`insert into posts (id, author, type, content, media, tags, options, ends_at, link_preview, quoted, created_at, anonymous)
        values (${id}, ${asker(c)}, ${type}, ${content}, ${JSON.stringify(media)}, ${JSON.stringify(tags)},
          ${options && JSON.stringify(options)}, ${options && new Date(Date.now() + POLL_MS).toISOString()},
          ${preview && JSON.stringify(preview)}, ${quoted}, ${now()}, ${anonymous})`);
      keepPages(db, id, pages);
      fileContent(db, { id, anonymous }, content);
    });
    return id;
  }

  /** It may have gone while somebody wrote about it: the words stand, and the quote says so. Nobody quotes whom they can't see. */
  function readQuoted(c: Context<Env>, input: Input): string | null {
    if (!input.has('quotedPostId')) return null;
    const id = input.id('quotedPostId');
    // A take without a name passes even if its author is behind a wall, as a refusal would give
    // away who wrote it. An id that leads to no post passes too.
    const walled = db.get(sql`select 1 from posts join walls on other = author where id = ${id} and person = ${asker(c)} and anonymous = 0`);
    if (walled) throw notFound('That post');
    return id;
  }

  app.post(postsPath.pattern, async (c) => {
    const input = await readInput(c);
    const type = input.oneOf('type', ['roast', 'text', 'image', 'video', 'poll', 'gif']);
    const content = input.text('content', { max: MAX_TEXT }) || null;
    // Poll options are read only for a poll, and for other types they are ignored. Only a
    // linkPreview of exactly false turns the preview off.
    const id = write(c, {
      type,
      content,
      media: readMedia(c, input, 10),
      tags: input.texts('tags', { max: 8, each: 30 }),
      options: type === 'poll' ? readPoll(input) : null,
      quoted: readQuoted(c, input),
      preview: input.raw('linkPreview') === false ? null : previewIn(db, content),
      pages: input.texts('entities', { max: MAX_POST_ENTITIES, each: 40 }),
    });
    // Reads the post back from the database, so the app gets the same record that a feed would
    // send.
    return c.json({ post: postRecords(c, db, asker(c), [findPost(c, db, id)])[0] }, 201);
  });

  app.post(anonymousTakePath.pattern, async (c) => {
    const page = db.get<{ id: string; type: string }>(sql`select id, type from buzz_pages where slug = ${c.req.param('slug')}`);
    if (!page) throw notFound('That page');
    // The page is settled before the body is read, so a wrong page is refused whatever the text
    // says.
    if (!isCampus(page)) throw new Refusal(403, 'named_only', 'Only colleges take posts without a name.');
    const input = await readInput(c);
    const type = input.has('type') ? input.oneOf('type', ['roast', 'text']) : 'text';
    const content = input.text('text', { max: HOT_TAKE_MAX }) || null;
    // No tags, quote, poll or preview go along, and the media lose their owner before they are
    // stored.
    write(c, { type, content, media: nameless(readMedia(c, input, 10)), pages: [page.id], anonymous: true });
    return c.json({}, 201);
  });
}
