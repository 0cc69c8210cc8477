/** The games that are played in live rooms. Links, invites and saves read this one list. */
export const ROOM_GAMES = [
  'party', 'chits', 'tambola', 'atlas', 'auction', 'bingo', 'guess', 'cricket', 'court', 'movie-auction',
  'squad', 'deck', 'boxes', 'couples', 'draw', 'snakes', 'ludo', 'xox', 'snake-showdown',
] as const; // prettier-ignore

export type RoomGame = (typeof ROOM_GAMES)[number];

export const isRoomGame = (value: unknown): value is RoomGame => ROOM_GAMES.some((game) => game === value);

/** `/couples` and `/deck` are taken by what these two play without a room. */
const OWN_PATHS: Partial<Record<string, string>> = { couples: 'couples-room', deck: 'deck-room' };

/** The first piece of the room screen's path. */
export const roomPathOf = (game: string): string => (Object.hasOwn(OWN_PATHS, game) ? OWN_PATHS[game]! : game);

/** The game whose room screen has this first piece. */
export const gameOfRoomPath = (path: string): string =>
  Object.keys(OWN_PATHS).find((game) => OWN_PATHS[game] === path) ?? path;

export const roomRoute = (game: string, code: string): string => `/${roomPathOf(game)}/${encodeURIComponent(code)}`;

/** Whether somebody sits in a live room: nothing should lie over its board. */
export function isTable(path: string): boolean {
  const [, first = '', code = ''] = path.split('?', 1)[0]!.split('/');
  return isRoomGame(gameOfRoomPath(first)) && /^[A-Z2-9]{6}$/i.test(code);
}
