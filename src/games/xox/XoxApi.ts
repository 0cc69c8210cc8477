/*
 * Wraps the REST calls for XOX rooms. Creating returns just the room code, joining hands back the
 * reply as it comes, and fetching turns the reply into a room record through toXoxRoom.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { toXoxRoom } from './xoxRoomRecord';
import type { XoxVariant } from './xoxVariants';

export const XoxApi = {
  create: async (variant: XoxVariant, name = '', emoji = '') => ({ code: str((await post(roomsPath('xox'), { variant, name, emoji })).code) }),
  join: (code: string, name = '', emoji = '') => post(roomJoinPath('xox', code), { name, emoji }),
  room: async (code: string) => toXoxRoom(await get(roomPath('xox', code))),
};
