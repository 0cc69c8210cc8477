import { readChatPoll, type ChatPoll } from '@/core/chat/chatPoll';
import { setChatPrivacy } from '@/core/chat/chatPrivacy';
import { toDisappearMode, type DisappearMode } from '@/core/chat/disappearing';
import { toInviteCard, type InviteCard } from '@/core/chat/inviteCard';
import { toSystemMeta, type SystemMeta } from '@/core/chat/systemMeta';
import { shapeLinkPreview, type LinkPreview } from '@/core/posts/links';
import { readPostShareMeta, type PostShareMeta } from '@/core/posts/shareRules';
import { type ChannelRole, type ChannelType, toChannelRole, toChannelType } from './channelKinds';
import { toPoll, toQuoted, type PollTally, type QuotedPost } from './post';
import { parseProductCard, readProductShareMeta, type ProductShareMeta, type SharedProductCard } from './productShare';
import { isObject, list, nowText, num, objectOf, str, strOrNull, type Raw } from './readers';
import { toRoomStatus, type RoomStatus } from './roomStatus';

/** An invitation to a live game room. */
interface RoomInviteMeta {
  id: string;
  game: string;
  code: string;
  title: string;
  emoji: string;
  expiresAt: string | null;
  status?: RoomStatus;
  winner?: string | null;
  member?: boolean;
  watchable?: boolean;
}

/** The verdict of a Roast Court trial. */
interface CourtMeta {
  trialId: string;
  code: string;
  accused: string;
  judge: string;
  crime: string;
  verdict: 'guilty' | 'not_guilty';
  reason: 'coward' | 'vote';
  guilty: number;
  notGuilty: number;
  meter: number;
  punished: string;
  punishment: string | null;
  emoji: string;
}

export interface MessageMeta {
  width?: number;
  height?: number;
  durationMs?: number;
  title?: string;
  /** A still picture, shown while a GIF loads. */
  still?: string;
  card?: 'result';
  invite?: RoomInviteMeta;
  poll?: ChatPoll;
  channelInvite?: InviteCard;
  product?: ProductShareMeta;
  post?: PostShareMeta;
  system?: SystemMeta;
  court?: CourtMeta;
}

const MEDIA_KINDS = ['image', 'gif', 'sticker', 'audio'] as const;

export type MessageMediaKind = (typeof MEDIA_KINDS)[number];

export interface MessageReaction {
  userId: string;
  emoji: string;
}

/** A direct message or a channel message. Optional fields are absent when the server didn't send them. */
export interface Message {
  id: string;
  content: string;
  created_at: string;
  sender_id: string;
  username?: string;
  avatar_url: string | null;
  media_url: string | null;
  media_type: MessageMediaKind | null;
  media_meta: MessageMeta | null;
  delivered_at?: string | null;
  deleted_at?: string | null;
  reactions?: MessageReaction[];
  link_preview?: LinkPreview | null;
  expires_at?: string;
  disappear_mode?: Exclude<DisappearMode, 'off'> | null;
  poll?: PollTally;
  product_card?: SharedProductCard | null;
  post_card?: QuotedPost | null;
}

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
}

export interface Conversation {
  peer: DmPeer;
  last: LastMessage | null;
  unread: number;
  lastReadAt: string | null;
  since: string | null;
}

export interface Channel {
  id: string;
  name: string;
  type: ChannelType;
  description: string | null;
  icon: string | null;
  photo_url: string | null;
  visibility: 'public' | 'private';
  approval_required: boolean;
  /** 0 means no cap. */
  member_cap: number;
  member_count: number;
  community_id: string;
  community_name: string;
  my_role: ChannelRole | null;
  joined: boolean;
  pending: boolean;
  request_count: number;
  disappear: DisappearMode;
  screenshot_protect: boolean;
  last_message: string | null;
  last_sender: string | null;
  last_at: string | null;
  /** Null when the server doesn't know. */
  unread_count: number | null;
  opened: boolean;
}

export interface ChannelList {
  channels: Channel[];
  voiceProvider: string;
  unreadTotal: number | null;
  unreadChannels: number | null;
  noticeUnread: number;
}

const ROOM_CODE = /^[A-Z2-9]{6}$/;
const DEFAULT_MEMBER_CAP = 200;

const isRoomCode = (value: unknown): value is string => typeof value === 'string' && ROOM_CODE.test(value);
const numberOrNull = (value: unknown): number | null => (typeof value === 'number' ? value : null);

function toRoomInvite(raw: unknown): RoomInviteMeta | null {
  if (!isObject(raw) || typeof raw.id !== 'string' || !isRoomCode(raw.code)) return null;
  const status = toRoomStatus(raw.status);
  return {
    id: raw.id,
    game: str(raw.game),
    code: raw.code,
    title: str(raw.title, 'Live room'),
    emoji: str(raw.emoji, '🎮'),
    expiresAt: strOrNull(raw.expiresAt),
    ...(status && {
      status,
      winner: strOrNull(raw.winner),
      member: raw.member === true,
      watchable: raw.watchable === true,
    }),
  };
}

function toCourt(raw: unknown): CourtMeta | null {
  if (!isObject(raw) || !isRoomCode(raw.code) || typeof raw.crime !== 'string') return null;
  return {
    trialId: str(raw.trialId),
    code: raw.code,
    accused: str(raw.accused, 'someone'),
    judge: str(raw.judge),
    crime: raw.crime,
    verdict: raw.verdict === 'guilty' ? 'guilty' : 'not_guilty',
    reason: raw.reason === 'coward' ? 'coward' : 'vote',
    guilty: num(raw.guilty),
    notGuilty: num(raw.notGuilty),
    meter: num(raw.meter),
    punished: str(raw.punished),
    punishment: strOrNull(raw.punishment),
    emoji: str(raw.emoji, '⚖️'),
  };
}

export function toMeta(raw: unknown): MessageMeta | null {
  if (!isObject(raw)) return null;
  const meta: MessageMeta = {};
  for (const name of ['width', 'height', 'durationMs'] as const) if (typeof raw[name] === 'number') meta[name] = raw[name];
  for (const name of ['title', 'still'] as const) if (typeof raw[name] === 'string') meta[name] = raw[name];
  if (raw.card === 'result') meta.card = 'result';
  const parts = {
    invite: toRoomInvite(raw.invite),
    poll: readChatPoll(raw),
    channelInvite: toInviteCard(raw.channelInvite),
    product: readProductShareMeta(raw),
    post: readPostShareMeta(raw),
    system: toSystemMeta(raw.system),
    court: toCourt(raw.court),
  };
  return Object.assign(meta, Object.fromEntries(Object.entries(parts).filter(([, part]) => part)));
}

const toReactions = (value: unknown): MessageReaction[] =>
  list(value, (raw) => ({ userId: str(raw.userId).toLowerCase(), emoji: str(raw.emoji) })).filter(
    ({ userId, emoji }) => userId && emoji,
  );

export function toMessage(raw: Raw): Message {
  const mediaUrl = strOrNull(raw.media_url);
  const meta = toMeta(raw.media_meta);
  const message: Message = {
    id: str(raw.id),
    content: str(raw.content),
    created_at: str(raw.created_at ?? nowText()),
    sender_id: str(raw.sender_id),
    avatar_url: strOrNull(raw.avatar_url),
    media_url: mediaUrl,
    media_type: (mediaUrl && MEDIA_KINDS.find((kind) => kind === raw.media_type)) || null,
    media_meta: meta,
  };
  const username = strOrNull(raw.username);
  if (username) message.username = username;
  if (raw.delivered_at !== undefined) message.delivered_at = strOrNull(raw.delivered_at);
  if (raw.deleted_at !== undefined) message.deleted_at = strOrNull(raw.deleted_at);
  if (Array.isArray(raw.reactions)) message.reactions = toReactions(raw.reactions);
  if (raw.link_preview !== undefined) message.link_preview = shapeLinkPreview(raw.link_preview);
  const expiresAt = strOrNull(raw.expires_at);
  if (expiresAt) {
    const mode = toDisappearMode(raw.disappear_mode);
    message.expires_at = expiresAt;
    message.disappear_mode = mode === 'off' ? null : mode;
  }
  if (isObject(raw.poll)) message.poll = toPoll(raw.poll, meta?.poll?.options.length ?? 0);
  if (isObject(raw.product_card)) message.product_card = parseProductCard(raw.product_card);
  if (isObject(raw.post_card)) message.post_card = toQuoted(raw.post_card);
  return message;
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
  const peer = objectOf(raw.peer);
  return {
    id: str(raw.id),
    at: str(raw.at),
    outgoing: raw.outgoing === true,
    video: raw.video === true,
    outcome: raw.outcome === 'missed' || raw.outcome === 'declined' ? raw.outcome : 'completed',
    durationMs: Math.max(0, num(raw.durationMs)),
    peer: { ...toDmPeer(peer), displayName: strOrNull(peer.displayName) },
  };
}

function toLast(raw: unknown): LastMessage | null {
  const id = isObject(raw) ? str(raw.id) : '';
  if (!isObject(raw) || !id) return null;
  return {
    id,
    preview: str(raw.preview, 'Message'),
    kind: str(raw.kind, 'text'),
    mine: raw.mine === true,
    at: str(raw.at ?? nowText()),
  };
}

export function toConversation(raw: Raw): Conversation {
  return {
    peer: toDmPeer(objectOf(raw.peer)),
    last: toLast(raw.last),
    unread: Math.max(0, num(raw.unread)),
    lastReadAt: strOrNull(raw.lastReadAt),
    since: strOrNull(raw.since),
  };
}

export function toChannel(raw: Raw): Channel {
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
    community_name: str(raw.community_name),
    my_role: role,
    joined: raw.joined === true || role !== null,
    pending: raw.pending === true,
    request_count: num(raw.request_count),
    disappear: toDisappearMode(raw.disappear),
    screenshot_protect: raw.screenshot_protect === true,
    last_message: strOrNull(raw.last_message),
    last_sender: strOrNull(raw.last_sender),
    last_at: strOrNull(raw.last_at),
    unread_count: numberOrNull(raw.unread_count),
    opened: raw.opened !== false,
  };
}

/** Also tells the privacy store what the joined channels ask for. */
export function toChannelList(raw: Raw): ChannelList {
  const channels = list(raw.channels, toChannel);
  for (const { id, joined, disappear, screenshot_protect } of channels) {
    if (joined) setChatPrivacy('channel', id, { disappear, screenshotProtect: screenshot_protect });
  }
  return {
    channels,
    voiceProvider: str(raw.voiceProvider, 'livekit'),
    unreadTotal: numberOrNull(raw.unreadTotal),
    unreadChannels: numberOrNull(raw.unreadChannels),
    noticeUnread: num(raw.noticeUnread),
  };
}
