/*
 * Walks a score up on timers, one step per card, and derives everything it returns from `at`, the
 * number of timers that have fired.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useNavFocused } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { selectHaptic } from '../../kit/feel';
import { cpPlay } from '../../kit/sounds';
import { meterSteps } from '../../rules/roomWords';

const FIRST_MS = 380;
const STEP_MS = 320;

/** The score as it climbs, card by card, and how many cards have been told. */
export function useMeter(pct: number, marks: readonly boolean[]): { shown: number; told: number; settled: boolean } {
  const calm = useCalm();
  // Without marks, the climb is a single step straight to `pct`.
  const steps = marks.length ? meterSteps(marks) : [pct];
  const [at, setAt] = useState(0);
  const count = steps.length;
  const shown = useNavFocused();
  const told = useEffectEvent((i: number) => {
    setAt(i + 1);
    // The extra last timer finds no mark at its index, so it settles the meter silently.
    if (!marks[i] || !shown) return;
    selectHaptic();
    cpPlay('tap', undefined, true);
  });
  useEffect(() => {
    if (calm) return;
    // Three cards make four timers, at 380, 700, 1020 and 1340 ms: three show a step each, and the
    // fourth takes `at` past `count`, which settles the score.
    const timers = Array.from({ length: count + 1 }, (_, i) => setTimeout(() => told(i), FIRST_MS + STEP_MS * i));
    return () => timers.forEach(clearTimeout);
  }, [calm, count]);
  if (calm || at > count) return { shown: pct, told: count, settled: true };
  return { shown: at === 0 ? 0 : steps[at - 1]!, told: at, settled: false };
}
