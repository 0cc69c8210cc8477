/** How a player behaves while it loads, fails and ends. */

/** A player that reports no first frame loses its poster anyway after this long. */
export const POSTER_FALLBACK_MS = 900;
export const AUTO_RETRIES = 2;
export const SPINNER_DELAY_MS = 300;

const LOOP_BELOW_MS = 30_000;
const LOOP_INLINE_BELOW_MS = 60_000;

export const shouldLoop = (durationMs: number | null | undefined): boolean => !!durationMs && durationMs < LOOP_BELOW_MS;

export const shouldLoopInline = (durationMs: number | null | undefined): boolean =>
  !durationMs || durationMs < LOOP_INLINE_BELOW_MS;

export const retryDelay = (attempt: number): number => Math.min(4000, 600 * 2 ** Math.max(0, attempt - 1));

export const spinnerVisible = (since: number | null, now: number, delay = SPINNER_DELAY_MS): boolean =>
  since !== null && now - since >= delay;

/** In the order in which a button goes through them. */
const RATES = [1, 1.25, 1.5, 2, 0.5];

export const nextRate = (rate: number): number => RATES[(RATES.indexOf(rate) + 1) % RATES.length]!;
