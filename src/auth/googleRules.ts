/*
 * Reads the address a browser sign-in returns to, words its failures and decides where the user
 * goes next. The three functions are independent of each other and keep no state; callers pass in
 * the address, the error or the account's needs and act on the answer.
 */
import { AUTH_CALLBACK, readParams } from './linkRules';

export const AUTH_REDIRECT = AUTH_CALLBACK;

interface AuthRedirect {
  code: string | null;
  accessToken: string | null;
  refreshToken: string | null;
  error: string | null;
  errorDescription: string | null;
}

/** What the browser brings back from a sign-in. */
export function parseAuthRedirect(url: string, redirect = AUTH_REDIRECT): AuthRedirect {
  // Means something only if the address starts with the redirect, which the next line checks.
  const rest = url.slice(redirect.length);
  // After the redirect must come the end, "/", "?" or "#". For "auth-callbacks?code=a" the rest
  // begins with "s", so the address isn't ours.
  const ours = url.toLowerCase().startsWith(redirect.toLowerCase()) && /^([/?#]|$)/.test(rest);
  // Stops at "#", so the fragment doesn't run into the last query value.
  const query = /\?([^#]*)/.exec(rest)?.[1] ?? '';
  const fragment = /#([^]*)/.exec(rest)?.[1] ?? '';
  const params = ours ? readParams(query, fragment) : new Map<string, string>();
  // Empty values become null, which also lets an empty error give way to error_code.
  const read = (name: string) => params.get(name) || null;
  return {
    code: read('code'),
    accessToken: read('access_token'),
    refreshToken: read('refresh_token'),
    error: read('error') ?? read('error_code'),
    errorDescription: read('error_description'),
  };
}

/** A text fit to show, or null where the user only changed their mind. */
export function explainGoogleError(error: unknown): string | null {
  // Null and undefined are allowed and end in the general text.
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  const said = typeof message === 'string' ? message.toLowerCase() : '';
  // Comes first, so that a cancelled sign-in stays quiet whatever else its message says.
  if (code === 'SIGN_IN_CANCELLED' || code === 'cancelled' || said.includes('cancel')) return null;
  if (code === 'IN_PROGRESS') return 'Google sign-in is already open.';
  if (code === 'PLAY_SERVICES_NOT_AVAILABLE') return 'Google Play services is missing or out of date on this phone.';
  if (/network|fetch|timeout/.test(said)) return "Can't reach Google. Check your internet and try again.";
  if (said.includes('access_denied')) return 'Google sign-in was not allowed. Try again or use email.';
  return 'Google sign-in failed. Try again or use email.';
}

interface GoogleRouteInput {
  mode: 'signin' | 'signup';
  needsPassword: boolean;
  needsOnboarding: boolean;
}

interface GoogleRoute {
  to: 'signup-onboarding' | 'home';
  notice: 'no-account' | 'already-registered' | null;
}

export function decideGoogleRoute({ mode, needsPassword, needsOnboarding }: GoogleRouteInput): GoogleRoute {
  // One open need is enough to count as a newcomer. The notice appears only for someone who chose
  // to sign in; with 'signup' onboarding is what they expect.
  if (needsPassword || needsOnboarding) return { to: 'signup-onboarding', notice: mode === 'signin' ? 'no-account' : null };
  // The mirror case: an existing user who chose to sign up still gets in, with a notice.
  return { to: 'home', notice: mode === 'signup' ? 'already-registered' : null };
}
