import { settleWithin } from '@/core/rest/timeouts';
import { auth, forgetPersistedSession, readPersistedSession } from '@/platform/authClient';

const WAKE_MS = 1000;

/**
 * Ends the session on this phone without waiting for the network. True when the authentication client has announced
 * it; false when the client is still busy with the service, and the caller must act on the end itself.
 */
export async function endSession(): Promise<boolean> {
  const session = readPersistedSession();
  // With the stored session gone the client has nothing left to refresh or revoke before it lets go.
  forgetPersistedSession();
  if (session) void auth.admin.signOut(session.access_token, 'local').catch(() => {});
  const awake = await settleWithin(auth.initialize().then(() => true), WAKE_MS, false);
  if (awake) await auth.signOut({ scope: 'local' });
  return awake;
}
