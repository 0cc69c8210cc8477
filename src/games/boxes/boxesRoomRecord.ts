/*
 * Turns a raw server record into a fully typed room and rebuilds its board. `toBoxesRoom` checks
 * the fields one by one, so that a malformed value becomes a default instead of reaching the
 * screen. `boardOf` then replays the moves and leaves, since the record carries no drawn board.
 */
import { isRecord, list, num, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import { BOX_LADDER, BOX_N } from './boxGrid';
import { type BoxLeave, type BoxLiveState, newBoxLive, replayBoxLive } from './boxLive';

export interface BoxesRoomPlayer {
  id: string;
  name: string;
  emoji: string;
  /** In this room. */
  wins: number;
}

/** A live room of Box Fight as the server shows it. The board follows from `size`, `moves` and `leaves`. */
export interface BoxesRoom {
  code: string;
  hostId: string;
  phase: 'lobby' | 'play' | 'over';
  size: number;
  /** For a turn; 0 is no clock. */
  secs: number;
  /**
   * Falls back to the device's own clock when the record has none.
   */
  serverNow: number;
  seats: string[];
  moves: number[];
  leaves: BoxLeave[];
  /** By the server's clock. */
  turnEndsAt: number;
  turnId: string | null;
  score: number[];
  /**
   * Entries that aren't text become null instead of being dropped, so the rest keep their index.
   */
  out: (string | null)[];
  players: BoxesRoomPlayer[];
  games: number;
  end: { winners: string[]; reason: 'board' | 'forfeit' } | null;
  maxPlayers: number;
  maxSeats: number;
  roomSize: number | null;
}

const items = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);
/**
 * Drops what isn't a whole number, and later entries move up: [0, '3', 12] becomes [0, 12].
 */
const onlyWhole = (value: unknown) => items(value).filter((item): item is number => Number.isInteger(item));

export function toBoxesRoom(raw: Raw): BoxesRoom {
  const { phase, end } = raw;
  const size = num(raw.size);
  // An unknown phase counts as the lobby, and a size that isn't on the ladder becomes `BOX_N`.
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: phase === 'play' || phase === 'over' ? phase : 'lobby',
    size: BOX_LADDER.includes(size) ? size : BOX_N,
    secs: num(raw.secs),
    serverNow: num(raw.serverNow, Date.now()),
    seats: texts(raw.seats),
    moves: onlyWhole(raw.moves),
    leaves: list(raw.leaves, ({ seat, at }) => ({ seat: num(seat), at: num(at) })),
    turnEndsAt: num(raw.turnEndsAt),
    turnId: strOrNull(raw.turnId),
    score: onlyWhole(raw.score),
    out: items(raw.out).map((entry) => (typeof entry === 'string' ? entry : null)),
    players: list(raw.players, ({ id, name, emoji, wins }) => ({ id: str(id), name: str(name, 'roaster'), emoji: str(emoji, '🔥'), wins: num(wins) })),
    games: num(raw.games),
    end: isRecord(end) ? { winners: texts(end.winners), reason: end.reason === 'forfeit' ? 'forfeit' : 'board' } : null,
    maxPlayers: num(raw.maxPlayers, 8),
    maxSeats: num(raw.maxSeats, 4),
    roomSize: typeof raw.roomSize === 'number' ? raw.roomSize : null,
  };
}

/** A fresh board when the moves make no game. */
export function boardOf({ size, seats, moves, leaves }: Pick<BoxesRoom, 'size' | 'seats' | 'moves' | 'leaves'>): BoxLiveState {
  // A lobby may hold one seat or none, yet the board is still made for two.
  const count = Math.max(2, seats.length);
  return replayBoxLive(size, count, moves, leaves) ?? newBoxLive(size, count);
}
