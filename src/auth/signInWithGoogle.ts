/*
 * Signs in with Google, first through the phone's own accounts and then through the browser. The
 * native route answers null when the browser should take over; success, a cancellation or a
 * chooser already open ends the matter. The browser route fetches an address, waits for the
 * redirect, turns it into tokens and gives those to the app's client. Failures come back as
 * results, with a cancellation kept apart from an error.
 */
import { auth, isConfigured, newAuthClient, type User } from '@/platform/authClient';
import { openSession } from '@/platform/browser';
import { loadGoogleSignIn } from '@/platform/googleSignIn';
import { AUTH_REDIRECT, explainGoogleError, parseAuthRedirect } from './googleRules';

type GoogleResult =
  | { status: 'ok'; user: User; profile: { email: string | null; name: string | null } }
  | { status: 'cancelled' }
  | { status: 'error'; message: string };

const CANCELLED: GoogleResult = { status: 'cancelled' };
const SILENT_FAILURE = 'Google sign-in failed.';

/**
 * For failures nobody chose: even if the explanation is null, the result is an error and not a
 * cancellation.
 */
const refused = (error: unknown): GoogleResult => ({
  status: 'error',
  message: (error ? explainGoogleError(error) : null) ?? SILENT_FAILURE,
});

/**
 * Here a null explanation means that the person backed out, so no message is shown.
 */
function stopped(error: unknown): GoogleResult {
  const message = explainGoogleError(error);
  return message === null ? CANCELLED : { status: 'error', message };
}

/** Through the phone's own Google accounts; null where only the browser can help. */
async function nativeFlow(): Promise<GoogleResult | null> {
  try {
    const google = await loadGoogleSignIn();
    if (!google) return null;
    const account = await google.signIn();
    if (!account) return CANCELLED;
    // Without an ID token there is nothing to hand to the auth service.
    if (!account.idToken) return null;
    const { data, error } = await auth.signInWithIdToken({ provider: 'google', token: account.idToken });
    // A refused token isn't final, as the browser route doesn't depend on it.
    if (error || !data.user) return null;
    return { status: 'ok', user: data.user, profile: { email: account.email, name: account.name } };
  } catch (error) {
    const { code } = error as { code?: unknown };
    // Other codes, such as missing Play services, give null and lead to the browser.
    return code === 'SIGN_IN_CANCELLED' || code === 'IN_PROGRESS' ? stopped(error) : null;
  }
}

/** Its proof key and its session live only as long as this one sign-in. */
function pkceClient() {
  // Starting the sign-in leaves the proof key here and exchanging the code reads it, so both must
  // use the same client.
  const kept = new Map<string, string>();
  return newAuthClient({
    flowType: 'pkce',
    storageKey: 'qz-oauth',
    persistSession: true,
    autoRefreshToken: false,
    storage: {
      getItem: (key) => kept.get(key) ?? null,
      setItem: (key, value) => void kept.set(key, value),
      removeItem: (key) => void kept.delete(key),
    },
  });
}

const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);

async function browserFlow(): Promise<GoogleResult> {
  try {
    const client = pkceClient();
    // Skipping the redirect makes the client return the address, which is then opened in a session
    // that can catch the way back.
    const start = await client.signInWithOAuth({
      provider: 'google',
      options: { redirectTo: AUTH_REDIRECT, skipBrowserRedirect: true, queryParams: { prompt: 'select_account' } },
    });
    if (start.error || !start.data.url) return refused(start.error);

    const address = await openSession(start.data.url, AUTH_REDIRECT);
    if (address === null) return CANCELLED;
    const back = parseAuthRedirect(address);
    // The description goes along because it may hold the real reason: "server_error user
    // cancelled" ends as a cancellation.
    if (back.error) return stopped({ message: `${back.error} ${back.errorDescription ?? ''}` });

    // The redirect may carry tokens or a code; if there is a code, the session it is exchanged for
    // replaces them.
    let tokens = { access_token: back.accessToken, refresh_token: back.refreshToken };
    if (back.code) {
      const { data, error } = await client.exchangeCodeForSession(back.code);
      if (error || !data.session) return refused(error);
      tokens = data.session;
    }
    const { access_token, refresh_token } = tokens;
    if (!access_token || !refresh_token) return stopped(null);

    // Up to here just the temporary client was involved; this call signs the app itself in.
    const { data, error } = await auth.setSession({ access_token, refresh_token });
    if (error || !data.user) return refused(error);
    const { full_name, name } = data.user.user_metadata;
    // Metadata can hold anything, so a name that isn't text is passed over: `full_name` first,
    // then `name`, then null.
    const profile = { email: data.user.email ?? null, name: textOrNull(full_name) ?? textOrNull(name) };
    return { status: 'ok', user: data.user, profile };
  } catch (error) {
    return stopped(error);
  }
}

/** A whole Google sign-in: on "ok" the app is signed in. Never throws. */
export async function signInWithGoogle(): Promise<GoogleResult> {
  if (!isConfigured) return { status: 'error', message: 'App is not configured.' };
  return (await nativeFlow()) ?? browserFlow();
}
