/*
 * Lets a page's maker or crew set and clear its two pictures, where slotAsked settles the slot,
 * the page and the right before anything is stored.
 */
import { buzzImagePath } from '@/buzz/buzzRoutes';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { notFound, notYours } from '../../refusal';
import { asker, type Services } from '../../services';
import { pageBySlug } from './buzzPages';

/**
 * A cover is a column that can be null; a dp is a row whose url can't be, so clearing it means
 * deleting the row.
 */
const SLOTS: Readonly<Record<string, (page: string, url: string | null) => ReturnType<typeof sql>>> = {
  cover: (page, url) => sql`update buzz_pages set cover = ${url} where id = ${page}`,
  dp: (page, url) => (url ? sql`insert or replace into buzz_photos values (${page}, ${url})` : sql`delete from buzz_photos where page = ${page}`),
};

/** Whoever opened a page may change its pictures, and so may its crew. */
export const changesPictures = (db: Database, person: string, page: string): boolean =>
  db.get(sql`select 1 from buzz_pages where id = ${page} and maker = ${person}
    union select 1 from page_roles where page = ${page} and person = ${person}`) !== undefined;

/** The cover and the picture of a page. They show at once: the town has nobody who looks first. */
export function buzzPictures({ app, db, media }: Services): void {
  // Returns the function that saves, so a caller can't get hold of it without passing the checks.
  const slotAsked = (person: string, slug: string, kind: string) => {
    // The kind comes from the path. hasOwn keeps out names such as "constructor", which a plain
    // lookup would find on the prototype.
    const save = Object.hasOwn(SLOTS, kind) ? SLOTS[kind]! : null;
    if (!save) throw notFound('That picture');
    const { id } = pageBySlug(db, person, slug);
    if (!changesPictures(db, person, id)) throw notYours();
    return (url: string | null) => db.run(save(id, url));
  };

  app.post(buzzImagePath.pattern, async (c) => {
    const { slug, kind } = c.req.param() as { slug: string; kind: string };
    // This comes before the upload, so someone without the right stores no file.
    const save = slotAsked(asker(c), slug, kind);
    const path = await media.upload(await readInput(c), asker(c), 'cover', 'picture');
    save(path);
    const url = absolute(c, path);
    return c.json({ status: 'approved', url, thumb_url: `${url}/640` });
  });

  app.delete(buzzImagePath.pattern, (c) => {
    const { slug, kind } = c.req.param() as { slug: string; kind: string };
    slotAsked(asker(c), slug, kind)(null);
    return c.json({ ok: true });
  });
}
