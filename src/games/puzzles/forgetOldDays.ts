import { removeStored, storedKeys } from '@/core/storedJson';
import { dayNumberFromKey, isDateKey, istDateKey } from './dayKeys';

const KEPT_DAYS = 31;
/** Boards, results and contents of one day; its number or date is the last part. Streaks and bests have none. */
const OF_ONE_DAY = /^(?:qz\.(?:daily|life|puzzle)|gc\.(?:pins|used))\.(?:.*\.)?(\d+|\d{4}-\d{2}-\d{2})(?:\.hints)?$/;

/** Nobody looks at a result of last month again, and every key makes the next start slower. A phone's own clock may be wrong. */
export function forgetOldDays(today = dayNumberFromKey(istDateKey())): void {
  for (const key of storedKeys()) {
    const day = OF_ONE_DAY.exec(key)?.[1];
    if (day && (isDateKey(day) ? dayNumberFromKey(day) : Number(day)) < today - KEPT_DAYS) removeStored(key);
  }
}
