/** The address that every e-mailed link and the browser sign-in lead back to. */
export const AUTH_CALLBACK = 'quipzy://auth-callback';

/**
 * Anchored at the start, so other hosts and longer paths don't match. The name must be followed by
 * the end, `/`, `?` or `#`, which rules out `/auth-callbacks`.
 */
const CALLBACK = /^(quipzy:\/{2,3}|\/)auth-callback($|[/?#])/i;
const LINK_TYPES = ['recovery', 'magiclink', 'signup', 'invite', 'email_change', 'email'] as const;
const MESSAGE_LENGTH = 200;
const USED_UP = 'That link has expired or was already used.';

export type LinkType = (typeof LINK_TYPES)[number];

export type AuthLink =
  | { kind: 'none' }
  | { kind: 'error'; errorCode: string; message: string; expired: boolean; type: LinkType | null }
  | { kind: 'tokens'; type: LinkType | null; accessToken: string; refreshToken: string }
  | { kind: 'code'; type: LinkType | null; code: string }
  | { kind: 'token_hash'; type: LinkType; tokenHash: string };

export type LinkRoute =
  | { to: 'invalid' | 'ignore' | 'set-password' | 'home' }
  | { to: 'expired'; type: LinkType | null; message: string };

/**
 * Ignores spaces around the link for the test only; the link itself isn't changed. Null and
 * undefined give false.
 */
export const isAuthCallback = (link: string | null | undefined): link is string => CALLBACK.test((link ?? '').trim());

function decode(piece: string): string {
  try {
    // Pluses become spaces before the escapes are decoded, so that an escaped plus, `%2B`, remains
    // a plus.
    return decodeURIComponent(piece.replaceAll('+', ' '));
  } catch {
    return piece;
  }
}

/** The parameters of several texts, such as a query and a fragment; the first of a name counts. */
export function readParams(...texts: string[]): Map<string, string> {
  const params = new Map<string, string>();
  for (const piece of texts.flatMap((text) => text.split('&'))) {
    // Cuts at the first `=` only, so `d=x=y` gives `x=y`.
    const [name] = piece.split('=', 1) as [string];
    const key = decode(name);
    if (piece && !params.has(key)) params.set(key, decode(piece.slice(name.length + 1)));
  }
  return params;
}

export function linkParams(link: string): Map<string, string> {
  // The query ends at the first `#`. It is passed on before the fragment, so it wins when both
  // have the same name.
  const [, query = '', fragment = ''] = /^[^?#]*(?:\?([^#]*))?(?:#([^]*))?$/.exec(link) ?? [];
  return readParams(query, fragment);
}

export function parseAuthLink(link: string | null | undefined): AuthLink {
  if (!isAuthCallback(link)) return { kind: 'none' };
  const params = linkParams(link);
  const read = (name: string) => params.get(name) ?? '';
  // An unknown type becomes null, which a `token_hash` link can't do without.
  const type = LINK_TYPES.find((known) => known === read('type')) ?? null;

  // Errors come first, so a link that carries both an error and tokens never signs anyone in.
  const errorCode = read('error_code') || read('error');
  if (errorCode) {
    const description = read('error_description');
    // Looks at code and description together: `otp_expired` is enough, even without a description.
    const expired = /expired|invalid/i.test(`${errorCode} ${description}`);
    return { kind: 'error', errorCode, message: description.slice(0, MESSAGE_LENGTH), expired, type };
  }
  const accessToken = read('access_token');
  const refreshToken = read('refresh_token');
  if (accessToken && refreshToken) return { kind: 'tokens', type, accessToken, refreshToken };
  if (read('code')) return { kind: 'code', type, code: read('code') };
  if (read('token_hash') && type) return { kind: 'token_hash', type, tokenHash: read('token_hash') };
  return { kind: 'none' };
}

/**
 * Turns a parsed link into a destination without side effects. A `code` link is ignored even if
 * its type is recovery.
 */
export function decideLinkRoute(link: AuthLink): LinkRoute {
  switch (link.kind) {
    case 'none':
      return { to: 'invalid' };
    case 'error':
      return { to: 'expired', type: link.type, message: link.expired ? USED_UP : link.message || 'That link did not work.' };
    case 'code':
      return { to: 'ignore' };
    // Tokens and token hashes end here; a missing type leads home like the others that aren't
    // recovery.
    default:
      return { to: link.type === 'recovery' ? 'set-password' : 'home' };
  }
}
