import { useCallback, useReducer, useRef } from 'react';

/** A value that holds for one key only. */
interface KeyedBox<T> {
  readonly key: unknown;
  readonly v: T;
}
export type Initial<T> = T | (() => T);
export type Update<T> = T | ((old: T) => T);

export function boxFor<T>(box: KeyedBox<T> | null, key: unknown, initial: Initial<T>): KeyedBox<T> {
  if (box && Object.is(box.key, key)) return box;
  return { key, v: typeof initial === 'function' ? (initial as () => T)() : initial };
}

export function applyKeyed<T>(box: KeyedBox<T>, key: unknown, update: Update<T>): KeyedBox<T> {
  if (!Object.is(box.key, key)) return box;
  const v = typeof update === 'function' ? (update as (old: T) => T)(box.v) : update;
  return Object.is(v, box.v) ? box : { key, v };
}

/**
 * State of a row that lists reuse for other data: a new key starts afresh, and a late update meant for
 * the old key is dropped.
 */
export function useKeyedState<T>(key: unknown, initial: Initial<T>): [T, (update: Update<T>) => void] {
  'use no memo';
  const stored = useRef<KeyedBox<T> | null>(null);
  const [, rerender] = useReducer((renders: number) => renders + 1, 0);
  // Swapped while rendering, so that a recycled row renders once.
  // oxlint-disable-next-line react/refs
  const box = boxFor(stored.current, key, initial);
  // oxlint-disable-next-line react/refs
  stored.current = box;

  const set = useCallback(
    (update: Update<T>) => {
      if (!stored.current) return;
      const next = applyKeyed(stored.current, key, update);
      if (next === stored.current) return;
      stored.current = next;
      rerender();
    },
    [key],
  );
  return [box.v, set];
}
