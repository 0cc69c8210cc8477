import { useEffect, useState } from 'react';
import { num, objectOf, strOrNull } from '@/core/records/readers';
import { get } from '@/core/rest/calls';
import { type ChangeLimit, type NameLimits, USUAL } from './nameLimits';
import { nameLimitsPath } from '../profileRoutes';

function toLimit(value: unknown): ChangeLimit {
  const raw = objectOf(value);
  return {
    remaining: num(raw.remaining),
    max: num(raw.max, USUAL.max),
    windowDays: num(raw.windowDays, USUAL.windowDays),
    nextAvailableAt: strOrNull(raw.nextAvailableAt),
  };
}

/** What the names may still do; asked anew whenever `reload` is called. */
export function useNameLimits(): { limits: NameLimits | null; reload: () => void } {
  const [limits, setLimits] = useState<NameLimits | null>(null);
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    let newest = true;
    const load = async () => {
      const { username, displayName } = await get(nameLimitsPath());
      if (newest) setLimits({ username: toLimit(username), displayName: toLimit(displayName) });
    };
    // Without an answer the names stay open: the server has the last word anyway.
    load().catch(() => {});
    return () => {
      newest = false;
    };
  }, [turn]);
  return { limits, reload: () => setTurn((last) => last + 1) };
}
