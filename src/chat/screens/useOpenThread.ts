import { useEffect } from 'react';
import { useDmInbox } from '@/core/chat/dmInbox';
import { useForeground } from '@/core/live/appHub';
import { useRelationship } from '@/core/people/relationships';
import { useScreenFocused } from '@/ui/screenHooks';
import { DmApi } from '../DmApi';
import { setActiveThread } from '../inbox/inboxStore';

interface OpenThread {
  peerId: string;
  /** Its messages show. */
  loaded: boolean;
  canMessage: boolean;
  /** The last one that the peer sent. */
  newest: string | undefined;
}

/** While somebody looks at the conversation, what arrives in it counts as read, and the peer is told, unless they are blocked. */
export function useOpenThread({ peerId, loaded, canMessage, newest }: OpenThread): void {
  const foreground = useForeground();
  const looking = useScreenFocused() && foreground;
  const relation = useRelationship(canMessage ? null : peerId, 'hidden');
  const reads = loaded && (canMessage || relation !== 'hidden');

  useEffect(() => {
    if (!looking) return;
    setActiveThread(peerId);
    return () => {
      // Another conversation may have opened over this one.
      if (useDmInbox.getState().active === peerId) setActiveThread(null);
    };
  }, [looking, peerId]);

  useEffect(() => {
    if (looking && reads) DmApi.read(peerId).catch(() => {}); // The next message or visit tells it again.
  }, [looking, reads, peerId, newest]);
}
