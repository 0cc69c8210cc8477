import { useState } from 'react';
import { useNewDay } from './useNewDay';

/** True once a newer day's round waits: for whoever played past midnight, or looks again in the morning. */
export function useDayPassed(day: number | null, dayNow: () => number): boolean {
  const [today, setToday] = useState(() => dayNow());
  useNewDay(() => setToday(dayNow()));
  return day !== null && today > day;
}
