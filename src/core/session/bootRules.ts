/** How long the start waits for the authentication service before it goes on with the stored session. */
export const BOOT_SESSION_MS = 1500;
export const BOOT_MAX_MS = 2500;
/** From here on a first load counts as slow. */
export const FIRST_LOAD_MS = 9000;

type BootPlan = { now: true; uid: string; useCachedMe: boolean } | { now: false };

/** Whether the first frame can show the app, from what is stored on the phone. */
export const syncBootPlan = (uid: string | null, cachedMeId: string | null): BootPlan =>
  uid ? { now: true, uid, useCachedMe: cachedMeId === uid } : { now: false };

interface SessionOutcome {
  hasSession: boolean;
  /** "auth": the service refused what is stored; "network": it could not be reached. */
  error: 'auth' | 'network' | 'none';
}

/** What the service's answer means for a start that went ahead without it. */
export function onSessionResolved({ hasSession, error }: SessionOutcome): 'replace' | 'keep' | 'signedOut' {
  if (hasSession) return 'replace';
  return error === 'network' ? 'keep' : 'signedOut';
}

export function decideBoot({ hasSession, hasMe }: { hasSession: boolean; hasMe: boolean }): 'tabs' | 'wait' | 'auth' {
  if (!hasSession) return 'auth';
  return hasMe ? 'tabs' : 'wait';
}

export const waitScreen = (elapsedMs: number): 'loading' | 'slow' => (elapsedMs >= FIRST_LOAD_MS ? 'slow' : 'loading');
