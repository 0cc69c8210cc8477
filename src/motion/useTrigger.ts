import { useEffect, useRef } from 'react';
import { useLatest } from './useLatest';

const NOTHING_YET = {};

/** Calls back after each change of `value`; for the value it was mounted with only if `onMount`. */
export function useTrigger(value: unknown, callback: () => void, onMount = false): void {
  const latest = useLatest(callback);
  const seen = useRef(onMount ? NOTHING_YET : value);
  useEffect(() => {
    if (Object.is(seen.current, value)) return;
    seen.current = value;
    latest.current();
  }, [value, latest]);
}
