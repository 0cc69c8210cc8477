import { route } from '../rest/route';

export const questsRoute = route`/v1/quests`;
export const questChestRoute = route`/v1/quests/chest`;
export const streakRoute = route`/v1/streak`;
export const leagueRoute = route`/v1/league`;
