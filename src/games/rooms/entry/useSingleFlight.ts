import { useAlone } from '@/ui/useAlone';

/** Wraps press handlers, so that one of them at a time runs. */
export function useSingleFlight() {
  const { alone } = useAlone();
  return <Args extends unknown[]>(handler: (...args: Args) => Promise<unknown>) =>
    (...args: Args): Promise<void> =>
      alone(() => handler(...args));
}
