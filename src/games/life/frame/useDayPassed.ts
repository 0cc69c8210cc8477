import { useState } from 'react';
import { useNewDay } from '../../puzzles/useNewDay';
import { lifeDay } from '../lifeDay';

/** True once a newer day's round waits: for whoever played past midnight, or looks again in the morning. */
export function useDayPassed(day: number): boolean {
  const [today, setToday] = useState(() => lifeDay());
  useNewDay(() => setToday(lifeDay()));
  return today > day;
}
