/*
 * Keeps the events that people host and lists those worth showing. `addEvent` checks a form and
 * stores it under a Buzz page, while the listing route joins each event with its host and counts
 * its guests. The query narrows by time, city, search and who can be reached, and a filter in code
 * then settles what is still ahead or live. Times are kept as ISO strings in UTC, so the database
 * can compare and sort them as text.
 */
import { randomUUID } from 'node:crypto';
import { type BuzzEventMode, isEventLive, showInPlansList } from '@/buzz/live/pageEvents';
import { eventsPath } from '@/core/rest/routes';
import { DAY_MS } from '@/core/time';
import { type Database, sql } from '../database';
import type { Input } from '../input';
import { absolute } from '../media/media';
import { badInput } from '../refusal';
import { asker, type Services } from '../services';
import { type Person, reachable } from './people/people';

/** `page` is the Buzz page that an event belongs to. */
const TABLES = `
  create table events (
    id text primary key, host text not null references people on delete cascade, title text not null, description text not null,
    category text not null, city text not null, venue text not null, cover text, starts_at text not null, capacity integer not null,
    ends_at text, mode text not null default 'offline', status text not null default 'approved',
    page text references buzz_pages on delete cascade
  ) strict;
  create table guests (
    event text not null references events on delete cascade, person text not null references people on delete cascade, primary key (event, person)
  ) strict;
`;

const CROWD = 10_000;

/**
 * A row of `events` with two values that the table doesn't hold: `booked` is counted from
 * `guests`, and `live_session_id` is supplied by the query, which is null in the listing below.
 */
export interface EventRow {
  id: string;
  host: string;
  title: string;
  description: string;
  category: string;
  city: string;
  venue: string;
  cover: string | null;
  starts_at: string;
  ends_at: string | null;
  capacity: number;
  mode: string;
  status: string;
  booked: number;
  /** The live of its page that it is part of. */
  live_session_id: string | null;
}

/**
 * Brings whatever `Date.parse` accepts into one form: 05:30 at an offset of +05:30 is stored as
 * 00:00 with a Z. The checks and queries that compare times as text rely on this.
 */
function timeOf(input: Input, name: string): string {
  const time = Date.parse(input.text(name, { max: 40 }));
  // Has to come first, because `toISOString` throws a RangeError on an invalid date.
  if (Number.isNaN(time)) throw badInput(`"${name}" is no time.`);
  return new Date(time).toISOString();
}

/** Keeps a plan as its form sends it. */
export function addEvent(db: Database, host: string, input: Input, { page, mode }: { page: string; mode: BuzzEventMode }): void {
  const [starts, ends] = [timeOf(input, 'startsAt'), input.raw('endsAt') ? timeOf(input, 'endsAt') : null];
  // The end is compared as text, which works because both went through `timeOf`. An end equal to
  // the start is refused too.
  if (Date.parse(starts) < Date.now() || (ends && ends <= starts)) throw badInput('Pick a time to come, and an end after it.');
  const capacity = input.has('capacity') ? input.number('capacity', { min: 0, max: CROWD, whole: true }) : 0;
  // Cover and status are not named here, so a new event has no cover and takes the column's
  // default of approved.
  db.run(sql`insert into events (id, host, title, description, category, city, venue, starts_at, ends_at, capacity, mode, page)
    values (${randomUUID()}, ${host}, ${input.text('title', { min: 3, max: 80 })}, ${input.text('description')}, ${input.text('category', { max: 40 }) || 'meetup'},
      ${input.text('city', { max: 60 })}, ${input.text('venueName', { max: 120 })}, ${starts}, ${ends}, ${capacity}, ${mode}, ${page})`);
}

/** Meet-ups to come, the next one first; what is online joins them while it is on. A search looks at their Buzz page too. */
export function events({ app, db }: Services): void {
  db.tables(TABLES);

  app.get(eventsPath.pattern, (c) => {
    const me = asker(c);
    const { q = '', city = '' } = c.req.query();
    // Reaches back a day so that events already under way are fetched as well. One that began two
    // hours ago passes the query, and then stays only if `isEventLive` says so.
    const since = new Date(Date.now() - DAY_MS).toISOString();
    // Both tables have an `id`, and `events.*` comes second so that `row.id` is the event's. The
    // page name needs its `coalesce`: joining null to text gives null in SQL, and events without a
    // page would drop out of the list.
    const rows = db
      .all<EventRow & Person>(sql`select people.*, events.*, null as live_session_id, (select count(*) from guests where event = events.id) as booked
        from events join people on people.id = host where starts_at > ${since} and status = 'approved' and ${reachable(me, sql`host`)}
          and (${city} = '' or events.city = ${city} collate nocase)
          and instr(lower(title || ' ' || description || ' ' || coalesce((select name from buzz_pages where id = page), '')), lower(${q})) order by starts_at`)
      .filter((row) => showInPlansList(row) && (Date.parse(row.starts_at) > Date.now() || isEventLive(row)));
    // The cities come from the rows left after filtering, so each one has something to show. The
    // set keeps their first appearance, which puts the city of the earliest event first.
    return c.json({
      events: rows.map((row) => ({
        id: row.id,
        title: row.title,
        description: row.description,
        category: row.category,
        city: row.city,
        venue_name: row.venue,
        is_online: row.mode === 'online',
        starts_at: row.starts_at,
        date: row.starts_at,
        capacity: row.capacity,
        booked: row.booked,
        price: 0,
        cover_url: absolute(c, row.cover),
        host_username: row.username,
        host_avatar_url: absolute(c, row.avatar_url),
        host_verified: row.verified === 1,
      })),
      cities: [...new Set(rows.map(({ city }) => city))],
    });
  });
}
