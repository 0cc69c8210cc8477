/*
 * Wraps the requests for party rooms: creating one yields just its code, joining passes on the raw
 * reply, and reading one converts it to party state.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import type { PartyModeId } from './partyModes';
import { toPartyState } from './partyState';

export const PartyApi = {
  create: async (mode: PartyModeId) => ({ code: str((await post(roomsPath('party'), { mode })).code) }),
  join: (code: string) => post(roomJoinPath('party', code)),
  room: async (code: string) => toPartyState(await get(roomPath('party', code))),
};
