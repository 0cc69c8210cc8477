import { type Database, sql } from '../database';
import type { Services } from '../services';

const TABLES = `
  create table link_previews (url text primary key, preview text not null) strict;
`;

export const linksIn = (text: string) => text.match(/https?:\/\/[^\s<>"]+[^\s<>"'.,;:!?)\]}*]/g) ?? [];

/** This server visits no page: it knows what the links of the demo town say. */
export function previewOf(db: Database, url: string | undefined): object | null {
  const row = db.get<{ preview: string }>(sql`select preview from link_previews where url = ${url}`);
  return row ? (JSON.parse(row.preview) as object) : null;
}

export const keepPreview = (db: Database, url: string, preview: object) =>
  db.run(sql`insert or replace into link_previews values (${url}, ${JSON.stringify({ url, ...preview })})`);

export function links({ app, db }: Services): void {
  db.tables(TABLES);

  app.get('/v1/unfurl', (c) => {
    const url = c.req.query('url') ?? '';
    return c.json({ preview: previewOf(db, url), blocked: false, insecure: url.startsWith('http:') });
  });
}
