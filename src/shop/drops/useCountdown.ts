import { useCountdownNow } from '@/ui/screenHooks';
import { countdownText } from './dropTexts';

/** Ticks towards a moment while somebody can see it. */
export function useCountdown(iso: string): { done: boolean; label: string } {
  const end = Date.parse(iso);
  const left = Math.max(0, end - useCountdownNow(end)) || 0;
  return { done: left === 0, label: countdownText(left) };
}
