/*
 * Connects push notices and incoming links to the app. It registers the signed-in user's phone,
 * leads a tapped notice to its screen, and reports the campaign of any notice or link that opened
 * the app. Taps and links both end in reportOpen, which drops repeats.
 */
import { type Href, router } from 'expo-router';
import { useEffect } from 'react';
import { campaignFromUrl } from '@/core/push/pushRules';
import { PushApi, registerOnForeground, registerPush } from '@/core/push/push';
import { useSession } from '@/core/session/SessionProvider';
import { linkGate } from '@/nav/pendingLinks';
import { onAppState } from '@/platform/appState';
import { firstLink, onLink } from '@/platform/incomingLinks';
import { loadPush } from '@/platform/pushToken';
import { pastQuestions } from '@/ui/layers/sheetQueue';
import { PushPrimer } from './PushPrimer';
import { redirectSystemPath } from './systemPath';

/**
 * Kept outside the component, so that mounting the host again doesn't report a campaign twice.
 */
const reported = new Set<string>();

/** Tells the server which notice opened the app, once a run. */
export function reportOpen(url: string | null): void {
  const campaign = campaignFromUrl(url);
  if (!campaign || reported.has(campaign)) return;
  // Marked before the request goes out, so the same link arriving twice in a row sends one report.
  // A failed report isn't sent again either.
  reported.add(campaign);
  void PushApi.opened(campaign);
}

/** Leads to what a tapped notice is about. Whoever isn't in yet gets there once they are. */
export function openNotice({ link, cid }: Record<string, unknown>): void {
  if (typeof cid === 'string') reportOpen(`?qz_c=${cid}`);
  if (typeof link !== 'string' || !/^\/(?!\/)/.test(link)) return;
  const path = redirectSystemPath({ path: link });
  // The call above must stay before this check: with the gate closed, it is what leaves the path
  // in pendingLinks for later.
  if (!linkGate.open) return;
  pastQuestions(() => router.navigate(path as Href));
}

function useTappedNotices(): void {
  useEffect(() => {
    let left = false;
    let stop: (() => void) | undefined;
    void loadPush().then((push) => {
      // The push module may load after the unmount; subscribing then would leave a listener that
      // nothing stops.
      if (!left) stop = push?.onNotificationTap(openNotice);
    });
    return () => {
      left = true;
      stop?.();
    };
  }, []);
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
  useTappedNotices();
  useEffect(() => {
    firstLink().then(reportOpen, () => {});
    return onLink(reportOpen);
  }, []);
  return <PushPrimer uid={uid} />;
}
