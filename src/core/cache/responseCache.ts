import { useEffect, useState, useSyncExternalStore } from 'react';
import { onAppState } from '@/platform/appState';
import { storage } from '@/platform/storage';
import { mayRecover, retryUntilReleased } from '../rest/recovery';
import { nextSessionEpoch, sameSession, sessionEpoch } from '../session/epoch';
import { sameData } from './equality';
import { flushIndex, readEntry, removeEntries, writeEntry } from './persistedCache';
import { ttc } from './timeToContent';

export { sessionEpoch } from '../session/epoch';

export type Fetcher<T> = () => Promise<T>;

/** How long an answer that was fetched ahead spares the screen its own request. */
export const FRESH_MS = 30_000;
const MEM_MAX = 160;

const FLUSH_MS = 600;
const FLUSH_GAP_MS = 32;
const WRITES_A_TICK = 2;

// Keys in the order in which they were last stored.
const memory = new Map<string, unknown>();
const fetchedAt = new Map<string, number>();
const freshUntil = new Map<string, number>();
const inFlight = new Map<string, Promise<unknown>>();
const mounted = new Map<string, Set<MountedLoad>>();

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
function peek(key: string): boolean {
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
  for (const load of mounted.get(key) ?? []) load.show(value);
};

export const peekCache = <T = unknown>(key: string): T | undefined => (peek(key) ? (memory.get(key) as T) : undefined);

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

async function fetchAndStore<T>(key: string, fetcher: Fetcher<T>): Promise<T> {
  const stillSigned = sameSession();
  const value = await fetcher();
  return stillSigned() ? store(key, value) : value;
}

/** One request for all who want the key at the same time. */
export function fetchCached<T>(key: string, fetcher: Fetcher<T>): Promise<T> {
  const open = inFlight.get(key);
  if (open) return open as Promise<T>;
  const started = fetchAndStore(key, fetcher);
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
  peek(key);
  const stillSigned = sameSession();
  fetchCached(key, fetcher).then(
    () => stillSigned() && keepFresh(key),
    () => {}, // Nobody waits for it; the screen will ask again and say what is wrong.
  );
}

/** Places a value that the app already has, as fresh as if it had just been fetched. */
export function seed<T>(key: string, value: T): void {
  if (!key || value === undefined) return;
  const stored = store(key, value);
  keepFresh(key);
  showMounted(key, stored);
}

/** Stores a value as if just fetched; screens that show the key are not told. */
export const putCache = <T>(key: string, value: T): T => store(key, value);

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
    remember(key, changed);
    queueWrite(key, changed);
    showMounted(key, changed);
  }
}

/** Drops every key with the prefix. Screens that show one go on showing it while they load it again. */
export function invalidate(prefix: string): void {
  for (const key of keysUnder(memory, prefix)) forget(key);
  for (const key of keysUnder(pendingWrites, prefix)) pendingWrites.delete(key);
  removeEntries(storage, prefix);
  for (const key of keysUnder(mounted, prefix)) {
    for (const load of mounted.get(key) ?? []) void load.silent();
  }
}

/** The data stays, but the next screen that shows it asks the server again. */
export function expireFresh(prefix: string): void {
  for (const key of keysUnder(freshUntil, prefix)) freshUntil.delete(key);
}

/** Empties the cache and begins a new session: answers that are still on their way are no longer stored. */
export function clearCache(): void {
  nextSessionEpoch();
  stopFlush();
  for (const entries of [memory, inFlight, fetchedAt, freshUntil, pendingWrites]) entries.clear();
  removeEntries(storage);
}

// Screens

export interface LoadResult<T> {
  data: T | undefined;
  /** What the last request failed with. Cached data stays on screen beside it. */
  error: string | null;
  /** Something is on its way and there is nothing to show yet. */
  loading: boolean;
  refreshing: boolean;
  /** Asks the server anew and shows it. */
  refresh: () => Promise<void>;
  /** Joins a request that is open, and shows loading only while there is nothing else to show. */
  reload: () => Promise<void>;
  /** Like `reload`, without a sign of it. */
  silent: () => Promise<void>;
  mutate: (change: (data: T) => T) => void;
}

type LoadState = Pick<LoadResult<unknown>, 'data' | 'error' | 'loading' | 'refreshing'>;
type Mode = 'mount' | 'load' | 'refresh' | 'silent';

const messageOf = (failure: unknown) => (failure instanceof Error && failure.message) || 'Something went wrong';

const sameList = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, i) => Object.is(item, b[i]));

/** What one mounted `useLoad` shows of one key. */
class MountedLoad {
  private result: LoadResult<unknown>;
  private followed: readonly unknown[] | null = null;
  private requestEpoch = sessionEpoch();
  private redraw: (() => void) | null = null;
  private recovered: (() => void) | null = null;

  constructor(
    readonly key: string,
    private fetcher: Fetcher<unknown>,
  ) {
    const cached = peek(key);
    this.result = {
      data: memory.get(key),
      error: null,
      loading: !cached,
      refreshing: false,
      refresh: () => this.request('refresh'),
      reload: () => this.request('load'),
      silent: this.silent,
      mutate: (change) => this.mutate(change),
    };
  }

  readonly current = () => this.result;
  readonly silent = () => this.request('silent');

  readonly subscribe = (redraw: () => void) => {
    this.redraw = redraw;
    const loads = mounted.get(this.key) ?? new Set();
    mounted.set(this.key, loads.add(this));
    return () => {
      this.redraw = null;
      this.followed = null;
      this.recover(false);
      loads.delete(this);
      if (loads.size === 0) mounted.delete(this.key);
    };
  };

  /** Runs after every render: keeps the latest fetcher, and loads at first and when a value has changed. */
  follow(fetcher: Fetcher<unknown>, reloadOn: readonly unknown[]): void {
    this.fetcher = fetcher;
    if (this.followed && sameList(this.followed, reloadOn)) return;
    this.followed = reloadOn;
    void this.request('mount');
  }

  show(value: unknown): void {
    this.set({ data: value, error: null, loading: false });
  }

  private set(change: Partial<LoadState>): void {
    const names = Object.keys(change) as (keyof LoadState)[];
    if (!this.redraw || names.every((name) => Object.is(change[name], this.result[name]))) return;
    this.result = { ...this.result, ...change };
    this.redraw();
  }

  /** Whether what failed is tried again by itself while a screen shows the key. */
  private recover(wanted: boolean): void {
    if (wanted && this.redraw) this.recovered ??= retryUntilReleased(this.silent);
    else {
      this.recovered?.();
      this.recovered = null;
    }
  }

  private async request(mode: Mode): Promise<void> {
    this.requestEpoch = sessionEpoch();
    const cached = peek(this.key);
    const loads = mode === 'mount' || mode === 'load';
    if (mode === 'mount' && isFreshCache(this.key)) {
      this.show(memory.get(this.key));
      ttc(this.key, 0, 'cache');
      return;
    }
    if (mode === 'refresh') this.set({ refreshing: true });
    if (loads) this.set({ loading: !cached, data: this.result.data ?? memory.get(this.key) });

    const started = Date.now();
    try {
      const fetched = mode === 'refresh' ? fetchAndStore : fetchCached;
      const data = await fetched(this.key, this.fetcher);
      this.recover(false);
      this.set({ data, error: null, loading: false, refreshing: false });
      if (loads) ttc(this.key, cached ? 0 : Date.now() - started, cached ? 'cache' : 'network');
    } catch (failure) {
      this.recover(mayRecover(failure));
      this.set({ error: messageOf(failure), loading: false, refreshing: false });
    }
  }

  private mutate(change: (data: unknown) => unknown): void {
    const { data } = this.result;
    if (data === undefined) return;
    const changed = change(data);
    this.set({ data: changed });
    if (this.requestEpoch !== sessionEpoch()) return;
    remember(this.key, changed);
    queueWrite(this.key, changed);
  }
}

/**
 * The value of a key: what is cached at once, then what the server says, unless that was asked moments ago.
 * A change in `reloadOn` loads again.
 */
export function useLoad<T>(key: string, fetcher: Fetcher<T>, reloadOn: readonly unknown[] = []): LoadResult<T> {
  const [known, setLoad] = useState(() => new MountedLoad(key, fetcher));
  let load = known;
  if (load.key !== key) {
    load = new MountedLoad(key, fetcher);
    setLoad(load);
  }
  const result = useSyncExternalStore(load.subscribe, load.current, load.current);
  useEffect(() => load.follow(fetcher, reloadOn));
  return result as LoadResult<T>;
}
