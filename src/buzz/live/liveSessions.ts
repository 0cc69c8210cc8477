/*
 * Checks a request to go live and works out when the session ends. validateLiveSession gives
 * either a complete request or a message to show. sessionEndsAt makes an ISO time from start and
 * length, which isSessionExpired can compare with the clock. Both use the same limits, but the
 * first refuses a length outside them and the second pulls it inside.
 */
import { clamp } from '@/core/clamp';
import { plainLine } from '@/core/onOneLine';
import type { Raw } from '@/core/records/readers';

/** A page goes live with a voice room, or for an event. */
export const LIVE_KINDS = ['voice', 'event'] as const;
export type LiveKind = (typeof LIVE_KINDS)[number];

const LIVE_MIN_MINUTES = 15;
export const LIVE_MAX_MINUTES = 240;
export const LIVE_DEFAULT_MINUTES = 60;
const TITLE_MIN = 3;
export const LIVE_TITLE_MAX = 80;

/**
 * Tests the length and the characters, not where the hyphens stand.
 */
const ID = /^[0-9a-f-]{36}$/i;

interface LiveRequest {
  kind: LiveKind;
  title: string;
  minutes: number;
  event_id: string | null;
}

export const isLiveKind = (x: unknown): x is LiveKind => LIVE_KINDS.some((kind) => kind === x);

/**
 * Lower case makes 'AB-1' and 'ab-1' lead to the same room.
 */
export const liveVoiceRoom = (sessionId: string): string => `buzz-live-${sessionId.toLowerCase()}`;

/**
 * The first failed check decides the message. A malformed `event_id` isn't an error: it becomes
 * null.
 */
export function validateLiveSession({ kind, title: sent, minutes: asked, event_id }: Raw): { ok: true; value: LiveRequest } | { ok: false; error: string } {
  if (!isLiveKind(kind)) return { ok: false, error: 'Pick Voice room or Event' };
  const title = typeof sent === 'string' ? plainLine(sent) : '';
  if (title.length < TITLE_MIN || title.length > LIVE_TITLE_MAX) return { ok: false, error: `Title: ${TITLE_MIN}-${LIVE_TITLE_MAX} characters` };
  // Null and undefined take the default, but an empty string becomes 0 and is refused.
  const minutes = Math.floor(Number(asked ?? LIVE_DEFAULT_MINUTES));
  // Written as a negation so that NaN fails too; `minutes < 15 || minutes > 240` would let it
  // through.
  if (!(minutes >= LIVE_MIN_MINUTES && minutes <= LIVE_MAX_MINUTES)) {
    return { ok: false, error: `Duration: ${LIVE_MIN_MINUTES}-${LIVE_MAX_MINUTES} minutes` };
  }
  return { ok: true, value: { kind, title, minutes, event_id: typeof event_id === 'string' && ID.test(event_id) ? event_id : null } };
}

export function sessionEndsAt(startMs: number, minutes: number): string {
  // NaN has to be replaced here, as toISOString throws on an invalid date.
  const lasting = Number.isNaN(minutes) ? LIVE_DEFAULT_MINUTES : clamp(minutes, LIVE_MIN_MINUTES, LIVE_MAX_MINUTES);
  return new Date(startMs + lasting * 60_000).toISOString();
}

/** Whether a session should have ended by itself. */
export const isSessionExpired = ({ status, ends_at }: { status: string; ends_at: string }, now = Date.now()): boolean =>
  status === 'live' && Date.parse(ends_at) <= now;
