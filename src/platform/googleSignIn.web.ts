/*
 * In a browser the loader resolves to null, so there is no Google account to choose.
 */
import type { GoogleSignIn } from './googleSignIn';

export const loadGoogleSignIn = async (): Promise<GoogleSignIn | null> => null;
