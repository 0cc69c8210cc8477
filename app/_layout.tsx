import { readPersistedSession } from '@/platform/authClient';

export { RootLayout as default } from '@/shell/RootLayout';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';

// Whoever is signed in lands on Home. React holds back what arrives late by 300 ms a time, so its code comes along now.
if (readPersistedSession()) void Promise.allSettled([import('./(tabs)/_layout'), import('./(tabs)/index')]);
