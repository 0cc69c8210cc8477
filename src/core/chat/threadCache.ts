import { storage } from '@/platform/storage';
import type { LocalStorage } from '@/platform/storage.types';
import type { DmPeer } from '../records/conversation';
import type { Message } from '../records/message';
import { isRecord } from '../records/readers';
import { Api } from '../rest/Api';
import type { ChannelPage, DmThreadPage } from '../rest/apiChats';
import { getNetHealth } from '../rest/netHealth';
import { pause } from '../rest/timeouts';
import { removeKeys } from '../session/userStorage';
import { readJson, removeStored, writeJson } from '../storedJson';

/** Chats open with their last messages on screen: kept in memory and storage, and loaded ahead. */

type DmKey = `dm:${string}`;
type ChannelKey = `ch:${string}`;
type ThreadKey = DmKey | ChannelKey;

export const dmKey = (peerId: string): DmKey => `dm:${peerId.toLowerCase()}`;
export const channelKey = (channelId: string): ChannelKey => `ch:${channelId}`;

type Owner = string | null | undefined;

interface ThreadRecord<Extra = unknown> {
  /** When it was saved. */
  t: number;
  /** The user to whom it belongs. Nobody else gets it. */
  owner: string;
  messages: Message[];
  extra: Extra;
}

/** What is kept with a direct-message thread. */
export interface DmThreadExtra {
  peer: DmPeer | null;
  canMessage: boolean;
}

const TNS = 'ct1:';
const T_INDEX = 'ct1:__index';
const KEEP_MESSAGES = 50;
export const MAX_THREADS = 40;
/** In UTF-16 code units of the thread's text. */
const T_MAX_BYTES = 120_000;
const WARM_MAX = 4;
const MEM_THREADS_MAX = 30;

const KEEP_OF_LONG_THREADS = 25;
const WRITE_DELAY_MS = 800;
const PREFETCH_MS = 5000;
const WARM_GAP_MS = 150;

/** Neither messages still to be sent nor those that disappear are stored. */
export const keepable = <M extends Message & { delivery?: unknown }>(messages: readonly M[]): M[] =>
  messages
    .filter(({ delivery, expires_at, disappear_mode }) => !delivery && !expires_at && !disappear_mode)
    .slice(-KEEP_MESSAGES);

// Storage. It may refuse at any time; the thread then stays in memory only.

export function readThread(store: LocalStorage, owner: Owner, key: string): ThreadRecord | null {
  if (!owner || !key) return null;
  const record = readJson(TNS + key, store);
  return isRecord(record) && record.owner === owner && Array.isArray(record.messages) ? (record as unknown as ThreadRecord) : null;
}

/** Whether the thread was stored. */
export function writeThread(
  store: LocalStorage,
  owner: Owner,
  key: string,
  messages: readonly Message[],
  extra: unknown,
  t = Date.now(),
): boolean {
  if (!owner || !key) return false;
  const kept = keepable(messages);
  const write = (newest: number) =>
    writeJson(TNS + key, { t, owner, messages: kept.slice(-newest), extra }, { store, maxLength: T_MAX_BYTES });
  if (!write(KEEP_MESSAGES) && !write(KEEP_OF_LONG_THREADS)) return false;

  const stored = readJson(T_INDEX, store);
  const index = { ...(isRecord(stored) && stored), [key]: t };
  const oldestFirst = Object.keys(index).sort((a, b) => Number(index[a]) - Number(index[b]));
  for (const old of oldestFirst.slice(0, Math.max(0, oldestFirst.length - MAX_THREADS))) {
    delete index[old];
    removeStored(TNS + old, store);
  }
  writeJson(T_INDEX, index, { store });
  return true;
}

/** Also removes what the index has lost. */
export function clearThreads(store: LocalStorage): void {
  try {
    removeKeys(store, (key) => key.startsWith(TNS));
  } catch (error) {
    console.warn('[chat] stored threads could not be removed', error);
  }
}

// Memory

/** The last one saved stands last. */
const memory = new Map<string, ThreadRecord>();
const unwritten = new Map<string, ThreadRecord>();
let writeTimer: ReturnType<typeof setTimeout> | undefined;

function remember(key: string, record: ThreadRecord): void {
  memory.delete(key);
  memory.set(key, record);
  for (const oldest of memory.keys()) {
    if (memory.size <= MEM_THREADS_MAX) return;
    memory.delete(oldest);
  }
}

export function cachedThread<Extra = unknown>(owner: Owner, key: string): ThreadRecord<Extra> | null {
  if (!owner) return null;
  const held = memory.get(key);
  if (held?.owner === owner) return held as ThreadRecord<Extra>;
  const stored = readThread(storage, owner, key);
  if (stored) remember(key, stored);
  return stored as ThreadRecord<Extra> | null;
}

function flushWrites(): void {
  writeTimer = undefined;
  for (const [key, { owner, messages, extra }] of unwritten) writeThread(storage, owner, key, messages, extra);
  unwritten.clear();
}

export function saveThread(owner: Owner, key: string, messages: readonly Message[], extra: unknown): void {
  if (!owner || !key) return;
  const record = { t: Date.now(), owner, messages: keepable(messages), extra };
  remember(key, record);
  unwritten.set(key, record);
  writeTimer ??= setTimeout(flushWrites, WRITE_DELAY_MS);
}

// Loading ahead of the screen

type PageOf<Key extends ThreadKey> = Key extends DmKey ? DmThreadPage : ChannelPage;

interface Prefetch {
  at: number;
  page: Promise<DmThreadPage | ChannelPage | null>;
}

const prefetches = new Map<string, Prefetch>();

function startPrefetch<Key extends ThreadKey>(key: Key, load: () => Promise<PageOf<Key>>): void {
  const now = Date.now();
  for (const [other, { at }] of prefetches) if (now - at >= PREFETCH_MS) prefetches.delete(other);
  if (!prefetches.has(key)) prefetches.set(key, { at: now, page: load().catch(() => null) });
}

/** Starts loading the conversation as soon as somebody reaches for it. */
export function prefetchThread(peerId: string | null | undefined): void {
  if (peerId) startPrefetch(dmKey(peerId), () => Api.dm(peerId.toLowerCase()));
}

export function prefetchChannel(channelId: string | null | undefined): void {
  if (channelId) startPrefetch(channelKey(channelId), () => Api.messages(channelId));
}

/** Hands a load that has just been started over to the screen, once. It gives null when it failed. */
export function takePrefetch<Key extends ThreadKey>(key: Key): Promise<PageOf<Key> | null> | null {
  const prefetch = prefetches.get(key);
  prefetches.delete(key);
  const fresh = prefetch && Date.now() - prefetch.at < PREFETCH_MS;
  return fresh ? (prefetch.page as Promise<PageOf<Key> | null>) : null;
}

// Warming in the background

export function pickWarm<Key extends string>(candidates: readonly Key[], isWarm: (key: Key) => boolean, limit = WARM_MAX): Key[] {
  const picked: Key[] = [];
  for (const key of new Set(candidates)) {
    if (picked.length >= limit) break;
    if (key && !isWarm(key)) picked.push(key);
  }
  return picked;
}

const warmed = new Set<string>();
/** The run that is going on. Another one, or none, takes its place when the user changes. */
let warmRun: object | null = null;

async function warm(owner: string, keys: readonly DmKey[]): Promise<void> {
  const run = {};
  warmRun = run;
  for (const key of keys) {
    warmed.add(key);
    try {
      const { messages, peer, canMessage } = await Api.dm(key.slice('dm:'.length));
      if (warmRun !== run) return;
      if (!cachedThread(owner, key)) saveThread(owner, key, messages, { peer, canMessage } satisfies DmThreadExtra);
    } catch {
      // The conversation loads when it is opened.
    }
    await pause(WARM_GAP_MS);
    if (warmRun !== run) return;
  }
  warmRun = null;
}

/** Loads a few conversations that aren't cached yet, one after another. */
export function warmThreads(owner: Owner, peerIds: readonly string[]): void {
  if (!owner || warmRun || getNetHealth() !== 'ok') return;
  const peers = peerIds.filter(Boolean).map(dmKey);
  const keys = pickWarm(peers, (key) => warmed.has(key) || cachedThread(owner, key) !== null);
  if (keys.length > 0) void warm(owner, keys);
}

/** Nothing that is still under way reaches the next user. */
export function clearThreadCache(): void {
  clearTimeout(writeTimer);
  writeTimer = undefined;
  warmRun = null;
  for (const held of [memory, unwritten, prefetches, warmed]) held.clear();
  clearThreads(storage);
}
