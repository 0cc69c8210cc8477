import { Linking } from 'react-native';

const load = () => import('expo-web-browser');

/**
 * Opens an address in a browser inside the app until it reaches `returnTo`, one of the app's own links. Gives the full
 * address that it returned on, or null when the user closed it; rejects when no browser opens.
 */
export async function openSession(url: string, returnTo: string): Promise<string | null> {
  const { openAuthSessionAsync } = await load();
  const result = await openAuthSessionAsync(url, returnTo, { showInRecents: true });
  return result.type === 'success' ? result.url : null;
}

/** Whether this is the browser's own window, which closes by itself now that it has returned. */
export const isSessionWindow = (): boolean => false;

export type PageLook = { toolbarColor?: string; controlsColor?: string };

/** Shows a page in the browser inside the app; false when there is none. */
export async function openPage(url: string, look: PageLook = {}): Promise<boolean> {
  try {
    const { openBrowserAsync, WebBrowserPresentationStyle } = await load();
    await openBrowserAsync(url, {
      ...look,
      enableBarCollapsing: true,
      showTitle: true,
      presentationStyle: WebBrowserPresentationStyle.PAGE_SHEET,
    });
    return true;
  } catch {
    return false;
  }
}

/** Hands an address to the system, which may open another app; false when none takes it. */
export const openUrl = (url: string): Promise<boolean> =>
  Linking.openURL(url).then(
    () => true,
    () => false,
  );

/** The app's own page in the system's settings. */
export const openAppSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
