import type { User } from '@/platform/authClient';
import { loadGoogleSignIn } from '@/platform/googleSignIn';
import { onSignOutReset } from './signOutResets';

interface GoogleSignup {
  profile: { email: string | null; name: string | null };
  notice: 'no-account' | null;
}

let pending: GoogleSignup | null = null;

/** A Google sign-up on its way from the sign-in screen to onboarding. */
export const googleSignup = {
  set(value: GoogleSignup): void {
    pending = value;
  },
  peek: (): GoogleSignup | null => pending,
  clear(): void {
    pending = null;
  },
};
onSignOutReset(googleSignup.clear);

/** Without this the next Google sign-in would take the same account again. Never fails. */
export async function signOutGoogle(): Promise<void> {
  try {
    await (await loadGoogleSignIn())?.signOut();
  } catch {
    // The app's own session ends all the same.
  }
}

/** In the user's metadata: a Google-only account has set a password. */
export const PASSWORD_SET_FLAG = 'qz_password_set';

/** Whether someone who came in through Google alone still has to choose a password. */
export function needsPasswordSetup(user: User | null | undefined): boolean {
  if (!user) return false;
  const { provider, providers } = user.app_metadata ?? {};
  const named: unknown[] = [provider, ...(user.identities ?? []).map((identity) => identity?.provider)];
  const known = named.concat(Array.isArray(providers) ? providers : []).filter((name) => typeof name === 'string');
  if (known.length === 0 || known.includes('email')) return false;
  return user.user_metadata?.[PASSWORD_SET_FLAG] !== true;
}
