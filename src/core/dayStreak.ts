import { DAY_MS } from './time';

function dayBefore(day: string): string {
  const at = Date.parse(`${day}T00:00:00.000Z`);
  return Number.isNaN(at) ? '' : new Date(at - DAY_MS).toISOString().slice(0, 10);
}

/** Days in a row up to today; yesterday's still counts until today is over. Days are written "YYYY-MM-DD". */
export function dayStreak(days: readonly string[], today: string): number {
  const active = new Set(days);
  let day = active.has(today) ? today : dayBefore(today);
  let streak = 0;
  for (; day && active.has(day); day = dayBefore(day)) streak += 1;
  return streak;
}
