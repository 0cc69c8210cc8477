import { eventsPath } from '@/core/rest/routes';
import { sql } from '../database';
import { absolute } from '../media/media';
import { asker, type Services } from '../services';
import { type Person, reachable } from './people/people';

const TABLES = `
  create table events (
    id text primary key, host text not null references people on delete cascade, title text not null, description text not null,
    category text not null, city text not null, venue text not null, cover text, starts_at text not null, capacity integer not null
  ) strict;
  create table guests (
    event text not null references events on delete cascade, person text not null references people on delete cascade, primary key (event, person)
  ) strict;
`;

interface EventRow {
  id: string;
  title: string;
  description: string;
  category: string;
  city: string;
  venue: string;
  cover: string | null;
  starts_at: string;
  capacity: number;
  booked: number;
}

/** Meet-ups to come, the next one first. */
export function events({ app, db, now }: Services): void {
  db.tables(TABLES);

  app.get(eventsPath.pattern, (c) => {
    const me = asker(c);
    const rows = db.all<EventRow & Person>(sql`select people.*, events.*, (select count(*) from guests where event = events.id) as booked
      from events join people on people.id = host where starts_at > ${now()} and ${reachable(me, sql`host`)} order by starts_at`);
    return c.json({
      events: rows.map((row) => ({
        id: row.id,
        title: row.title,
        description: row.description,
        category: row.category,
        city: row.city,
        venue_name: row.venue,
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
