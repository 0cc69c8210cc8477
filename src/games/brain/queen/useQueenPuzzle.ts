import { useEffect, useState } from 'react';
import { inSlices } from '@/core/inSlices';
import { queenAttempts, type QueenPuzzle } from './queenRules';

/** Null while it is made; nothing on the screen waits for it. */
export function useQueenPuzzle(seed: number, n: number): QueenPuzzle | null {
  const [puzzle, setPuzzle] = useState<QueenPuzzle | null>(null);
  useEffect(() => inSlices(queenAttempts(seed, n), setPuzzle), [seed, n]);
  return puzzle;
}
