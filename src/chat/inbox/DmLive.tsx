import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { resetChatPrivacy } from '@/core/chat/chatPrivacy';
import { resetInbox } from '@/core/chat/dmInbox';
import { useMeLite } from '@/core/session/SessionProvider';
import { DmBannerHost } from './DmBanner';
import { openInboxLink } from './inboxLink';

/** Keeps the inbox of whoever is signed in live, and shows what arrives. Mounted once. */
export function DmLive() {
  const myId = useMeLite()?.id;
  const pathname = usePathname();
  const inboxOnScreen = useEffectEvent(() => pathname === '/friends');

  useEffect(() => {
    if (myId) return openInboxLink({ myId, inboxOnScreen: () => inboxOnScreen() });
    resetInbox();
    resetChatPrivacy();
  }, [myId]);

  return myId ? <DmBannerHost /> : null;
}
