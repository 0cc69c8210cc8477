/*
 * Turns raw answers about groups into typed records, in layers: toChannelFacts reads what the
 * answers share, toChannel adds the fields of the user's own list, and toChannelList reads a whole
 * list with its counts. Reading a list is not free of side effects: it also writes the privacy
 * settings of joined channels to the chat privacy store, so calling it on old data would put old
 * settings back.
 */
import { setChatPrivacy } from '@/core/chat/chatPrivacy';
import { toDisappearMode, type DisappearMode } from '@/core/chat/disappearing';
import { type ChannelRole, type ChannelType, toChannelRole, toChannelType } from './channelKinds';
import { list, num, str, strOrNull, type Raw } from './readers';

/** What every answer about a group tells. */
export interface ChannelFacts {
  id: string;
  name: string;
  type: ChannelType;
  description: string | null;
  /** An emoji. */
  icon: string | null;
  photo_url: string | null;
  visibility: 'public' | 'private';
  approval_required: boolean;
  /** 0 means no cap. */
  member_cap: number;
  member_count: number;
  community_id: string;
  my_role: ChannelRole | null;
  /**
   * True when the server says so or when the user has a role, as having one implies membership.
   */
  joined: boolean;
  /** The user has asked to join and waits. */
  pending: boolean;
  /** People who wait; only staff sees them. */
  request_count: number;
  disappear: DisappearMode;
  screenshot_protect: boolean;
}

export interface Channel extends ChannelFacts {
  community_name: string;
  last_message: string | null;
  last_sender: string | null;
  last_at: string | null;
  /** Null when the server doesn't know. */
  unread_count: number | null;
  opened: boolean;
  /**
   * Present only when true, so test for the key or its truth, not for false.
   */
  archived?: true;
}

export interface ChannelList {
  channels: Channel[];
  /** Those that the user runs and could restore. */
  archived?: Channel[];
  voiceProvider: string;
  /**
   * Null, not 0, when the server sent no number, so an unknown count isn't mistaken for nothing
   * unread.
   */
  unreadTotal: number | null;
  unreadChannels: number | null;
  noticeUnread: number;
}

const DEFAULT_MEMBER_CAP = 200;
/**
 * Stricter than num: the text '4' becomes null here, not 4.
 */
const numberOrNull = (value: unknown): number | null => (typeof value === 'number' ? value : null);

/**
 * The cap falls back to 200 only when it can't be read; a sent 0 stays 0, since it means no cap.
 * Anything but 'private' is read as public.
 */
export function toChannelFacts(raw: Raw): ChannelFacts {
  const role = toChannelRole(raw.my_role);
  return {
    id: str(raw.id),
    name: str(raw.name, 'channel'),
    type: toChannelType(raw.type),
    description: strOrNull(raw.description),
    icon: strOrNull(raw.icon),
    photo_url: strOrNull(raw.photo_url),
    visibility: raw.visibility === 'private' ? 'private' : 'public',
    approval_required: raw.approval_required === true,
    member_cap: num(raw.member_cap, DEFAULT_MEMBER_CAP),
    member_count: num(raw.member_count),
    community_id: str(raw.community_id),
    my_role: role,
    joined: raw.joined === true || role !== null,
    pending: raw.pending === true,
    request_count: num(raw.request_count),
    disappear: toDisappearMode(raw.disappear),
    screenshot_protect: raw.screenshot_protect === true,
  };
}

/**
 * opened is true unless the server sends false.
 */
export function toChannel(raw: Raw): Channel {
  return {
    ...toChannelFacts(raw),
    community_name: str(raw.community_name),
    last_message: strOrNull(raw.last_message),
    last_sender: strOrNull(raw.last_sender),
    last_at: strOrNull(raw.last_at),
    unread_count: numberOrNull(raw.unread_count),
    opened: raw.opened !== false,
    ...(raw.archived === true && { archived: true }),
  };
}

/** Also tells the privacy store what the joined channels ask for. */
export function toChannelList(raw: Raw): ChannelList {
  const channels = list(raw.channels, toChannel);
  for (const { id, joined, disappear, screenshot_protect } of channels) {
    // Groups the user hasn't joined are skipped, and archived ones are read later without reaching
    // the store.
    if (joined) setChatPrivacy('channel', id, { disappear, screenshotProtect: screenshot_protect });
  }
  // The archived key appears only when the server sent a list, which tells an empty list from none
  // at all.
  return {
    channels,
    ...(Array.isArray(raw.archived) && { archived: list(raw.archived, toChannel) }),
    voiceProvider: str(raw.voiceProvider, 'livekit'),
    unreadTotal: numberOrNull(raw.unreadTotal),
    unreadChannels: numberOrNull(raw.unreadChannels),
    noticeUnread: num(raw.noticeUnread),
  };
}
