import { useEffect, useEffectEvent } from 'react';
import { nextExpiryIn } from '@/core/chat/disappearing';
import type { Conversation } from '@/core/records/conversation';
import { serverNow } from '@/core/serverClock';
import { hideExpired } from '../inbox/inboxStore';

/** When a quoted message goes, its quote goes too, and the server is asked what stands there now. */
export function useVanishingPreviews(conversations: readonly Conversation[] | null, reload: () => unknown): void {
  const expired = useEffectEvent(() => {
    hideExpired(serverNow());
    void reload();
  });
  useEffect(() => {
    const quoted = (conversations ?? []).map(({ last }) => ({ expires_at: last?.expiresAt }));
    const delay = nextExpiryIn(quoted, serverNow());
    if (delay === null) return;
    const timer = setTimeout(() => expired(), delay);
    return () => clearTimeout(timer);
  }, [conversations]);
}
