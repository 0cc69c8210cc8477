import { useState } from 'react';
import { trendDay } from '../lifeDay';
import { practiceSeed } from '../lifeSeeds';

export interface Mode {
  /** Null for today's round. */
  seed: number | null;
  practise: () => void;
  goDaily: () => void;
}

/** Today's round, or practice on the side. A board takes `key`, so that each round starts afresh. */
export function useTrendMode(): Mode & { key: string } {
  const [seed, setSeed] = useState<number | null>(null);
  const [day, setDay] = useState(trendDay);
  const goDaily = () => {
    setSeed(null);
    setDay(trendDay());
  };
  return { seed, key: seed === null ? `daily ${day}` : String(seed), practise: () => setSeed(practiceSeed()), goDaily };
}
