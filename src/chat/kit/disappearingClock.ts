import { serverNow } from '@/core/serverClock';

/** One clock for all marks of time left. It ticks every second while one of them has less than a minute. */

const MINUTE_MS = 60_000;

/** What draws each mark anew, and when its message goes. */
const marks = new Map<() => void, number>();
let timer: ReturnType<typeof setTimeout> | undefined;

const isClose = () => Math.min(...marks.values()) - serverNow() < MINUTE_MS;

function start(): void {
  timer ??= setTimeout(tick, isClose() ? 1000 : 30_000);
}

function stop(): void {
  clearTimeout(timer);
  timer = undefined;
}

function tick(): void {
  timer = undefined;
  for (const redraw of marks.keys()) redraw();
  if (marks.size > 0) start();
}

/** Returns the removal. */
export function followClock(expiry: number, redraw: () => void): () => void {
  const wasClose = isClose();
  marks.set(redraw, expiry);
  if (!wasClose && isClose()) stop();
  start();
  return () => {
    marks.delete(redraw);
    if (marks.size === 0) stop();
  };
}
