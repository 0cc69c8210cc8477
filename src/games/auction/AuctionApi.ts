/*
 * Makes the auction's server calls: a new room is cut down to its code and a fetched one goes
 * through `toAuction`, while joining and adding lots hand back the plain answer.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { route } from '@/core/rest/route';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { toAuction } from './auctionView';

const lotsPath = route`/v1/auction/rooms/${'code'}/lots`;

export const AuctionApi = {
  create: async (mode: string) => ({ code: str((await post(roomsPath('auction'), { mode })).code) }),
  join: (code: string) => post(roomJoinPath('auction', code)),
  room: async (code: string) => toAuction(await get(roomPath('auction', code))),
  addLots: (code: string, lots: readonly { emoji: string; title: string }[]) => post(lotsPath(code), { lots }),
};
