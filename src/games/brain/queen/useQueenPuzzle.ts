import { useEffect, useState } from 'react';
import { monoNow } from '../../minigames/roundClock';
import { queenAttempts, type QueenPuzzle } from './queenRules';

const SLICE_MS = 12;

/** Null while it is made, a slice at a time: nothing on the screen waits for it. */
export function useQueenPuzzle(seed: number, n: number): QueenPuzzle | null {
  const [puzzle, setPuzzle] = useState<QueenPuzzle | null>(null);
  useEffect(() => {
    const attempts = queenAttempts(seed, n);
    let timer: ReturnType<typeof setTimeout>;
    const work = () => {
      const until = monoNow() + SLICE_MS;
      do {
        const step = attempts.next();
        if (step.done) {
          setPuzzle(step.value);
          return;
        }
      } while (monoNow() < until);
      timer = setTimeout(work);
    };
    timer = setTimeout(work);
    return () => clearTimeout(timer);
  }, [seed, n]);
  return puzzle;
}
