import { randomUUID } from 'node:crypto';
import type { BuzzEventMode } from '@/buzz/live/pageEvents';
import { eventsPath } from '@/core/rest/routes';
import { cancelPlanPath, minePath, planCoverPath } from '@/events/planRoutes';
import { CATEGORIES } from '@/events/planTables';
import { findBannedTerms } from '@/core/bannedTerms';
import { type Database, sql } from '../../database';
import { type Input, readInput } from '../../input';
import { badInput, notYours } from '../../refusal';
import { asker, type Services } from '../../services';
import { eventById, findEvents, toEvent } from './eventRecords';

const CROWD = 10_000;
const OLDEST = 100;

function timeOf(input: Input, name: string): string {
  const time = Date.parse(input.text(name, { max: 40 }));
  if (Number.isNaN(time)) throw badInput(`"${name}" is no time.`);
  return new Date(time).toISOString();
}

function linkOf(input: Input): string | null {
  const link = input.text('link', { max: 500 });
  if (link && !/^https:\/\/\S{3,}$/.test(link)) throw badInput('Links start with https://');
  return link || null;
}

/** Keeps a plan as its form sends it. `page`: the Buzz page it is on; those need no review. */
export function addEvent(db: Database, host: string, input: Input, { page, mode }: { page: string | null; mode: BuzzEventMode }): void {
  const [starts, ends] = [timeOf(input, 'startsAt'), input.raw('endsAt') ? timeOf(input, 'endsAt') : null];
  if (Date.parse(starts) < Date.now() || (ends && ends <= starts)) throw badInput('Pick a time to come, and an end after it.');
  const [title, description] = [input.text('title', { min: 3, max: 80 }), input.text('description')];
  if (findBannedTerms(`${title} ${description}`).length > 0) throw badInput('That breaks our community rules. Put it another way.');
  const [id, capacity] = [randomUUID(), input.has('capacity') ? input.number('capacity', { min: 0, max: CROWD, whole: true }) : 0];
  const category = input.has('category') ? input.oneOf('category', CATEGORIES.map((each) => each.id)) : 'meetup';
  const cover = input.raw('coverImageId') ? db.get<{ path: string }>(sql`select path from plan_covers where id = ${input.id('coverImageId')} and person = ${host}`)?.path : null;
  const tags = JSON.stringify(input.has('tags') ? input.texts('tags', { max: 6, each: 20 }) : []);
  db.run(sql`insert into events (id, host, title, description, category, city, venue, address, link, cover, starts_at, ends_at, capacity, age_min, tags, mode, status, page, created_at)
    values (${id}, ${host}, ${title}, ${description}, ${category}, ${input.text('city', { max: 60 })}, ${input.text('venueName', { max: 120 })},
      ${input.text('address', { max: 200 })}, ${linkOf(input)}, ${cover ?? null}, ${starts}, ${ends}, ${capacity},
      ${input.has('ageMin') ? input.number('ageMin', { min: 0, max: OLDEST, whole: true }) : 0}, ${tags}, ${mode},
      ${page ? 'approved' : 'pending'}, ${page}, ${new Date().toISOString()})`);
}

/** People host plans of their own. */
export function hosting({ app, db, media }: Services): void {
  db.tables('create table plan_covers (id text primary key, person text not null references people on delete cascade, path text not null) strict;');

  app.post(eventsPath.pattern, async (c) => {
    const input = await readInput(c);
    addEvent(db, asker(c), input, { page: null, mode: input.raw('isOnline') === true ? 'online' : 'offline' });
    return c.json({ message: 'We check it in a minute or two, then it is live for everyone nearby.' }, 201);
  });

  app.post(planCoverPath.pattern, async (c) => {
    const path = await media.upload(await readInput(c), asker(c), 'cover', 'picture');
    const id = randomUUID();
    db.run(sql`insert into plan_covers values (${id}, ${asker(c)}, ${path})`);
    return c.json({ id }, 201);
  });

  app.get(minePath.pattern, (c) => {
    const me = asker(c);
    const lists = [sql`host = ${me}`, sql`events.id in (select event from guests where person = ${me}) and host <> ${me}`];
    const [hosted, going] = lists.map((where) => findEvents(db, me, where).map((row) => toEvent(c, db, row)));
    return c.json({ hosting: hosted, going });
  });

  app.post(cancelPlanPath.pattern, async (c) => {
    const { id, host } = eventById(db, asker(c), c.req.param('planId')!);
    if (host !== asker(c)) throw notYours();
    const reason = (await readInput(c)).text('reason', { max: 200 });
    db.run(sql`update events set status = 'cancelled', reason = ${reason}, featured = 0 where id = ${id}`);
    return c.json({});
  });
}
