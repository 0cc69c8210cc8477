/*
 * Wraps the room requests: create reduces the reply to a string code, room converts it with
 * toTambola, and join passes it on unchanged.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '@/games/rooms/roomRoutes';
import { toTambola } from './tambolaView';

export const TambolaApi = {
  create: async () => ({ code: str((await post(roomsPath('tambola'))).code) }),
  join: (code: string) => post(roomJoinPath('tambola', code)),
  room: async (code: string) => toTambola(await get(roomPath('tambola', code))),
};
