import { useEffect, useState } from 'react';
import { cooldownLeft } from './emailRules';

/** Seconds until the next send. The screen opens right after the first one. */
export function useCooldown(): { left: number; restart: () => void } {
  const [sentAt, setSentAt] = useState(Date.now);
  const [now, setNow] = useState(sentAt);
  const left = cooldownLeft(sentAt, now);
  const waiting = left > 0;

  useEffect(() => {
    if (!waiting) return;
    const ticker = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(ticker);
  }, [waiting, sentAt]);

  const restart = () => {
    const at = Date.now();
    setSentAt(at);
    setNow(at);
  };
  return { left, restart };
}
