import { useCallback, useEffect, useState } from 'react';

/** Does something after a while, unless the component has gone by then. */
export function useLater(): (act: () => void, ms: number) => void {
  const [pending] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => pending.forEach(clearTimeout), [pending]);
  return useCallback(
    (act, ms) => {
      const timer = setTimeout(() => {
        pending.delete(timer);
        act();
      }, ms);
      pending.add(timer);
    },
    [pending],
  );
}
