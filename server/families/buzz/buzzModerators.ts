import { type Database, sql } from '../../database';

/** New pages and colleges wait so long for the town's moderators, who say yes to all that the rules let through. */
const CHECK_MS = 60_000;

/** What was asked for before this time has been looked at. */
export const checkedBefore = (): string => new Date(Date.now() - CHECK_MS).toISOString();

interface NewPage {
  id: string;
  slug: string;
  name: string;
  type: string;
  emoji: string | null;
  description: string;
  city: string | null;
  code: string | null;
  topics: string[];
  maker: string | null;
  created_at: string;
}

export function openPage(db: Database, { id, slug, name, type, emoji, description, city, code, topics, maker, created_at }: NewPage): void {
  db.run(sql`insert into buzz_pages (id, slug, name, type, emoji, description, city, code, topics, aliases, fans, maker, created_at)
    values (${id}, ${slug}, ${name}, ${type}, ${emoji}, ${description}, ${city}, ${code}, ${JSON.stringify(topics)}, '[]', 0, ${maker}, ${created_at})`);
}

export const isSlugFree = (db: Database, slug: string): boolean => !db.get(sql`select 1 from buzz_pages where slug = ${slug}`);
