import { indiaClock } from '@/core/indiaClock';
import { DAY_MS } from '@/core/time';

/** Evenings in a row on which somebody came to a page between seven and eleven. */
export interface EveningStreak {
  streak: number;
  best: number;
  /** The day in India of the last visit that counted, such as 2026-03-05. */
  last_day: string | null;
  /** Once earned, it stays. */
  top_fan: boolean;
}

export const TOP_FAN_STREAK = 5;

const OPENS = 19;
const CLOSES = 23;

const dayOf = (clock: Date) => clock.toISOString().slice(0, 10);

export function applyEveningVisit(state: EveningStreak | null, now = Date.now()): { state: EveningStreak; changed: boolean } {
  const before = state ?? { streak: 0, best: 0, last_day: null, top_fan: false };
  const clock = indiaClock(now);
  const [hour, today] = [clock.getUTCHours(), dayOf(clock)];
  if (hour < OPENS || hour >= CLOSES || before.last_day === today) return { state: before, changed: false };
  const yesterday = dayOf(new Date(clock.getTime() - DAY_MS));
  const streak = before.last_day === yesterday ? before.streak + 1 : 1;
  return {
    state: { streak, best: Math.max(before.best, streak), last_day: today, top_fan: before.top_fan || streak >= TOP_FAN_STREAK },
    changed: true,
  };
}
