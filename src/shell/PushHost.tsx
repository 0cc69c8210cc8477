import { useEffect } from 'react';
import { campaignFromUrl } from '@/core/push/pushRules';
import { PushApi, registerOnForeground, registerPush } from '@/core/push/push';
import { useSession } from '@/core/session/SessionProvider';
import { onAppState } from '@/platform/appState';
import { firstLink, onLink } from '@/platform/incomingLinks';
import { loadPush } from '@/platform/pushToken';
import { PushPrimer } from './PushPrimer';

const reported = new Set<string>();

/** Tells the server which notice opened the app, once a run. */
export function reportOpen(url: string | null): void {
  const campaign = campaignFromUrl(url);
  if (!campaign || reported.has(campaign)) return;
  reported.add(campaign);
  void PushApi.opened(campaign);
}

/** Keeps the signed-in user's phone registered for notices. */
function useRegistration(uid: string | null): void {
  useEffect(() => {
    if (!uid) return;
    void registerPush(uid);
    let left = false;
    let stopTokens: (() => void) | undefined;
    void loadPush().then((push) => {
      if (!left) stopTokens = push?.onTokenChange(() => void registerPush(uid));
    });
    const stopState = onAppState((state) => state === 'active' && registerOnForeground(uid));
    return () => {
      left = true;
      stopTokens?.();
      stopState();
    };
  }, [uid]);
}

export function PushHost() {
  const uid = useSession().me?.id ?? null;
  useRegistration(uid);
  useEffect(() => {
    firstLink().then(reportOpen, () => {});
    return onLink(reportOpen);
  }, []);
  return <PushPrimer uid={uid} />;
}
