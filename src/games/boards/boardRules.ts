import { INDIA_AHEAD_MS, indiaClock } from '@/core/indiaClock';
import { unitFor } from '@/core/play/pointsText';
import { serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { baseGameId } from '../catalogue/gameIds';
import { LAUNCH_GAME_IDS } from '../catalogue/launchGameIds';
import { fmtScore } from '../results/fmtScore';

/** How the boards of all games rank, on the phone and on the server. */

export type BoardKind = 'high' | 'low' | 'wins' | 'none';
export type BoardPeriod = 'week' | 'alltime';
export type BoardScope = 'friends' | 'everyone';

export interface BoardMetric {
  /** `low`: less is better. `none`: the game ranks rooms, not scores, and has no board. */
  kind: BoardKind;
  /** Shown after values. */
  unit: string;
}

export interface Ranked {
  userId: string;
  /** From `rankValue`: more is better. */
  rankValue: number;
  /** When it was reached, as ISO text. */
  at: string;
}

export interface GapTarget {
  value: number;
  name: string;
}

const WEEK_MS = 7 * DAY_MS;

const COUNTS_WINS = new Set(['draw-guess', 'ludo', 'snakes-ladders']);
const WITHOUT_BOARD = new Set<string>([
  'party', 'chits', 'box-fight', 'boxes', 'jodi-jodo', 'kitna', 'likely', 'bingo', 'tambola', 'guess', 'atlas', 'cricket',
  'roast-court', 'court', 'auction', 'movie-auction', 'squad', 'draw', ...LAUNCH_GAME_IDS,
]);
const FAMILIES_WITHOUT_BOARD = /^(party-|chits-|couples-|deck:|xox)/;

/** Rooms know some games by a shorter name than their boards. */
const BOARD_IDS: ReadonlyMap<string, string> = new Map([
  ['snakes', 'snakes-ladders'],
  ['draw', 'draw-guess'],
  ['doodle', 'draw-guess'],
  ['party-doodle', 'draw-guess'],
]);

/** The id under which plays of a game are booked and its board is found. */
export const boardIdOf = (gameId: string): string => BOARD_IDS.get(gameId) ?? gameId;

export const boardGameId = (gameId?: string | null): string => baseGameId(gameId ?? '');

export function boardMetric(gameId?: string | null): BoardMetric {
  const base = boardGameId(gameId);
  if (COUNTS_WINS.has(base)) return { kind: 'wins', unit: 'wins' };
  if (WITHOUT_BOARD.has(base) || FAMILIES_WITHOUT_BOARD.test(base)) return { kind: 'none', unit: '' };
  return { kind: 'high', unit: 'pts' };
}

export const rankValue = (kind: BoardKind, value: number): number => (kind === 'low' ? -value : value);

export const isBetter = (kind: BoardKind, best: number | null, value: number): boolean =>
  best === null || rankValue(kind, value) > rankValue(kind, best);

/** The better value first, then whoever had it earlier. */
export function compareBoard(a: Ranked, b: Ranked): number {
  if (a.rankValue !== b.rankValue) return b.rankValue - a.rankValue;
  const earlier = Date.parse(a.at) - Date.parse(b.at);
  if (earlier) return earlier;
  return a.userId === b.userId ? 0 : a.userId < b.userId ? -1 : 1;
}

/** Everybody once, with their best; no two share a place. */
export function rankBoard<Entry extends Ranked>(entries: readonly Entry[]): (Entry & { rank: number })[] {
  const bests = new Map<string, Entry>();
  for (const entry of entries) {
    const best = bests.get(entry.userId);
    if (!best || compareBoard(entry, best) < 0) bests.set(entry.userId, entry);
  }
  return [...bests.values()].sort(compareBoard).map((entry, i) => ({ ...entry, rank: i + 1 }));
}

export const pinOwnRow = <Entry extends { me: boolean }>(listed: readonly { me: boolean }[], own: Entry | null): Entry | null =>
  own && listed.some(({ me }) => me) ? null : own;

/** What it takes to stand ahead of somebody: one more than they have. */
export const gapTo = (kind: BoardKind, own: number, above: number): number =>
  Math.max(1, rankValue(kind, above) - rankValue(kind, own) + 1);

export function gapText(kind: BoardKind, unit: string, own: number, above: GapTarget | null): string | null {
  if (!above) return null;
  const gap = gapTo(kind, own, above.value);
  return `${fmtScore(gap)} ${unitFor(gap, unit)} to pass ${above.name}`;
}

/** Places gained since then. */
export const rankDelta = (previous: number | null, current: number | null): number | null =>
  previous === null || current === null ? null : previous - current;

const dateText = (ms: number) => new Date(ms).toISOString().slice(0, 10);

/** The Monday on which a board week begins at midnight in India: "2026-12-14". */
export function boardWeekStart(now: number | Date = serverNow()): string {
  const clock = indiaClock(now);
  return dateText(clock.getTime() - ((clock.getUTCDay() + 6) % 7) * DAY_MS);
}

export const prevWeekStart = (weekStart: string): string => dateText(Date.parse(weekStart) - WEEK_MS);

export const weekEndsAt = (weekStart: string): string => new Date(Date.parse(weekStart) + WEEK_MS - INDIA_AHEAD_MS).toISOString();

export const periodKey = (period: BoardPeriod, now?: number | Date): string => (period === 'alltime' ? 'all' : boardWeekStart(now));

export const parseBoardPeriod = (text?: string | null): BoardPeriod => (text === 'alltime' || text === 'all' ? 'alltime' : 'week');

/** 2d 5h left, 3h 7m left, 59m left */
export function resetsInText(resetsAt: string, now: number | Date = serverNow()): string {
  const minutes = Math.floor(Math.max(0, Date.parse(resetsAt) - Number(now)) / 60_000) || 0;
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}d ${hours % 24}h left`;
  return hours > 0 ? `${hours}h ${minutes % 60}m left` : `${minutes}m left`;
}
