import { Platform } from 'react-native';
import { isAuthCallback } from '@/auth/linkRules';
import { authLinkInbox } from '@/auth/authLinkInbox';
import { mapSystemPath } from '@/nav/links';
import { linkGate, pendingLinks } from '@/nav/pendingLinks';
import { firstLink } from '@/platform/incomingLinks';

const SCHEME = /^[a-z][a-z0-9+.-]*:\/\//i;

/** The router asks it about every link that the phone hands over. */
export function redirectSystemPath({ path }: { path: string }): string {
  if (isAuthCallback(path)) {
    authLinkInbox.save(path);
    return '/auth-callback';
  }
  const mapped = mapSystemPath(path);
  if (!linkGate.open) pendingLinks.save(mapped.startsWith('/') ? mapped : `/${mapped.replace(SCHEME, '')}`);
  return mapped;
}

/** Screens that open for signed-out people: no link to them has to wait. */
const ENTRANCE = /^\/(sign-in|check-email|enter-code|forgot|set-password)\b/;

/** A browser opens the page of a link without asking. It is read before the app leads anywhere else, and counts once. */
let openedPage = Platform.OS === 'web' ? firstLink() : null;

/** Keeps the page that a browser opened when its user has to sign in first. */
export async function keepPageLink(outside: boolean): Promise<void> {
  const page = openedPage;
  openedPage = null;
  const path = outside ? await page : null;
  if (path && !isAuthCallback(path) && !ENTRANCE.test(path)) pendingLinks.save(mapSystemPath(path));
}
