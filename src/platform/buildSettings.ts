import app from '../../app.json';

/** What a build is told from outside, in `EXPO_PUBLIC_…`; README lists them. */
export type Settings = {
  apiUrl: string;
  siteUrl: string;
  /** More hosts at which our site is reached. */
  otherHosts: string[];
  authUrl: string;
  authKey: string;
  pushEnabled: boolean;
  googleClientId: string;
  supportEmail: string;
  version: string;
};

const LOCAL_SERVER = 'http://localhost:8787';
const LOCAL_KEY = 'quipzy_local_server';

const address = (text: string | undefined, fallback: string) => (text || fallback).replace(/\/$/, '');

/** A chosen server goes before the settings. Each variable is named in full, since the bundler replaces the whole expression. */
export function buildSettings(chosenServer?: string): Settings {
  const apiUrl = chosenServer ?? address(process.env.EXPO_PUBLIC_API_URL, LOCAL_SERVER);
  return {
    apiUrl,
    siteUrl: chosenServer ?? address(process.env.EXPO_PUBLIC_SITE_URL, apiUrl),
    otherHosts: (process.env.EXPO_PUBLIC_OTHER_HOSTS || '').toLowerCase().split(',').filter(Boolean),
    authUrl: chosenServer ?? address(process.env.EXPO_PUBLIC_AUTH_URL, apiUrl),
    authKey: process.env.EXPO_PUBLIC_AUTH_KEY || LOCAL_KEY,
    pushEnabled: process.env.EXPO_PUBLIC_PUSH_ENABLED === '1',
    googleClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID || '',
    supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@quipzy.test',
    version: app.expo.version,
  };
}
