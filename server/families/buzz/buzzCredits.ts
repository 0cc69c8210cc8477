/*
 * Shows who made what a page is about and what a creator is known for, and takes reports about
 * pages. Both lists come from buzz_credits, read in opposite directions by one helper. Extra
 * details are kept as JSON, one row per page, and laid over the basic facts.
 */
import { buzzCreditsPath, buzzReportPath } from '@/buzz/buzzRoutes';
import { REPORT_REASONS } from '@/buzz/page/credits/reportReasons';
import { type Sql, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { asker, type Services } from '../../services';
import { report } from '../people/people';
import { factsOf, pageBySlug } from './buzzPages';

/** `page` was made by `creator`, or with their help; both have pages. */
const CREDIT_TABLES = `
  create table buzz_credits (
    page text not null references buzz_pages on delete cascade, creator text not null references buzz_pages on delete cascade,
    role text not null, credit text, place integer not null, primary key (page, creator, role)
  ) strict;
  create table buzz_details (page text primary key references buzz_pages on delete cascade, details text not null) strict;
`;

interface CreditRow {
  id: string;
  slug: string;
  name: string;
  type: string;
  picture: string | null;
  role: string;
  credit: string | null;
  order: number;
}

/** Who made what a Buzz page is about, and what is wrong with the page. */
export function buzzCredits({ app, db, now }: Services): void {
  db.tables(CREDIT_TABLES);

  app.get(buzzCreditsPath.pattern, (c) => {
    const page = pageBySlug(db, asker(c), c.req.param('slug')!);
    // `join` names the column that leads to the page to show, `where` fixes the other end. The
    // left join keeps pages without a photo; they fall back to their cover, or to no picture.
    const linked = (join: Sql, where: Sql) =>
      db
        .all<CreditRow>(
          sql`select id, slug, name, type, coalesce(url, cover) as picture, role, credit, place as "order" from buzz_credits
            join buzz_pages on id = ${join} left join buzz_photos on buzz_photos.page = id where ${where} order by place, name`,
        )
        .map(({ picture, ...row }) => ({ ...row, image_url: absolute(c, picture) }));
    const { year, genre, language } = factsOf(db, page);
    const known = db.get<{ details: string }>(sql`select details from buzz_details where page = ${page.id}`);
    // Stored details are spread last and win over year, genre and language from the page's facts.
    // A page without a row adds nothing.
    return c.json({
      details: { year, genres: [genre], languages: [language], ...(JSON.parse(known?.details ?? '{}') as object) },
      credits: linked(sql`creator`, sql`buzz_credits.page = ${page.id}`),
      known_for: linked(sql`buzz_credits.page`, sql`creator = ${page.id} and role <> 'Other'`),
      attribution: null,
    });
  });

  app.post(buzzReportPath.pattern, async (c) => {
    // The reason has to be on the list before the page is looked up or a report is written.
    const reason = (await readInput(c)).oneOf('reason', REPORT_REASONS);
    report(db, now(), asker(c), 'buzz page', pageBySlug(db, asker(c), c.req.param('slug')!).id, reason);
    return c.json({});
  });
}
