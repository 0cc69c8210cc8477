import { isAuthRefusal } from '@/core/session/authRefusal';
import { sameSession, sessionEpoch } from '@/core/session/epoch';
import { auth, isConfigured, readPersistedSession, type Session } from '@/platform/authClient';
import { createDedupe, settleWithin } from './timeouts';

const LAST_MINUTE_MS = 60_000;
const READ_MS = 4000;
const REFRESH_MS = 8000;

interface Known {
  token: string | null;
  expiresAt: number;
  /** A token never outlives the session that it came from. */
  epoch: number;
}

let known: Known = { token: null, expiresAt: 0, epoch: -1 };

function remember(session: Session | null): string | null {
  const token = session?.access_token ?? null;
  known = { token, expiresAt: (session?.expires_at ?? 0) * 1000, epoch: sessionEpoch() };
  return token;
}

/** The user has proved anew who they are: requests go on with the session that says so. */
export const adoptSession = (session: Session): void => void remember(session);

const knownToken = () => (known.epoch === sessionEpoch() ? known.token : null);
const liveToken = () => (known.expiresAt - Date.now() > LAST_MINUTE_MS ? knownToken() : null);

async function currentSession(): Promise<Session | null> {
  const { data, error } = await auth.getSession();
  if (error && !isAuthRefusal(error)) throw error;
  return data.session;
}

/** The access token of the signed-in user, or null. Never waits long and never rejects. */
export async function token(): Promise<string | null> {
  if (!isConfigured) return null;
  const live = liveToken();
  if (live) return live;
  const stillSigned = sameSession();
  const session = await settleWithin(currentSession(), READ_MS, undefined);
  if (session !== undefined && stillSigned()) return remember(session);
  return knownToken() ?? readPersistedSession()?.access_token ?? null;
}

/** Which token is worth a second try after one was refused. */
export function retryToken(stale: string, current: string | null, refreshed: string | null): string | null {
  if (current && current !== stale) return current;
  return refreshed && refreshed !== stale ? refreshed : null;
}

const shareRefresh = createDedupe();

let endSession = () => {};

/** What to do with a session that server and service both refuse: it was ended elsewhere. */
export function onSessionRefused(end: () => void): void {
  endSession = end;
}

async function refresh(): Promise<string | null> {
  const stillSigned = sameSession();
  const held = readPersistedSession()?.refresh_token;
  const answer = await settleWithin(auth.refreshSession(), REFRESH_MS, null);
  // A new password brings the same user a new session, which the refusal isn't about.
  if (isAuthRefusal(answer?.error) && stillSigned() && readPersistedSession()?.refresh_token === held) endSession();
  return answer?.data.session && stillSigned() ? remember(answer.data.session) : null;
}

/** Another token for a request that was refused; all requests refused together wait for one refresh. */
export async function tokenAfter401(stale: string): Promise<string | null> {
  if (!isConfigured) return null;
  const current = retryToken(stale, liveToken(), null);
  if (current) return current;
  return retryToken(stale, null, await shareRefresh(String(sessionEpoch()), refresh));
}
