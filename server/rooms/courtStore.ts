import { type Database, sql } from '../database';
import { isHere, PACE, type Room } from './room';

/** The court that a group holds now: the one that was opened last, though somebody may still read an older verdict. */
export function courtOf(db: Database, channel: string): Room | undefined {
  const row = db.get<{ body: string }>(sql`select body from rooms where game = 'court' and status <> 'expired'
    and touched > ${Date.now() - PACE.expiry} and json_extract(body, '$.settings.channelId') = ${channel} order by rowid desc limit 1`);
  return row && (JSON.parse(row.body) as Room);
}

/** What the group's chat hears of it. Whoever has just opened a court is on the way; one that all have left calls nobody in. */
export const courtNews = ({ code, status, state, seq, seats, watchers }: Room) => ({
  type: 'court',
  code,
  live: status !== 'expired' && (seq === 1 || seats.some(isHere) || watchers.length > 0),
  phase: state?.phase ?? 'lobby',
});
