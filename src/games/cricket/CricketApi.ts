/*
 * Makes the REST calls for cricket rooms and reads the raw answers into typed values, except for
 * join, which hands its answer on as it came.
 */
import { list, str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { cricketMatchesPath } from './cricketRoutes';
import { toCricketMatch, toCricketRoom } from './cricketView';

export interface NewCricketRoom {
  mode: 'live' | 'umpire';
  title?: string;
  matchId?: string;
  overs: number;
  multiplier?: boolean;
}

export const CricketApi = {
  async matches() {
    const { provider, matches } = await get(cricketMatchesPath());
    // A provider that is not a string becomes null.
    return { provider: typeof provider === 'string' ? provider : null, matches: list(matches, toCricketMatch) };
  },
  create: async (body: NewCricketRoom) => ({ code: str((await post(roomsPath('cricket'), body)).code) }),
  // An ordinary join posts no body; only a spectator's carries the flag.
  join: (code: string, spectate = false) => post(roomJoinPath('cricket', code), spectate ? { spectate } : undefined),
  room: async (code: string) => toCricketRoom(await get(roomPath('cricket', code))),
};
