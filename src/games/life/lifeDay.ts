import { serverNow } from '@/core/serverClock';
import { istDay } from '../catalogue/featured';

const BEFORE_FIRST = Date.UTC(2025, 11, 31) / 86_400_000;

/** Days of the daily life games: 1 is 1 January 2026, and they turn at midnight in India. */
export const lifeDay = (time = serverNow()): number => istDay(time) - BEFORE_FIRST;
