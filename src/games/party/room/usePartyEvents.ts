import { useRef } from 'react';
import { useTrigger } from '@/motion/useTrigger';
import type { PartyEvent } from './partyEvent';

/** Answers each event once, also when several came before the screen was drawn again. */
export function usePartyEvents(events: readonly PartyEvent[], onEvent: (event: PartyEvent) => void): void {
  const seen = useRef(events.at(-1)?.n ?? 0);
  useTrigger(events, () => {
    const news = events.filter(({ n }) => n > seen.current);
    seen.current = events.at(-1)?.n ?? 0;
    news.forEach(onEvent);
  });
}
