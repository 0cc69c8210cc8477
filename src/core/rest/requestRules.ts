import { randomBytes } from '@/platform/random';
import { pause } from './timeouts';

export const OFFLINE_MESSAGE = 'You look offline. Check your connection and try again.';
const NONCE_TTL_MS = 240_000;
export const JOIN_RETRY_MS = [1200, 2500, 5000];

const MAX_NONCES = 32;
const NONCE_LENGTH = 20;
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

const HICCUP = 'Quipzy hiccuped. Try again in a few seconds.';
const MESSAGES: Record<number, string> = {
  0: OFFLINE_MESSAGE,
  401: 'Sign in to continue.',
  403: "You can't do that here.",
  404: 'Not found. Check the code and try again.',
  408: 'That took too long. Try again.',
  409: 'That changed a moment ago. Try again.',
  429: 'Slow down — try again in a minute.',
};

const looksInternal = (text: string) =>
  text.length > 160 || /exception|internal server error|worker threw|stack|undefined|null|^\w*error\b/i.test(text);

/** The server's own words about a failure, where they are fit to show. */
export function wordsOfServer(status: number, body?: unknown): string {
  const sent = (body as { error?: unknown } | null | undefined)?.error;
  const text = typeof sent === 'string' ? sent.trim() : '';
  return status >= 500 && looksInternal(text) ? '' : text;
}

/** What the user reads when a request fails. */
export function friendlyApiError(status: number, body?: unknown): string {
  const known = MESSAGES[status] ?? (status >= 500 ? HICCUP : 'Something went wrong. Try again.');
  return wordsOfServer(status, body) || known;
}

const ROOM_CREATE = /^\/v1\/(squads|(games\/)?[a-z][a-z-]{1,30}\/rooms)\/?(\?.*)?$/;

/** Repeating such a request must not open a second room. */
export const isRoomCreatePath = (path: string): boolean => ROOM_CREATE.test(path);

const ONCE_ONLY =
  /^\/v1\/(events|posts(\/[^/]+\/(comments|send))?|dm\/[^/]+|channels(\/[^/]+\/(messages|share))?|match\/(threads\/[^/]+\/messages|reactions\/[^/]+\/reply)|buzz\/e\/[^/]+\/(tea|polls|live\/messages)|shop\/(orders|products\/[^/]+\/share)|(drops|giveaways)\/[^/]+\/(enter|skill))$/;

/** Nor must it write, send or order the same thing twice. */
export const isOnceOnlyPath = (path: string): boolean => ONCE_ONLY.test(path);

export const retryable = (status: number): boolean =>
  status === 0 || status === 408 || status === 429 || status >= 500;

function nonceBytes(): Uint8Array {
  try {
    return randomBytes(NONCE_LENGTH);
  } catch {
    return Uint8Array.from({ length: NONCE_LENGTH }, () => Math.floor(Math.random() * 256));
  }
}

export const randomNonce = (): string =>
  Array.from(nonceBytes(), (byte) => ALPHABET[byte % ALPHABET.length]).join('');

/** Remembers the idempotency key of each create, so that a repeat after a doubtful end carries the same one. */
export function createNonces(make: () => string = randomNonce, ttlMs = NONCE_TTL_MS) {
  const made = new Map<string, { nonce: string; at: number }>();
  return {
    take(key: string, at = Date.now()): string {
      const known = made.get(key);
      if (known && at - known.at < ttlMs) return known.nonce;
      const nonce = make();
      made.set(key, { nonce, at });
      if (made.size > MAX_NONCES) {
        for (const [old, entry] of made) if (at - entry.at >= ttlMs) made.delete(old);
      }
      return nonce;
    },
    settle(key: string, status: number): void {
      if (!retryable(status)) made.delete(key);
    },
    size: () => made.size,
  };
}

interface JoinOptions {
  delays?: readonly number[];
  sleep?: (ms: number) => Promise<void>;
  /** Whether the caller still wants to join. */
  alive?: () => boolean;
}

/** Joining a room gets a few more chances than other requests: a friend is waiting inside. */
export async function joinWithRetry<T>(
  run: () => Promise<T>,
  { delays = JOIN_RETRY_MS, sleep = pause, alive = () => true }: JoinOptions = {},
): Promise<T> {
  for (let tries = 0; ; tries++) {
    try {
      return await run();
    } catch (error) {
      const status = (error as { status?: unknown } | null)?.status;
      const delay = delays[tries];
      if (delay === undefined || typeof status !== 'number' || !retryable(status) || !alive()) throw error;
      await sleep(delay);
      if (!alive()) throw error;
    }
  }
}
