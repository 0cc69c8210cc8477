/*
 * Turns raw data about direct messages and calls into typed records. Call entries and
 * conversations both read the other person through toDmPeer, so ids are in lower case in both and
 * can be compared. Numbers that can't be negative are raised to 0.
 */
import { isObject, nameOrNull, nowText, num, objectOf, str, strOrNull, type Raw } from './readers';

/** The other person of a direct message or a call. */
export interface DmPeer {
  id: string;
  username: string;
  avatarUrl: string | null;
  verified: boolean;
}

export interface CallLogEntry {
  id: string;
  at: string;
  outgoing: boolean;
  video: boolean;
  /**
   * Anything but missed or declined is read as completed, a missing outcome too.
   */
  outcome: 'missed' | 'declined' | 'completed';
  durationMs: number;
  peer: DmPeer & { displayName: string | null };
}

export interface LastMessage {
  id: string;
  preview: string;
  kind: string;
  mine: boolean;
  at: string;
  /** When it disappears, if it does. */
  expiresAt?: string;
}

export interface Conversation {
  peer: DmPeer;
  last: LastMessage | null;
  unread: number;
  lastReadAt: string | null;
  since: string | null;
}

export function toDmPeer(raw: Raw): DmPeer {
  return {
    id: str(raw.id).toLowerCase(),
    username: str(raw.username, 'roaster'),
    avatarUrl: strOrNull(raw.avatarUrl),
    verified: raw.verified === true,
  };
}

export function toCallLogEntry(raw: Raw): CallLogEntry {
  // Taken out first because it is read twice: by toDmPeer and for the display name, which a plain
  // DmPeer lacks.
  const peer = objectOf(raw.peer);
  return {
    id: str(raw.id),
    at: str(raw.at),
    outgoing: raw.outgoing === true,
    video: raw.video === true,
    outcome: raw.outcome === 'missed' || raw.outcome === 'declined' ? raw.outcome : 'completed',
    durationMs: Math.max(0, num(raw.durationMs)),
    peer: { ...toDmPeer(peer), displayName: nameOrNull(peer.displayName) },
  };
}

/**
 * Gives null for a last message without an id, as { id: '' }, so a conversation can exist before
 * anything was written.
 */
function toLast(raw: unknown): LastMessage | null {
  const id = isObject(raw) ? str(raw.id) : '';
  // isObject is asked again for the type checker, which can't conclude from a filled id that raw
  // is an object.
  if (!isObject(raw) || !id) return null;
  return {
    id,
    preview: str(raw.preview, 'Message'),
    kind: str(raw.kind, 'text'),
    mine: raw.mine === true,
    at: str(raw.at ?? nowText()),
    ...(typeof raw.expiresAt === 'string' && { expiresAt: raw.expiresAt }),
  };
}

/**
 * An unread count of -3 becomes 0. A missing peer still gives a DmPeer, with an empty id and the
 * default name.
 */
export function toConversation(raw: Raw): Conversation {
  return {
    peer: toDmPeer(objectOf(raw.peer)),
    last: toLast(raw.last),
    unread: Math.max(0, num(raw.unread)),
    lastReadAt: strOrNull(raw.lastReadAt),
    since: strOrNull(raw.since),
  };
}
