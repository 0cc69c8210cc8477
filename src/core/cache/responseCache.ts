import { onAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';
import { nextSessionEpoch, sameSession } from '../session/epoch';
import { sameData } from './equality';
import { flushIndex, readEntry, removeEntries, writeEntry } from './persistedCache';

export type Fetcher<T> = () => Promise<T>;

/** How long an answer that was fetched ahead spares the screen its own request. */
export const FRESH_MS = 30_000;
const MEM_MAX = 160;

/** A screen that shows a key. */
interface Viewer {
  show: (value: unknown) => void;
  /** Asks the server again, without a sign of it. */
  silent: () => Promise<void>;
}

const FLUSH_MS = 600;
const FLUSH_GAP_MS = 32;
const WRITES_A_TICK = 2;

// Keys in the order in which they were last stored.
const memory = new Map<string, unknown>();
const fetchedAt = new Map<string, number>();
const freshUntil = new Map<string, number>();
const inFlight = new Map<string, Promise<unknown>>();
/** Which request the value of a key answers; they are counted as they go out. */
const answers = new Map<string, number>();
let requests = 0;
/** The last request that went out before something about a key changed. */
const changedAfter = new Map<string, number>();
const mounted = new Map<string, Set<Viewer>>();

// Write-behind: storage is synchronous, so values reach it a few at a time.

const pendingWrites = new Map<string, unknown>();
let flushTimer: ReturnType<typeof setTimeout> | undefined;
let flushesInBackground = false;

function writePending(most: number): void {
  for (const [key, value] of [...pendingWrites].slice(0, most)) {
    pendingWrites.delete(key);
    writeEntry(storage, key, value);
  }
}

function scheduleFlush(delay: number): void {
  flushTimer ??= setTimeout(() => {
    flushTimer = undefined;
    writePending(WRITES_A_TICK);
    if (pendingWrites.size > 0) scheduleFlush(FLUSH_GAP_MS);
  }, delay);
}

function queueWrite(key: string, value: unknown): void {
  pendingWrites.set(key, value);
  scheduleFlush(FLUSH_MS);
  if (flushesInBackground) return;
  flushesInBackground = true;
  onAppState((state) => {
    if (state !== 'active') flushCacheWrites();
  });
}

function stopFlush(): void {
  clearTimeout(flushTimer);
  flushTimer = undefined;
}

/** Writes everything that still waits; the app may not come back. */
export function flushCacheWrites(): void {
  stopFlush();
  writePending(pendingWrites.size);
  flushIndex(storage);
}

// Memory

function forget(key: string): void {
  memory.delete(key);
  fetchedAt.delete(key);
  freshUntil.delete(key);
  answers.delete(key);
}

/** What was asked up to now may not know of the change: nobody joins it any more, and it isn't the last word. */
function outdate(key: string): void {
  inFlight.delete(key);
  changedAfter.set(key, requests);
}

function remember(key: string, value: unknown): void {
  memory.delete(key);
  memory.set(key, value);
  if (memory.size <= MEM_MAX) return;
  for (const oldest of memory.keys()) {
    if (memory.size <= MEM_MAX) return;
    if (oldest !== key && !mounted.has(oldest) && !inFlight.has(oldest)) forget(oldest);
  }
}

/** Loads what the storage holds for the key, and tells whether anything is there. */
export function hasCache(key: string): boolean {
  if (memory.has(key)) return true;
  const stored = readEntry(storage, key);
  if (stored === undefined) return false;
  remember(key, stored);
  return true;
}

/** Gives the cached object back when the new one says the same, so that nothing redraws. */
function store<T>(key: string, value: T): T {
  fetchedAt.set(key, Date.now());
  const old = memory.get(key) as T;
  if (old !== value && sameData(old, value)) {
    remember(key, old);
    return old;
  }
  remember(key, value);
  queueWrite(key, value);
  return value;
}

const keepFresh = (key: string) => freshUntil.set(key, Date.now() + FRESH_MS);

const keysUnder = (entries: Map<string, unknown>, prefix: string) =>
  [...entries.keys()].filter((key) => key.startsWith(prefix));

const showMounted = (key: string, value: unknown) => {
  for (const viewer of mounted.get(key) ?? []) viewer.show(value);
};

/** Tells the viewer of every change to the key, until it leaves: two screens never show the same thing differently. */
export function viewCache(key: string, viewer: Viewer): () => void {
  const viewers = mounted.get(key) ?? new Set();
  mounted.set(key, viewers.add(viewer));
  return () => {
    viewers.delete(viewer);
    if (viewers.size === 0) mounted.delete(key);
  };
}

export const peekCache = <T = unknown>(key: string): T | undefined => (hasCache(key) ? (memory.get(key) as T) : undefined);

// Both hold also when the phone's clock is put back.
export function isFreshCache(key: string): boolean {
  const left = (freshUntil.get(key) ?? 0) - Date.now();
  return memory.has(key) && left > 0 && left <= FRESH_MS;
}
function fetchedWithin(key: string, ms: number): boolean {
  const age = Date.now() - (fetchedAt.get(key) ?? -Infinity);
  return age >= 0 && age < ms;
}

// Fetching

/** A request of its own, even while another one is open. */
export async function fetchAnew<T>(key: string, fetcher: Fetcher<T>, asksAgain = true): Promise<T> {
  const stillSigned = sameSession();
  const asked = askedNow();
  const value = await fetcher();
  if (!stillSigned()) return value;
  // Overtaken by the answer to a later question, which stays.
  if (asked < (answers.get(key) ?? 0)) return memory.get(key) as T;
  if (asked <= (changedAfter.get(key) ?? 0)) {
    // Asked again but once: where something changes all the time, the second answer has to do.
    const later = inFlight.get(key) ?? (asksAgain && fetchAnew(key, fetcher, false));
    if (later) return later as Promise<T>;
  }
  const stored = store(key, value);
  answers.set(key, asked);
  inFlight.delete(key); // Whoever asks again because of this answer wants another one.
  showMounted(key, stored);
  return stored;
}

/** One request for all who want the key at the same time. */
export function fetchCached<T>(key: string, fetcher: Fetcher<T>): Promise<T> {
  const open = inFlight.get(key);
  if (open) return open as Promise<T>;
  const started = fetchAnew(key, fetcher);
  inFlight.set(key, started);
  const close = () => {
    if (inFlight.get(key) === started) inFlight.delete(key);
  };
  started.then(close, close);
  return started;
}

/** Warms a key in the background. */
export function prefetch<T>(key: string, fetcher: Fetcher<T>, ttl = FRESH_MS): void {
  if (!key || key === 'user:' || fetchedWithin(key, ttl)) return;
  hasCache(key);
  const stillSigned = sameSession();
  // Gone by the time of the answer when something has changed meanwhile: the answer may not know of it.
  freshUntil.set(key, freshUntil.get(key) ?? 0);
  fetchCached(key, fetcher).then(
    () => stillSigned() && freshUntil.has(key) && keepFresh(key),
    () => {}, // Nobody waits for it; the screen will ask again and say what is wrong.
  );
}

/** Taken before a question whose answer is seeded in the end. */
export const askedNow = (): number => (requests += 1);

/** Places a value that the app already has, as fresh as if it had just been fetched, unless something newer is there. */
export function seed<T>(key: string, value: T, asked = askedNow()): void {
  if (!key || value === undefined || asked < (answers.get(key) ?? 0) || asked <= (changedAfter.get(key) ?? 0)) return;
  const stored = store(key, value);
  answers.set(key, asked);
  keepFresh(key);
  showMounted(key, stored);
}

/** Stores a value as if just fetched; screens that show the key are not told. */
export const putCache = <T>(key: string, value: T): T => store(key, value);

/** Keeps and shows what somebody has changed. */
export function amendCache(key: string, value: unknown): void {
  outdate(key);
  remember(key, value);
  queueWrite(key, value);
  showMounted(key, value);
}

/** Changes the cached values whose keys begin with one of the prefixes. */
export function patchCached(
  prefixes: readonly string[],
  // oxlint-disable-next-line typescript/no-explicit-any -- The families hold different records.
  change: (value: any, key: string) => unknown,
): void {
  const entries = [...memory]; // Storing a value moves its key to the end of the map.
  for (const [key, value] of entries) {
    if (!prefixes.some((prefix) => key.startsWith(prefix))) continue;
    const changed = change(value, key);
    if (changed === undefined || changed === value) continue;
    amendCache(key, changed);
  }
}

/** Drops every key with the prefix. Screens that show one go on showing it while they load it again. */
export function invalidate(prefix: string): void {
  expireFresh(prefix);
  for (const key of keysUnder(memory, prefix)) forget(key);
  for (const key of keysUnder(pendingWrites, prefix)) pendingWrites.delete(key);
  removeEntries(storage, prefix);
  for (const key of keysUnder(mounted, prefix)) {
    for (const viewer of mounted.get(key) ?? []) void viewer.silent();
  }
}

/** What is on its way may not know of a change: it is asked for once more. */
export function outdateOpen(prefix: string): void {
  for (const entries of [memory, inFlight]) keysUnder(entries, prefix).forEach(outdate);
}

/** The data stays, but the next screen that shows it asks the server again. */
export function expireFresh(prefix: string): void {
  for (const key of keysUnder(freshUntil, prefix)) freshUntil.delete(key);
  outdateOpen(prefix);
}

/** Empties the cache and begins a new session: answers that are still on their way are no longer stored. */
export function clearCache(): void {
  nextSessionEpoch();
  stopFlush();
  for (const entries of [memory, inFlight, fetchedAt, freshUntil, answers, changedAfter, pendingWrites]) entries.clear();
  removeEntries(storage);
}
