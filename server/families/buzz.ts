import { buzzCollegesPath, buzzFollowPath, buzzInterestsPath } from '@/buzz/buzzRoutes';
import { topicFor } from '@/home/roastTopics';
import { type Sql, sql } from '../database';
import { notFound } from '../refusal';
import { asker, type Services } from '../services';

/** `fans` are followers from outside the town. */
const TABLES = `
  create table buzz_pages (
    id text primary key, slug text not null unique, name text not null, type text not null, emoji text, description text not null,
    city text, code text, topics text not null, fans integer not null
  ) strict;
  create table buzz_follows (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    primary key (page, person)
  ) strict;
`;

const COLLEGES_A_PAGE = 30;
const PAGES_A_GROUP = 3;
const MOST_GROUPS = 5;

interface PageRow {
  id: string;
  slug: string;
  name: string;
  type: string;
  emoji: string | null;
  description: string;
  city: string | null;
  code: string | null;
  topics: string;
  followers: number;
  following: number;
}

export function buzz({ app, db }: Services): void {
  db.tables(TABLES);

  const pages = (me: string, where: Sql, rest = sql``) =>
    db.all<PageRow>(sql`select *, fans + (select count(*) from buzz_follows where page = id) as followers,
      exists (select 1 from buzz_follows where page = id and person = ${me}) as following
      from buzz_pages where ${where} order by followers desc, name ${rest}`);

  const pageBySlug = (me: string, slug: string): PageRow => {
    const [page] = pages(me, sql`slug = ${slug}`);
    if (!page) throw notFound('That page');
    return page;
  };

  const toCard = ({ id, slug, name, type, emoji, description, city, followers, following }: PageRow) =>
    ({ id, slug, name, type, emoji, description, region: city, followers, following: following === 1 }); // prettier-ignore

  app.on(['POST', 'DELETE'], buzzFollowPath.pattern, (c) => {
    const me = asker(c);
    const { id, slug } = pageBySlug(me, c.req.param('slug')!);
    if (c.req.method === 'POST') db.run(sql`insert or ignore into buzz_follows values (${id}, ${me})`);
    else db.run(sql`delete from buzz_follows where page = ${id} and person = ${me}`);
    const { following, followers } = pageBySlug(me, slug);
    return c.json({ following: following === 1, followers });
  });

  app.get(buzzCollegesPath.pattern, (c) => {
    const words = (c.req.query('q') ?? '').toLowerCase().split(/\s+/).filter(Boolean);
    const city = c.req.query('city') ?? '';
    const offset = Math.max(0, Math.floor(Number(c.req.query('offset')) || 0));
    const found = pages(asker(c), sql`type = 'college' and (${city} = '' or city = ${city} collate nocase)`).filter((page) => {
      const text = ` ${page.name} ${page.code} ${page.city}`.toLowerCase();
      return words.every((word) => text.includes(` ${word}`));
    });
    const shown = found.slice(offset, offset + COLLEGES_A_PAGE);
    const next = offset + shown.length;
    return c.json({
      items: shown.map(({ slug, name, code, city: place }) => ({ slug, name, short_code: code, city: place })),
      next: next < found.length ? next : null,
    });
  });

  app.get(buzzInterestsPath.pattern, (c) => {
    const me = asker(c);
    const offered = pages(me, sql`type <> 'college'`);
    const groups: { label: string; items: object[] }[] = [];
    const offer = (label: string, fits: (page: PageRow) => boolean, from = offered) => {
      const items = from.filter(fits).slice(0, PAGES_A_GROUP);
      for (const item of items) from.splice(from.indexOf(item), 1);
      if (items.length > 0) groups.push({ label, items: items.map(toCard) });
    };

    const chosen = pages(me, sql`slug = ${c.req.query('college') ?? ''} and type = 'college'`)[0];
    if (chosen) offer(`More from ${chosen.city}`, ({ slug }) => slug !== chosen.slug, pages(me, sql`type = 'college' and city = ${chosen.city}`));
    for (const slug of (c.req.query('topics') ?? '').split(',')) {
      const topic = topicFor(slug);
      if (topic && groups.length < MOST_GROUPS) offer(topic.label, (page) => (JSON.parse(page.topics) as string[]).includes(slug));
    }
    if (groups.length < 2) offer('Everybody is on these', () => true);
    return c.json({ groups });
  });
}
