/*
 * Makes, joins and reads boxes rooms over REST; only `room` turns the raw answer into a room
 * record.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { toBoxesRoom } from './boxesRoomRecord';

export const BoxesRoomApi = {
  create: async (size: number, name = '', emoji = '') => ({ code: str((await post(roomsPath('boxes'), { size, name, emoji })).code) }),
  // Hands back the raw answer, unread.
  join: (code: string, name = '', emoji = '') => post(roomJoinPath('boxes', code), { name, emoji }),
  room: async (code: string) => toBoxesRoom(await get(roomPath('boxes', code))),
};
