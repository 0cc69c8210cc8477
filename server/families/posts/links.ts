/*
 * Finds the preview that goes with a link, from a table of kept previews or else from the address
 * itself if it leads to a video. New posts use it for the first link of their text, and one route
 * answers for an address that the app asks about.
 */
import { firstLink, isBlockedHost, isInsecureLink, linkHost, normalizeLink } from '@/core/posts/links';
import { directVideoKind, vimeoId, youtubeRef } from '@/core/posts/videoLinks';
import { type Database, sql } from '../../database';
import type { Services } from '../../services';

const TABLES = `
  create table link_previews (url text primary key, preview text not null) strict;
`;

/** A video's address alone tells how to play it. */
function videoPreview(url: string): object | null {
  // The first match wins, and an address that is no video ends without a preview.
  const youtube = youtubeRef(url);
  if (youtube) return { url, siteName: 'YouTube', video: { kind: 'youtube', ...youtube } };
  const vimeo = vimeoId(url);
  if (vimeo) return { url, siteName: 'Vimeo', video: { kind: 'vimeo', id: vimeo } };
  return directVideoKind(url) && { url, video: { kind: 'file', url } };
}

/** This server visits no page: it knows what the links of the demo town say. */
function previewOf(db: Database, url: string | null): object | null {
  if (!url) return null;
  // A kept preview comes before what the address tells. The lookup needs exactly the same text, so
  // another spelling of the address finds nothing.
  const row = db.get<{ preview: string }>(sql`select preview from link_previews where url = ${url}`);
  return row ? (JSON.parse(row.preview) as object) : videoPreview(url);
}

/** For the first link of a text. */
export const previewIn = (db: Database, text: string | null) => previewOf(db, firstLink(text));

/**
 * Replaces an earlier preview of the same address. A url inside the preview wins over the key.
 */
export const keepPreview = (db: Database, url: string, preview: object) =>
  db.run(sql`insert or replace into link_previews values (${url}, ${JSON.stringify({ url, ...preview })})`);

export function links({ app, db }: Services): void {
  db.tables(TABLES);

  app.get('/v1/unfurl', (c) => {
    const url = normalizeLink(c.req.query('url') ?? '') ?? '';
    return c.json({ preview: previewOf(db, url), blocked: isBlockedHost(linkHost(url)), insecure: isInsecureLink(url) });
  });
}
