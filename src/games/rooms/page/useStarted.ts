import { useEffect } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';

/** Whether the count to the first turn is over, and a way to say so early. `linger` leaves GO! standing. */
export function useStarted(startsAt: number, serverNow: () => number, linger = 0): readonly [boolean, () => void] {
  const [started, setStarted] = useKeyedState(startsAt, () => startsAt <= serverNow());
  // A phone that was busy may sleep through GO!, and mustn't wait for it.
  useEffect(() => {
    if (started) return;
    const timer = setTimeout(() => setStarted(true), Math.max(0, startsAt - serverNow()) + linger);
    return () => clearTimeout(timer);
  }, [started, setStarted, startsAt, serverNow, linger]);
  return [started, () => setStarted(true)];
}
