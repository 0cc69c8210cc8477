import { useCallback, useRef } from 'react';

type Flight = <Args extends unknown[]>(handler: (...args: Args) => Promise<unknown>) => (...args: Args) => Promise<void>;

/** Wraps press handlers so that one of them at a time runs, whatever is pressed meanwhile. */
export function useSingleFlight(): Flight {
  const flying = useRef(false);
  return useCallback<Flight>(
    (handler) =>
      async (...args) => {
        if (flying.current) return;
        flying.current = true;
        try {
          await handler(...args);
        } finally {
          flying.current = false;
        }
      },
    [],
  );
}
