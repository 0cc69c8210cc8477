import { gameCounted } from '@/core/play/gameCounted';
import { num, objectOf, str, strOrNull } from '@/core/records/readers';
import { get, post } from '@/core/rest/calls';
import { listKnown, toMatch } from './roomRecords';
import { rematchPath, rematchRecordPath, rematchStartPath } from './roomRoutes';

export const RematchApi = {
  list: async () => listKnown((await get(rematchPath())).matches, toMatch),

  /** The id of the match that was played in this room; null when there was none. */
  async record(game: string, code: string): Promise<string | null> {
    const { match } = await post(rematchRecordPath(), { game, code });
    gameCounted();
    return strOrNull(objectOf(match).id);
  },

  /** Without a code it asks for the next room; with one it offers that room to everybody. */
  async start(matchId: string, code?: string) {
    const answer = await post(rematchStartPath(matchId), code ? { code } : {});
    return {
      game: str(answer.game),
      code: strOrNull(answer.code),
      mode: str(answer.mode),
      settings: objectOf(answer.settings),
      existing: answer.existing === true,
      invited: num(answer.invited),
    };
  },
};
