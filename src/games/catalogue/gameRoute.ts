/*
 * Turns a game id, which may come from a link, into the app path of its screen. The id must first
 * fit CHALLENGE_ID_RE; then fixed maps, id lists and two patterns are tried in turn, and the first
 * hit wins. What nothing claims goes to the Play tab. isKnownGame reads that same answer as
 * unknown, so no real game may be mapped there.
 */
import {
  BOXES_GAME_ID,
  BRAIN_GAME_IDS,
  CHALLENGE_ID_RE,
  COUPLES_KINDS,
  JODI_GAME_ID,
  LIFE_GAME_IDS,
  PUZZLE_SCREENS,
  XOX_GAME_IDS,
  baseGameId,
} from './gameIds';
import { LAUNCH_GAME_IDS } from './launchGameIds';

/** Where every id leads that no rule knows. */
export const PLAY_TAB_ROUTE = '/(tabs)/play';

/**
 * A Map finds nothing inherited for an id such as 'constructor', as a plain object would.
 */
const ARCADE_ROUTES = new Map([
  [JODI_GAME_ID, '/arcade/jodi'],
  ['jodi', '/arcade/jodi'],
  [BOXES_GAME_ID, '/arcade/boxes'],
  ['boxes', '/arcade/boxes'],
  ['xox', '/arcade/xox'],
  ...Object.entries(XOX_GAME_IDS).map(([variant, id]): [string, string] => [id, `/arcade/xox?v=${variant}`]),
]);

const COUPLES_ROUTES = new Map([
  ['couples-kitna-jaante-ho', '/couples/kitna'],
  ['couples-kitna', '/couples/kitna'],
  ['kitna', '/couples/kitna'],
  ['couples-whos-more-likely', '/couples/likely'],
  ['couples-likely', '/couples/likely'],
  ['likely', '/couples/likely'],
  ['couples-love-language-daily', '/couples/daily'],
  ['couples-daily', '/couples/daily'],
  ['couples-raat-ki-baatein', '/couples/raat'],
  ['couples-truth-or-pyaar', '/couples/truth'],
]);

const LIVE_ROUTES = new Map([
  ['bingo', '/bingo'],
  ['guess', '/guess'],
  ['tambola', '/tambola'],
  ['atlas', '/atlas'],
  ['cricket', '/cricket'],
  ['roast-court', '/court'],
  ['auction', '/auction'],
  ['movie-auction', '/movie-auction'],
  ['party-doodle', '/draw'],
  ['doodle', '/draw'],
  ['draw', '/draw'],
  ['draw-guess', '/draw'],
  ['snakes', '/snakes'],
  ['snakes-ladders', '/snakes'],
  ['ludo', '/ludo'],
  ['snake-showdown', '/snake-showdown'],
  ['chits-four', '/chits?mode=fourchits'],
  ['party', '/party'],
  ['chits', '/chits'],
  ['court', '/court'],
  ['squad', '/squad'],
]);

/**
 * Widens the literal tuples to plain strings, since includes on them would accept only their own
 * ids as an argument.
 */
const has = (list: readonly string[], id: string) => list.includes(id);

/** The app path of a game's screen; the Play tab for whatever isn't known. */
export function gameRoute(gameId: string | null | undefined): string {
  const id = String(gameId ?? '');
  if (!CHALLENGE_ID_RE.test(id)) return PLAY_TAB_ROUTE;
  const base = baseGameId(id);
  const arcade = ARCADE_ROUTES.get(id);
  if (arcade) return arcade;
  // Puzzles alone are matched without their suffix, so 'shabd.9' opens /puzzles/shabd while
  // 'ludo.9' finds nothing.
  if (has(PUZZLE_SCREENS, base)) return `/puzzles/${base}`;
  if (has(BRAIN_GAME_IDS, id)) return `/minigames/${id}`;
  if (has(LIFE_GAME_IDS, id)) return `/life/${id}`;
  const couples = COUPLES_ROUTES.get(id);
  if (couples) return couples;
  if (id.startsWith('couples-') && has(COUPLES_KINDS, id.slice(8))) return `/couples/${id.slice(8)}`;
  const live = LIVE_ROUTES.get(id);
  if (live) return live;
  // LIVE_ROUTES has to come first: here 'party-doodle' would become /party?mode=doodle instead of
  // /draw. Any 2 to 16 lowercase letters pass as the mode, without a list to check them against.
  const [, hub, mode] = /^(party|chits)-([a-z]{2,16})$/.exec(id) ?? [];
  if (hub) return `/${hub}?mode=${mode}`;
  const deck = /^deck:([A-Za-z0-9_-]{1,64})$/.exec(id)?.[1];
  if (deck) return `/play-deck/${deck}`;
  return has(LAUNCH_GAME_IDS, id) ? `/games/${id}` : PLAY_TAB_ROUTE;
}

export const isKnownGame = (id: string | null | undefined): boolean => gameRoute(id) !== PLAY_TAB_ROUTE;
