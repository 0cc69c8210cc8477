/*
 * Lists the college pages of Buzz and takes requests for colleges that have none. A request is
 * validated, compared with the known pages and the person's own pending requests, held against the
 * limits and then stored as pending. Nothing here runs on a timer: middleware on the college
 * routes settles the requests that are old enough before the route itself answers. Settling either
 * opens a page or links the request to one that exists.
 */
import { randomUUID } from 'node:crypto';
import { buzzCollegesPath } from '@/buzz/buzzRoutes';
import { findCollegeMatches, type MatchedCollege } from '@/buzz/colleges/collegeMatches';
import {
  COLLEGE_REQUEST_DAILY,
  COLLEGE_REQUEST_MAX_PENDING,
  type CollegeRequest,
  collegeSlugCandidates,
  validateCollegeRequest,
} from '@/buzz/colleges/requestRules';
import { collegeCheckPath, collegeRequestsPath, ownCollegeRequestsPath } from '@/buzz/colleges/collegeRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { offsetOf } from '../../paging';
import { badInput, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { checkedBefore, isSlugFree, openPage } from './buzzModerators';
import { isLive } from './buzzLives';
import { ago, answersTo, findPages, photoOf } from './buzzPages';
import { tribeTotal } from './tribes';

const COLLEGES_A_PAGE = 30;

/** A request keeps the page that came of it. */
const TABLES = `
  create table college_requests (
    id text primary key, person text not null references people on delete cascade, name text not null, short_code text, city text not null,
    state text not null, kind text not null, website text, note text, status text not null default 'pending', reject_reason text,
    entity_slug text, created_at text not null
  ) strict;
`;

type RequestRow = Pick<CollegeRequest, 'name' | 'short_code' | 'city' | 'state'> & { id: string; created_at: string };

/** The colleges with pages on Buzz, and asking for those that have none. */
export function colleges({ app, db, now }: Services): void {
  db.tables(TABLES);

  // Read from the database on each call and not kept. approve depends on that, as it must see
  // pages opened a moment ago.
  const known = () =>
    db
      .all<Omit<MatchedCollege, 'aliases'> & { aliases: string }>(sql`select id, slug, name, aliases, code as short_code, city from buzz_pages where type = 'college'`)
      .map((row): MatchedCollege => ({ ...row, aliases: JSON.parse(row.aliases) as string[] }));

  /** Opens the college's page, unless somebody else's request has done so by now. */
  function approve({ id, name, short_code, city, state }: RequestRow): void {
    const { exact } = findCollegeMatches({ name, short_code, city }, known());
    // An exact match lends its slug. Otherwise the first free candidate wins, so the order that
    // collegeSlugCandidates gives matters.
    const slug = exact?.slug ?? collegeSlugCandidates(name, city).find((candidate) => isSlugFree(db, candidate));
    if (!exact && slug) {
      openPage(db, {
        id: randomUUID(),
        slug,
        name,
        type: 'college',
        emoji: '🎓',
        description: `${city}, ${state}`,
        city,
        code: short_code,
        topics: ['college', 'exams'],
        maker: null,
        created_at: now(),
      });
    }
    db.run(sql`update college_requests set status = ${exact ? 'merged' : 'approved'}, entity_slug = ${slug} where id = ${id}`);
  }

  // Hono runs handlers in the order of their registration, so this has to stand above the routes.
  // Below them, they would answer before the waiting requests are settled.
  app.use(`${buzzCollegesPath.pattern}/*`, async (_, next) => {
    const waiting = db.all<RequestRow>(sql`select * from college_requests where status = 'pending' and created_at < ${checkedBefore()} order by created_at`);
    // One at a time and oldest first. When two people asked for the same college, the first
    // request opens the page, and the second finds it as an exact match and ends as merged.
    for (const request of waiting) db.together(() => approve(request));
    await next();
  });

  app.get(buzzCollegesPath.pattern, (c) => {
    const { q = '', city = '', offset: asked } = c.req.query();
    const offset = offsetOf(asked);
    // Without a city the filter lets every college through. With one, nocase makes "pune" find
    // "Pune".
    const all = findPages(db, asker(c), sql`type = 'college' and (${city} = '' or city = ${city} collate nocase)`);
    const found = all.filter((page) => answersTo(page, q));
    // Cut before the records are built, because photo, live state and tribe total are looked up
    // for each college shown.
    const shown = found.slice(offset, offset + COLLEGES_A_PAGE);
    // With 70 found, offset 30 gives next 60, and offset 60 shows the last 10 and gives 70, which
    // is not below 70 and becomes null.
    const next = offset + shown.length;
    return c.json({
      items: shown.map(({ id, slug, name, code, city: place }) => ({
        slug,
        name,
        short_code: code,
        city: place,
        dp_url: absolute(c, photoOf(db, id)),
        is_live: isLive(db, id),
        tribe_total: tribeTotal(db, id),
      })),
      next: next < found.length ? next : null,
    });
  });

  app.get(collegeCheckPath.pattern, (c) => {
    const { name = '', city, short_code } = c.req.query();
    // The same matching as for a real request, but nothing is validated or stored.
    return c.json(findCollegeMatches({ name, city, short_code }, known()));
  });

  app.post(collegeRequestsPath.pattern, async (c) => {
    const me = asker(c);
    const input = await readInput(c);
    const checked = validateCollegeRequest(input.all);
    if (!checked.ok) throw badInput(checked.error);
    const { name, short_code, city, state, kind, website, note } = checked.value;

    const own = db.all<RequestRow & { status: string }>(sql`select * from college_requests where person = ${me} order by created_at desc`);
    const waiting = own.filter(({ status }) => status === 'pending');
    const matches = findCollegeMatches(checked.value, known());
    if (matches.exact) throw new Refusal(409, 'exists', `${matches.exact.name} is on Buzz already.`);
    // A similar name can be overruled by confirm, which must be the boolean true. An exact match
    // cannot, as it was refused above.
    if (matches.similar.length > 0 && input.raw('confirm') !== true) throw new Refusal(409, 'similar', 'Have a look first: is yours one of these?');
    // Pending requests are matched as if they were colleges. They have no page yet, so the id
    // fills the slug. This comes before the limits, so a repeat hears "asked" and not
    // "rate_limited".
    if (findCollegeMatches(checked.value, waiting.map((request) => ({ ...request, slug: request.id }))).exact) {
      throw new Refusal(409, 'asked', 'You have asked for this college already. We are on it.');
    }
    if (waiting.length >= COLLEGE_REQUEST_MAX_PENDING) {
      throw new Refusal(429, 'rate_limited', `${COLLEGE_REQUEST_MAX_PENDING} of your requests are still being checked. Try again after that.`);
    }
    // Counts requests of any status, so one that was approved or merged still uses up part of the
    // day's allowance.
    if (own.filter(({ created_at }) => created_at > ago(1)).length >= COLLEGE_REQUEST_DAILY) {
      throw new Refusal(429, 'rate_limited', `That was request number ${COLLEGE_REQUEST_DAILY} today. Try again tomorrow.`);
    }
    // The status is left to the column's default, pending, which is what the middleware looks for.
    db.run(sql`insert into college_requests (id, person, name, short_code, city, state, kind, website, note, created_at)
      values (${randomUUID()}, ${me}, ${name}, ${short_code}, ${city}, ${state}, ${kind}, ${website}, ${note}, ${now()})`);
    return c.json({});
  });

  app.get(ownCollegeRequestsPath.pattern, (c) => {
    // The left join keeps requests that have no page yet; their entity_name is null.
    const items = db.all(sql`select college_requests.id, college_requests.name, college_requests.city, state, status, reject_reason, entity_slug,
      buzz_pages.name as entity_name from college_requests left join buzz_pages on slug = entity_slug
      where person = ${asker(c)} order by college_requests.created_at desc`);
    return c.json({ items });
  });
}
