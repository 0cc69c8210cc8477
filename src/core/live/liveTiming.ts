export const PONG_TIMEOUT_MS = 6000;

const BASE_MS = 1000;
const CAP_MS = 30_000;

const doubled = (ms: number, times: number) => ms * 2 ** Math.min(Math.max(times, 0), 16);

/** Spread out, so that not everybody comes back in the same second. */
export const reconnectDelay = (attempt: number, capMs = CAP_MS, random = Math.random): number =>
  Math.round(Math.min(doubled(BASE_MS, attempt), capMs) * (0.8 + 0.4 * random()));

/** Whether nothing at all has come since the ping. */
export const probeFailed = (lastSeen: number, sentAt: number, now: number, timeoutMs = PONG_TIMEOUT_MS): boolean =>
  lastSeen < sentAt && now - sentAt >= timeoutMs;

export interface PollPace {
  liveMs: number;
  offlineMs: number;
  maxOfflineMs: number;
}

/** When to ask the server again beside a live connection; null for not at all. */
export function nextPollDelay(
  { liveMs, offlineMs, maxOfflineMs }: PollPace,
  { connected, foreground, misses }: { connected: boolean; foreground: boolean; misses: number },
): number | null {
  if (!foreground) return null;
  return connected ? liveMs : Math.min(doubled(offlineMs, misses), maxOfflineMs);
}
