import { isEventLive, showInPlansList } from '@/buzz/live/pageEvents';
import { eventsPath } from '@/core/rest/routes';
import { DAY_MS } from '@/core/time';
import { planPath } from '@/events/planRoutes';
import { sql } from '../../database';
import { asker, type Services } from '../../services';
import { checkedBefore } from '../buzz/buzzModerators';
import { indiaDay, indiaMidnight } from '../../indiaDays';
import { bookings } from './bookings';
import { EVENT_TABLES, eventById, findEvents, toEvent } from './eventRecords';
import { hosting } from './hosting';

/** The days that a filter means, by the calendar in India; `to` is the first one after them. */
function daysOf(when: string): { from: number; to: number } | null {
  const today = indiaDay();
  // Day 0 was a Thursday.
  const weekday = (today + 3) % 7;
  if (when === 'today') return { from: today, to: today + 1 };
  if (when === 'week') return { from: today, to: today + 7 };
  return when === 'weekend' ? { from: today + Math.max(0, 5 - weekday), to: today + 7 - weekday } : null;
}

/** Meet-ups to come, the next one first; what a Buzz page does online joins them while it is on. A search looks at their Buzz page too. */
export function events(services: Services): void {
  const { app, db } = services;
  db.tables(EVENT_TABLES);

  // The town's reviewers say yes to all that the rules let through, after a minute.
  app.use('/v1/events/*', async (_, next) => {
    db.run(sql`update events set status = 'approved' where status = 'pending' and created_at < ${checkedBefore()}`);
    await next();
  });

  app.get(eventsPath.pattern, (c) => {
    const { q = '', city = '', category = '', when = '', free } = c.req.query();
    const since = new Date(Date.now() - DAY_MS).toISOString();
    const days = daysOf(when);
    const rows = findEvents(
      db,
      asker(c),
      sql`coalesce(ends_at, starts_at) > ${since} and status = 'approved' and (${city} = '' or events.city = ${city} collate nocase or mode = 'online')
        and (${category} = '' or category = ${category}) and (${free ? 1 : 0} = 0 or price = 0)
        and (${days ? 0 : 1} or (starts_at >= ${indiaMidnight(days?.from ?? 0)} and starts_at < ${indiaMidnight(days?.to ?? 0)}))
        and holds(title || ' ' || description || ' ' || venue || ' ' || tags || ' ' || coalesce((select name from buzz_pages where id = page), ''), ${q})`,
    ).filter((row) => (!row.page || showInPlansList(row)) && (Date.parse(row.starts_at) > Date.now() || isEventLive(row)));
    return c.json({ events: rows.map((row) => toEvent(c, db, row)), cities: [...new Set(rows.map((row) => row.city))] });
  });

  hosting(services);
  bookings(services);
  app.get(planPath.pattern, (c) => c.json({ event: toEvent(c, db, eventById(db, asker(c), c.req.param('planId')!)) }));
}
