import { str, type Raw } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from './roomRoutes';

/** Rooms of the games that share one protocol. */
export const TabletopApi = {
  create: async (game: string, options: Raw = {}): Promise<{ code: string }> => ({ code: str((await post(roomsPath(game), options)).code) }),
  join: (game: string, code: string): Promise<Raw> => post(roomJoinPath(game, code), {}),
  room: (game: string, code: string): Promise<Raw> => get(roomPath(game, code)),
};
