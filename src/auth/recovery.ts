import { PASSWORD_SET_FLAG } from '@/core/session/googleSignup';
import { auth, type AuthClient, isAuthSessionMissingError, isConfigured, newAuthClient } from '@/platform/authClient';
import { type AuthResult, failure, NOT_CONFIGURED } from './authResult';

/** A reset proves who someone is, but signs nobody in until the new password is saved. */
interface Recovery {
  client: AuthClient;
  email: string | null;
  /** Saved at the service already, though the app isn't signed in with it yet. */
  savedPassword?: string;
}

const ENDED: AuthResult = { ok: false, error: 'Your reset session expired. Send a new link.', kind: 'expired' };

let held: Recovery | null = null;

export const recoveryClient = (): AuthClient =>
  newAuthClient({ storageKey: 'qz-recovery', persistSession: false, autoRefreshToken: false });

export function holdRecovery(client: AuthClient, email: string | null): void {
  held = { client, email };
}

export const hasRecoverySession = (): boolean => held !== null;
export const recoveryEmail = (): string | null => held?.email ?? null;
export function clearRecovery(): void {
  held = null;
}

/** Saves the password and signs in with it. On failure the reset stays open for another try. */
export async function saveNewPassword(password: string): Promise<AuthResult> {
  if (!isConfigured) return NOT_CONFIGURED;
  const recovery = held;
  if (!recovery) return ENDED;
  try {
    if (recovery.savedPassword !== password) {
      // A Google account has its own password now, and isn't asked for one when it joins.
      const { error } = await recovery.client.updateUser({ password, data: { [PASSWORD_SET_FLAG]: true } });
      if (error) return isAuthSessionMissingError(error) ? ENDED : failure(error);
      recovery.savedPassword = password;
    }
    const { session } = (await recovery.client.getSession()).data;
    if (!session) return ENDED;
    const { error } = await auth.setSession(session);
    if (error) return failure(error);
    if (held === recovery) held = null;
    return { ok: true };
  } catch (error) {
    return failure(error);
  }
}
