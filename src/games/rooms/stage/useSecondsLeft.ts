import { type ReactNode, memo, useEffect, useReducer } from 'react';

const LATE_MS = 15;

/** Whole seconds until a deadline of the server. Rests once it has passed. */
export function useSecondsLeft(endsAt: number, offset: number): number {
  'use no memo';
  const [renders, rerender] = useReducer((count: number) => count + 1, 0);
  // oxlint-disable-next-line react/purity -- What is shown depends on the time.
  const left = endsAt > 0 ? Math.max(0, endsAt - (Date.now() + offset)) : 0;
  useEffect(() => {
    const rest = endsAt > 0 ? endsAt - (Date.now() + offset) : 0;
    if (rest <= 0) return;
    const timer = setTimeout(rerender, (rest % 1000 || 1000) + LATE_MS);
    return () => clearTimeout(timer);
  }, [endsAt, offset, renders]);
  return Math.ceil(left / 1000);
}

interface SecondsLeftProps {
  endsAt: number;
  offset: number;
  children: (seconds: number) => ReactNode;
}

/** Redraws itself each second, and nothing around it. */
export const SecondsLeft = memo(function SecondsLeft({ endsAt, offset, children }: SecondsLeftProps) {
  return children(useSecondsLeft(endsAt, offset));
});
