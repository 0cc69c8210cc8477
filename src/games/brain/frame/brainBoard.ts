import { type Dispatch, type SetStateAction, useEffect, useState } from 'react';
import type { Raw } from '@/core/records/readers';
import type { BrainResult } from './brainResult';
import type { LevelId } from './brainSeeds';

export interface BoardPersist {
  /** What the board kept when the game was left. */
  saved: Raw;
  save: (key: string, value: unknown) => void;
}

export interface BrainBoardProps {
  seed: number;
  level: LevelId;
  /** Null in practice. */
  day: number | null;
  accent: string;
  calm: boolean;
  /** Whole seconds of play. */
  elapsed: () => number;
  persist: BoardPersist;
  /** Counts the round, once. With `stays` the board is looked at a little longer, and the next call leads on to the result. */
  onDone: (result: BrainResult, stays?: boolean) => void;
}

/** A state that a game finds again when it is continued. */
export function useBoardState<Value>({ saved, save }: BoardPersist, key: string, initial: Value | (() => Value)): [Value, Dispatch<SetStateAction<Value>>] {
  const [value, setValue] = useState<Value>(() => {
    if (Object.hasOwn(saved, key)) return saved[key] as Value;
    return typeof initial === 'function' ? (initial as () => Value)() : initial;
  });
  useEffect(() => save(key, value), [save, key, value]);
  return [value, setValue];
}
