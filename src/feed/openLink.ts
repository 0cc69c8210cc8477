/*
 * Decides where a tapped link goes and copies links on a long press. openLink tries the app's own
 * screens first, then refuses blocked hosts, asks about insecure links, and at last works through
 * the ways to open a page until one reports success. The order matters: a blocked link is refused
 * before any question is asked.
 */
import type { Href } from 'expo-router';
import { isBlockedHost, isInsecureLink, linkHost, normalizeLink } from '@/core/posts/links';
import { youtubeRef } from '@/core/posts/videoLinks';
import { hasScreen } from '@/nav/knownScreens';
import { ownAppPath } from '@/nav/links';
import { pushOnce } from '@/nav/pushOnce';
import { isTable } from '@/nav/roomGames';
import { toRoom } from '@/nav/toRoom';
import { openPage, openUrl } from '@/platform/browser';
import { copyText } from '@/platform/clipboard';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { getTheme } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { C } from '@/ui/tokens';

const confirmInsecure = (host: string) =>
  sheet.confirm({
    title: 'Not a secure link',
    message: `${host} doesn't use HTTPS, so others could see or change what you send there. Open anyway?`,
    confirmLabel: 'Open anyway',
    cancelLabel: 'Cancel',
    destructive: true,
  });

/** The one way a tapped link opens. It never fails towards its caller. */
export async function openLink(link: string): Promise<void> {
  const url = normalizeLink(link);
  if (!url) return;
  const path = ownAppPath(url);
  // An own address without a screen in this app falls through and opens as a web page.
  if (path && hasScreen(path)) return isTable(path) ? void toRoom(path) : pushOnce(path as Href);

  const host = linkHost(url);
  if (isBlockedHost(host) || isBlockedHost(`www.${host}`)) {
    return toast.err("That link isn't allowed on Quipzy.", '🛡️');
  }
  if (isInsecureLink(url) && !(await confirmInsecure(host))) return;
  // YouTube goes to the system first. If that fails, the in-app page is next, and then the system
  // is tried once more before the error toast.
  if (youtubeRef(url) && (await openUrl(url))) return;
  if (await openPage(url, { toolbarColor: C.ink, controlsColor: getTheme().colors.green })) return;
  if (!(await openUrl(url))) toast.err("Couldn't open that link");
}

export async function copyLink(url: string): Promise<boolean> {
  haptic.tick();
  const copied = await copyText(url);
  if (copied) toast.ok('Link copied', '🔗');
  // Tells the caller whether it worked; a failed copy shows no toast here.
  return copied;
}
