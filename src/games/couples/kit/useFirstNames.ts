import { useState } from 'react';
import { cutAt } from '@/core/cutAt';
import { useSession } from '@/core/session/SessionProvider';
import { FALLBACK_NAMES, loadNames, type Pair } from './names';

/** The names so far; whoever holds the phone needn't type their own. */
export function useFirstNames(): [Pair, (names: Pair) => void] {
  const { me } = useSession();
  return useState((): Pair => {
    const [a, b] = loadNames();
    const own = cutAt((me?.display_name ?? '').trim().split(/\s+/)[0] ?? '', 16);
    return [a === FALLBACK_NAMES[0] && own ? own : a, b];
  });
}
