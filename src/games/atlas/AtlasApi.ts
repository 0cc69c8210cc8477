/*
 * Makes the requests for Atlas rooms: creating one gives back just its code, joining passes on the
 * reply as it came, and reading one runs it through `toAtlas`.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '@/games/rooms/roomRoutes';
import { toAtlas } from './atlasView';

export const AtlasApi = {
  create: async (mode: string) => ({ code: str((await post(roomsPath('atlas'), { mode })).code) }),
  join: (code: string) => post(roomJoinPath('atlas', code)),
  room: async (code: string) => toAtlas(await get(roomPath('atlas', code))),
};
