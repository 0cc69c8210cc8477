import { msUntilIstMidnight } from '../../puzzles/dayKeys';

/** Until midnight in India, when the puzzles change. */
export const secondsToMidnight = (now: number): number => Math.floor(msUntilIstMidnight(now) / 1000);

/** When the minutes shown are due to change. */
export const nextMinuteMs = (seconds: number): number => (seconds % 60) * 1000 + 50;

export function clockParts(seconds: number): { hours: number; minutes: number; text: string } {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  return { hours, minutes, text: [hours, minutes].map((part) => String(part).padStart(2, '0')).join(':') };
}
