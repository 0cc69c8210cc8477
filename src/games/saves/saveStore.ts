import { createListeners } from '@/core/createListeners';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readText, removeStored, writeText } from '@/core/storedJson';
import { roomRoute } from '@/nav/roomGames';
import {
  decodeSnapshot, encodeSnapshot, type GameSnapshot, makeSnapshot, newest, parseIndex, type SnapshotMeta, touchIndex,
} from './snapshot'; // prettier-ignore

/** Games that were left and can be picked up, and the one room the user is in. All of it stays on the phone. */

const SAVES = 'qz.save.';
const INDEX = `${SAVES}index`;
const ROOM = `${SAVES}room`;
/** As long as a closing screen may still write. */
const BLOCK_MS = 3000;

const blockedUntil = new Map<string, number>();
const changes = createListeners();
let version = 0;

/** Returns the release. */
export const onSavesChange = (listener: () => void): (() => void) => changes.subscribe(listener);
export const savesVersion = (): number => version;

function changed(): void {
  version += 1;
  changes.emit();
}

const readIndex = () => parseIndex(readText(INDEX));

export function writeSnapshot(key: string, meta: SnapshotMeta, state: unknown): void {
  const now = Date.now();
  if (now < (blockedUntil.get(key) ?? 0)) return;
  blockedUntil.delete(key);
  const text = encodeSnapshot(makeSnapshot(key, meta, state, now));
  if (text === null) return;
  const isNew = readText(SAVES + key) === null;
  writeText(SAVES + key, text);
  const index = readIndex();
  const moves = index[0] !== key;
  if (moves) writeText(INDEX, JSON.stringify(touchIndex(index, key)));
  if (isNew || moves) changed();
}

export function clearSnapshot(key: string): void {
  const wasThere = readText(SAVES + key) !== null;
  if (wasThere) removeStored(SAVES + key);
  const index = readIndex();
  if (index.includes(key)) writeText(INDEX, JSON.stringify(index.filter((other) => other !== key)));
  if (wasThere) changed();
}

/** Also keeps the closing screen from writing it once more. */
export function discardSnapshot(key: string): void {
  blockedUntil.set(key, Date.now() + BLOCK_MS);
  clearSnapshot(key);
}

export function readSnapshot(key: string): GameSnapshot | null {
  const text = readText(SAVES + key);
  if (text === null) return null;
  const snapshot = decodeSnapshot(text, Date.now());
  if (!snapshot) clearSnapshot(key);
  return snapshot;
}

export const latestSnapshot = (): GameSnapshot | null => newest(readIndex().map(readSnapshot));

/** The room that the user is in, for when the app closes under them. */
export function activeRoom(): GameSnapshot | null {
  const text = readText(ROOM);
  if (text === null) return null;
  const room = decodeSnapshot(text, Date.now());
  if (!room) removeStored(ROOM);
  return room;
}

export function rememberRoom(kind: string, code: string, title: string, emoji?: string): void {
  if (!code) return;
  const meta = { route: roomRoute(kind, code), title, emoji, kind: 'room', code } as const;
  const text = encodeSnapshot(makeSnapshot(`room:${kind}`, meta, { kind }, Date.now()));
  if (text === null) return;
  const before = activeRoom();
  writeText(ROOM, text);
  if (before?.code !== code) changed();
}

/** Without a code: whichever it is. */
export function forgetRoom(code?: string): void {
  const room = activeRoom();
  if (!room || (code !== undefined && room.code !== code)) return;
  removeStored(ROOM);
  changed();
}

export const dismissSnapshot = ({ kind, key, code }: GameSnapshot): void =>
  kind === 'room' ? forgetRoom(code) : clearSnapshot(key);

/** What to offer for going on; a room goes before a game of the same time. */
export const resumeOffer = (): GameSnapshot | null => newest([activeRoom(), latestSnapshot()]);

onSignOutReset(() => {
  blockedUntil.clear();
  changed();
});
