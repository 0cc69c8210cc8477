import { list, str } from '../records/readers';
import { get, getWith } from '../rest/calls';
import { api } from '../rest/request';
import { leaderboardPath, leaderboardRequestPath, leaderboardRequestsPath } from './leaderboardRoutes';
import { ALIAS, type BoardPeriod, type BoardScope, type PointsBoard, toBoard } from './pointsBoard';

/** Sent to somebody on the points leaderboard whose name shows once they accept. */
export interface LeaderboardRequest {
  /** Stands for the player. */
  handle: string;
  alias: string;
  sentAt: string;
}

export const lbKey = (scope: BoardScope, period: BoardPeriod): string => `lb:global:${scope}:${period}`;

/** The points leaderboard, and friend requests to its players. Each rejects with an `ApiError`. */
export const Leaderboard = {
  board: async (scope: BoardScope, period: BoardPeriod, cursor?: string | null): Promise<PointsBoard> =>
    toBoard(await getWith(leaderboardPath(), { scope, period, cursor })),

  async request(handle: string, period: BoardPeriod): Promise<void> {
    await api(leaderboardRequestPath(), { method: 'POST', body: JSON.stringify({ handle, period }) });
  },

  async sent(): Promise<LeaderboardRequest[]> {
    const { requests } = await get(leaderboardRequestsPath());
    return list(requests, ({ handle, alias, sentAt }) => ({
      handle: str(handle),
      alias: str(alias, ALIAS),
      sentAt: str(sentAt),
    })).filter(({ handle }) => handle);
  },

  async cancel(handle: string): Promise<void> {
    await api(leaderboardRequestPath(), { method: 'DELETE', body: JSON.stringify({ handle }) });
  },
};
