/*
 * Turns the server's raw answer about a bingo room into a BingoRoom in which the fields have a
 * fixed type, so screens needn't check them. toBingo reads the fields through the shared readers
 * and falls back to a default where a value is unfit. It also compares the server's clock with the
 * phone's at the moment of reading, so it should run as soon as the answer arrives.
 */
import { list, num, numArray, objectOf, str, strArray, type Raw } from './readers';

interface BingoWinner {
  id: string;
  name: string;
}

/** A room of moments bingo. Times are milliseconds on the server's clock. */
export interface BingoRoom {
  code: string;
  deckId: string;
  hostId: string;
  /**
   * On the server's clock, like startsAt: add skew to the phone's time before comparing.
   */
  endsAt: number;
  ended: boolean;
  players: { id: string; name: string; marked: number; bingo: boolean }[];
  /** The squares that the signed-in user marked. */
  myMarks: number[];
  /** Who marked each square. */
  squareMarks: Record<number, string[]>;
  winners: BingoWinner[];
  size: 3 | 5;
  fullHouse: boolean;
  round: number;
  startsAt: number;
  /** The server's clock minus the phone's. */
  skew: number;
  /**
   * Null when the server sent none or an empty list.
   */
  squares: string[] | null;
  card: number[] | null;
  custom: number;
  xp: boolean;
}

export const toBingoWinner = (raw: Raw): BingoWinner => ({ id: str(raw.id), name: str(raw.name, 'roaster') });

/**
 * Tests the raw list, before its items are read: ['x'] counts as filled, though numArray then
 * drops the x and leaves an empty card.
 */
const filled = (value: unknown): boolean => Array.isArray(value) && value.length > 0;

/**
 * Only the number 3 gives the small size; the text '3' gives 5. xp is on unless the server sends
 * false.
 */
export function toBingo(raw: Raw): BingoRoom {
  return {
    code: str(raw.code),
    deckId: str(raw.deckId),
    hostId: str(raw.hostId),
    endsAt: num(raw.endsAt),
    ended: raw.ended === true,
    players: list(raw.players, (player) => ({
      id: str(player.id),
      name: str(player.name, 'roaster'),
      marked: num(player.marked),
      bingo: player.bingo === true,
    })),
    myMarks: numArray(raw.myMarks),
    squareMarks: Object.fromEntries(
      Object.entries(objectOf(raw.squareMarks)).map(([square, users]) => [num(square), strArray(users)]),
    ),
    winners: list(raw.winners, toBingoWinner),
    size: raw.size === 3 ? 3 : 5,
    fullHouse: raw.fullHouse === true,
    round: num(raw.round),
    startsAt: num(raw.startsAt),
    skew: raw.serverNow ? num(raw.serverNow) - Date.now() : 0,
    squares: filled(raw.squares) ? strArray(raw.squares) : null,
    card: filled(raw.card) ? numArray(raw.card) : null,
    custom: num(raw.custom),
    xp: raw.xp !== false,
  };
}
