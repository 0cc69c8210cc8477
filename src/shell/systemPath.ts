import { isAuthCallback } from '@/auth/linkRules';
import { authLinkInbox } from '@/auth/authLinkInbox';
import { mapSystemPath } from '@/nav/links';
import { linkGate, pendingLinks } from '@/nav/pendingLinks';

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
