import { list, str } from '../records/readers';
import { get } from '../rest/calls';
import { api } from '../rest/request';
import { leaderboardRequestPath, leaderboardRequestsPath } from './leaderboardRoutes';

/** Sent to somebody on the points leaderboard whose name shows once they accept. */
export interface LeaderboardRequest {
  /** Stands for the player. */
  handle: string;
  alias: string;
  sentAt: string;
}

/** The points leaderboard's requests. Each rejects with an `ApiError`. */
export const Leaderboard = {
  async sent(): Promise<LeaderboardRequest[]> {
    const { requests } = await get(leaderboardRequestsPath());
    return list(requests, ({ handle, alias, sentAt }) => ({
      handle: str(handle),
      alias: str(alias, 'Mystery Player'),
      sentAt: str(sentAt),
    })).filter(({ handle }) => handle);
  },

  async cancel(handle: string): Promise<void> {
    await api(leaderboardRequestPath(), { method: 'DELETE', body: JSON.stringify({ handle }) });
  },
};
