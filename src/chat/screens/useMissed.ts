import { useEffect, useState } from 'react';
import { sameId } from '../messages/dmRules';
import { subscribeThread } from '../inbox/inboxStore';

/** How many messages the peer has sent since the reader went `away` from the newest ones. */
export function useMissed(peerId: string, away: boolean): number {
  const [missed, setMissed] = useState(0);
  useEffect(() => {
    if (!away) return;
    const release = subscribeThread(peerId, ({ sender_id }) => {
      if (sameId(sender_id, peerId)) setMissed((count) => count + 1);
    });
    return () => {
      release();
      setMissed(0);
    };
  }, [peerId, away]);
  return missed;
}
