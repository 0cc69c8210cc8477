import { isRecord } from '@/core/records/readers';
import { DAY_MS } from '@/core/time';
import { HOME_OFFSET_MIN } from './decidePush';
import { wholeWithin } from '@/settings/push/wholeWithin';

/** When a campaign repeats, in India time. Sunday is weekday 0. */
export type PushRecurrence = { every: 'day'; at: string } | { every: 'week'; weekday: number; at: string };

const INDIA_AHEAD = HOME_OFFSET_MIN * 60_000;

export function cleanRecurrence(raw: unknown): PushRecurrence | null {
  if (!isRecord(raw)) return null;
  const { every, at } = raw;
  if (typeof at !== 'string' || !/^(?:[01]\d|2[0-3]):[0-5]\d$/.test(at)) return null;
  if (every === 'day') return { every, at };
  const weekday = wholeWithin(raw.weekday, 0, 6, null);
  return every === 'week' && weekday !== null ? { every, weekday, at } : null;
}

/** The first of its times after now. */
export function nextRun(recurrence: PushRecurrence, nowMs: number): number {
  const [hour = 0, minute = 0] = recurrence.at.split(':').map(Number);
  const midnight = Math.floor((nowMs + INDIA_AHEAD) / DAY_MS) * DAY_MS - INDIA_AHEAD;
  const isRunDay = (ms: number) => recurrence.every === 'day' || new Date(ms + INDIA_AHEAD).getUTCDay() === recurrence.weekday;
  let run = midnight + (hour * 60 + minute) * 60_000;
  for (let day = 0; day < 9 && (run <= nowMs || !isRunDay(run)); day++) run += DAY_MS;
  return run;
}
