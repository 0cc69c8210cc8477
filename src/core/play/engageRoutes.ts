import { route } from '@/core/rest/route';

export const questsPath = route`/v1/quests`; // GET → DailyQuests
export const questChestPath = route`/v1/quests/chest`; // POST → {xp, freeze}
export const streakPath = route`/v1/streak`; // GET → PlayStreak
export const leaguePath = route`/v1/league`; // GET → WeeklyLeague
