/*
 * Runs the polls of a page: people ask them, vote once each and read the counts. No timer is at
 * work; reading a page's list first lets dropOf add the evening question and then lets settle
 * reward predictions that are due, so the rows read afterwards show both. Polls and votes live in
 * two tables, and `settled_at` is the mark on which the reward and the showing of the right answer
 * depend. Closing times are compared as text, which works as long as they are ISO strings in UTC
 * of one shape.
 */
import { randomUUID } from 'node:crypto';
import { addaPollsPath, addaPollVotePath } from '@/buzz/adda/addaRoutes';
import { validatePoll } from '@/buzz/adda/newPoll';
import { indiaClock } from '@/core/indiaClock';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { EVENING_DROPS } from '../../town/addaWords';
import { indiaDay, indiaMidnight } from '../../indiaDays';
import { pageBySlug } from './buzzPages';
import { earnKarma } from './karma';
import { isCampus, tribeOf } from './tribes';

/** `outcome` is what a prediction will turn out to be: nobody hears of it before the poll has closed. */
const TABLES = `
  create table adda_polls (
    id text primary key, page text not null references buzz_pages on delete cascade, maker text references people on delete cascade,
    question text not null, kind text not null, options text not null, closes_at text not null, created_at text not null,
    outcome integer, settled_at text, template text, unique (page, template)
  ) strict;
  create table adda_poll_votes (
    poll text not null references adda_polls on delete cascade, person text not null references people on delete cascade,
    choice integer not null, primary key (poll, person)
  ) strict;
`;

const LISTED = 30;
const OPENS = 19;
const XP = 10;

interface PollRow {
  id: string;
  page: string;
  maker: string | null;
  question: string;
  kind: string;
  /**
   * A JSON array of strings; `outcome` and the choices of voters are positions in it, counted from
   * 0.
   */
  options: string;
  closes_at: string;
  outcome: number | null;
  settled_at: string | null;
  /**
   * Holds `evening:` and the day number for an evening question, and null for what people ask.
   * SQLite lets nulls repeat in a unique key, so a page can hold many polls by people but one
   * evening question a day.
   */
  template: string | null;
}

/** At seven every page gets a question for the evening. */
function dropOf(db: Database, page: string): void {
  if (indiaClock().getUTCHours() < OPENS) return;
  const day = indiaDay();
  // The first six hex digits of the page id shift the turn, so that pages can differ on the same
  // evening. With 7 questions, day 20000 and an id that starts with 00000a, 20010 % 7 picks index
  // 4. An id that starts with no hex digit would give NaN and fail at the next step.
  const turn = day + parseInt(page.slice(0, 6), 16);
  const [question, ...options] = EVENING_DROPS[turn % EVENING_DROPS.length]!;
  db.run(sql`insert or ignore into adda_polls (id, page, question, kind, options, closes_at, created_at, template)
    values (${randomUUID()}, ${page}, ${question}, 'opinion', ${JSON.stringify(options)}, ${indiaMidnight(day + 1)}, ${new Date().toISOString()}, ${`evening:${day}`})`);
}

/** Predictions whose time has come: who was right earns XP and karma. */
function settle(db: Database): void {
  const now = new Date().toISOString();
  // Due polls are taken from the whole town, whichever page was asked for. One without an outcome
  // is passed over and simply closes.
  const due = db.all<PollRow>(sql`select * from adda_polls where outcome is not null and settled_at is null and closes_at <= ${now}`);
  for (const { id, page, outcome, closes_at } of due) {
    db.together(() => {
      // This mark takes the poll out of the query above, so the next reading does not reward the
      // same people again.
      db.run(sql`update adda_polls set settled_at = ${closes_at} where id = ${id}`);
      db.run(sql`update people set xp = xp + ${XP} where id in (select person from adda_poll_votes where poll = ${id} and choice = ${outcome})`);
      const right = db.all<{ person: string }>(sql`select person from adda_poll_votes where poll = ${id} and choice = ${outcome}`);
      for (const { person } of right) earnKarma(db, page, person, 'prediction', id);
    });
  }
}

/** What the crowd of a page is asked. */
export function addaPolls({ app, db, now }: Services): void {
  db.tables(TABLES);

  app.get(addaPollsPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    dropOf(db, id);
    settle(db);
    const rows = db.all<PollRow>(sql`select * from adda_polls where page = ${id}
      order by closes_at > ${now()} desc, template is not null desc, created_at desc limit ${LISTED}`);
    const items = rows.map((row) => {
      const options = JSON.parse(row.options) as string[];
      // Options without votes have no row here and fall back to 0 below: 4 votes for the first and
      // 1 for the third of three options give [4, 0, 1]. `mine` is 1 in the row that holds the
      // asker's own choice.
      const votes = db.all<{ choice: number; n: number; mine: number }>(sql`select choice, count(*) as n, sum(person = ${me}) as mine
        from adda_poll_votes where poll = ${row.id} group by choice`);
      return {
        id: row.id,
        entity_id: row.page,
        question: row.question,
        kind: row.kind,
        options,
        closes_at: row.closes_at,
        settled_at: row.settled_at,
        correct_index: row.settled_at ? row.outcome : null,
        created_by: row.maker,
        template_id: row.template,
        counts: options.map((_, choice) => votes.find((vote) => vote.choice === choice)?.n ?? 0),
        my_vote: votes.find(({ mine }) => mine)?.choice ?? null,
      };
    });
    return c.json({ items });
  });

  app.post(addaPollsPath.pattern, async (c) => {
    const me = asker(c);
    const page = pageBySlug(db, me, c.req.param('slug')!);
    if (isCampus(page) && !tribeOf(db, page.id, me)) throw new Refusal(403, 'no_tribe', 'Join a tribe to start a poll.');
    const { all } = await readInput(c);
    // The longest poll stays one on a phone whose clock is half a minute ahead.
    const minutes = Math.floor((Date.parse(String(all.closes_at)) - Date.now()) / 60_000 + 0.1);
    // The minutes are spread last and so replace a duration sent by the phone. The 0.1 added above
    // makes up for some six seconds on the way: 59.95 minutes left count as 60, not 59.
    const checked = validatePoll({ ...all, duration_minutes: minutes });
    if (!checked.ok) throw badInput(checked.error);
    const { question, options, kind, closes_at } = checked.poll;
    const id = randomUUID();
    db.run(sql`insert into adda_polls (id, page, maker, question, kind, options, closes_at, created_at)
      values (${id}, ${page.id}, ${me}, ${question}, ${kind}, ${JSON.stringify(options)}, ${closes_at}, ${now()})`);
    return c.json({ id }, 201);
  });

  app.post(addaPollVotePath.pattern, async (c) => {
    const me = asker(c);
    const poll = db.get<PollRow>(sql`select * from adda_polls where id = ${c.req.param('pollId')}`);
    if (!poll) throw notFound('That poll');
    if (poll.settled_at || poll.closes_at <= new Date().toISOString()) throw new Refusal(409, 'closed', 'That poll has closed.');
    const choice = (await readInput(c)).number('option', { min: 0, max: (JSON.parse(poll.options) as string[]).length - 1, whole: true });
    // The primary key keeps one vote per person and poll. A second is ignored and refused before
    // it can earn karma.
    const counted = db.run(sql`insert or ignore into adda_poll_votes values (${poll.id}, ${me}, ${choice})`);
    if (!counted) throw new Refusal(409, 'voted', 'You have voted already.');
    earnKarma(db, poll.page, me, 'poll', poll.id);
    return c.json({});
  });
}
