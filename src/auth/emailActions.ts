/*
 * Sends the sign-in, reset and confirmation e-mails and checks the codes typed from them. The
 * three senders go through send, which turns thrown and returned errors alike into an AuthResult
 * and reports an error that would reveal an account as success. Codes for signing in or confirming
 * are verified on the app's own client. A reset code is verified on a separate one, which is then
 * held for the screen that sets the new password.
 */
import { auth, isConfigured } from '@/platform/authClient';
import { outsideAddress } from '@/platform/incomingLinks';
import { hidesAccountExistence } from './authErrors';
import { type AuthResult, failure, NOT_CONFIGURED } from './authResult';
import { AUTH_CALLBACK } from './linkRules';
import { holdRecovery, recoveryClient } from './recovery';

/** What an e-mail is for: signing in, a new password, or confirming a new account. */
export type EmailPurpose = 'magic' | 'reset' | 'confirm';

/** No answer tells whether an address has an account. */
async function send(request: () => Promise<{ error: unknown }>): Promise<AuthResult> {
  // The request arrives as a function, so nothing is sent when the app isn't configured, and an
  // error while building the request lands in the catch below.
  if (!isConfigured) return NOT_CONFIGURED;
  try {
    const { error } = await request();
    // For an unknown address, user_not_found becomes ok: true, the same answer as for a known one.
    // A rate limit is still reported.
    return error && !hidesAccountExistence(error) ? failure(error) : { ok: true };
  } catch (error) {
    return failure(error);
  }
}

export const sendResetLink = (email: string): Promise<AuthResult> =>
  send(() => auth.resetPasswordForEmail(email, { redirectTo: outsideAddress(AUTH_CALLBACK) }));

/**
 * With shouldCreateUser off, an unknown address gets no new account; the refusal "signups not
 * allowed" is then hidden by send.
 */
export const sendMagicLink = (email: string): Promise<AuthResult> =>
  send(() =>
    auth.signInWithOtp({ email, options: { shouldCreateUser: false, emailRedirectTo: outsideAddress(AUTH_CALLBACK) } }),
  );

export const resendConfirmation = (email: string): Promise<AuthResult> =>
  send(() => auth.resend({ type: 'signup', email, options: { emailRedirectTo: outsideAddress(AUTH_CALLBACK) } }));

export function resendFor(purpose: EmailPurpose, email: string): Promise<AuthResult> {
  // Purposes other than reset and confirm mean a magic link.
  if (purpose === 'reset') return sendResetLink(email);
  return purpose === 'confirm' ? resendConfirmation(email) : sendMagicLink(email);
}

/** Checks the code of an e-mail. A right one signs in, except that a reset asks for the new password first. */
export async function verifyEmailCode(email: string, code: string, purpose: EmailPurpose): Promise<AuthResult> {
  if (!isConfigured) return NOT_CONFIGURED;
  try {
    if (purpose !== 'reset') {
      // The type has to fit the e-mail the code came from: 'signup' for a confirmation, 'email'
      // for a sign-in.
      const type = purpose === 'confirm' ? 'signup' : 'email';
      const { error } = await auth.verifyOtp({ email, token: code, type });
      return error ? failure(error) : { ok: true, route: { to: 'home' } };
    }
    // Keeps the session of a reset away from the app's own client, so the code alone doesn't sign
    // the user in here.
    const client = recoveryClient();
    const { data, error } = await client.verifyOtp({ email, token: code, type: 'recovery' });
    // An answer with neither error nor session is treated as an expired code, which explainAuth
    // words for the user.
    if (error || !data.session) return failure(error ?? { code: 'otp_expired' });
    // Held before the route is returned, so the client is in place when the caller moves on.
    holdRecovery(client, email);
    return { ok: true, route: { to: 'set-password' } };
  } catch (error) {
    return failure(error);
  }
}
