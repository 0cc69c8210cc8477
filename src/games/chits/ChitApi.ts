/*
 * Creates, joins and reads chit rooms over REST, turning the raw answers into typed values before
 * a caller sees them.
 */
import { str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { type ChitMode, isChitMode } from './chitModes';
import { toChitState } from './chitState';

export const ChitApi = {
  create: async (mode: ChitMode) => ({ code: str((await post(roomsPath('chits'), { mode })).code) }),
  async join(code: string): Promise<{ mode: ChitMode | null }> {
    const { mode } = await post(roomJoinPath('chits', code));
    // A mode not listed in CHIT_MODES becomes null instead of failing the join.
    return { mode: isChitMode(mode) ? mode : null };
  },
  room: async (code: string) => toChitState(await get(roomPath('chits', code))),
};
