/*
 * Gets the servers a call needs to find a path between phones, and keeps them for a while. Callers
 * who ask at the same time share one request, and a failed or useless answer falls back to a
 * public STUN server. `kept` and `asking` are module state, emptied on sign-out.
 */
import { isRecord, list, numeric } from '@/core/records/readers';
import { get } from '@/core/rest/calls';
import { onSignOutReset } from '@/core/session/signOutResets';
import { turnPath } from './callsRoutes';

/** Where phones learn their public address, and who relays for them. */
export interface IceCacheEntry {
  servers: RTCIceServer[];
  /**
   * In milliseconds, with the safety margin already taken off.
   */
  expiresAt: number;
}

const DEFAULT_SERVERS: RTCIceServer[] = [{ urls: 'stun:stun.cloudflare.com:3478' }];
/** Credentials must outlive the start of a call. */
const MARGIN_MS = 30_000;
const WORTH_KEEPING_MS = 60_000;

/**
 * `urls` may be one string or a list; this makes it a list either way.
 */
const urlsOf = ({ urls }: RTCIceServer): string[] => [urls].flat();
/**
 * Matches "turns:" addresses too.
 */
export const isTurn = (server: RTCIceServer): boolean => urlsOf(server).some((url) => url.startsWith('turn'));

export function toIceServers(answer: unknown): RTCIceServer[] {
  const sent = isRecord(answer) ? answer.iceServers : null;
  const sound = list(sent, (server) => server).filter(({ urls }) => typeof urls === 'string' || Array.isArray(urls));
  return sound.length ? (sound as unknown as RTCIceServer[]) : DEFAULT_SERVERS;
}

/** Only servers that relay are worth keeping, and only while they last. */
export function iceCacheEntry(answer: unknown, now: number): IceCacheEntry | null {
  const servers = toIceServers(answer);
  const ttl = isRecord(answer) ? numeric(answer.ttl) : 0;
  // A ttl of 600 seconds gives 570,000 ms and is kept; one of 90 gives exactly 60,000, which is
  // not enough.
  const lifetime = ttl * 1000 - MARGIN_MS;
  return servers.some(isTurn) && lifetime > WORTH_KEEPING_MS ? { servers, expiresAt: now + lifetime } : null;
}

export const iceCacheFresh = (entry: IceCacheEntry | null, now: number): entry is IceCacheEntry => entry !== null && entry.expiresAt > now;

let kept: IceCacheEntry | null = null;
let asking: Promise<RTCIceServer[]> | null = null;
onSignOutReset(() => {
  kept = null;
  asking = null;
});

/** Never fails: a call goes ahead with what there is. */
export function iceServersCached(): Promise<RTCIceServer[]> {
  if (iceCacheFresh(kept, Date.now())) return Promise.resolve(kept.servers);
  const asked = (asking ??= get(turnPath())
    .catch(() => null)
    .then((answer) => {
      // After a sign-out `asking` no longer is this request, so its late answer isn't kept for the
      // next user. An answer not worth keeping leaves the older entry in place.
      if (asking === asked) {
        kept = iceCacheEntry(answer, Date.now()) ?? kept;
        asking = null;
      }
      return toIceServers(answer);
    }));
  return asked;
}

export const prefetchIce = (): void => void iceServersCached();
