/*
 * Turns the server's answer for one game's leaderboard into a typed record and derives from it the
 * texts, trends and podium layout that the board's views draw. fetchGameBoard requests the data
 * and toGameBoard replaces unusable fields with defaults, so the later functions needn't check
 * types again. A rank of 0 stands for no usable rank throughout. Apart from that, the last rank a
 * player saw is kept in storage by rememberRank and read by lastSeenRank, so that youLine can tell
 * how far they have moved up.
 */
import { unitFor } from '@/core/play/pointsText';
import { isRecord, list, numOrNull, type Raw, strOrNull, text } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { readText, writeText } from '@/core/storedJson';
import { fmtScore } from '../results/fmtScore';
import { gameBoardPath } from './boardRoutes';
import {
  type BoardKind,
  type BoardMetric,
  boardMetric,
  type BoardPeriod,
  type BoardScope,
  boardWeekStart,
  gapText,
  gapTo,
  pinOwnRow,
  rankDelta,
  rankValue,
} from './boardRules';

export interface GameBoardEntry {
  rank: number;
  userId: string;
  username: string;
  avatarUrl: string | null;
  verified: boolean;
  /** Where the player is from. */
  place: string | null;
  value: number;
  /** Last week's. */
  prevRank: number | null;
  me: boolean;
}

export interface GameBoardMe {
  rank: number;
  value: number;
  prevRank: number | null;
  /** The player one place higher. */
  above: { value: number; username: string } | null;
}

export interface GameBoardRecord {
  gameId: string;
  period: BoardPeriod;
  scope: BoardScope;
  metric: BoardMetric;
  /**
   * Null when the answer holds no text here.
   */
  resetsAt: string | null;
  entries: GameBoardEntry[];
  total: number;
  me: GameBoardMe | null;
}

export interface WeekTrend {
  dir: 'up' | 'down' | 'new';
  /**
   * Places moved, without a sign since dir gives the direction; 0 for 'new'.
   */
  n: number;
}

export type PodiumRank = 1 | 2 | 3;

export const EMPTY_TEXT: Readonly<Record<BoardPeriod, string>> = {
  week: "Be the first on this week's board",
  alltime: 'Be the first on the board',
};
export const MEDAL: Readonly<Record<PodiumRank, string>> = { 1: '#F5B700', 2: '#B8C4CC', 3: '#CD7F32' };
export const PEDESTAL: Readonly<Record<PodiumRank, number>> = { 1: 64, 2: 48, 3: 40 };

/**
 * The cast allows a lookup by any number; ranks other than 1, 2 and 3 give undefined.
 */
export const medalOf = (rank: number): string | undefined => (MEDAL as Record<number, string>)[rank];

/**
 * Numbers sent as text aren't converted: '2' becomes 0, just as NaN or a missing field does.
 */
const finite = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0);

const toEntry = (raw: Raw): GameBoardEntry => ({
  rank: finite(raw.rank),
  userId: text(raw.userId),
  username: text(raw.username, 'player'),
  avatarUrl: strOrNull(raw.avatarUrl),
  verified: raw.verified === true,
  place: text(raw.place).trim() ? text(raw.place) : null,
  value: finite(raw.value),
  prevRank: numOrNull(raw.prevRank),
  me: raw.me === true,
});

const toMe = (raw: Raw): GameBoardMe => ({
  rank: finite(raw.rank),
  value: finite(raw.value),
  prevRank: numOrNull(raw.prevRank),
  above: isRecord(raw.above) ? { value: finite(raw.above.value), username: text(raw.above.username, 'player') } : null,
});

const KINDS: readonly BoardKind[] = ['high', 'low', 'wins', 'none'];

/**
 * Kind and unit fall back to the game's own metric separately. An unknown kind such as 'best' is
 * replaced, yet an empty unit sent along with it is kept, because '' is a valid text meaning that
 * no unit is shown.
 */
export function toGameBoard(raw: Raw, gameId: string, period: BoardPeriod, scope: BoardScope): GameBoardRecord {
  const own = boardMetric(gameId);
  const sent: Raw = isRecord(raw.metric) ? raw.metric : {};
  return {
    gameId,
    period,
    scope,
    metric: { kind: KINDS.find((kind) => kind === sent.kind) ?? own.kind, unit: text(sent.unit, own.unit) },
    resetsAt: strOrNull(raw.resetsAt),
    entries: list(raw.entries, toEntry),
    total: finite(raw.total),
    me: isRecord(raw.me) ? toMe(raw.me) : null,
  };
}

/**
 * Game, period and scope all take part, so two boards that differ in just one of them never share
 * a key.
 */
export const gbKey = (gameId: string, period: BoardPeriod, scope: BoardScope): string => `gb:${gameId}:${period}:${scope}`;

export const fetchGameBoard = async (gameId: string, period: BoardPeriod, scope: BoardScope): Promise<GameBoardRecord> =>
  toGameBoard(await getWith(gameBoardPath(gameId), { period, scope }), gameId, period, scope);

const SEEN_RANKS = 'gb.seen.';
const seenKey = (gameId: string, period: BoardPeriod) => `${SEEN_RANKS}${gameId}.${period}`;

/** Of this very week: on Monday everybody starts anew. */
export function lastSeenRank(gameId: string, period: BoardPeriod): number | null {
  // A weekly record is the rank, a space and the start of its week; an all-time record is the rank
  // alone. With nothing stored the rank is '', which Number turns into 0 and the last line
  // rejects.
  const [rank, week] = (readText(seenKey(gameId, period)) ?? '').split(' ');
  if (period === 'week' && week !== boardWeekStart()) return null;
  return Number.isFinite(Number(rank)) && Number(rank) > 0 ? Number(rank) : null;
}

/**
 * The week's start is stored beside the rank because lastSeenRank compares it with the current
 * one; without it a weekly rank would never be accepted.
 */
export const rememberRank = (gameId: string, period: BoardPeriod, rank: number): void =>
  void writeText(seenKey(gameId, period), period === 'week' ? `${rank} ${boardWeekStart()}` : String(rank));

/**
 * Splits by rank and not by position, so players sharing third place all stand on the podium,
 * which may then hold more than three. Both halves keep the order of the entries.
 */
export const splitPodium = (entries: readonly GameBoardEntry[]) => ({
  podium: entries.filter(({ rank }) => rank <= 3),
  rest: entries.filter(({ rank }) => rank > 3),
});

interface OwnFace {
  id?: string;
  username?: string | null;
  avatarUrl?: string | null;
}

/** The own entry, when it isn't among those listed. */
export function pinnedRow({ me, entries }: GameBoardRecord, profile: OwnFace | null): GameBoardEntry | null {
  if (!me) return null;
  const { rank, value, prevRank } = me;
  // The default id covers only a missing one, while a username or picture may also be null and is
  // handled with ?? below.
  const { id = 'me', username, avatarUrl } = profile ?? {};
  const face = { userId: id, username: username ?? 'you', avatarUrl: avatarUrl ?? null, verified: false, place: null };
  // pinOwnRow gets the listed entries too, as a player already among them must not appear a second
  // time.
  return pinOwnRow(entries, { ...face, rank, value, prevRank, me: true });
}

const named = ({ value, username }: { value: number; username: string }) => ({ value, name: `@${username}` });

/** New personal best · You moved up 5 · 31 pts to pass @ace */
export function youLine({ me, metric, period }: GameBoardRecord, seenRank: number | null, newBest: boolean): string | null {
  if (!me) return null;
  // Without a rank of one's own there is no movement to speak of, and an unknown earlier rank
  // counts as none. From 9 to 4 gives 5; a fall is left unsaid.
  const up = me.rank > 0 ? (rankDelta(seenRank, me.rank) ?? 0) : 0;
  const parts = [
    newBest && 'New personal best',
    up > 0 && `You moved up ${up}`,
    me.rank > 1 && gapText(metric.kind, metric.unit, me.value, me.above && named(me.above)),
    me.rank === 1 && (period === 'week' ? "You're #1 this week" : "You're #1"),
  ].filter(Boolean);
  // An empty join becomes null, so that callers can leave the line out.
  return parts.join(' · ') || null;
}

/**
 * A smaller rank is better, hence previous minus current: 9 to 4 is 5 up, 2 to 4 is 2 down. Null
 * means either an unchanged rank or a board without weeks, whereas a player with no earlier rank
 * is 'new'.
 */
export function weekTrend({ rank, prevRank }: Pick<GameBoardEntry, 'rank' | 'prevRank'>, period: BoardPeriod): WeekTrend | null {
  if (period !== 'week') return null;
  if (prevRank === null) return { dir: 'new', n: 0 };
  const up = prevRank - rank;
  return up === 0 ? null : { dir: up > 0 ? 'up' : 'down', n: Math.abs(up) };
}

/** 1,23,456 pts */
export function fmtValue(value: number, unit: string): string {
  // Rounded before the unit is chosen, so number and word agree: 1.2 reads '1 pt'. An empty unit
  // is filtered out and leaves no trailing space.
  const whole = Math.round(value);
  return [fmtScore(whole), unitFor(whole, unit)].filter(Boolean).join(' ');
}

export interface PodiumPlace {
  place: PodiumRank;
  height: number;
}

/**
 * Drawing order on screen. Filtering this list instead of the given places keeps the order
 * whatever way they arrive: [1, 3] yields 1, then 3.
 */
const LEFT_TO_RIGHT: readonly PodiumRank[] = [2, 1, 3];

/** The winner stands in the middle. */
export const podiumLayout = (places: readonly number[]): PodiumPlace[] =>
  LEFT_TO_RIGHT.filter((place) => places.includes(place)).map((place) => ({ place, height: PEDESTAL[place] }));

/** How close one is to the player above, from 0 to 1. */
export function nextRankProgress(kind: BoardKind, own: number, above?: number | null): number {
  // Nobody above to catch counts as a full bar.
  if (typeof above !== 'number' || !Number.isFinite(above)) return 1;
  // The fraction is turned round where low wins: 60 against 45 is 45/60, or 0.75, and grows as
  // one's own value drops.
  const [part, whole] = kind === 'low' ? [above, own] : [own, above];
  // Avoids dividing by zero. For 'low' the divisor is one's own value, so 0 there gives no
  // progress; otherwise it is the value above, and a target of 0 or less counts as reached.
  if (whole <= 0) return kind === 'low' ? 0 : 1;
  return Math.min(1, Math.max(0, part / whole));
}

export interface MiniBoardSummary {
  rank: string | null;
  line: string;
  compact: string;
}

const players = (count: number) => (count === 1 ? 'player' : 'players');

/**
 * Always worded for the week, so it takes no period. A player with rank 0 gets the same invitation
 * as one without an entry.
 */
export function miniBoardSummary({ total, me, kind, unit }: { total: number; me: GameBoardMe | null } & BoardMetric): MiniBoardSummary {
  const everybody = `${fmtScore(total)} ${players(total)}`;
  if (!me || me.rank <= 0) return { rank: null, line: "Play to get on this week's board", compact: `This week · ${everybody}` };
  const { rank, value, above } = me;
  const place = `#${rank} this week`;
  const line = () => {
    if (rank === 1) return "You're #1 this week";
    if (!above) return place;
    // Compared through rankValue, which takes the kind into account. This has to come before the
    // gap, so that equal values such as 900 and 900 read as a tie and not as points still to win.
    if (rankValue(kind, above.value) <= rankValue(kind, value)) return `Tied with @${above.username}`;
    const gap = gapTo(kind, value, above.value);
    // An empty unit becomes 'pts' here, unlike in fmtValue, since a bare number would make an
    // unclear sentence.
    return `${fmtScore(gap)} ${unitFor(gap, unit || 'pts')} to pass @${above.username}`;
  };
  // The total may lag behind the rank: rank 4 with a total of 0 reads '#4 of 4'. The compact text
  // keeps the total as sent.
  return { rank: `#${rank} of ${fmtScore(Math.max(total, rank))}`, line: line(), compact: `${place} · ${everybody}` };
}

export const fewPlayersText = (count: number, period: BoardPeriod = 'week'): string =>
  `Only ${count} ${players(count)} ${period === 'week' ? 'this week' : 'so far'}. Challenge friends to climb the board`;
