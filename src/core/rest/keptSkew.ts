import { onSkew, setSkew } from '../serverClock';
import { readJson, writeJson } from '../storedJson';

const KEY = 'clock.skew';

/** A phone that is a day off begins with today's puzzles all the same: the first answer would come too late. */
export function keepSkew(): void {
  const stored = readJson(KEY);
  if (typeof stored === 'number') setSkew(stored);
  onSkew((skew) => void writeJson(KEY, skew));
}
