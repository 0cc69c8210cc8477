import { parseJson } from '@/core/parseJson';
import { isRecord, type Raw } from '@/core/records/readers';

const SAVE_VERSION = 1;
export const SAVE_TTL_MS = 6 * 3_600_000;
export const ROOM_TTL_MS = 3 * 3_600_000;
export const MAX_SNAPSHOT_CHARS = 200_000;

const SKEW_MS = 60_000;
const MAX_INDEX = 12;
const MAX_READ = 50;

/** Where a game comes back to, and what the resume card says of it. */
export interface SnapshotMeta {
  route: string;
  params?: Record<string, string>;
  title: string;
  emoji?: string;
  kind?: 'solo' | 'room';
  code?: string;
  /** When there is nothing left to go on with, however old it is by then: a puzzle of the day ends with its day. */
  until?: number;
}

export interface GameSnapshot extends SnapshotMeta {
  v: typeof SAVE_VERSION;
  key: string;
  kind: 'solo' | 'room';
  /** The game's own; any JSON. */
  state: unknown;
  savedAt: number;
}

export const makeSnapshot = (key: string, meta: SnapshotMeta, state: unknown, savedAt: number): GameSnapshot => ({
  v: SAVE_VERSION,
  key,
  route: meta.route,
  params: meta.params,
  title: meta.title,
  emoji: meta.emoji,
  kind: meta.kind ?? 'solo',
  code: meta.code,
  until: meta.until,
  state,
  savedAt,
});

/** Null for a state that is no JSON, or too much of it. */
export function encodeSnapshot(snapshot: GameSnapshot): string | null {
  // Without a state it could not be read again, and would take the place of one that can.
  if (snapshot.state === undefined) return null;
  try {
    const text = JSON.stringify(snapshot);
    return text.length <= MAX_SNAPSHOT_CHARS ? text : null;
  } catch {
    return null;
  }
}

export const isExpired = (savedAt: number, now: number, ttl = SAVE_TTL_MS): boolean =>
  !Number.isFinite(savedAt) || savedAt - now > SKEW_MS || now - savedAt > ttl;

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

function textParams(value: unknown): Record<string, string> | undefined {
  if (!isRecord(value)) return undefined;
  return Object.fromEntries(Object.entries(value).filter((entry): entry is [string, string] => typeof entry[1] === 'string'));
}

type Stored = Raw & Pick<GameSnapshot, 'key' | 'route' | 'title' | 'savedAt'>;

function isSnapshot(value: unknown): value is Stored {
  if (!isRecord(value) || value.v !== SAVE_VERSION || !Object.hasOwn(value, 'state')) return false;
  const { key, route, title, savedAt } = value;
  return Boolean(textOf(key)) && textOf(route)?.startsWith('/') === true && textOf(title) !== undefined && typeof savedAt === 'number';
}

export function decodeSnapshot(text: string | null | undefined, now: number, ttl?: number): GameSnapshot | null {
  const stored = parseJson(text ?? '');
  if (!isSnapshot(stored)) return null;
  const { key, route, title, state, savedAt } = stored;
  const kind = stored.kind === 'room' ? 'room' : 'solo';
  const until = typeof stored.until === 'number' ? stored.until : undefined;
  const lasts = kind === 'room' ? ROOM_TTL_MS : until === undefined ? SAVE_TTL_MS : until - savedAt - 1;
  if (isExpired(savedAt, now, ttl ?? lasts)) return null;
  const [params, emoji, code] = [textParams(stored.params), textOf(stored.emoji), textOf(stored.code)];
  return { v: SAVE_VERSION, key, route, params, title, emoji, kind, code, until, state, savedAt };
}

/** On equal times the first one. */
export function newest<Saved extends { savedAt: number }>(list: readonly (Saved | null)[]): Saved | null {
  return list.reduce((best, entry) => (entry && (!best || entry.savedAt > best.savedAt) ? entry : best), null);
}

export const touchIndex = (index: readonly string[], key: string, max = MAX_INDEX): string[] =>
  [key, ...index.filter((other) => other !== key)].slice(0, max);

export function parseIndex(text: string | null | undefined): string[] {
  const stored = parseJson(text ?? '[]');
  if (!Array.isArray(stored)) return [];
  return stored.filter((key): key is string => typeof key === 'string' && key !== '').slice(0, MAX_READ);
}

export function savedAgo(savedAt: number, now: number): string {
  const minutes = Math.floor(Math.max(0, now - savedAt) / 60_000);
  if (minutes < 1) return 'just now';
  return minutes < 60 ? `${minutes} min ago` : `${Math.floor(minutes / 60)} h ago`;
}
