import type { PageLook } from './browser';

const CHECK_MS = 100;

/**
 * A browser can't return on an app link. The page is sent back to the same path of this site instead, in a window of
 * its own, and the address is given as the app link that was asked for.
 */
export async function openSession(url: string, returnTo: string): Promise<string | null> {
  const landing = returnTo.replace(/^\w+:\/\//, `${window.location.origin}/`);
  const address = url.replaceAll(encodeURIComponent(returnTo), encodeURIComponent(landing));
  const page = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser blocked the window.');
  while (!page.closed) {
    const reached = addressOf(page);
    if (reached?.startsWith(landing)) {
      page.close();
      return returnTo + reached.slice(landing.length);
    }
    await new Promise((resolve) => setTimeout(resolve, CHECK_MS));
  }
  return null;
}

/** Another site's address is hidden from this one. */
function addressOf(page: Window): string | undefined {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}

/** The page that opened this window reads the address and closes it. */
export const isSessionWindow = (): boolean => window.opener !== null;

/** A new tab, without a hold on this one. */
const openTab = (url: string) => {
  const link = document.createElement('a');
  link.href = url;
  link.target = '_blank';
  link.rel = 'noopener noreferrer';
  link.click();
};

export const openPage = async (url: string, _look: PageLook = {}): Promise<boolean> => {
  openTab(url);
  return true;
};

/** Only web pages and mails: a page can't tell whether another app would take the rest. */
export const openUrl = async (url: string): Promise<boolean> => {
  if (!/^(https?|mailto|tel):/i.test(url)) return false;
  openTab(url);
  return true;
};

export const openAppSettings = async (): Promise<boolean> => false;
