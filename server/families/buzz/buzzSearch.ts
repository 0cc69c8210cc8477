/*
 * Answers what somebody types, over three routes. Autocomplete and search share suggest, which
 * gathers people and pages and has shapeAutocomplete combine them. Search adds hashtags and posts,
 * and its submit flag raises the limits for people, pages and posts. Detection stands apart: it
 * hands a posted text, the asker's pages and the ids to exclude to lexicalCandidates.
 */
import type { Context } from 'hono';
import { lexicalCandidates } from '@/buzz/buzzDetection';
import { shapeAutocomplete } from '@/buzz/buzzSuggestions';
import { cleanEntityIds } from '@/buzz/buzzTags';
import { buzzAutocompletePath, buzzDetectPath, buzzSearchPath } from '@/buzz/buzzRoutes';
import { tagValue } from '@/core/posts/richText';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { answersTo, findPages } from './buzzPages';
import { hasName, type Person, reachable } from '../people/people';
import { postRecords, type PostRow, readable } from '../posts/postRecords';

const SUGGESTED = 6;
const FOUND = 20;
const POSTS_WHILE_TYPING = 5;

/** Finding people, pages, hashtags and posts by what somebody types. */
export function buzzSearch({ app, db }: Services): void {
  function suggest(c: Context<Env>, q: string, limit: number) {
    const me = asker(c);
    const name = q.replace(/^[@#]/, '').toLowerCase();
    // An empty name turns the first condition false, so it finds nobody instead of everybody.
    // Friends come first, then usernames that begin with the name: instr gives 1 for those, and
    // false sorts before true.
    const people = db.all<Person & { friend: number }>(sql`
      select *, id in (select friend from friends where person = ${me}) as friend from people
      where ${name !== ''} and (holds(username, ${name}) or holds(display_name, ${name})) and id <> ${me} and ${hasName} and ${reachable(me, sql`id`)}
      order by friend desc, instr(username, ${name}) <> 1, username limit ${limit}`);
    const pages = findPages(db, me, sql`true`).filter((page) => answersTo(page, name));
    return shapeAutocomplete(
      q,
      people.map((person) => ({ ...person, avatar_url: absolute(c, person.avatar_url) })),
      pages.map((page) => ({ ...page })),
      limit,
    );
  }

  app.get(buzzAutocompletePath.pattern, (c) => c.json(suggest(c, c.req.query('q')?.trim() ?? '', SUGGESTED)));

  app.get(buzzSearchPath.pattern, (c) => {
    const me = asker(c);
    const q = c.req.query('q')?.trim() ?? '';
    const full = c.req.query('submit') === '1';
    const words = q.toLowerCase();
    // Tags hold no spaces here: "#Pune Food" becomes "punefood" before tagValue. The count covers
    // only posts the asker may read.
    const hashtags = db.all(sql`select tag, count(*) as count from hashtags join posts on posts.id = post
      where ${words !== ''} and instr(tag, ${tagValue(words.replace(/^#/, '').replaceAll(' ', ''))}) and archived_at is null and ${readable(me)}
      group by tag order by count desc limit ${SUGGESTED}`);
    const posts = db.all<PostRow>(sql`select * from posts where ${words !== ''} and holds(content, ${words}) and archived_at is null
      and ${readable(me)} order by created_at desc limit ${full ? FOUND : POSTS_WHILE_TYPING}`);
    return c.json({ ...suggest(c, q, full ? FOUND : SUGGESTED), hashtags, posts: postRecords(c, db, me, posts) });
  });

  app.post(buzzDetectPath.pattern, async (c) => {
    const input = await readInput(c);
    const exclude = cleanEntityIds(input.raw('exclude'));
    if (!exclude.ok) throw badInput(exclude.error);
    // Aliases are stored as JSON text and parsed into a list here. The cast to 'movie' satisfies
    // the type checker only; the real type is passed on.
    const pages = findPages(db, asker(c), sql`true`).map((page) => ({ ...page, type: page.type as 'movie', aliases: JSON.parse(page.aliases) as string[] }));
    return c.json({ candidates: lexicalCandidates(input.text('text'), pages, exclude.ids ?? []).slice(0, SUGGESTED), ai: false });
  });
}
