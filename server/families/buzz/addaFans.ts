import { FAN_FILTERS, type FanFilter } from '@/buzz/adda/addaLabels';
import { fansPath } from '@/buzz/adda/addaRoutes';
import { COLLEGES } from '@/buzz/adda/colleges';
import { type Database, type Sql, sql } from '../../database';
import { absolute } from '../../media/media';
import { asker, type Services } from '../../services';
import { reachable } from '../people/people';
import { indiaDay, indiaMidnight, weekStart } from '../../indiaDays';
import { pageBySlug, type PageRow } from './buzzPages';
import { visit } from './karma';

const LISTED = 50;

/** Who of a page's crowd is on the board, beside the asker. */
const among = (me: string, page: string): Record<FanFilter, Sql> => ({
  college: sql`true`,
  friends: sql`people.id in (select friend from friends where person = ${me})`,
  department: sql`tribes.department = (select department from tribes where page = ${page} and person = ${me})`,
  batch: sql`tribes.batch_year = (select batch_year from tribes where page = ${page} and person = ${me})`,
  city: sql`people.show_city = 1 and people.city = (select city from people where id = ${me})`,
});

/** Each week every college meets another; now and then one has a week off. */
function battleOf(db: Database, { slug, name }: PageRow, monday: number) {
  const place = COLLEGES.findIndex((college) => college.slug === slug);
  const week = Math.floor(monday / 7);
  const rival = place < 0 ? undefined : COLLEGES[(((week - place) % COLLEGES.length) + COLLEGES.length) % COLLEGES.length];
  if (!rival || rival.slug === slug) return null;
  const karmaOf = (college: string) =>
    db.get<{ karma: number }>(sql`select coalesce(sum(points), 0) as karma from karma join buzz_pages on id = page
      where slug = ${college} and at >= ${indiaMidnight(monday)}`)!.karma;
  return { week: String(week), a: { name, karma: karmaOf(slug) }, b: { name: rival.name, karma: karmaOf(rival.slug) } };
}

/** Who did the most for a page since Monday. */
export function addaFans({ app, db }: Services): void {
  app.get(fansPath.pattern, (c) => {
    const me = asker(c);
    const page = pageBySlug(db, me, c.req.param('slug')!);
    const streak = visit(db, page.id, me);
    const filter = FAN_FILTERS.find((id) => id === c.req.query('filter')) ?? 'college';
    const monday = weekStart(indiaDay());
    const rows = db.all<{ mine: number; username: string; avatar_url: string | null; karma: number; top_fan: number | null }>(sql`
      select people.id = ${me} as mine, username, avatar_url, tribes.department, tribes.batch_year, sum(points) as karma, top_fan
      from karma join people on people.id = karma.person
      left join tribes on tribes.page = karma.page and tribes.person = people.id
      left join evenings on evenings.page = karma.page and evenings.person = people.id
      where karma.page = ${page.id} and karma.at >= ${indiaMidnight(monday)} and ${reachable(me, sql`people.id`)}
        and (people.id = ${me} or ${among(me, page.id)[filter]})
      group by people.id order by karma desc, username`);
    const place = rows.findIndex(({ mine }) => mine);
    return c.json({
      items: rows.slice(0, LISTED).map((fan) => ({ ...fan, avatar_url: absolute(c, fan.avatar_url), top_fan: fan.top_fan === 1 })),
      me: place < 0 ? null : { rank: place + 1, karma: rows[place]!.karma },
      streak,
      battle: battleOf(db, page, monday),
    });
  });
}
