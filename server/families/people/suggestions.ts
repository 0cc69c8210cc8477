/*
 * Keeps daily matches in one table and moves each through its statuses. Reading the list deals
 * matches out if the day has none yet, then reads them back. The other routes look a match up by
 * its id and owner, act on it, and settle its status. That status feeds back into the list, where
 * it counts towards revealing names, and into later deals, which leave out people already dealt
 * with.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import {
  suggestionBlockPath,
  suggestionHiPath,
  suggestionReportPath,
  suggestionSnoozePath,
  suggestionsPath,
} from '@/core/rest/routes';
import { POST_REACTIONS } from '@/core/records/reactionKinds';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { accepted, requested } from '../../noticeCopy';
import { notFound } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { askOpenly, type Person, reachable, report } from './people';
import { indiaDay, indiaMidnight } from '../../indiaDays';
import { switchesOf } from '../settings';

const A_DAY = 10;
/**
 * Counts matches of the day whose status is no longer 'new'.
 */
const REVEAL_AT = 5;
/** The share of common laughs from which each tier begins. */
const TIERS: [from: number, label: string][] = [[85, 'twin_flame'], [70, 'on_fire'], [55, 'very_hot'], [35, 'hot_match'], [0, 'warming_up']];

/**
 * A match belongs to person alone; the other side gets a row only from a deal of their own.
 * Overlap and score are fixed when dealt and don't follow later reactions.
 */
const TABLES = `
  create table matches (
    id text primary key, person text not null references people on delete cascade, other text not null references people on delete cascade,
    day integer not null, status text not null default 'new', overlap integer not null, score integer not null, unique (person, other, day)
  ) strict;
`;

interface Match {
  id: string;
  other: string;
  status: string;
  overlap: number;
  score: number;
}

/** Ten strangers a day who laughed at the same posts. Their names show once half of them are dealt with. */
export function suggestions({ app, db, notify, now }: Services): void {
  db.tables(TABLES);

  // Joins reactions to themselves on post and kind, so two people overlap only where both reacted
  // in the same way. Friends, unreachable people and those who switched themselves invisible are
  // left out; having no preference row counts as visible. Somebody whose earlier match is still
  // 'new' may be dealt again on another day.
  function dealOut(me: string, day: number): void {
    const rows = db.all<{ other: string; overlap: number; mine: number }>(sql`
      select theirs.person as other, count(*) as overlap,
        (select count(*) from reactions where person = ${me} and kind in (${POST_REACTIONS})) as mine
      from reactions mine join reactions theirs on theirs.post = mine.post and theirs.person <> ${me} and theirs.kind = mine.kind
      where mine.person = ${me} and mine.kind in (${POST_REACTIONS}) and ${reachable(me, sql`theirs.person`)}
      and theirs.person not in (select friend from friends where person = ${me})
      and theirs.person not in (select other from matches where person = ${me} and status <> 'new')
      and not exists (select 1 from preferences where person = theirs.person and name = 'roastMatch' and json_extract(value, '$.visible') = 0)
      group by theirs.person order by overlap desc, other limit ${A_DAY}`);
    for (const { other, overlap, mine } of rows) {
      // Sharing 6 of your 12 reactions gives 40 + 30 = 70, which is 'on_fire'; sharing all would
      // give 100 and is cut to 98.
      const score = Math.min(98, Math.round(40 + (60 * overlap) / Math.max(1, mine)));
      // The unique key on person, other and day makes a repeated deal keep the first row.
      db.run(sql`insert or ignore into matches (id, person, other, day, overlap, score) values (${randomUUID()}, ${me}, ${other}, ${day}, ${overlap}, ${score})`);
    }
  }

  // Here id is the person's, from people.*, so the match's own id travels as match. It also breaks
  // ties in score, which keeps the order steady between reads.
  const today = (me: string, day: number) =>
    db.all<Match & Person & { match: string; incoming: number }>(sql`
      select people.*, matches.id as match, status, overlap, score,
        exists (select 1 from friendships where asker = other and asked = ${me}) as incoming
      from matches join people on people.id = other where person = ${me} and day = ${day} and ${reachable(me, sql`other`)} order by score desc, match`);

  app.get(suggestionsPath.pattern, (c) => {
    const [me, day] = [asker(c), indiaDay()];
    // Deals only while the list is empty, so a day's matches stay put once there. Somebody without
    // any is tried again on each read and can still get matches later that day.
    if (!today(me, day).length) db.together(() => dealOut(me, day));
    const rows = today(me, day);
    const handled = rows.filter(({ status }) => status !== 'new').length;
    return c.json({
      suggestions: rows.map((row) => {
        // With four dealt with, only those who became friends have a name; the fifth reveals all
        // of them at once.
        const revealed = handled >= REVEAL_AT || row.status === 'friends';
        // TIERS runs from high to low, so the first threshold reached wins: 72 misses 85 and takes
        // 70. The entry at 0 makes sure that one is found.
        return {
          id: row.match,
          status: row.status,
          revealed,
          username: revealed ? row.username : null,
          avatar_url: revealed ? absolute(c, row.avatar_url) : null,
          label: TIERS.find(([from]) => row.score >= from)![1],
          incoming: row.incoming === 1,
          top_reason: `You both laughed at ${row.overlap} of the same posts`,
          overlap_count: row.overlap,
          score: row.score,
        };
      }),
      resets_at: indiaMidnight(day + 1),
      total: rows.length,
      handled,
      reveal_at: REVEAL_AT,
      consent: 'on',
      visible: switchesOf(db, me, 'roastMatch').visible,
      roasts: null,
    });
  });

  // Asks for the owner as well as the id, so somebody else's match is refused just like one that
  // doesn't exist.
  function findMatch(c: Context<Env>): Match {
    const match = db.get<Match>(sql`select * from matches where id = ${c.req.param('matchId')} and person = ${asker(c)}`);
    if (!match) throw notFound('That match');
    return match;
  }
  // Checks no owner itself: the match must come from findMatch.
  const settle = (match: Match, status: string) => db.run(sql`update matches set status = ${status} where id = ${match.id}`);

  app.post(suggestionHiPath.pattern, (c) => {
    const [me, match] = [asker(c), findMatch(c)];
    // Accepts a request that the other person has already sent, and keeps the time of an earlier
    // acceptance. If no such request exists, nothing is updated and a new one is sent instead.
    const saidYes = db.run(sql`update friendships set accepted_at = coalesce(accepted_at, ${now()}) where asker = ${match.other} and asked = ${me}`);
    if (!saidYes) askOpenly(db, me, match.other, now());
    // Only the first step away from 'new' notifies, so saying hi twice doesn't tell them twice.
    if (match.status === 'new') notify(match.other, me, saidYes ? accepted : requested);
    settle(match, saidYes ? 'friends' : 'hi');
    return c.json({ status: saidYes ? 'accepted' : 'pending' });
  });

  app.post(suggestionSnoozePath.pattern, (c) => {
    // Leaving 'new' is enough to count towards the reveal.
    settle(findMatch(c), 'snoozed');
    return c.json({});
  });

  app.post(suggestionBlockPath.pattern, (c) => {
    const match = findMatch(c);
    db.run(sql`insert or ignore into blocks values (${asker(c)}, ${match.other}, ${now()})`);
    // The block and the status are separate: the first is about the person, the second marks the
    // match as dealt with.
    settle(match, 'blocked');
    return c.json({});
  });

  app.post(suggestionReportPath.pattern, async (c) => {
    const match = findMatch(c);
    report(db, now(), asker(c), 'person', match.other, (await readInput(c)).text('reason', { min: 1, max: 200 }));
    // Comes after the reason has been read, so a refused reason leaves the match as it was.
    settle(match, 'reported');
    return c.json({});
  });
}
