import { settings } from './settings';

export type GoogleAccount = { idToken: string | null; email: string | null; name: string | null };

export type GoogleSignIn = {
  /**
   * Always shows the account chooser; null when the user closes it. Rejects with the `code` "SIGN_IN_CANCELLED",
   * "IN_PROGRESS" or "PLAY_SERVICES_NOT_AVAILABLE", or with another failure.
   */
  signIn(): Promise<GoogleAccount | null>;
  signOut(): Promise<void>;
};

async function load(): Promise<GoogleSignIn | null> {
  if (!settings.googleClientId) return null;
  const google = await import('@react-native-google-signin/google-signin').catch(() => null);
  if (!google) return null;
  const { GoogleSignin, statusCodes } = google;
  GoogleSignin.configure({ webClientId: settings.googleClientId, offlineAccess: false, scopes: ['profile', 'email'] });

  const named = (error: unknown) => {
    const code = (error as { code?: unknown }).code;
    const name = Object.entries(statusCodes).find(([, value]) => value === code)?.[0];
    return name ? Object.assign(new Error(name), { code: name }) : error;
  };

  return {
    async signIn() {
      try {
        await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
        await GoogleSignin.signOut().catch(() => {});
        const answer = await GoogleSignin.signIn();
        if (answer.type === 'cancelled') return null;
        const { idToken, user } = answer.data;
        return { idToken, email: user.email, name: user.name };
      } catch (error) {
        throw named(error);
      }
    },
    async signOut() {
      await GoogleSignin.signOut();
    },
  };
}

let loaded: Promise<GoogleSignIn | null> | undefined;

/** The phone's own Google accounts, loaded on first use; null in a build without them. */
export const loadGoogleSignIn = (): Promise<GoogleSignIn | null> => (loaded ??= load());
