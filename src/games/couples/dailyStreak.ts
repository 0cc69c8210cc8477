import { couplesDay } from './rules/basics';
import { dailyLiveStreak, dailyParseStats, dailyRecord } from './rules/dailyLove';
import { store } from './store';

const STATS_KEY = 'couples.daily.stats';

/** Counts the day of a Daily Love Card once, whatever is played after; gives the streak. */
export function recordLoveDay(matched: boolean): number {
  const today = couplesDay();
  const before = dailyParseStats(store.get(STATS_KEY));
  const after = dailyRecord(before, today, matched);
  if (after !== before) store.set(STATS_KEY, JSON.stringify(after));
  return dailyLiveStreak(after, today);
}
