/*
 * Decides from status, running sessions and times whether an event is live, upcoming or not shown.
 * buzzEventVisibility holds the rule, and the two functions after it build on its answer.
 */
import { DAY_MS, HOUR_MS } from '@/core/time';

/** When an event of a Buzz page is shown there, and among the plans of the town. */
export const BUZZ_EVENT_MODES = ['online', 'offline', 'hybrid'] as const;
export type BuzzEventMode = (typeof BUZZ_EVENT_MODES)[number];

export const BUZZ_EVENT_MODE_LABELS: Readonly<Record<BuzzEventMode, string>> = {
  online: 'Online live',
  offline: 'Offline',
  hybrid: 'Hybrid',
};

export const UPCOMING_DAYS = 60;
export const DEFAULT_EVENT_HOURS = 3;

interface TimedEvent {
  /** `approved` once it may be shown. */
  status: string;
  live_session_id: string | null;
  starts_at: string;
  ends_at?: string | null;
  mode: string;
}

export const isBuzzEventMode = (x: unknown): x is BuzzEventMode => BUZZ_EVENT_MODES.some((mode) => mode === x);

export function buzzEventVisibility(event: TimedEvent, now = Date.now(), liveSessionIds: readonly string[] = []): 'live' | 'upcoming' | null {
  if (event.status !== 'approved') return null;
  // A running session outranks the clock, so an event due in an hour is already live.
  if (event.live_session_id && liveSessionIds.includes(event.live_session_id)) return 'live';
  // An unreadable start gives NaN, which fails both comparisons below and ends in null.
  const start = Date.parse(event.starts_at);
  // An event from 10:00 without an end is over at 13:00 sharp.
  const end = event.ends_at ? Date.parse(event.ends_at) : start + DEFAULT_EVENT_HOURS * HOUR_MS;
  if (start <= now) return now < end ? 'live' : null;
  // An online event is not announced ahead, and day 60 itself still counts.
  return event.mode !== 'online' && start - now <= UPCOMING_DAYS * DAY_MS ? 'upcoming' : null;
}

export const isEventLive = (...asked: Parameters<typeof buzzEventVisibility>): boolean => buzzEventVisibility(...asked) === 'live';

/**
 * No session ids are passed on, so an online event gets in by its status and times alone. Offline
 * and hybrid events pass whatever their status.
 */
export const showInPlansList = (event: TimedEvent, now?: number): boolean => event.mode !== 'online' || isEventLive(event, now);
