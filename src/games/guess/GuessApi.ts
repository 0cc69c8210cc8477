import { num, str } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { customQuestionsPath, roomJoinPath, roomPath, roomsPath } from '../rooms/roomRoutes';
import { toGuessState } from './guessState';

export const GuessApi = {
  create: async (packId: string) => ({ code: str((await post(roomsPath('guess'), { packId })).code) }),
  join: (code: string) => post(roomJoinPath('guess', code)),
  room: async (code: string) => toGuessState(await get(roomPath('guess', code))),
  /** Replaces the room's own questions; answers how many it holds now. */
  custom: async (code: string, lines: readonly string[]) => num((await post(customQuestionsPath(code), { lines })).count),
};
