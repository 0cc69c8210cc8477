import { route } from '@/core/rest/route';

export const leaderboardRequestPath = route`/v1/leaderboard/request`; // DELETE {handle}
export const leaderboardRequestsPath = route`/v1/leaderboard/requests`; // GET → {requests: [{handle, alias, sentAt}]}
