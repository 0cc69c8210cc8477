import { isRecord, list, num, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import { isXoxVariant, type XoxVariant } from './xoxVariants';

export interface XoxRoomPlayer {
  id: string;
  name: string;
  emoji: string;
  /** In this room. */
  wins: number;
}

/** A live room of XOX as the server shows it. The board follows from `variant` and `moves`. */
export interface XoxRoom {
  code: string;
  hostId: string;
  phase: 'lobby' | 'play' | 'over';
  variant: XoxVariant;
  /** For a turn; 0 is no clock. */
  secs: number;
  serverNow: number;
  /** X, then O. */
  seats: [string | null, string | null];
  /** By the server's clock. */
  turnEndsAt: number;
  moves: number[];
  turnId: string | null;
  players: XoxRoomPlayer[];
  draws: number;
  games: number;
  rematch: string[];
  end: { winner: string | null; reason: 'line' | 'draw' | 'forfeit' } | null;
  maxPlayers: number;
  /** Oldest first; no winner is a draw. */
  log: { v: XoxVariant; winner: string | null }[];
  /** Who changed the variant, and to which. */
  switched: { by: string; v: XoxVariant } | null;
}

export function toXoxRoom(raw: Raw): XoxRoom {
  const { phase, variant, end, switched } = raw;
  const seats: unknown[] = Array.isArray(raw.seats) ? raw.seats : [];
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: phase === 'play' || phase === 'over' ? phase : 'lobby',
    variant: isXoxVariant(variant) ? variant : 'classic',
    secs: num(raw.secs),
    serverNow: num(raw.serverNow, Date.now()),
    seats: [strOrNull(seats[0]), strOrNull(seats[1])],
    turnEndsAt: num(raw.turnEndsAt),
    moves: Array.isArray(raw.moves) ? raw.moves.filter(Number.isInteger) : [],
    turnId: strOrNull(raw.turnId),
    players: list(raw.players, ({ id, name, emoji, wins }) => ({ id: str(id), name: str(name, 'roaster'), emoji: str(emoji, '🔥'), wins: num(wins) })),
    draws: num(raw.draws),
    games: num(raw.games),
    rematch: texts(raw.rematch),
    end: isRecord(end)
      ? { winner: strOrNull(end.winner), reason: end.reason === 'forfeit' || end.reason === 'draw' ? end.reason : 'line' }
      : null,
    maxPlayers: num(raw.maxPlayers, 8),
    log: list(raw.log, ({ v, winner }) => ({ v, winner: strOrNull(winner) })).filter((game): game is XoxRoom['log'][number] => isXoxVariant(game.v)),
    switched: isRecord(switched) && isXoxVariant(switched.v) && typeof switched.by === 'string' ? { by: switched.by, v: switched.v } : null,
  };
}
