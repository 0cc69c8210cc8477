import { useRef, useState } from 'react';
import { useNavFocused } from './activity';
import { DOUBLE_TAP_MS } from './touch/useArrivalTouch';

/**
 * Does one thing at a time: a second tap does nothing, even before the screen is drawn again, and none does while its screen
 * makes way for the next one. `busy` says that something is under way, by its name where one is given.
 */
export function useAlone<Name extends string | true = true>() {
  const running = useRef(false);
  /** A quick answer may come between the two halves of a double tap. */
  const began = useRef(-Infinity);
  const [busy, setBusy] = useState<Name | false>(false);
  const onShow = useNavFocused();
  async function alone(work: () => Promise<unknown>, name = true as Name): Promise<void> {
    const now = performance.now();
    if (running.current || !onShow || now - began.current < DOUBLE_TAP_MS) return;
    running.current = true;
    began.current = now;
    setBusy(name);
    await work().finally(() => {
      running.current = false;
      setBusy(false);
    });
  }
  return { busy, alone };
}
