import { serverNow } from '@/core/serverClock';
import { readJson, writeJson } from '@/core/storedJson';
import { isDayKey } from '../rules/basics';
import { istDay, tgStreak } from '../rules/together';

const KEY = 'couples.together.days';
const KEPT = 400;

function playedDays(): string[] {
  const stored = readJson(KEY);
  return Array.isArray(stored) ? stored.filter(isDayKey) : [];
}

/** The streak so far, once today belongs to it. */
export function streakToday(): number {
  const [today, days] = [istDay(serverNow()), playedDays()];
  return days.includes(today) ? tgStreak(days, today) : 0;
}

/** Marks today as played on this phone: the streak, and whether today made it longer. */
export function markPlayedToday(): { streak: number; newStreak: boolean } {
  const today = istDay(serverNow());
  const days = playedDays();
  const first = !days.includes(today);
  const all = first ? [...days, today].slice(-KEPT) : days;
  if (first) writeJson(KEY, all);
  const streak = tgStreak(all, today);
  return { streak, newStreak: first && streak > 1 };
}
