import { api } from '@/core/rest/request';
import { leaguePath, questChestPath, questsPath, streakPath } from './engageRoutes';

export interface DailyQuest {
  id: string;
  title: string;
  emoji: string;
  target: number;
  progress: number;
  done: boolean;
  xp: number;
}

export interface QuestChest {
  xp: number;
  ready: boolean;
  claimed: boolean;
}

export interface DailyQuests {
  day: string;
  resetsInHours: number;
  quests: DailyQuest[];
  chest: QuestChest;
}

export interface ChestReward {
  xp: number;
  /** A streak freeze came with the chest. */
  freeze: boolean;
}

export interface PlayStreak {
  streak: number;
  best: number;
  freezes: number;
  playedToday: boolean;
  /** The streak ends unless the user plays today. */
  atRisk: boolean;
}

/** Lowest first. */
const LEAGUE_TIERS = ['bronze', 'silver', 'gold', 'diamond', 'legend'] as const;
export type LeagueTier = (typeof LEAGUE_TIERS)[number];
/** Where a member goes when the week ends. */
export type LeagueZone = 'promote' | 'stay' | 'demote';

export interface LeagueMember {
  rank: number;
  userId: string;
  username: string;
  avatarUrl: string | null;
  weekXp: number;
  me: boolean;
  zone: LeagueZone;
}

export interface WeeklyLeague {
  tier: LeagueTier;
  week: string;
  daysLeft: number;
  lastResult: string | null;
  joined: boolean;
  rank: number | null;
  weekXp: number;
  members: LeagueMember[];
}

type Sent = Record<string, unknown>;

const isRecord = (value: unknown): value is Sent =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const records = (value: unknown): Sent[] => (Array.isArray(value) ? value.filter(isRecord) : []);
const text = <Missing>(value: unknown, missing: Missing): string | Missing =>
  typeof value === 'string' ? value : missing;

function count(value: unknown, missing = 0): number {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : missing;
}

export function toQuests(sent: Sent): DailyQuests {
  const chest = isRecord(sent.chest) ? sent.chest : {};
  return {
    day: text(sent.day, ''),
    resetsInHours: count(sent.resetsInHours),
    quests: records(sent.quests).map((quest) => ({
      id: text(quest.id, ''),
      title: text(quest.title, ''),
      emoji: text(quest.emoji, '⭐'),
      target: Math.max(1, count(quest.target, 1)),
      progress: count(quest.progress),
      done: quest.done === true,
      xp: count(quest.xp),
    })),
    chest: { xp: count(chest.xp), ready: chest.ready === true, claimed: chest.claimed === true },
  };
}

export const toStreak = (sent: Sent): PlayStreak => ({
  streak: count(sent.streak),
  best: count(sent.best),
  freezes: count(sent.freezes),
  playedToday: sent.playedToday === true,
  atRisk: sent.atRisk === true,
});

export const toLeague = (sent: Sent): WeeklyLeague => ({
  tier: LEAGUE_TIERS.find((tier) => tier === sent.tier) ?? 'bronze',
  week: text(sent.week, ''),
  daysLeft: count(sent.daysLeft, 7),
  lastResult: text(sent.lastResult, null),
  joined: sent.joined === true,
  rank: sent.rank == null ? null : count(sent.rank),
  weekXp: count(sent.weekXp),
  members: records(sent.members).map((member) => ({
    rank: count(member.rank),
    userId: text(member.userId, ''),
    username: text(member.username, 'player'),
    avatarUrl: text(member.avatarUrl, null),
    weekXp: count(member.weekXp),
    me: member.me === true,
    zone: member.zone === 'promote' || member.zone === 'demote' ? member.zone : 'stay',
  })),
});

/** What ties the games together: daily quests, the play streak and the weekly league. */
export const Engage = {
  quests: async (): Promise<DailyQuests> => toQuests(await api(questsPath())),
  async claimChest(): Promise<ChestReward> {
    const { xp, freeze } = await api(questChestPath(), { method: 'POST' });
    return { xp: count(xp), freeze: freeze === true };
  },
  streak: async (): Promise<PlayStreak> => toStreak(await api(streakPath())),
  league: async (): Promise<WeeklyLeague> => toLeague(await api(leaguePath())),
};
