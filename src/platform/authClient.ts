import { AuthClient as Client, type GoTrueClientOptions, type Session } from '@supabase/auth-js';
import { onAppState } from './appState';
import { authStorage } from './authStorage';
import './random'; // Proof keys need the phone's secure random numbers.
import { resilientFetch } from './resilientFetch';
import { settings } from './settings';

export { isAuthApiError, isAuthSessionMissingError } from '@supabase/auth-js';
export type { AuthChangeEvent, AuthError, Session, User } from '@supabase/auth-js';
export { resilientFetch };

export const isConfigured = Boolean(settings.authUrl && settings.authKey);

const sessionKey = `sb-${new URL(settings.authUrl).hostname.split('.')[0]}-auth-token`;

export type AuthClient = InstanceType<typeof Client>;

/**
 * The client compares a session's end with this phone's clock, which may be a day off: without the service's own figure
 * it reckons from how long the session lasts.
 */
async function onThisClock(response: Response): Promise<Response> {
  const body = response.ok ? await response.clone().json().catch(() => null) : null;
  if (!body?.expires_at || !body.expires_in) return response;
  const { expires_at: _, ...session } = body;
  return new Response(JSON.stringify(session), { status: response.status, headers: response.headers });
}

/** The direct road and the one through the proxy together. */
const ANSWER_MS = 20_000;

async function ask(...request: Parameters<typeof fetch>): Promise<Response> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('no answer')), ANSWER_MS);
  });
  try {
    return await Promise.race([resilientFetch(...request).then(onThisClock), late]);
  } finally {
    clearTimeout(timer);
  }
}

/** A client of its own, for a road that must not touch the signed-in session. */
export const newAuthClient = (options: GoTrueClientOptions): AuthClient =>
  new Client({
    url: `${settings.authUrl}/auth/v1`,
    headers: { apikey: settings.authKey, Authorization: `Bearer ${settings.authKey}` },
    storage: authStorage,
    detectSessionInUrl: false,
    fetch: ask,
    ...options,
  });

/** The one client whose session is the app's. */
export const auth = newAuthClient({ storageKey: sessionKey, persistSession: true, autoRefreshToken: true });

onAppState((state) => void (state === 'active' ? auth.startAutoRefresh() : auth.stopAutoRefresh()));

/** The stored session, without a wait; null when there is none that can be used. */
export function readPersistedSession(): Session | null {
  try {
    const stored = JSON.parse(authStorage.getItem(sessionKey) ?? 'null');
    const session = stored?.currentSession ?? stored;
    return typeof session?.access_token === 'string' && typeof session.user?.id === 'string' ? session : null;
  } catch {
    return null;
  }
}

export const forgetPersistedSession = (): void => authStorage.removeItem(sessionKey);
