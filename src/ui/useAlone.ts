import { useRef, useState } from 'react';
import { useNavFocused } from './activity';
import { guardDoubleTap } from './touch/DoubleTapGuard';

/**
 * Does one thing at a time: a second tap does nothing, even before the screen is drawn again, and none does while its screen
 * makes way for the next one. `busy` says that something is under way, by its name where one is given.
 */
export function useAlone<Name extends string | true = true>() {
  const running = useRef(false);
  const [busy, setBusy] = useState<Name | false>(false);
  const onShow = useNavFocused();
  async function alone(work: () => Promise<unknown>, name = true as Name): Promise<void> {
    if (running.current || !onShow) return;
    running.current = true;
    // A quick answer may come between the two halves of a double tap.
    guardDoubleTap();
    setBusy(name);
    await work().finally(() => {
      running.current = false;
      setBusy(false);
    });
  }
  return { busy, alone };
}
