import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { REVEAL_AT } from '@/match/matchRules';
import { type Database, sql } from '../../database';
import { accepted, requested } from '../../noticeCopy';
import type { Services } from '../../services';
import { askOpenly, friendshipOf } from '../people/people';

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

/** Asks to be friends, or says yes to somebody who asked. */
export function greet({ db, notify, now }: Services, me: string, other: string): 'accepted' | 'pending' {
  if (friendshipOf(db, me, other) === 'friends') return 'accepted';
  const saidYes = db.run(sql`update friendships set accepted_at = ${now()} where asker = ${other} and asked = ${me} and accepted_at is null`) > 0;
  if (saidYes || askOpenly(db, me, other, now())) notify(other, me, saidYes ? accepted : requested);
  return saidYes ? 'accepted' : 'pending';
}
