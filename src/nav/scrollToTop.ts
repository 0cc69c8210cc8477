import { useEffect, useRef } from 'react';

/** What tapping the tab that is already open does, by the tab's route name. */
const registered = new Map<string, () => void>();

export function useScrollToTop(tab: string, fn: () => void): void {
  const latest = useRef(fn);
  useEffect(() => {
    latest.current = fn;
  });
  useEffect(() => {
    const entry = () => latest.current();
    registered.set(tab, entry);
    return () => {
      if (registered.get(tab) === entry) registered.delete(tab);
    };
  }, [tab]);
}

export function scrollTabToTop(tab: string): boolean {
  const entry = registered.get(tab);
  entry?.();
  return entry !== undefined;
}
