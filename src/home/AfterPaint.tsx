/*
 * Shows null until `afterSettle` calls back, then the children for good; unmounting earlier
 * cancels the wait, so no state is set afterwards.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { afterSettle } from '@/nav/afterSettle';

/** Renders its children once the screen has painted. */
export function AfterPaint({ children }: { children?: ReactNode }) {
  const [painted, setPainted] = useState(false);
  useEffect(() => {
    const settle = afterSettle(() => setPainted(true), { minMs: 0 });
    return () => settle.cancel();
  }, []);
  return painted ? children : null;
}
