/*
 * Turns a raw direct or channel message into a Message that screens can use without checking it
 * again. toMessage reads the plain fields and hands media_meta to toMeta, which keeps only the
 * attached parts that their own readers accept. One bad part therefore never costs the rest of the
 * message. The meta has to be read before the poll's tally, because the question with its options
 * lives there and the counts come separately.
 */
import { readChatPoll, type ChatPoll } from '@/core/chat/chatPoll';
import { toDisappearMode, type DisappearMode } from '@/core/chat/disappearing';
import { toInviteCard, type InviteCard } from '@/core/chat/inviteCard';
import { toSystemMeta, type SystemMeta } from '@/core/chat/systemMeta';
import { shapeLinkPreview, type LinkPreview } from '@/core/posts/links';
import { readPostShareMeta, type PostShareMeta } from '@/core/posts/shareRules';
import { toPoll, toQuoted, type PollTally, type QuotedPost } from './post';
import { parseProductCard, readProductShareMeta, type ProductShareMeta, type SharedProductCard } from './productShare';
import { isObject, list, nowText, num, str, strOrNull, type Raw } from './readers';
import { toRoomStatus, type RoomStatus } from './roomStatus';

/** An invitation to a live game room. */
interface RoomInviteMeta {
  id: string;
  game: string;
  code: string;
  title: string;
  emoji: string;
  expiresAt: string | null;
  /**
   * The four fields from here on come together: they are present only when the server sent a known
   * room status.
   */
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
  /**
   * Guilty only when sent as exactly that; anything else, a missing verdict too, reads as not
   * guilty.
   */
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
  /**
   * Absent means the server said nothing about it; null means it sent the field without a usable
   * time.
   */
  delivered_at?: string | null;
  deleted_at?: string | null;
  reactions?: MessageReaction[];
  link_preview?: LinkPreview | null;
  expires_at?: string;
  /**
   * Set only together with expires_at; null when the mode is off or unknown.
   */
  disappear_mode?: Exclude<DisappearMode, 'off'> | null;
  poll?: PollTally;
  product_card?: SharedProductCard | null;
  post_card?: QuotedPost | null;
}

/**
 * Six characters, capitals and the digits 2 to 9. 'ABC234' passes, 'ABC201' doesn't.
 */
const ROOM_CODE = /^[A-Z2-9]{6}$/;

/**
 * Doesn't change the case, so a code in lower case is refused here, while ringFromParams raises it
 * first.
 */
const isRoomCode = (value: unknown): value is string => typeof value === 'string' && ROOM_CODE.test(value);

function toRoomInvite(raw: unknown): RoomInviteMeta | null {
  // Without an id and a sound code the invitation is dropped whole, whereas other gaps are filled
  // with defaults.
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

/**
 * The code and the crime are required; the accused falls back to 'someone' and the counts are read
 * as numbers.
 */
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

/**
 * Null means there was no meta object; an object with nothing sound in it gives {} instead.
 */
export function toMeta(raw: unknown): MessageMeta | null {
  if (!isObject(raw)) return null;
  const meta: MessageMeta = {};
  // Tested by type, not by truth, so a width of 0 and an empty title stay. Text such as '3' isn't
  // converted.
  for (const name of ['width', 'height', 'durationMs'] as const) if (typeof raw[name] === 'number') meta[name] = raw[name];
  for (const name of ['title', 'still'] as const) if (typeof raw[name] === 'string') meta[name] = raw[name];
  if (raw.card === 'result') meta.card = 'result';
  // These names become the keys of the result, so they must match the fields of MessageMeta; the
  // type checker sees them only as strings. Poll, product and post readers get the whole meta, the
  // others just their own part.
  const parts = {
    invite: toRoomInvite(raw.invite),
    poll: readChatPoll(raw),
    channelInvite: toInviteCard(raw.channelInvite),
    product: readProductShareMeta(raw),
    post: readPostShareMeta(raw),
    system: toSystemMeta(raw.system),
    court: toCourt(raw.court),
  };
  // Parts whose reader found nothing are left out, so having the key means having a sound part.
  return Object.assign(meta, Object.fromEntries(Object.entries(parts).filter(([, part]) => part)));
}

/**
 * A reaction needs both a user and an emoji. Ids are put in lower case, as toDmPeer does, so the
 * two can be compared: 'AbC' becomes 'abc'.
 */
const toReactions = (value: unknown): MessageReaction[] =>
  list(value, (raw) => ({ userId: str(raw.userId).toLowerCase(), emoji: str(raw.emoji) })).filter(
    ({ userId, emoji }) => userId && emoji,
  );

/**
 * The fields set at once are there in every message; the optional ones are added below only when
 * sent, so {} gives a message with eight keys.
 */
export function toMessage(raw: Raw): Message {
  // Read first because media_type depends on it: an 'image' without an address gets the type null.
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
  // Compared with undefined, so a null from the server is passed on as null and not lost.
  if (raw.delivered_at !== undefined) message.delivered_at = strOrNull(raw.delivered_at);
  if (raw.deleted_at !== undefined) message.deleted_at = strOrNull(raw.deleted_at);
  // An empty list is kept, which tells no reactions apart from reactions not sent.
  if (Array.isArray(raw.reactions)) message.reactions = toReactions(raw.reactions);
  if (raw.link_preview !== undefined) message.link_preview = shapeLinkPreview(raw.link_preview);
  // An empty or missing time means the message doesn't disappear, and the mode alone sets nothing.
  const expiresAt = strOrNull(raw.expires_at);
  if (expiresAt) {
    const mode = toDisappearMode(raw.disappear_mode);
    message.expires_at = expiresAt;
    message.disappear_mode = mode === 'off' ? null : mode;
  }
  // The number of options decides how many counts are read. With two options, [2, 1] gives a total
  // of 3; with no poll in the meta the number is 0, so counts is empty and the total 0.
  if (isObject(raw.poll)) message.poll = toPoll(raw.poll, meta?.poll?.options.length ?? 0);
  if (isObject(raw.product_card)) message.product_card = parseProductCard(raw.product_card);
  if (isObject(raw.post_card)) message.post_card = toQuoted(raw.post_card);
  return message;
}
