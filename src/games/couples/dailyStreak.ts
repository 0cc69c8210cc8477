import { readText, writeJson } from '@/core/storedJson';
import { couplesDay } from './rules/basics';
import { dailyLiveStreak, dailyParseStats, dailyRecord } from './rules/dailyLove';

const STATS_KEY = 'couples.daily.stats';

const withToday = (matched: boolean) => dailyRecord(dailyParseStats(readText(STATS_KEY)), couplesDay(), matched);

/** The streak that today's Daily Love Card makes. */
export const loveStreak = (matched: boolean): number => dailyLiveStreak(withToday(matched), couplesDay());

/** Counts the day once, whatever is played after. */
export const recordLoveDay = (matched: boolean): void => void writeJson(STATS_KEY, withToday(matched));
