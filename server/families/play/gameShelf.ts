/*
 * Stores one ordered list of pinned games per person and names the day's featured game. Changes to
 * a single favourite read the list, apply the shared rule and write it back whole.
 */
import { resolveFeatured } from '@/games/catalogue/featured';
import { isFavouriteGameKey, normalizeFavourites, addFavourite, removeFavourite } from '@/games/catalogue/favourites/favouriteRules';
import { favouritePath, favouritesPath, featuredPath } from '@/games/catalogue/playRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { serverNow } from '../../clock';

/** The game of the day, and the games that each person pinned. */
export function gameShelf({ app, db }: Services): void {
  db.tables('create table favourite_games (person text primary key references people on delete cascade, keys text not null) strict;');

  // Somebody without a row has an empty list. Normalizing on reading too means that stored keys
  // which the rules no longer accept aren't sent.
  const keysOf = (person: string) =>
    normalizeFavourites(JSON.parse(db.get<{ keys: string }>(sql`select keys from favourite_games where person = ${person}`)?.keys ?? '[]'));
  // Replaces the whole list, so callers must pass every key that should remain.
  const keep = (person: string, keys: readonly string[]) =>
    db.run(sql`insert into favourite_games (person, keys) values (${person}, ${JSON.stringify(keys)})
      on conflict (person) do update set keys = excluded.keys`);
  // Hands the key back for use in place, and throws before anything is kept.
  const named = (key: string) => {
    if (!isFavouriteGameKey(key)) throw badInput('That is no game to pin.');
    return key;
  };

  app.get(favouritesPath.pattern, (c) => c.json({ keys: keysOf(asker(c)), ready: true }));
  app.put(favouritesPath.pattern, async (c) => {
    const sent = (await readInput(c)).raw('keys');
    // Only the list itself must be valid; bad entries in it are dropped, whereas a bad key in the
    // path is refused.
    if (!Array.isArray(sent)) throw badInput('"keys" must be a list.');
    const keys = normalizeFavourites(sent);
    keep(asker(c), keys);
    return c.json({ keys });
  });
  app.put(favouritePath.pattern, (c) => {
    const me = asker(c);
    // Nothing is awaited between reading and keeping, so no other request in this process can
    // change the list in between.
    const keys = addFavourite(keysOf(me), named(c.req.param('key')!));
    keep(me, keys);
    return c.json({ keys });
  });
  app.delete(favouritePath.pattern, (c) => {
    const me = asker(c);
    const keys = removeFavourite(keysOf(me), named(c.req.param('key')!));
    keep(me, keys);
    return c.json({ keys });
  });

  app.get(featuredPath.pattern, (c) => {
    // The server's clock is used, so a phone set to another time doesn't change the answer.
    const { id, source } = resolveFeatured(null, serverNow());
    return c.json({ gameId: id, source });
  });
}
