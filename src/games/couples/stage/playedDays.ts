import { parseJson } from '@/core/parseJson';
import { serverNow } from '@/core/serverClock';
import { isDayKey } from '../rules/basics';
import { istDay, tgStreak } from '../rules/together';
import { store } from '../store';

const KEY = 'couples.together.days';
const KEPT = 400;

/** Marks today as played on this phone: the streak, and whether today made it longer. */
export function markPlayedToday(): { streak: number; newStreak: boolean } {
  const today = istDay(serverNow());
  const stored = parseJson(store.get(KEY) ?? '');
  const days = Array.isArray(stored) ? stored.filter(isDayKey) : [];
  const first = !days.includes(today);
  const all = first ? [...days, today].slice(-KEPT) : days;
  if (first) store.set(KEY, JSON.stringify(all));
  const streak = tgStreak(all, today);
  return { streak, newStreak: first && streak > 1 };
}
