import { useCallback, useSyncExternalStore } from 'react';
import { clamp } from '@/core/clamp';
import { keyedListeners } from '@/core/keyedListeners';
import { num, type Raw, text } from '@/core/records/readers';
import { onSignOutReset } from '@/core/session/signOutResets';
import { BURST_EVERY_MS, BURST_MAX, BURST_MAX_MS } from './burstHold';

export const ROOM_REACT_KINDS = ['laugh', 'savage', 'wow', 'love', 'like', 'sad', 'angry'] as const;
export type RoomReactKind = (typeof ROOM_REACT_KINDS)[number];

export const ROOM_REACT_LABEL: Record<RoomReactKind, string> = {
  laugh: 'LOL',
  savage: 'Savage',
  wow: 'Wow',
  love: 'Love',
  like: 'Clap',
  sad: 'Sad',
  angry: 'Dead',
};

const ALIASES = new Map<unknown, RoomReactKind>([
  ['\u2764\uFE0F', 'love'],
  ['😂', 'laugh'],
  ['👏', 'like'],
  ['🎉', 'like'],
  ['🙏', 'like'],
  ['😱', 'wow'],
  ['🤯', 'wow'],
  ['😭', 'sad'],
  ['💀', 'angry'],
  ['🔥', 'savage'],
]);

/** The least time between two taps that are sent. */
export const REACT_SEND_GAP_MS = 600;
/** What may rise in a room at once; a burst weighs as much as it holds. */
export const MAX_FLOATERS = 24;

const DOUBLE_MS = 400;
const MAX_RECENT = 64;
const MAX_DELAY_MS = 3000;

export interface ParsedReaction {
  userId: string;
  name: string;
  kind: RoomReactKind;
  /** Whom or what it is aimed at. */
  target: string | null;
  /** How long it waits before it rises. */
  after: number;
  /** For a burst only. */
  count?: number;
  durationMs?: number;
}

export interface RoomReaction {
  id: number;
  userId: string;
  name: string;
  kind: RoomReactKind;
  target: string | null;
  mine: boolean;
  showAt: number;
  count: number;
  durationMs?: number;
}

export const reactKindOf = (value: unknown): RoomReactKind | null =>
  ROOM_REACT_KINDS.find((kind) => kind === value) ?? ALIASES.get(value) ?? null;

const within = (value: unknown, max: number, fallback: number) =>
  typeof value === 'number' && Number.isFinite(value) ? clamp(value, 0, max) : fallback;

export function parseReactFrame(frame: Raw): ParsedReaction | null {
  const kind = reactKindOf(frame.kind) ?? reactKindOf(frame.e);
  if (frame.type !== 'react' || !kind || typeof frame.userId !== 'string') return null;
  const reaction: ParsedReaction = {
    userId: frame.userId,
    name: text(frame.name),
    kind,
    target: typeof frame.target === 'string' ? frame.target : null,
    after: within(frame.after, MAX_DELAY_MS, 0),
  };
  const thrown = Number.isInteger(frame.count) ? num(frame.count) : 1;
  if (thrown <= 1) return reaction;
  const count = Math.min(thrown, BURST_MAX);
  return { ...reaction, count, durationMs: within(frame.durationMs, BURST_MAX_MS, count * BURST_EVERY_MS) };
}

type Floater = Omit<RoomReaction, 'count'> & { count?: number };

const weight = (list: readonly { count?: number }[]) => list.reduce((sum, { count = 1 }) => sum + Math.max(1, count), 0);
export const visibleCount: (list: readonly RoomReaction[]) => number = weight;

/** `recent` holds when each person last threw each kind; it is kept up to date here. */
export function addFloater(
  list: readonly RoomReaction[],
  floater: Floater,
  recent: Map<string, number>,
  now: number,
): readonly RoomReaction[] {
  const key = `${floater.userId}:${floater.kind}`;
  if (!floater.mine && (recent.get(key) ?? -Infinity) > now - DOUBLE_MS) return list;
  recent.set(key, now);
  if (recent.size > MAX_RECENT) recent.delete(recent.keys().next().value!);
  const all = [...list, { ...floater, count: clamp(floater.count ?? 1, 1, MAX_FLOATERS) }];
  while (all.length > 1 && weight(all) > MAX_FLOATERS) all.shift();
  return all;
}

/** Where a reaction rises, in percent from the left: above its thrower's seat, else spread out. */
export function laneFor(seat: number | null | undefined, id: number, seats = 4): number {
  if (typeof seat !== 'number' || !(seat >= 0)) return 8 + ((id * 37) % 78);
  const lanes = clamp(seats, 1, 8);
  return 8 + ((seat % lanes) + 0.5) * (80 / lanes) - 6;
}

interface Room {
  list: readonly RoomReaction[];
  recent: Map<string, number>;
  me: string;
}

const NONE: readonly RoomReaction[] = [];
const rooms = new Map<string, Room>();
const changes = keyedListeners();
let lastId = 0;

function roomAt(path: string): Room {
  const room = rooms.get(path) ?? { list: NONE, recent: new Map(), me: '' };
  rooms.set(path, room);
  return room;
}

function show(path: string, reaction: Omit<Floater, 'id'>, now: number): void {
  const room = roomAt(path);
  lastId += 1;
  const list = addFloater(room.list, { ...reaction, id: lastId }, room.recent, now);
  if (list === room.list) return;
  room.list = list;
  changes.emit(path);
}

export const roomReactions = {
  setMe(path: string, me: string): void {
    roomAt(path).me = me;
  },
  /** Whether the frame is a reaction, shown or not. One's own coming back is on screen already. */
  ingest(path: string, frame: Raw): boolean {
    if (frame.type !== 'react') return false;
    const parsed = parseReactFrame(frame);
    const { me } = roomAt(path);
    if (!parsed || (me && parsed.userId === me)) return true;
    const { after, ...reaction } = parsed;
    const now = Date.now();
    show(path, { ...reaction, mine: false, showAt: now + after }, now);
    return true;
  },
  local(path: string, kind: RoomReactKind, target: string | null = null): void {
    const now = Date.now();
    show(path, { userId: roomAt(path).me || 'me', name: '', kind, target, mine: true, showAt: now }, now);
  },
  done(path: string, id: number): void {
    const room = rooms.get(path);
    if (!room?.list.some((reaction) => reaction.id === id)) return;
    room.list = room.list.filter((reaction) => reaction.id !== id);
    changes.emit(path);
  },
  reset(path: string): void {
    const room = rooms.get(path);
    if (!room?.list.length) return;
    room.list = NONE;
    changes.emit(path);
  },
  get: (path: string): readonly RoomReaction[] => rooms.get(path)?.list ?? NONE,
  subscribe: changes.subscribe,
};

onSignOutReset(() => {
  const paths = [...rooms.keys()];
  rooms.clear();
  paths.forEach((path) => changes.emit(path));
});

export function useRoomReactions(path: string): readonly RoomReaction[] {
  const subscribe = useCallback((listener: () => void) => roomReactions.subscribe(path, listener), [path]);
  return useSyncExternalStore(subscribe, () => roomReactions.get(path));
}
