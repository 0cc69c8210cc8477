import { route } from '@/core/rest/route';

export const leaderboardPath = route`/v1/leaderboard`; // GET ?scope&period&cursor → PointsBoard
export const leaderboardRequestPath = route`/v1/leaderboard/request`; // POST {handle, period}; DELETE {handle}
export const leaderboardRequestsPath = route`/v1/leaderboard/requests`; // GET → {requests: [{handle, alias, sentAt}]}
