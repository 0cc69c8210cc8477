/*
 * Fetches quests, streak and league from the server and turns each loosely typed answer into a
 * record with every field filled. The `to…` functions do the reading and touch no network, so they
 * can run on plain objects; `Engage` awaits the request and passes the answer through them.
 * Nothing is kept here: each call asks again, and a failed request rejects to the caller.
 */
import { api } from '@/core/rest/request';
import { LEAGUE_TIERS, type LeagueTier } from '../records/profile';
import { list, numeric, objectOf, type Raw, strOrNull, text } from '../records/readers';
import { leaguePath, questChestPath, questsPath, streakPath } from './engageRoutes';

interface DailyQuest {
  id: string;
  title: string;
  emoji: string;
  target: number;
  progress: number;
  done: boolean;
  xp: number;
}

interface QuestChest {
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

interface ChestReward {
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

/** Where a member goes when the week ends. */
type LeagueZone = 'promote' | 'stay' | 'demote';

interface LeagueMember {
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
  /**
   * `null` when the server sent no rank; 0 can also come out when what it sent wasn't readable as
   * a number.
   */
  rank: number | null;
  weekXp: number;
  members: LeagueMember[];
}

/**
 * The target is at least 1, so dividing progress by it is always defined: a sent -3 or 0 becomes
 * 1. Progress isn't capped at the target, and `done` comes from the server rather than from
 * comparing the two.
 */
export function toQuests(sent: Raw): DailyQuests {
  // Without a chest in the answer this still gives an object to read from, so the chest comes out
  // as 0 XP, neither ready nor claimed.
  const chest = objectOf(sent.chest);
  return {
    day: text(sent.day),
    resetsInHours: numeric(sent.resetsInHours),
    quests: list(sent.quests, (quest) => ({
      id: text(quest.id),
      title: text(quest.title),
      emoji: text(quest.emoji, '⭐'),
      target: Math.max(1, numeric(quest.target, 1)),
      progress: numeric(quest.progress),
      done: quest.done === true,
      xp: numeric(quest.xp),
    })),
    chest: { xp: numeric(chest.xp), ready: chest.ready === true, claimed: chest.claimed === true },
  };
}

/**
 * Flags count only when they are exactly `true`; a 1 or a text such as `yes` reads as false.
 */
export const toStreak = (sent: Raw): PlayStreak => ({
  streak: numeric(sent.streak),
  best: numeric(sent.best),
  freezes: numeric(sent.freezes),
  playedToday: sent.playedToday === true,
  atRisk: sent.atRisk === true,
});

/**
 * The tier must match a known one exactly, letter case included: `Gold` falls back to `bronze`,
 * `gold` stays. A member's unknown zone becomes `stay`, so nobody is shown moving on a word the
 * app doesn't know.
 */
export const toLeague = (sent: Raw): WeeklyLeague => ({
  tier: LEAGUE_TIERS.find((tier) => tier === sent.tier) ?? 'bronze',
  week: text(sent.week),
  daysLeft: numeric(sent.daysLeft, 7),
  lastResult: strOrNull(sent.lastResult),
  joined: sent.joined === true,
  rank: sent.rank == null ? null : numeric(sent.rank),
  weekXp: numeric(sent.weekXp),
  members: list(sent.members, (member) => ({
    rank: numeric(member.rank),
    userId: text(member.userId),
    username: text(member.username, 'player'),
    avatarUrl: strOrNull(member.avatarUrl),
    weekXp: numeric(member.weekXp),
    me: member.me === true,
    zone: member.zone === 'promote' || member.zone === 'demote' ? member.zone : 'stay',
  })),
});

/** What ties the games together: daily quests, the play streak and the weekly league. */
export const Engage = {
  quests: async (): Promise<DailyQuests> => toQuests(await api(questsPath())),
  // Reads its small answer in place; a reply without `xp` counts as 0 XP, and without `freeze` as
  // no freeze.
  async claimChest(): Promise<ChestReward> {
    const { xp, freeze } = await api(questChestPath(), { method: 'POST' });
    return { xp: numeric(xp), freeze: freeze === true };
  },
  streak: async (): Promise<PlayStreak> => toStreak(await api(streakPath())),
  league: async (): Promise<WeeklyLeague> => toLeague(await api(leaguePath())),
};
