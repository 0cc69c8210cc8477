import { createListeners } from '../createListeners';

export type NetHealth = 'ok' | 'slow' | 'offline';

interface Sample {
  /** How long the answer took. */
  ms: number;
  now: number;
  outcome: 'ok' | 'timeout' | 'error';
}

/** Judges the network by how requests fare. One quick answer ends a bad spell at once. */
export function createNetTracker({ slowMs = 3000, verySlowMs = 6000, windowMs = 20_000, count = 2 } = {}) {
  let slowTimes: number[] = [];
  return function judge({ ms, now, outcome }: Sample): NetHealth {
    if (outcome === 'error') return 'offline';
    if (outcome === 'timeout' || ms > verySlowMs) {
      slowTimes.push(now);
      return 'slow';
    }
    slowTimes = slowTimes.filter((at) => now - at < windowMs);
    if (ms <= slowMs) return 'ok';
    slowTimes.push(now);
    return slowTimes.length >= count ? 'slow' : 'ok';
  };
}

let health: NetHealth = 'ok';
const changes = createListeners<NetHealth>();

export const getNetHealth = (): NetHealth => health;

export function setNetHealth(value: NetHealth): void {
  if (value === health) return;
  health = value;
  changes.emit(value);
}

/** Hears changes only, not the present value. */
export const subscribeNetHealth = changes.subscribe;
