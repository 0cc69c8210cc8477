import { parseJson } from '@/core/parseJson';
import { objectOf } from '@/core/records/readers';
import { readText, removeStored, writeText } from '@/core/storedJson';

const KEY = 'link.pending';
const PENDING_LINK_TTL_MS = 20 * 60_000;
const CLOCK_SLACK_MS = 60_000;

interface LinkStorage {
  get: (key: string) => string | null;
  set: (key: string, value: string) => void;
  del: (key: string) => void;
}

const appStorage: LinkStorage = { get: readText, set: writeText, del: removeStored };

/** Closed until the start-up gate lets the user into the app; only the gate opens it. */
export const linkGate = { open: false };

/** A screen that may still be opened later: no group, no referral landing, no onboarding. */
export const replayable = (path: string): boolean =>
  /^\/[A-Za-z0-9]/.test(path) && !path.startsWith('/ref/') && !path.startsWith('/onboarding') && path.length < 300;

/** The one link that arrived while the user was outside the app. */
export function makePendingLinks(links: LinkStorage = appStorage) {
  const listeners = new Set<() => void>();
  /** Where the link leads, which stays where it is. */
  function peek(now = Date.now()): string | null {
    const text = links.get(KEY);
    if (text === null) return null;
    const { path, at } = objectOf(parseJson(text));
    if (typeof path !== 'string' || typeof at !== 'number') return null;
    const age = now - at;
    return age <= PENDING_LINK_TTL_MS && age >= -CLOCK_SLACK_MS && replayable(path) ? path : null;
  }
  return {
    peek,
    save(path: string, at = Date.now()) {
      if (!replayable(path)) return;
      links.set(KEY, JSON.stringify({ path, at }));
      for (const hear of listeners) hear();
    },
    take(now = Date.now()): string | null {
      const path = peek(now);
      links.del(KEY);
      return path;
    },
    clear: () => links.del(KEY),
    /** Hears of each link that is saved. */
    subscribe(hear: () => void): () => void {
      listeners.add(hear);
      return () => void listeners.delete(hear);
    },
  };
}

export const pendingLinks = makePendingLinks();
