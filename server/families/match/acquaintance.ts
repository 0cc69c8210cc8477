import { strArray } from '@/core/records/readers';
import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { DAY_MS } from '@/core/time';
import { NOT_MY_HUMOUR_DAYS } from '@/match/humourRules';
import { REVEAL_AT } from '@/match/matchRules';
import { type Database, sql } from '../../database';
import { accepted, requested } from '../../noticeCopy';
import type { Services } from '../../services';
import { askOpenly, friendshipOf } from '../people/people';
import { readable } from '../posts/postRecords';

/** Somebody who was suggested to `person`. */
export interface Match {
  id: string;
  person: string;
  other: string;
  status: string;
  /** Posts that both had reacted to when they were matched. */
  overlap: number;
  score: number;
  at: string;
}

/** How much of what either laughed at made both laugh. */
export function laughsOf(db: Database, me: string): (other: string) => { overlap: number; share: number } {
  const all = (person: string) =>
    db.get<{ count: number }>(sql`select count(distinct post) as count from reactions where person = ${person} and kind in (${POST_REACTIONS})`)!.count;
  const rows = db.all<{ person: string; count: number }>(sql`select theirs.person, count(distinct mine.post) as count
    from reactions mine join reactions theirs on theirs.post = mine.post
    where mine.person = ${me} and mine.kind in (${POST_REACTIONS}) and theirs.kind in (${POST_REACTIONS}) group by theirs.person`);
  const both = new Map(rows.map(({ person, count }) => [person, count]));
  const mine = all(me);
  return (other) => {
    const overlap = both.get(other) ?? 0;
    return { overlap, share: overlap > 0 ? overlap / (mine + all(other) - overlap) : 0 };
  };
}

/** What both reacted to; what one of the two wrote would give them away. */
export const proofOf = (db: Database, me: string, other: string) =>
  db
    .all<{ content: string; tags: string }>(sql`select distinct posts.id, content, tags, posts.created_at from reactions mine
      join reactions theirs on theirs.post = mine.post and theirs.person = ${other} and theirs.kind in (${POST_REACTIONS})
      join posts on posts.id = mine.post
      where mine.person = ${me} and mine.kind in (${POST_REACTIONS}) and author not in (${[me, other]}) and content <> '' and ${readable(me)}
      order by posts.created_at desc limit 3`)
    .map(({ content, tags }) => ({ content, tags: strArray(tags) }));

export const sharedBuzz = (db: Database, me: string, other: string) =>
  db
    .all<{ name: string }>(sql`select name from buzz_follows mine join buzz_follows theirs on theirs.page = mine.page and theirs.person = ${other}
      join buzz_pages on buzz_pages.id = mine.page where mine.person = ${me} order by name limit 8`)
    .map(({ name }) => name);

/** Posts to which both reacted, one of them after the two were matched. */
export const sharedSince = (db: Database, me: string, other: string, since: string): number =>
  db.get<{ count: number }>(sql`select count(distinct mine.post) as count
    from reactions mine join reactions theirs on theirs.post = mine.post and theirs.person = ${other} and theirs.kind in (${POST_REACTIONS})
    where mine.person = ${me} and mine.kind in (${POST_REACTIONS}) and max(mine.at, theirs.at) > ${since}`)!.count;

/** Friends, and whoever has written to each other in a thread, see who the other is. */
export const haveMet = (db: Database, me: string, other: string): boolean =>
  friendshipOf(db, me, other) === 'friends' ||
  !!db.get(sql`select 1 from roast_threads where revealed and ((one = ${me} and other = ${other}) or (one = ${other} and other = ${me}))`);

export const isRevealed = (db: Database, me: string, other: string, shared: number): boolean => shared >= REVEAL_AT || haveMet(db, me, other);

/** One of the two found lately that they don't laugh at the same things. */
export const laughApart = (db: Database, me: string, other: string): boolean =>
  !!db.get(sql`select 1 from roast_vibes join roast_threads on id = thread where value = 'no' and roast_vibes.at > ${new Date(Date.now() - NOT_MY_HUMOUR_DAYS * DAY_MS).toISOString()}
    and ((one = ${me} and other = ${other}) or (one = ${other} and other = ${me}))`);

/** Asks to be friends, or says yes to somebody who asked. */
export function greet({ db, notify, now }: Services, me: string, other: string): 'accepted' | 'pending' {
  if (friendshipOf(db, me, other) === 'friends') return 'accepted';
  const saidYes = db.run(sql`update friendships set accepted_at = ${now()} where asker = ${other} and asked = ${me} and accepted_at is null`) > 0;
  if (saidYes || askOpenly(db, me, other, now())) notify(other, me, saidYes ? accepted : requested);
  return saidYes ? 'accepted' : 'pending';
}
