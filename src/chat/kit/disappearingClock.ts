import { serverNow } from '@/core/serverClock';
/** One clock for all marks of time left. It ticks every second once one of them has less than a minute. */

const MINUTE_MS = 60_000;

const marks = new Set<() => void>();
let soonest = Infinity;
let timer: ReturnType<typeof setTimeout> | undefined;

const isClose = () => soonest - serverNow() < MINUTE_MS;

function stop(): void {
  clearTimeout(timer);
  timer = undefined;
}

function start(): void {
  timer ??= setTimeout(tick, isClose() ? 1000 : 30_000);
}

function tick(): void {
  timer = undefined;
  for (const redraw of marks) redraw();
  if (marks.size > 0) start();
}

/** Returns the removal. */
export function followClock(expiry: number, redraw: () => void): () => void {
  marks.add(redraw);
  if (expiry < soonest) {
    soonest = expiry;
    if (isClose()) stop();
  }
  start();
  return () => {
    marks.delete(redraw);
    if (marks.size > 0) return;
    stop();
    soonest = Infinity;
  };
}
