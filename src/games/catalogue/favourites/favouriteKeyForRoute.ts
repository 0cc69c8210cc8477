/*
 * Finds which game an open screen belongs to, so that its heart pins the right tile. It tries the
 * path itself, then the known rooms, then the path one step up.
 */
import { catalogGame, catalogGameForHref } from '../catalogueIndex';

/**
 * Rooms whose game can't be told from the path above: `/snake-showdown/x` belongs to the live
 * game, not to the tile at `/snake-showdown`.
 */
const PREFIXES = [
  ['/snake-showdown/', 'snake-showdown-live'],
  ['/xox/', 'xox-classic'],
  ['/couples-room', 'couples'],
  ['/couples/', 'couples'],
  ['/chits', 'chits-kqtp'],
  ['/party/solo', 'party-imposter'],
] as const;

type Params = Record<string, string | string[] | undefined>;

function tileAt(path: string, params: Params): string | null {
  if (path === '/') return null;
  for (const name of ['mode', 'v', 'friends']) {
    const value = params[name];
    const href = `${path}?${name}=${String(value)}`;
    const game = value ? catalogGameForHref(href) : null;
    // The look-up falls back to the bare path, so only an equal link proves that the parameter has
    // a tile of its own, as `/party?mode=npat` does.
    if (game?.href === href) return game.id;
  }
  const game = catalogGameForHref(path);
  return game?.href === path ? game.id : null;
}

/** The game whose screen is open; of a room, the game that it belongs to. */
export function favouriteKeyForRoute(path: string | null | undefined, params: Params = {}): string | null {
  if (!path) return null;
  const here = path.split('?', 1)[0]!.replace(/\/+$/, '') || '/';
  const parent = here.slice(0, here.lastIndexOf('/')) || '/';
  const room = PREFIXES.find(([prefix, id]) => here.startsWith(prefix) && catalogGame(id));
  // Rooms go before the parent, whose tile would otherwise win.
  return tileAt(here, params) ?? room?.[1] ?? (parent === here ? null : tileAt(parent, params));
}
