import { useEffect, useRef, useState } from 'react';

/** Lets a call's bars go after a while without a touch; while `enabled` is off they stay. */
export function useAutoHide(enabled: boolean, delayMs: number) {
  const [shown, setShown] = useState(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);
  const restart = () => {
    stop();
    if (enabled) timer.current = setTimeout(() => setShown(false), delayMs);
  };
  useEffect(() => {
    if (enabled) timer.current = setTimeout(() => setShown(false), delayMs);
    return () => clearTimeout(timer.current);
  }, [enabled, delayMs]);
  const poke = () => {
    setShown(true);
    restart();
  };
  return {
    visible: shown || !enabled,
    poke,
    toggle() {
      if (!shown) return poke();
      stop();
      setShown(false);
    },
  };
}
