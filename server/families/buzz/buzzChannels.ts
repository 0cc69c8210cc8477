/*
 * Ties a Buzz page to one group and finds either from the other. The page is the primary key and
 * the channel is unique, so neither side can be tied twice, and the tie goes when either is
 * deleted.
 */
import { buzzFromChannelPath } from '@/buzz/buzzRoutes';
import { type Database, sql } from '../../database';
import type { Services } from '../../services';

const TABLES = `
  create table buzz_channels (
    page text primary key references buzz_pages on delete cascade, channel text not null unique references channels on delete cascade
  ) strict;
`;

/** The group that belongs to a page. */
export const channelOf = (db: Database, page: string) =>
  db.get<{ id: string; name: string; type: string }>(sql`select id, name, type from buzz_channels join channels on id = channel where page = ${page}`);

export function buzzChannels({ app, db }: Services): void {
  db.tables(TABLES);

  app.get(buzzFromChannelPath.pattern, (c) => {
    const page = db.get(sql`select slug, name from buzz_channels join buzz_pages on id = page where channel = ${c.req.param('channelId')}`);
    return c.json(page ?? { slug: null, name: null });
  });
}
