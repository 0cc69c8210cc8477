/*
 * Decides when to register the phone for push, when to invite the user to allow notifications, and
 * what an opened link or an incoming call carries. The functions neither read the clock nor store
 * anything: the caller passes the time and the last record, and keeps what comes back. For
 * invitations the path is parsePrime on the stored text, primeDecision for the answer, then
 * recordPrime once something was shown; without that last step the limits and gaps would not count
 * it.
 */
import type { PushPermission } from '@/platform/pushToken';
import { text } from '../records/readers';
import { DAY_MS } from '../time';

export const REG_REASON_TEXT = {
  not_built: 'push is not set up in this build',
  signed_out: 'sign in first',
  no_module: 'notifications module missing',
  permission: 'notifications are not allowed',
  token_failed: 'no push token from Google Play services',
  empty_token: 'empty push token',
  offline: 'no connection',
  auth: 'session expired, sign in again',
  server: 'server error',
  unknown: 'unexpected error',
};

export type RegReason = keyof typeof REG_REASON_TEXT;
export type RegStatus = { state: 'idle' | 'working' | 'ok' } | { state: 'failed'; reason: RegReason };

/** What this phone last registered with the server. */
export interface RegRecord {
  uid: string;
  token: string;
  at: number;
}

/**
 * A missing record, or one whose time is 0, is due at once. Otherwise the same user and token
 * register again only after more than a day.
 */
export function needsRegister(record: RegRecord | null, uid: string, token: string, now: number): boolean {
  return !record?.at || record.uid !== uid || record.token !== token || now - record.at > DAY_MS;
}

/**
 * A failure to get the token has one reason whatever the error. An API error is sorted by its
 * numeric status: 0 is offline, 401 and 403 are auth, 404 or 500 is server.
 */
export function regReason(kind: 'token' | 'api', error: unknown): RegReason {
  if (kind === 'token') return 'token_failed';
  // Anything can be thrown, null included, so the status is read with care; without a number it
  // becomes -1, which ends as unknown.
  const sent = (error as { status?: unknown } | null)?.status;
  const status = typeof sent === 'number' ? sent : -1;
  if (status === 0) return 'offline';
  if (status === 401 || status === 403) return 'auth';
  return status >= 400 ? 'server' : 'unknown';
}

/**
 * Nothing is retried while a registration is working. After a success the wait is six hours, after
 * idle or failed one minute. Six hours is shorter than the day in needsRegister, so a retry
 * granted here may still find nothing due there.
 */
export function shouldRetryOnForeground({ state }: RegStatus, at: number, now: number): boolean {
  if (state === 'working') return false;
  return now - at > (state === 'ok' ? DAY_MS / 4 : 60_000);
}

/** Good moments to ask for notifications; any other text is taken too. */
export const PRIME_MOMENTS = ['first_match', 'first_game', 'first_dm'];
const MAX_SOFT = 2;
const MAX_NUDGES = 2;
const SOFT_GAP = 3 * DAY_MS;
const NUDGE_GAP = 7 * DAY_MS;
const KEEP_MOMENTS = 10;

/** How often the phone has asked already. */
interface PrimeRecord {
  soft: number;
  /**
   * 0 stands for never, which makes the gap since then so long that the first invitation is due at
   * once.
   */
  lastSoftAt: number;
  nudges: number;
  lastNudgeAt: number;
  moments: string[];
}

/**
 * Shared by callers and returned as it is for unreadable text, so it must not be changed in place;
 * recordPrime builds a new object instead.
 */
export const EMPTY_PRIME: PrimeRecord = { soft: 0, lastSoftAt: 0, nudges: 0, lastNudgeAt: 0, moments: [] };

/**
 * Fields are checked one by one, so a bad one falls back alone: {"soft":-1,"nudges":2} gives soft
 * 0 and nudges 2. Text that isn't JSON gives the empty record.
 */
export function parsePrime(text: string | null): PrimeRecord {
  try {
    // The first fallback covers missing text, the second the valid JSON text "null", whose fields
    // couldn't be read.
    const sent = JSON.parse(text ?? '{}') ?? {};
    const count = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : 0);
    const moments: unknown[] = Array.isArray(sent.moments) ? sent.moments : [];
    return {
      soft: count(sent.soft),
      lastSoftAt: count(sent.lastSoftAt),
      nudges: count(sent.nudges),
      lastNudgeAt: count(sent.lastNudgeAt),
      moments: moments.filter((moment) => typeof moment === 'string').slice(0, KEEP_MOMENTS),
    };
  } catch {
    return EMPTY_PRIME;
  }
}

/** "soft" invites; "nudge" reminds someone who refused that the system's settings can change it. */
export type Prime = 'soft' | 'nudge';

/**
 * Soft invitations come first, while the system can still ask; nudges are for those it can't ask,
 * or who refused and have had both soft ones.
 */
export function primeDecision(
  record: PrimeRecord,
  status: PushPermission['status'],
  canAskAgain: boolean,
  now: number,
): Prime | 'none' {
  if (status === 'granted') return 'none';
  const softLeft = record.soft < MAX_SOFT;
  // An undetermined status stays in this branch even with no soft invitation left, so it ends in
  // none and never in a nudge.
  if (status === 'undetermined' || (canAskAgain && softLeft)) {
    return softLeft && now - record.lastSoftAt >= SOFT_GAP ? 'soft' : 'none';
  }
  // A nudge also keeps a day's distance from the last soft invitation, so the two kinds don't
  // follow each other closely.
  const due = now - record.lastNudgeAt >= NUDGE_GAP && now - record.lastSoftAt >= DAY_MS;
  return record.nudges < MAX_NUDGES && due ? 'nudge' : 'none';
}

export function recordPrime(record: PrimeRecord, open: Prime, moment: string, now: number): PrimeRecord {
  // A known moment isn't added twice. Beyond ten the oldest are dropped, as new ones go to the
  // end.
  const moments = record.moments.includes(moment) ? record.moments : [...record.moments, moment].slice(-KEEP_MOMENTS);
  return open === 'soft'
    ? { ...record, moments, soft: record.soft + 1, lastSoftAt: now }
    : { ...record, moments, nudges: record.nudges + 1, lastNudgeAt: now };
}

/** When quiet hours can begin and end, in minutes after midnight. */
export const QUIET_CHOICES = [
  { id: '21', label: '9 pm', min: 1260 },
  { id: '22', label: '10 pm', min: 1320 },
  { id: '23', label: '11 pm', min: 1380 },
  { id: '0', label: '12 am', min: 0 },
];
/**
 * min is the hour in id times 60, so 7 gives 420. A night from 22 to 7 runs from 1320 to 420: the
 * end can be the smaller number, and code that compares them must allow for midnight.
 */
export const WAKE_CHOICES = [
  { id: '6', label: '6 am', min: 360 },
  { id: '7', label: '7 am', min: 420 },
  { id: '8', label: '8 am', min: 480 },
  { id: '9', label: '9 am', min: 540 },
  { id: '10', label: '10 am', min: 600 },
];

/** The campaign whose notification was opened, from the link it carried. */
export const campaignFromUrl = (url: string | null | undefined): string | null =>
  /[?&]qz_c=([0-9a-f-]{36})(?:&|$)/i.exec(url ?? '')?.[1]?.toLowerCase() ?? null;

export interface IncomingRing {
  code: string;
  video: boolean;
  group: boolean;
  from: { id: string; username: string; avatarUrl: string | null };
  at: number;
}

const STALE_RING_MS = 50_000;

/** The call that a notification brings, or null when it is none or has rung out. */
export function ringFromParams(params: Record<string, unknown>, now: number): IncomingRing | null {
  const code = text(params.code).toUpperCase();
  if (!/^[A-Z2-9]{6}$/.test(code)) return null;
  const sentAt = Number(text(params.at));
  // A missing, unreadable or non-positive time counts as now, so such a call rings as if just
  // sent.
  const at = Number.isFinite(sentAt) && sentAt > 0 ? sentAt : now;
  // A call sent exactly 50 seconds ago still rings; at 51 seconds it is gone.
  if (now - at > STALE_RING_MS) return null;
  const avatar = text(params.avatar);
  return {
    code,
    video: params.video === '1',
    group: params.group === '1',
    from: {
      id: text(params.from),
      username: text(params.name) || 'friend',
      avatarUrl: avatar.startsWith('https://') ? avatar : null,
    },
    at,
  };
}
