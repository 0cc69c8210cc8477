import { useEffect, useState, useSyncExternalStore } from 'react';
import { failureText } from '../failureText';
import { mayRecover, retryUntilReleased } from '../rest/recovery';
import { sessionEpoch } from '../session/epoch';
import { amendCache, fetchAnew, fetchCached, type Fetcher, hasCache, isFreshCache, peekCache, viewCache } from './responseCache';
import { ttc } from './timeToContent';

export interface LoadResult<T> {
  data: T | undefined;
  /** What the last request failed with. Cached data stays on screen beside it. */
  error: string | null;
  /** Something is on its way and there is nothing to show yet. */
  loading: boolean;
  refreshing: boolean;
  /** Asks the server anew and shows it; false when no answer came. */
  refresh: () => Promise<boolean>;
  /** Joins a request that is open, and shows loading only while there is nothing else to show. */
  reload: () => Promise<void>;
  /** Like `reload`, without a sign of it. */
  silent: () => Promise<void>;
  mutate: (change: (data: T) => T) => void;
}

type LoadState = Pick<LoadResult<unknown>, 'data' | 'error' | 'loading' | 'refreshing'>;
type Mode = 'mount' | 'load' | 'refresh' | 'silent';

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
    const cached = hasCache(key);
    this.result = {
      data: peekCache(key),
      error: null,
      loading: !cached,
      refreshing: false,
      refresh: () => this.request('refresh'),
      reload: async () => {
        await this.request('load');
      },
      silent: this.silent,
      mutate: (change) => this.mutate(change),
    };
  }

  readonly current = () => this.result;
  readonly silent = async () => {
    await this.request('silent');
  };

  readonly subscribe = (redraw: () => void) => {
    this.redraw = redraw;
    const leave = viewCache(this.key, this);
    return () => {
      this.redraw = null;
      this.followed = null;
      this.recover(false);
      leave();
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

  private async request(mode: Mode): Promise<boolean> {
    this.requestEpoch = sessionEpoch();
    const cached = hasCache(this.key);
    const loads = mode === 'mount' || mode === 'load';
    if (mode === 'mount' && isFreshCache(this.key)) {
      this.show(peekCache(this.key));
      ttc(this.key, 0, 'cache');
      return true;
    }
    if (mode === 'refresh') this.set({ refreshing: true });
    if (loads) this.set({ loading: !cached, data: this.result.data ?? peekCache(this.key) });

    const started = Date.now();
    try {
      const fetched = mode === 'refresh' ? fetchAnew : fetchCached;
      const data = await fetched(this.key, this.fetcher);
      this.recover(false);
      this.set({ data, error: null, loading: false, refreshing: false });
      if (loads) ttc(this.key, cached ? 0 : Date.now() - started, cached ? 'cache' : 'network');
      return true;
    } catch (failure) {
      this.recover(mayRecover(failure));
      this.set({ error: failureText(failure, 'Something went wrong'), loading: false, refreshing: false });
      return false;
    }
  }

  private mutate(change: (data: unknown) => unknown): void {
    const { data } = this.result;
    if (data === undefined) return;
    const changed = change(data);
    if (changed === data) return;
    this.set({ data: changed });
    if (this.requestEpoch === sessionEpoch()) amendCache(this.key, changed);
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
