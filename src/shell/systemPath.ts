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

/** A browser opens the page of a link without asking: its path is kept here in case it has to wait. */
export async function keepPageLink(): Promise<void> {
  if (Platform.OS !== 'web') return;
  const path = await firstLink();
  if (path && !isAuthCallback(path) && !ENTRANCE.test(path)) pendingLinks.save(mapSystemPath(path));
}
