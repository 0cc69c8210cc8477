import { INDIA_AHEAD_MS } from '@/core/indiaClock';
import { DAY_MS } from '@/core/time';
import { serverNow } from './clock';

/** Days and weeks turn at midnight in India. */
export const indiaDay = (ms = serverNow()) => Math.floor((ms + INDIA_AHEAD_MS) / DAY_MS);
export const indiaMidnight = (day: number) => new Date(day * DAY_MS - INDIA_AHEAD_MS).toISOString();
/** Monday of the week: day 0 was a Thursday. */
export const weekStart = (day: number) => day - ((day + 3) % 7);
export const indiaDate = (day: number) => new Date(day * DAY_MS).toISOString().slice(0, 10);
