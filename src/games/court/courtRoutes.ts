/*
 * Builds three court REST paths: one takes a room code, two a channel id.
 */
import { route } from '@/core/rest/route';

export const courtEndPath = route`/v1/court/rooms/${'code'}/end`;
export const liveCourtPath = route`/v1/court/channels/${'channelId'}/live`;
export const courtLeaderboardPath = route`/v1/court/channels/${'channelId'}/leaderboard`;
