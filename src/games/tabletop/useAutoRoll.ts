import { useEffect, useEffectEvent } from 'react';
import { useGamePrefs } from './useGamePrefs';

/** A roll that comes by itself is still seen coming. */
const WAIT_MS = 350;

/** Rolls once a turn for players who want that. */
export function useAutoRoll(canRoll: boolean, turn: number, roll: () => void): void {
  const wanted = useGamePrefs((prefs) => prefs.autoRoll);
  const rolls = canRoll && wanted;
  const now = useEffectEvent(roll);
  useEffect(() => {
    if (!rolls) return;
    const timer = setTimeout(() => now(), WAIT_MS);
    return () => clearTimeout(timer);
  }, [rolls, turn]);
}
