import { useEffect, useState } from 'react';
import { cooldownLeft } from './emailRules';

export interface Cooldown {
  sentAt: number;
  left: number;
  restart: () => void;
}

/** Seconds until the next send. Unless it is told when the last one was, the screen opens right after it. */
export function useCooldown(lastSentAt?: number): Cooldown {
  const [now, setNow] = useState(Date.now);
  const [sentAt, setSentAt] = useState(lastSentAt ?? now);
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
  return { sentAt, left, restart };
}
