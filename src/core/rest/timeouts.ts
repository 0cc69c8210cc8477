export class TimeoutError extends Error {
  override name = 'TimeoutError';

  constructor(label = 'request') {
    super(`${label} timed out`);
  }
}

/** Settles like the promise, or rejects when `ms` pass first; the work itself goes on. */
export function withTimeout<T>(promise: Promise<T>, ms: number, label = 'request'): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new TimeoutError(label)), ms);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** The promise's value, or the fallback when it fails or takes too long. */
export const settleWithin = <T, F>(promise: Promise<T>, ms: number, fallback: F): Promise<T | F> =>
  withTimeout(promise, ms).catch(() => fallback);

/**
 * Sends one request. All that it awaits is under the time limit, so it reads the body too and returns what
 * it read rather than an open response.
 */
export type Send<T> = (url: string, init: RequestInit) => Promise<T>;

const GRACE_MS = 250;

export async function fetchWithTimeout<T>(
  send: Send<T>,
  url: string,
  init: RequestInit = {},
  timeoutMs = 12_000,
): Promise<T> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const { signal } = init;
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);

  let timedOut = false;
  const timer = setTimeout(() => {
    timedOut = true;
    abort();
  }, timeoutMs);
  try {
    return await withTimeout(send(url, { ...init, signal: controller.signal }), timeoutMs + GRACE_MS);
  } catch (error) {
    throw timedOut ? new TimeoutError() : error;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', abort);
  }
}

const RETRYABLE = new Set([0, 408, 425, 429, 502, 503, 504]);

export const isRetryableStatus = (status: number): boolean => RETRYABLE.has(status);

/** Half of the wait is fixed and half is chance, so that phones don't come back all at once. */
export function backoffDelay(attempt: number, baseMs = 500, capMs = 8000, rand: () => number = Math.random): number {
  const ceiling = Math.min(capMs, baseMs * 2 ** Math.max(0, attempt));
  return Math.round(ceiling / 2 + (rand() * ceiling) / 2);
}

interface RetryOptions {
  retries?: number;
  timeoutMs?: number;
  baseMs?: number;
  rand?: () => number;
  sleep?: (ms: number) => Promise<void>;
}

export const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Reads are tried again when the network or the server stumbles; writes are sent once. */
export async function fetchRetry<T extends { status: number }>(
  send: Send<T>,
  url: string,
  init: RequestInit = {},
  { retries = 2, timeoutMs, baseMs, rand, sleep = pause }: RetryOptions = {},
): Promise<T> {
  const method = init.method?.toUpperCase() ?? 'GET';
  const chances = method === 'GET' || method === 'HEAD' ? retries : 0;
  for (let attempt = 0; ; attempt++) {
    try {
      const answer = await fetchWithTimeout(send, url, init, timeoutMs);
      if (attempt >= chances || !isRetryableStatus(answer.status)) return answer;
    } catch (error) {
      if (attempt >= chances || init.signal?.aborted) throw error;
    }
    await sleep(backoffDelay(attempt, baseMs, 8000, rand));
  }
}

/** Callers who ask for the same thing at the same time share one request. Nothing is kept once it settles. */
export function createDedupe() {
  const open = new Map<string, Promise<unknown>>();
  return function run<T>(key: string, start: () => Promise<T>): Promise<T> {
    const shared = open.get(key);
    if (shared) return shared as Promise<T>;
    const started = start();
    open.set(key, started);
    const forget = () => {
      if (open.get(key) === started) open.delete(key);
    };
    started.then(forget, forget);
    return started;
  };
}
