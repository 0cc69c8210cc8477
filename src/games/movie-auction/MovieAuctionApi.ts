/*
 * Wraps the auction's server routes as functions. Lists and the room pass through the converters
 * of `movieAuctionView`, so callers work with typed records; `settings`, `join` and `rename` hand
 * on the reply as it came. Failures aren't caught here and reach the caller.
 */
import { list, str } from '@/core/records/readers';
import { get, getWith, post } from '@/core/rest/calls';
import type { MaIndustry } from './maMoney';
import { maActorsPath, maIndustriesPath, maJoinPath, maMoviesPath, maNamePath, maRoomPath, maRoomsPath, maSettingsPath } from './movieAuctionRoutes';
import { toActor, toIndustry, toMovie, toRoom } from './movieAuctionView';

interface NewRoom {
  budget?: number;
  industry?: MaIndustry;
  actorId?: string;
}

export const MovieAuctionApi = {
  industries: async () => list((await get(maIndustriesPath())).industries, toIndustry),
  actors: async (industry: MaIndustry) => list((await getWith(maActorsPath(), { industry })).actors, toActor),
  movies: async (actorId: string) => list((await get(maMoviesPath(actorId))).movies, toMovie),
  settings: () => get(maSettingsPath()),
  // Of the reply only the code is kept; the room itself is fetched with `room`.
  create: async (body: NewRoom) => ({ code: str((await post(maRoomsPath(), body)).code) }),
  join: (code: string) => post(maJoinPath(code)),
  room: async (code: string) => toRoom(await get(maRoomPath(code))),
  rename: (code: string, name: string) => post(maNamePath(code), { name }),
};
