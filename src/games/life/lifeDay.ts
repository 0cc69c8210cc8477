import { serverNow } from '@/core/serverClock';
import { dayNumberFromKey, istDateKey } from '../puzzles/dayKeys';

/** Days of the daily life games: 1 is 1 January 2026, and they turn at midnight in India. */
export const lifeDay = (time = serverNow()): number => dayNumberFromKey(istDateKey(time));

export const trendDay = (): number => lifeDay();
