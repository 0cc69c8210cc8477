/*
 * Turns raw answers of the server into typed records, so that the screens needn't check for
 * missing fields. toLiveState reads the session, the events and the reader's own plans of a page,
 * and leans on shared readers for hosts and modes. toGrant and toRoleHolders read separate
 * answers, and roleMap makes a lookup out of holders. Rights and state flags count only when they
 * are literally `true`.
 */
import { isRecord, list, objectOf, type Raw, records, str, strOrNull } from '@/core/records/readers';
import { wholeCount } from '../buzzReaders';
import { type BuzzEventMode, isBuzzEventMode } from './pageEvents';

interface LiveHost {
  username: string | null;
  avatar_url: string | null;
  role: string | null;
}

export interface BuzzLiveSession {
  id: string;
  title: string;
  /** `voice`; anything else is an event. */
  kind: string;
  host: LiveHost;
  listeners: number;
}

export interface BuzzPageEvent {
  id: string;
  title: string;
  /**
   * Stays a plain string and isn't checked; the card compares it with 'live'.
   */
  visibility: string;
  mode: BuzzEventMode;
  venue_name: string;
  city: string;
  cover_url: string | null;
  starts_at: string;
  booked: number;
  /** 0 sets no limit. */
  capacity: number;
  my_ticket: boolean;
  /**
   * Only the type leaves the picture out: toEvent uses toHost, so the object still carries
   * `avatar_url` at run time.
   */
  host: Omit<LiveHost, 'avatar_url'>;
}

export interface ScheduledEvent {
  id: string;
  title: string;
  /** `pending` while in review. */
  status: string;
  mode: BuzzEventMode;
  starts_at: string;
}

export interface BuzzLiveState {
  /**
   * Null if the answer holds no session record.
   */
  session: BuzzLiveSession | null;
  events: BuzzPageEvent[];
  can_go_live: boolean;
  can_create_event: boolean;
  can_end: boolean;
  my_upcoming: ScheduledEvent[];
  is_live: boolean;
}

/** What lets somebody into a voice room. */
export interface BuzzLiveGrant {
  title: string;
  can_speak: boolean;
  /** May answer a raised hand. */
  can_let_speak: boolean;
  provider: string;
  url: string;
  token: string;
  authToken: string;
}

export interface RoleHolder {
  username: string;
  role: string;
}

/**
 * An unknown or missing mode becomes 'offline', so a lookup in BUZZ_EVENT_MODE_LABELS finds a
 * label for whatever the server sends.
 */
const toMode = (mode: unknown): BuzzEventMode => (isBuzzEventMode(mode) ? mode : 'offline');

/**
 * Gives an object in every case, so callers can read `host.username` without a guard and test just
 * the field for null.
 */
const toHost = (raw: unknown): LiveHost => {
  const { username, avatar_url, role } = objectOf(raw);
  return { username: strOrNull(username), avatar_url: strOrNull(avatar_url), role: strOrNull(role) };
};

/**
 * `my_ticket` takes any truthy value, so a ticket id or object counts as much as `true`. The flags
 * in toLiveState are stricter.
 */
const toEvent = (raw: Raw): BuzzPageEvent => ({
  id: str(raw.id),
  title: str(raw.title),
  visibility: str(raw.visibility),
  mode: toMode(raw.mode),
  venue_name: str(raw.venue_name),
  city: str(raw.city),
  cover_url: strOrNull(raw.cover_url),
  starts_at: str(raw.starts_at),
  booked: wholeCount(raw.booked),
  capacity: wholeCount(raw.capacity),
  my_ticket: !!raw.my_ticket,
  host: toHost(raw.host),
});

/**
 * A permission sent as `1` or 'true' is read as false, as is a missing one. Event modes go through
 * toMode both in the events and in the reader's plans, so the two lists agree on unknown modes.
 */
export const toLiveState = (raw: Raw): BuzzLiveState => ({
  session: isRecord(raw.session)
    ? {
        id: str(raw.session.id),
        title: str(raw.session.title),
        kind: str(raw.session.kind),
        host: toHost(raw.session.host),
        listeners: wholeCount(raw.session.listeners),
      }
    : null,
  events: records(raw.events, toEvent),
  can_go_live: raw.can_go_live === true,
  can_create_event: raw.can_create_event === true,
  can_end: raw.can_end === true,
  my_upcoming: records(raw.my_upcoming, ({ id, title, status, mode, starts_at }) => ({
    id: str(id),
    title: str(title),
    status: str(status),
    mode: toMode(mode),
    starts_at: str(starts_at),
  })),
  is_live: raw.is_live === true,
});

/**
 * Without an explicit `true` somebody comes in as a listener, who can neither speak nor let others
 * speak.
 */
export const toGrant = (raw: Raw): BuzzLiveGrant => ({
  title: str(raw.title),
  can_speak: raw.can_speak === true,
  can_let_speak: raw.can_let_speak === true,
  provider: str(raw.provider),
  url: str(raw.url),
  token: str(raw.token),
  authToken: str(raw.authToken),
});

/**
 * roleMap, below, leaves out holders with an empty user name, and for a repeated name the last
 * role wins, as later entries replace earlier ones in a Map.
 */
export const toRoleHolders = (items: unknown): RoleHolder[] => list(items, ({ username, role }) => ({ username: str(username), role: str(role) }));

/** Who does what for a page, by user name. */
export const roleMap = (holders: readonly { username?: string | null; role: string }[] | null | undefined): ReadonlyMap<string, string> =>
  new Map((holders ?? []).flatMap(({ username, role }) => (username ? [[username, role] as const] : [])));
