/*
 * Records which department and batch a person names on a college or school alumni page. The put
 * route checks the page, the department and the year in that order before it writes; the delete
 * route removes the asker's row. The exported readers use the same table, so tribes must have run
 * before they are called, as it creates that table.
 */
import { tribePath } from '@/buzz/adda/addaRoutes';
import { batchYears, TRIBE_DEPARTMENTS } from '@/buzz/adda/tribes';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { pageBySlug, type PageRow } from './buzzPages';

const TABLES = `
  create table tribes (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    department text not null, batch_year integer, primary key (page, person)
  ) strict;
`;

export const isCampus = ({ type }: Pick<PageRow, 'type'>): boolean => type === 'college' || type === 'school_alumni';

export const tribeTotal = (db: Database, page: string): number =>
  db.get<{ n: number }>(sql`select count(*) as n from tribes where page = ${page}`)!.n;

export const tribeOf = (db: Database, page: string, person: string) =>
  db.get<{ department: string; batch_year: number | null }>(sql`select department, batch_year from tribes where page = ${page} and person = ${person}`) ?? null;

/** What the people of a college study, and until when. */
export function tribes({ app, db }: Services): void {
  db.tables(TABLES);

  app.put(tribePath.pattern, async (c) => {
    const page = pageBySlug(db, asker(c), c.req.param('slug')!);
    if (!isCampus(page)) throw badInput('Only colleges have tribes.');
    const input = await readInput(c);
    const department = input.oneOf('department', TRIBE_DEPARTMENTS);
    const asked = input.raw('batch_year') ?? null;
    // A missing year is null on both sides and passes. A year that is not offered finds nothing,
    // so null is compared with, say, 1950 and the request is refused.
    const year = batchYears().find((offered) => offered === asked) ?? null;
    if (year !== asked) throw badInput('Pick a batch from the list.');
    // The primary key is page and person, so a second choice replaces the first and tribeTotal
    // counts people, not choices.
    db.run(sql`insert or replace into tribes values (${page.id}, ${asker(c)}, ${department}, ${year})`);
    return c.json({});
  });

  app.delete(tribePath.pattern, (c) => {
    const { id } = pageBySlug(db, asker(c), c.req.param('slug')!);
    // Leaving without having joined deletes nothing and still succeeds.
    db.run(sql`delete from tribes where page = ${id} and person = ${asker(c)}`);
    return c.json({});
  });
}
