import { couplesDay } from './rules/basics';
import { dailyLiveStreak, dailyParseStats, dailyRecord } from './rules/dailyLove';
import { store } from './store';

const STATS_KEY = 'couples.daily.stats';

const withToday = (matched: boolean) => dailyRecord(dailyParseStats(store.get(STATS_KEY)), couplesDay(), matched);

/** The streak that today's Daily Love Card makes. */
export const loveStreak = (matched: boolean): number => dailyLiveStreak(withToday(matched), couplesDay());

/** Counts the day once, whatever is played after. */
export const recordLoveDay = (matched: boolean): void => store.set(STATS_KEY, JSON.stringify(withToday(matched)));
