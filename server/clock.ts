import { DAY_MS } from '@/core/time';

let daysAhead = 0;

/** The time by which days and weeks turn for quests, streaks, leagues and boards. Tests turn it on. */
export const serverNow = (): number => Date.now() + daysAhead * DAY_MS;

export function turnClock(days: number): void {
  daysAhead += days;
}

export function resetClock(): void {
  daysAhead = 0;
}

/** ISO times that never repeat, so that lists can be paged by time alone. */
export function createClock(): () => string {
  let last = 0;
  return () => {
    last = Math.max(Date.now(), last + 1);
    return new Date(last).toISOString();
  };
}
