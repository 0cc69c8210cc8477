import { useSyncExternalStore } from 'react';
import { timeAgo } from './format';

const TICK_MS = 30_000;

const listeners = new Set<() => void>();
let clock: ReturnType<typeof setInterval> | undefined;

/** One clock for all that shows an age. */
function onTick(listener: () => void): () => void {
  listeners.add(listener);
  clock ??= setInterval(() => {
    for (const tell of listeners) tell();
  }, TICK_MS);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(clock);
    clock = undefined;
  };
}

/** How long ago that was, also while it stays on screen; drawn again only when the words change. */
export const useTimeAgo = (t: string | number): string => useSyncExternalStore(onTick, () => timeAgo(t), () => timeAgo(t));
