/*
 * Lets people open Buzz pages, at once or after a wait as a proposal. A request passes the
 * eligibility check, the check for banned terms and the search for a page of the same name before
 * anything is stored. Proposals are not opened by a timer: a step ahead of the Buzz routes moves
 * those that have waited long enough into buzz_pages whenever a request comes in. Pages and
 * proposals are separate tables, so limits, duplicates and a person's own list have to look at
 * both.
 */
import { randomUUID } from 'node:crypto';
import { buzzEligibilityPath, buzzEntitiesPath, buzzMinePath } from '@/buzz/buzzRoutes';
import { slugifyBuzz } from '@/buzz/buzzRules';
import { checkBuzzCreateEligibility, onlyRateLimited, parseBuzzCreationRules } from '@/buzz/create/creationRules';
import { findBannedTerms } from '@/core/bannedTerms';
import { DAY_MS } from '@/core/time';
import { type Sql, sql } from '../../database';
import { readInput } from '../../input';
import { badInput, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { checkedBefore, isSlugFree, openPage } from './buzzModerators';
import { personById } from '../people/people';
import { indiaDay, indiaMidnight, weekStart } from '../../indiaDays';

/** Pages that wait for a moderator. */
const TABLES = `
  create table buzz_proposals (
    id text primary key, slug text not null unique, name text not null, type text not null, emoji text, description text not null,
    city text, maker text not null references people on delete cascade, created_at text not null
  ) strict;
`;

interface Proposal {
  id: string;
  slug: string;
  name: string;
  type: string;
  emoji: string | null;
  description: string;
  city: string | null;
  maker: string;
  created_at: string;
}

/** Names in other scripts leave nothing for an address. */
const namelessSlug = ({ type, id }: { type: string; id: string }) => `${type.replace('_', '-')}-${id.slice(0, 8)}`;

const DESCRIPTION_MAX = 280;

/** People open Buzz pages of their own; whoever has one already needs nobody's nod for the next. */
export function buzzCreation({ app, db, now }: Services): void {
  db.tables(TABLES);

  // Runs before the handlers registered after it, so a page whose wait is over already exists when
  // they look for it.
  app.use('/v1/buzz/*', async (_, next) => {
    for (const proposal of db.all<Proposal>(sql`select * from buzz_proposals where created_at < ${checkedBefore()}`)) {
      db.together(() => {
        db.run(sql`delete from buzz_proposals where id = ${proposal.id}`);
        // Somebody else may have got the address while the proposal waited. A type `a_b` with an
        // id that starts with 12ab34cd then falls back to `a-b-12ab34cd`.
        const slug = isSlugFree(db, proposal.slug) ? proposal.slug : namelessSlug(proposal);
        openPage(db, { ...proposal, slug, code: null, topics: [] });
      });
    }
    await next();
  });

  // Waiting proposals count toward the limits as well, or one could hand in any number of them. A
  // proposal is deleted when its page opens and so does not count twice.
  const made = (person: string, when: Sql) =>
    db.get<{ n: number }>(sql`select (select count(*) from buzz_pages where maker = ${person} and ${when})
      + (select count(*) from buzz_proposals where maker = ${person} and ${when}) as n`)!.n;

  function eligibilityOf(person: string) {
    const { xp, joined } = personById(db, person)!;
    const today = indiaDay();
    // Approval is asked of whoever has no open page yet; a proposal that still waits does not lift
    // it.
    const rules = parseBuzzCreationRules({ pointsPeriod: 'all', requireApproval: !db.get(sql`select 1 from buzz_pages where maker = ${person}`) });
    // Account age is a fraction of days, 1.5 after 36 hours, while the two counts start at
    // midnight in India, of today and of the first day of the week.
    return checkBuzzCreateEligibility(rules, {
      xp,
      points: xp,
      accountDays: (Date.now() - Date.parse(joined)) / DAY_MS,
      createdToday: made(person, sql`created_at >= ${indiaMidnight(today)}`),
      createdThisWeek: made(person, sql`created_at >= ${indiaMidnight(weekStart(today))}`),
    });
  }

  app.get(buzzEligibilityPath.pattern, (c) => c.json(eligibilityOf(asker(c))));

  app.post(buzzEntitiesPath.pattern, async (c) => {
    const me = asker(c);
    const verdict = eligibilityOf(me);
    if (!verdict.allowed) {
      // A person who is held back by the limits alone can try again later and gets 429; other
      // grounds give 403.
      const limited = onlyRateLimited(verdict);
      throw new Refusal(limited ? 429 : 403, limited ? 'rate_limited' : 'not_eligible', verdict.message!);
    }
    const input = await readInput(c);
    const name = input.text('name', { min: 2, max: 60 });
    const type = input.oneOf('type', verdict.allowedTypes);
    const description = input.text('description', { max: DESCRIPTION_MAX });
    // An empty answer becomes null, so the table holds one form of `not given`.
    const city = input.text('region', { max: 60 }) || null;
    const emoji = input.text('emoji', { max: 8 }) || null;
    if (findBannedTerms(`${name} ${description} ${city ?? ''}`).length > 0) throw badInput('That breaks our community rules. Put it another way.');

    const id = randomUUID();
    const slug = slugifyBuzz(name) || namelessSlug({ type, id });
    // One condition serves both tables. The name is compared without regard to case, because a
    // nameless address differs for each id and would not reveal a duplicate.
    const same = sql`slug = ${slug} or lower(name) = lower(${name})`;
    const known = db.get<Proposal>(sql`select id, slug, name, type, emoji from buzz_pages where ${same}`);
    // An existing page is an answer, not an error: the phone gets the page that is already there.
    if (known) return c.json({ status: 'exists', entity: known });
    if (db.get(sql`select 1 from buzz_proposals where ${same}`)) throw new Refusal(409, 'in_review', `${name} is being checked already. Give it a minute.`);

    const page = { id, slug, name, type, emoji, description, city, maker: me, created_at: now() };
    const status = verdict.needsApproval ? 'pending' : 'active';
    // The values below go in by position, so their order must follow the columns of
    // buzz_proposals.
    if (status === 'active') openPage(db, { ...page, code: null, topics: [] });
    else db.run(sql`insert into buzz_proposals values (${id}, ${slug}, ${name}, ${type}, ${emoji}, ${description}, ${city}, ${me}, ${page.created_at})`);
    return c.json({ status, entity: { ...page, status } });
  });

  app.get(buzzMinePath.pattern, (c) => {
    // The order applies to the union as a whole, so pages and proposals come mixed, newest first.
    const items = db.all(sql`select id, slug, name, type, emoji, created_at, 'active' as status from buzz_pages where maker = ${asker(c)}
      union all select id, slug, name, type, emoji, created_at, 'pending' from buzz_proposals where maker = ${asker(c)} order by created_at desc`);
    return c.json({ items });
  });
}
