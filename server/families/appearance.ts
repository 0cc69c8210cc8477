import { validateAppearance } from '@/channels/appearance/appearanceConfig';
import { type Database, sql } from '../database';
import { notFound } from '../refusal';
import type { Services } from '../services';

const TABLES = `
  create table appearance (id integer primary key check (id = 1), document text not null) strict;
  create table appearance_images (id text primary key, path text not null) strict;
`;

/** Puts new looks in force. Each picture that they name must be there already. */
export function publishAppearance(db: Database, document: object): void {
  const checked = validateAppearance(document, (id) => !!db.get(sql`select 1 from channels where id = ${id}`));
  if (!checked.ok) throw new Error(checked.errors.join('; '));
  const missing = checked.imageIds.filter((id) => !db.get(sql`select 1 from appearance_images where id = ${id}`));
  if (missing.length) throw new Error(`No such pictures: ${missing.join(', ')}`);
  db.run(sql`insert or replace into appearance values (1, ${JSON.stringify(checked.value)})`);
}

/** How games, groups and sections look; the app asks before anybody has signed in. */
export function appearance({ app, db }: Services): void {
  db.tables(TABLES);

  app.get('/appearance', (c) => {
    const row = db.get<{ document: string }>(sql`select document from appearance`);
    return c.json(row ? (JSON.parse(row.document) as object) : {});
  });

  app.get('/assets/appearance/:imageId', (c) => {
    const image = db.get<{ path: string }>(sql`select path from appearance_images where id = ${c.req.param('imageId')}`);
    if (!image) throw notFound('That picture');
    return c.redirect(image.path);
  });
}
