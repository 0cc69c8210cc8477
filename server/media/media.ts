import { createHash } from 'node:crypto';
import type { Context, Hono } from 'hono';
import sharp from 'sharp';
import { type Database, Sql, sql } from '../database';
import type { Input } from '../input';
import { badInput, notFound, Refusal } from '../refusal';
import type { Bytes } from './bytes';

export type MediaKind = 'post' | 'avatar' | 'cover' | 'chat' | 'speech';

const SIZES = ['128', '640'];
const PICTURES: Record<string, string> = { 'image/webp': 'webp', 'image/jpeg': 'jpeg', 'image/png': 'png', 'image/gif': 'gif' };
/** How a file of the type begins, and where: what is served as a film or as sound must be one. */
const RECORDINGS: Record<string, [number, string]> = {
  'video/mp4': [4, 'ftyp'],
  'video/quicktime': [4, 'ftyp'],
  'video/webm': [0, '\x1a\x45\xdf\xa3'],
  'audio/mp4': [4, 'ftyp'],
  'audio/m4a': [4, 'ftyp'],
  'audio/webm': [0, '\x1a\x45\xdf\xa3'],
  'audio/ogg': [0, 'OggS'],
};

const TABLES = `
  create table media (id text primary key, type text not null, bytes integer not null) strict;
  create table uploads (media text not null references media on delete cascade, person text not null, primary key (media, person)) strict;
`;

/** The files that any row still shows, by their addresses. */
function filesInUse(db: Database): Set<string> {
  const columns = db.all<{ place: string; name: string }>(sql`select place.name as place, held.name as name
    from sqlite_master place join pragma_table_info(place.name) held where place.type = 'table' and lower(held.type) = 'text'`);
  const used = new Set<string>();
  for (const { place, name } of columns) {
    const texts = db.all<{ text: string }>(new Sql(`select "${name}" as text from "${place}" where "${name}" like '%/media/%'`, []));
    for (const { text } of texts) for (const [, id] of text.matchAll(/\/media\/[^/\s"]+\/[^/\s"]+\/([0-9a-f]{24})/g)) used.add(id!);
  }
  return used;
}

async function check(content: Buffer, type: string): Promise<void> {
  const unreadable = new Refusal(415, 'unreadable_file', 'That file could not be read.');
  const format = PICTURES[type];
  if (format) {
    const found = await sharp(content).metadata().catch(() => undefined);
    if (found?.format !== format) throw unreadable;
    return;
  }
  const [at, mark] = RECORDINGS[type] ?? [0, ''];
  if (!mark || content.toString('latin1', at, at + mark.length) !== mark) throw unreadable;
}

/** Serves one range, as players ask for it; several at once get the whole file. */
function answer(c: Context, content: Buffer, type: string): Response {
  c.header('content-type', type);
  c.header('accept-ranges', 'bytes');
  c.header('cache-control', 'public, max-age=31536000, immutable');
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  if (from === undefined || (!from && !to)) return c.body(new Uint8Array(content));
  const start = from ? Number(from) : Math.max(0, content.length - Number(to));
  const end = from && to ? Math.min(Number(to), content.length - 1) : content.length - 1;
  if (start > end) {
    c.header('content-range', `bytes */${content.length}`);
    throw new Refusal(416, 'no_such_range', 'The file is shorter than that.');
  }
  c.header('content-range', `bytes ${start}-${end}/${content.length}`);
  return c.body(new Uint8Array(content.subarray(start, end + 1)), 206);
}

/** Uploads, kept by their content. An address never changes what it shows. */
export function createMedia(app: Hono<any>, db: Database, files: Bytes) {
  db.tables(TABLES);

  function keep(owner: string, kind: MediaKind, content: Buffer, type: string): string {
    const id = createHash('sha256').update(content).digest('hex').slice(0, 24);
    if (!db.get(sql`select 1 from media where id = ${id}`)) {
      files.write(id, content);
      db.run(sql`insert into media values (${id}, ${type}, ${content.length})`);
    }
    return `/media/${kind}/${owner}/${id}`;
  }

  async function inSize(id: string, size: string): Promise<Buffer> {
    const name = `${id}-${size}`;
    const made = files.read(name);
    if (made) return made;
    const small = await sharp(files.read(id), { animated: true, failOn: 'none' })
      .rotate()
      .resize({ width: Number(size), withoutEnlargement: true })
      .webp({ quality: 80 })
      .toBuffer();
    files.write(name, small);
    return small;
  }

  app.get('/media/:kind/:owner/:id/:size?', async (c) => {
    const { id, size } = c.req.param();
    const found = db.get<{ type: string }>(sql`select type from media where id = ${id}`);
    if (!found || (size && (!SIZES.includes(size) || !PICTURES[found.type]))) throw notFound('That file');
    if (size) return answer(c, await inSize(id!, size), 'image/webp');
    const content = files.read(id!);
    if (!content) throw notFound('That file');
    return answer(c, content, found.type);
  });

  return {
    keep,

    /** Takes the base64 text of a field and answers the path where the file is from now on. */
    async upload(input: Input, owner: string, kind: MediaKind, types: 'picture' | 'any' = 'any'): Promise<string> {
      const type = input.text('contentType', { max: 60 }).split(';')[0]!;
      const data = input.raw('data');
      if (typeof data !== 'string' || !data) throw badInput('"data" is missing.');
      if (types === 'picture' && !PICTURES[type]) throw badInput('A picture was expected.');
      const content = Buffer.from(data, 'base64');
      await check(content, type);
      const address = keep(owner, kind, content, type);
      db.run(sql`insert or ignore into uploads values (${address.split('/').at(-1)}, ${owner})`);
      return address;
    },

    /** What was uploaded only by people who have left goes after them, unless somebody who stays still shows it. */
    removeAbandoned(): void {
      const abandoned = db.all<{ media: string }>(sql`select distinct media from uploads
        where media not in (select media from uploads join accounts on accounts.id = person)`);
      if (abandoned.length === 0) return;
      const used = filesInUse(db);
      for (const { media: id } of abandoned) {
        if (used.has(id)) continue;
        for (const name of [id, ...SIZES.map((size) => `${id}-${size}`)]) files.remove(name);
        db.run(sql`delete from media where id = ${id}`);
      }
    },
  };
}

export type Media = ReturnType<typeof createMedia>;

/** The address by which the asker reaches a path of this server; anything else stays as it is. */
export function absolute<Address extends string | null | undefined>(c: Context, address: Address): Address {
  return (address?.startsWith('/media/') ? new URL(address, c.req.url).href : address) as Address;
}

export const isUpload = (path: string): boolean => /^\/media\/\w+\/[\w-]+\/[0-9a-f]{24}$/.test(path);

/** Back from an address that this server gave out to the path that it keeps. */
export function ownPath(c: Context, address: string): string {
  const { origin } = new URL(c.req.url);
  return address.startsWith(`${origin}/media/`) ? address.slice(origin.length) : address;
}
