import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { deepEqualJson } from '@/core/cache/equality';
import { createWishes } from '@/core/wishes';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { useReturn } from '@/ui/useReturn';

interface KeptSetting<T> {
  /** What is known without asking, and followed; null until the server has told. */
  known?: T;
  read?: () => Promise<T>;
  /** What counts when it can't be read. */
  unread: T;
  /** Answers what the server now holds, or nothing when that is what was sent. */
  save: (wanted: T, confirmed: T) => Promise<T | void>;
}

/** A setting that the server keeps: it changes at once, and turns back with a word when it can't be saved. */
export function useKeptSetting<T>(given: KeptSetting<T>): [value: T | null, change: (wanted: T) => void] {
  const [{ known, read, unread, save }] = useState(given);
  const [value, setValue] = useState<T | null>(known ?? null);
  const [wishes] = useState(() =>
    createWishes<T>({
      send: (_, wanted, confirmed) => save(wanted, confirmed),
      show: (_, shown) => setValue(() => shown),
      failed: (_, error) => toast.err(failureText(error, 'Could not save')),
      same: deepEqualJson,
    }),
  );
  const [followed, setFollowed] = useState(known);
  if (given.known !== followed) {
    setFollowed(given.known);
    if (given.known !== undefined && wishes.pending('') === undefined) setValue(given.known);
  }
  const changes = useRef(0);
  const load = () => {
    // An answer from before the change is saved would turn it back.
    if (wishes.pending('') !== undefined) return;
    const before = changes.current;
    read?.().then(
      (found) => changes.current === before && setValue(() => found),
      () => setValue((shown) => shown ?? unread),
    );
  };
  const open = useEffectEvent(load);
  useEffect(() => open(), []);
  // Another phone may have changed it.
  useReturn(load);
  const change = (wanted: T) => {
    if (value === null) return;
    changes.current += 1;
    wishes.wish('', value, wanted);
  };
  return [value, change];
}
