import { isObject, list, objectOf, str, strOrNull, type Raw } from '@/core/records/readers';
import { type RoomStatus, toRoomStatus } from '@/core/records/roomStatus';
import { isRoomGame, type RoomGame } from '@/nav/roomGames';

const INVITE_STATUSES = ['pending', 'accepted', 'declined', 'expired', 'cancelled'] as const;
export type InviteStatus = (typeof INVITE_STATUSES)[number];

const toInviteStatus = (value: unknown): InviteStatus | null => INVITE_STATUSES.find((status) => status === value) ?? null;
const toRoomGame = (value: unknown): RoomGame => (isRoomGame(value) ? value : 'party');

/** Somebody inside an invite or a match. */
export interface RoomPerson {
  id: string;
  username: string;
  avatarUrl: string | null;
}

/** A friend as the invite sheet offers them. */
export interface InviteFriend extends RoomPerson {
  lastChatAt: string | null;
  playedAt: string | null;
  /** Null when they weren't invited to this room yet. */
  inviteStatus: InviteStatus | null;
  inRoom: boolean;
}

export interface RoomInvite {
  id: string;
  game: RoomGame;
  code: string;
  mode: string | null;
  title: string;
  emoji: string;
  status: InviteStatus;
  outgoing: boolean;
  createdAt: string;
  expiresAt: string;
  /** Who sent it, or whom it was sent to. */
  other: RoomPerson;
}

/** A match of late that can be played again. */
export interface RematchMatch {
  id: string;
  game: RoomGame;
  mode: string;
  settings: Raw;
  title: string;
  emoji: string;
  lastPlayedAt: string;
  /** The next room, when somebody has opened it already. */
  rematchCode: string | null;
  others: RoomPerson[];
}

/** A room as it looks from outside. */
export interface RoomStatusInfo {
  status: RoomStatus | null;
  winner: string | null;
  /** Whether the user played in it. */
  member: boolean;
  watchable: boolean;
  mode: string | null;
  title: string | null;
  /** Where friends play now who have left it. */
  next?: { game: RoomGame; code: string };
}

function toNext(value: unknown): RoomStatusInfo['next'] {
  const { game, code } = objectOf(value);
  return isRoomGame(game) ? { game, code: str(code) } : undefined;
}

export function toRoomPerson(value: unknown): RoomPerson {
  const { id, username, avatarUrl } = objectOf(value);
  return { id: str(id), username: str(username, 'roaster'), avatarUrl: strOrNull(avatarUrl) };
}

export const toFriend = (raw: Raw): InviteFriend => ({
  ...toRoomPerson(raw),
  lastChatAt: strOrNull(raw.lastChatAt),
  playedAt: strOrNull(raw.playedAt),
  inviteStatus: toInviteStatus(raw.inviteStatus),
  inRoom: raw.inRoom === true,
});

export const toInvite = (raw: Raw): RoomInvite => ({
  id: str(raw.id),
  game: toRoomGame(raw.game),
  code: str(raw.code),
  mode: strOrNull(raw.mode),
  title: str(raw.title, 'Live room'),
  emoji: str(raw.emoji, '🎮'),
  status: toInviteStatus(raw.status) ?? 'expired',
  outgoing: raw.outgoing === true,
  createdAt: str(raw.createdAt),
  expiresAt: str(raw.expiresAt),
  other: toRoomPerson(raw.other),
});

export const toMatch = (raw: Raw): RematchMatch => ({
  id: str(raw.id),
  game: toRoomGame(raw.game),
  mode: str(raw.mode),
  settings: objectOf(raw.settings),
  title: str(raw.title, 'Live room'),
  emoji: str(raw.emoji, '🎮'),
  lastPlayedAt: str(raw.lastPlayedAt),
  rematchCode: strOrNull(raw.rematchCode),
  others: Array.isArray(raw.others) ? raw.others.map(toRoomPerson) : [],
});

export const toRoomStatusInfo = (raw: Raw): RoomStatusInfo => ({
  status: toRoomStatus(raw.status),
  winner: strOrNull(raw.winner),
  member: raw.member === true,
  watchable: raw.watchable === true,
  mode: strOrNull(raw.mode),
  title: strOrNull(raw.title),
  next: toNext(raw.next),
});

/** What is about a game that this version lacks leads nowhere: it isn't listed. */
export const listKnown = <T>(value: unknown, read: (raw: Raw) => T): T[] =>
  list(Array.isArray(value) ? value.filter((item) => isObject(item) && isRoomGame(item.game)) : [], read);
