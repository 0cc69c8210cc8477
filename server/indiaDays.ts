import { DAY_MS, HOUR_MS } from '@/core/time';
import { serverNow } from './clock';

const INDIA_MS = 5.5 * HOUR_MS;

/** Days and weeks turn at midnight in India. */
export const indiaDay = (ms = serverNow()) => Math.floor((ms + INDIA_MS) / DAY_MS);
export const indiaMidnight = (day: number) => new Date(day * DAY_MS - INDIA_MS).toISOString();
/** Monday of the week: day 0 was a Thursday. */
export const weekStart = (day: number) => day - ((day + 3) % 7);
export const indiaDate = (day: number) => new Date(day * DAY_MS).toISOString().slice(0, 10);
