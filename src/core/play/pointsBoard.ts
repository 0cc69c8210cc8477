/*
 * Turns the server's leaderboard answer into a typed board and updates a stranger's request status
 * in it. `toBoard` reads the frame and hands each raw entry to `toEntry`, which either builds a
 * complete entry or gives `null` for `toBoard` to filter out. `markRequested` then works on a
 * finished board and returns a copy, leaving the one it was given unchanged.
 */
import { isObject, list, type Raw, str, strOrNull, text } from '../records/readers';

/** The points leaderboard. Whoever isn't a friend plays under an alias. */

export type BoardScope = 'friends' | 'everyone';
export type BoardPeriod = 'week' | 'all';
type StrangerStatus = 'none' | 'requested' | 'incoming';

/**
 * What both sorts of entry share, so that a list can be keyed and ranked without looking at
 * `kind`.
 */
interface Standing {
  /** The user's id, or the handle that stands for a stranger. */
  key: string;
  rank: number;
  points: number;
  level: number;
}

interface NamedEntry extends Standing {
  kind: 'me' | 'friend';
  me: boolean;
  userId: string;
  username: string;
  avatarUrl: string | null;
}

interface StrangerEntry extends Standing {
  kind: 'stranger';
  me: false;
  handle: string;
  alias: string;
  seed: number;
  status: StrangerStatus;
}

/**
 * Checking `kind` against `stranger` tells the two apart for TypeScript: only then are `handle`
 * and `status` within reach, and otherwise `userId`.
 */
export type PointsBoardEntry = NamedEntry | StrangerEntry;

interface PointsBoardMe {
  /**
   * `null` when no rank was sent; a rank that isn't a number gives 0.
   */
  rank: number | null;
  points: number;
  level: number;
  /** The own entry is among this page's. */
  onPage: boolean;
}

export interface PointsBoard {
  scope: BoardScope;
  period: BoardPeriod;
  resetsAt: string | null;
  entries: PointsBoardEntry[];
  me: PointsBoardMe | null;
  /** Of the leader. */
  topPoints: number;
  next: string | null;
  total: number;
}

export const ALIAS = 'Mystery Player';

/**
 * Takes real numbers only: the text `3` counts as missing, and so do NaN and Infinity.
 */
const finite = (value: unknown, missing = 0) => (typeof value === 'number' && Number.isFinite(value) ? value : missing);
/**
 * Never below 1, so a missing level and a sent -2 both give 1.
 */
const levelOf = (raw: Raw) => Math.max(1, finite(raw.level, 1));

export function toEntry(raw: Raw): PointsBoardEntry | null {
  const rank = finite(raw.rank);
  const standing = { rank, points: finite(raw.points), level: levelOf(raw) };
  // A missing or unreadable rank was read as 0 above, so it drops the entry here too.
  if (rank < 1) return null;
  if (raw.kind === 'stranger') {
    const handle = text(raw.handle);
    if (!handle) return null;
    // Anything else, `accepted` included, becomes `none`.
    const status = raw.status === 'requested' || raw.status === 'incoming' ? raw.status : 'none';
    return { kind: 'stranger', me: false, key: handle, handle, ...standing, alias: str(raw.alias, ALIAS), seed: finite(raw.seed) % 360, status };
  }
  const userId = text(raw.userId);
  if (!userId) return null;
  // Whoever isn't a stranger is a friend unless `me` is exactly `true`; the sent `kind` isn't
  // consulted.
  const me = raw.me === true;
  return {
    kind: me ? 'me' : 'friend',
    me,
    key: userId,
    userId,
    ...standing,
    username: str(raw.username, 'roaster'),
    avatarUrl: strOrNull(raw.avatarUrl),
  };
}

/**
 * Kept apart from the entries, so the user's own standing is known even when `onPage` is false.
 */
const toStanding = (raw: Raw): PointsBoardMe => ({
  rank: raw.rank == null ? null : finite(raw.rank),
  points: finite(raw.points),
  level: levelOf(raw),
  onPage: raw.onPage === true,
});

/**
 * An unknown scope reads as `friends` and an unknown period as `week`. Dropped entries don't lower
 * `total`, which is the server's own number.
 */
export function toBoard(raw: Raw): PointsBoard {
  return {
    scope: raw.scope === 'everyone' ? 'everyone' : 'friends',
    period: raw.period === 'all' ? 'all' : 'week',
    resetsAt: strOrNull(raw.resetsAt),
    entries: list(raw.entries, toEntry).filter((entry) => entry !== null),
    me: isObject(raw.me) ? toStanding(raw.me) : null,
    topPoints: finite(raw.topPoints),
    next: strOrNull(raw.next),
    total: finite(raw.total),
  };
}

/** The board after a stranger was asked to connect, or no longer is. */
export const markRequested = (board: PointsBoard, handle: string, status: StrangerStatus = 'requested'): PointsBoard => ({
  ...board,
  entries: board.entries.map((entry) => (entry.kind === 'stranger' && entry.handle === handle ? { ...entry, status } : entry)),
});
