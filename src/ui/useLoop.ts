import { useEffect } from 'react';
import { type SharedValue, cancelAnimation, withTiming } from 'react-native-reanimated';
import { useActive } from './activity';
import { useCalm } from './calm';
import { knowsCalm } from './ease';

/** How long a decoration moves before it rests. */
export const LOOP_BUDGET_MS = 7000;

const settling = { duration: 260, ...knowsCalm };

interface LoopOptions {
  forever?: boolean;
  /** "freeze" leaves the values where they are when the loop ends; otherwise they ease to 0. */
  settle?: 'freeze' | 'ease';
}

/**
 * Runs a looped animation while its screen is on show and calm mode is off. `start` sets it going on
 * `values`; a change of `restartKeys` starts it again.
 */
export function useLoop(
  start: () => void,
  values: readonly SharedValue<number>[],
  restartKeys: readonly unknown[] = [],
  { forever = false, settle = 'ease' }: LoopOptions = {},
): void {
  'use no memo';
  const active = useActive();
  const calm = useCalm();

  useEffect(() => {
    const cancel = () => values.forEach((value) => cancelAnimation(value));
    const rest = () => {
      cancel();
      if (settle !== 'freeze') values.forEach((value) => value.set(withTiming(0, settling)));
    };
    if (!active || calm) {
      rest();
      return;
    }
    start();
    const budget = forever ? undefined : setTimeout(rest, LOOP_BUDGET_MS);
    return () => {
      clearTimeout(budget);
      cancel();
    };
    // oxlint-disable-next-line react/exhaustive-deps
  }, [active, calm, ...restartKeys]);
}
