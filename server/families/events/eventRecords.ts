import type { Context } from 'hono';
import { isEventLive } from '@/buzz/live/pageEvents';
import { DEFAULT_LENGTH_MS } from '@/events/planDates';
import { type Database, type Sql, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound } from '../../refusal';
import { asker, type Env } from '../../services';
import { type Person, reachable } from '../people/people';

/** `page` is the Buzz page that an event belongs to, `price` is in rupees. */
export const EVENT_TABLES = `
  create table events (
    id text primary key, host text not null references people on delete cascade, title text not null, description text not null,
    category text not null, city text not null, venue text not null, address text not null default '', link text, cover text,
    starts_at text not null, ends_at text, capacity integer not null, price integer not null default 0, age_min integer not null default 0,
    tags text not null default '[]', mode text not null default 'offline', status text not null default 'approved', reason text,
    featured integer not null default 0, page text references buzz_pages on delete cascade, created_at text not null default ''
  ) strict;
  create table guests (
    event text not null references events on delete cascade, person text not null references people on delete cascade,
    ticket text not null default (lower(hex(randomblob(16)))), checked_in integer not null default 0, primary key (event, person)
  ) strict;
`;

export interface EventRow {
  id: string;
  host: string;
  title: string;
  description: string;
  category: string;
  city: string;
  venue: string;
  address: string;
  link: string | null;
  cover: string | null;
  starts_at: string;
  ends_at: string | null;
  capacity: number;
  price: number;
  age_min: number;
  tags: string;
  mode: string;
  status: string;
  reason: string | null;
  featured: number;
  page: string | null;
  booked: number;
  /** The live of its page that it is part of. */
  live_session_id: string | null;
}

type Listed = EventRow & Person;

const SHOWN_GUESTS = 8;

/** Those that this person may know of, with their host. */
export const findEvents = (db: Database, me: string, where: Sql): Listed[] =>
  db.all<Listed>(sql`select people.*, events.*, null as live_session_id, (select count(*) from guests where event = events.id) as booked
    from events join people on people.id = host where ${where} and ${reachable(me, sql`host`)} order by starts_at`);

export function eventById(db: Database, me: string, id: string): Listed {
  const [event] = findEvents(db, me, sql`events.id = ${id} and (status in ('approved', 'cancelled') or host = ${me})`);
  if (!event) throw notFound('That plan');
  return event;
}

export const endOfEvent = ({ starts_at, ends_at }: Pick<EventRow, 'starts_at' | 'ends_at'>): number =>
  ends_at ? Date.parse(ends_at) : Date.parse(starts_at) + DEFAULT_LENGTH_MS;

export function toEvent(c: Context<Env>, db: Database, row: Listed) {
  const me = asker(c);
  const people = (friends: Sql) =>
    db
      .all<Pick<Person, 'username' | 'avatar_url'>>(sql`select username, avatar_url from guests join people on people.id = person
        where event = ${row.id} and person <> ${me} and ${reachable(me, sql`person`)} and ${friends} limit ${SHOWN_GUESTS}`)
      .map(({ username, avatar_url }) => ({ username, avatar_url: absolute(c, avatar_url) }));
  const mine = db.get<{ ticket: string; checked_in: number }>(sql`select ticket, checked_in from guests where event = ${row.id} and person = ${me}`);
  const hosts = row.host === me;
  return {
    id: row.id,
    title: row.title,
    description: row.description,
    category: row.category,
    city: row.city,
    venue_name: row.venue,
    address: row.address,
    is_online: row.mode === 'online',
    // Only for those who come; what a Buzz page does online is open to all while it runs.
    link: hosts || mine || (row.page && isEventLive(row)) ? row.link : null,
    starts_at: row.starts_at,
    ends_at: row.ends_at,
    date: row.starts_at,
    capacity: row.capacity,
    booked: row.booked,
    price: row.price,
    age_min: row.age_min,
    tags: JSON.parse(row.tags) as string[],
    featured: row.featured === 1,
    status: row.status,
    reject_reason: row.reason,
    cover_url: absolute(c, row.cover),
    host_username: row.username,
    host_avatar_url: absolute(c, row.avatar_url),
    host_verified: row.verified === 1,
    my_ticket: mine?.ticket ?? null,
    my_checked_in: mine?.checked_in === 1,
    friends_going: people(sql`person in (select friend from friends where friends.person = ${me})`),
    attendees_preview: people(sql`true`),
    is_host: hosts,
    can_checkin: hosts,
    checked_in: hosts ? db.get<{ n: number }>(sql`select count(*) as n from guests where event = ${row.id} and checked_in`)!.n : null,
    tickets_on_sale: row.price > 0,
    buzz: row.page && db.get(sql`select slug, name, code as short_code from buzz_pages where id = ${row.page}`),
  };
}
