import { Api } from '@/core/rest/Api';

const DELAY_MS = 350;

/** Tells each sender once that a burst of their messages has arrived. */
export function createReceipts() {
  const waiting = new Map<string, { upTo: string; timer: ReturnType<typeof setTimeout> }>();
  return {
    arrived(peerId: string, at: string): void {
      const earlier = waiting.get(peerId);
      clearTimeout(earlier?.timer);
      const upTo = earlier && earlier.upTo > at ? earlier.upTo : at;
      const timer = setTimeout(() => {
        waiting.delete(peerId);
        Api.dmDelivered(peerId, upTo).catch(() => {}); // The next receipt covers it.
      }, DELAY_MS);
      waiting.set(peerId, { upTo, timer });
    },
    cancel(): void {
      for (const { timer } of waiting.values()) clearTimeout(timer);
      waiting.clear();
    },
  };
}
