import { useState } from 'react';
import { useTrigger } from './useTrigger';

/** Counts the changes of `trigger`: the key of what is drawn anew for each of them. */
export function usePlays(trigger: unknown, playOnMount = false): number {
  const [plays, setPlays] = useState(0);
  useTrigger(trigger, () => setPlays((old) => old + 1), playOnMount);
  return plays;
}
